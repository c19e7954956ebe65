using ProtocPacket;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

public sealed class RankingTests : PlayTest
{
    static RankListModel Model => RankListModel.Instance;
    static RankBoardView Board => UIManager.Instance.GetUIPage<RankListUI>().view.board.view;

    public RankingTests()
    {
        game.EnterCity();
        game.Do("gm hero team 20\nsleep 1\nclick MainUI/Btn_RankList\nsleep 1");
    }

    [Fact]
    public void The_page_shows_the_servers_order_and_the_players_own_place()
    {
        game.Shoot("rank-power");
        var ranking = OnServer(p => p.Realm.Ranking(SORT_TYPE.Power).ConvertAll(row => (row.Player.State.Name, row.Value)));
        Assert.Equal(ranking, Model.GetRankListDataBySortType(SORT_TYPE.Power).Select(row => (row.Name, row.value)));
        Assert.Equal(ranking[0].Name, Board.no1.View<RankingItem>().playerName.Text);
        Assert.Equal($"{OnServer(p => p.PlaceIn(SORT_TYPE.Power))}", Board.MyRankingItem.View<RankingItem>().place.textRank.Text);
    }
}
