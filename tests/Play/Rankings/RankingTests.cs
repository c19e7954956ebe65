namespace Yunfan.Tests;

public sealed class RankingTests : PlayTest
{
    static RankListModel Model => RankListModel.Instance;
    static RankBoardView Board => UIManager.Instance.GetUIPage<RankListUI>().view.board.view;
    static RankingItem OwnRow => Board.MyRankingItem.View<RankingItem>();

    public RankingTests()
    {
        game.EnterCity();
        game.Do("gm hero team 20\nsleep 4\nclick MainUI/Btn_RankList\nsleep 1");
    }

    [Fact]
    public void Each_tab_shows_the_servers_order_and_the_players_own_place()
    {
        (int Tab, SORT_TYPE Type, string Own)[] tabs =
        [
            (1, SORT_TYPE.Tower, ""), (2, SORT_TYPE.Level, "1级"), (3, SORT_TYPE.Wealth, "/分钟"), (4, SORT_TYPE.Towerchallenge, "0关"),
            (5, SORT_TYPE.Towerdungeon, "0星"), (6, SORT_TYPE.Worldboss, "0"), (7, SORT_TYPE.Clearseasidescore, "0"), (0, SORT_TYPE.Power, ""),
        ];
        foreach (var (tab, type, own) in tabs)
        {
            game.Do($"click RankListUI/TabItemList/{tab}\nsleep 0.5\nshot rank-{type}");
            var ranking = OnServer(p => p.Realm.Ranking(type).ConvertAll(row => (row.Player.State.Name, row.Value)));
            Assert.Equal(ranking, Model.GetRankListDataBySortType(type).Select(row => (row.Name, row.value)));
            Assert.Equal(ranking[0].Name, Board.no1.View<RankingItem>().playerName.Text);
            Assert.Equal(OnServer(p => p.PlaceIn(type)) is > 0 and var place ? $"{place}" : "---", OwnRow.place.textRank.Text);
            Assert.EndsWith(own, OwnRow.value.Text);
        }
    }

    [Fact]
    public void A_neighbour_of_a_higher_level_is_never_behind_at_sea()
    {
        game.Do("gm activity day 80");
        var seas = OnServer(static p =>
        {
            var progress = p.Realm.Ranking(SORT_TYPE.Tower).ToDictionary();
            return p.Realm.Cast.Members.OrderBy(static member => member.State.Level).Select(member => progress.GetValueOrDefault(member)).ToList();
        });
        Assert.Equal(seas.Order(), seas);
    }

    [Fact]
    public void Among_the_alliances_the_own_row_is_that_of_the_players_alliance()
    {
        game.Do("click RankListUI/TabItemList/8\ntext RankListUI/MyRankingItem 未加入联盟\ngm alliance join 2\nsleep 0.2");
        game.Do("click RankListUI/TabItemList/8\ntext RankListUI/MyRankingItem 潮汐盟\nsleep 0.5\nshot rank-Guild");
    }

    [Fact]
    public void A_ranking_without_a_tab_opens_by_its_number_and_pays_no_respects()
    {
        game.Do($"open RankListUI 0 {(int)SORT_TYPE.Campdanger}\nsleep 0.5\nshot rank-danger\ngone RankListUI/btnWorship");
        var (name, danger) = OnServer(p => p.Realm.Ranking(SORT_TYPE.Campdanger).ConvertAll(row => (row.Player.State.Name, row.Value)))[0];
        game.Do($"text RankListUI/no1 {name}\ntext RankListUI/no1 {danger}");
    }

    [Fact]
    public void A_short_list_has_a_short_podium_and_another_pages_list_leaves_it_alone()
    {
        sort_data[] two = [new() { Id = 101, Name = "甲", Value = 900, Vip = 12 }, new() { Id = 102, Name = "乙", Value = 800 }];
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMSortList, new sm_sort_list { SortType = SORT_TYPE.Power, Datas = { two } });
        RankListSystem.Instance.SendSortList(SORT_TYPE.Level);
        game.Do("sleep 0.2\nshot rank-two\ntext RankListUI/no1 甲");
        Assert.Equal((true, false, 2), (Board.no2.Active, Board.no3.Active, Board.rows.GetCount()));
        Assert.Equal(("---", NumberUtil.Short(OnServer(p => p.Power()))), (OwnRow.place.textRank.Text, OwnRow.value.Text));

        game.Do("click RankListUI/MyRankingItem/head\ntext ToastTipUI 不能查看自己的信息\nclick RankListUI/no2/head\nwait OtherPlayerInfoUI");
    }

    [Fact]
    public void Respects_are_rewarded_once_a_day_for_each_ranking()
    {
        long Diamonds() => OnServer(p => p.Money(MONEY_TYPE.Gold));
        long before = Diamonds();
        game.Do("click RankListUI/btnWorship\nwait CommonItemRewardUI");
        long reward = Diamonds() - before;
        Assert.True(reward > 0 && Model.IsShowRankRedPoint());

        foreach (var type in new[] { SORT_TYPE.Power, SORT_TYPE.Max, SORT_TYPE.Tower, SORT_TYPE.Level })
            RankListSystem.Instance.SendMoBaiReward(type);
        game.Step();
        game.LogInAgain();
        Assert.Equal((before + 3 * reward, false), (Diamonds(), Model.IsShowRankRedPoint()));

        game.Skip(TimeSpan.FromDays(1));
        game.Step();
        Assert.True(Model.IsShowRankRedPoint());
    }

    [Fact]
    public void Alliances_and_layers_are_ranked_from_the_same_powers()
    {
        foreach (var type in new[] { SORT_TYPE.Guild, SORT_TYPE.Camp2Power }) RankListSystem.Instance.SendSortList(type);
        RankListSystem.Instance.SendSortLayerPower();
        game.Step();
        var members = Model.GetRankListDataBySortType(SORT_TYPE.Camp2Power);
        Assert.All(members, member => Assert.Equal(2, member.camp_id));
        var alliance = Model.GetRankListDataBySortType(SORT_TYPE.Guild).Single(row => row.Id == 2);
        Assert.Equal((members.Sum(member => member.value), members.Count), (alliance.value, alliance.curMember));

        var layers = Model.pSortLayerPowerDataVo;
        Assert.Equal(Model.GetRankListDataBySortType(SORT_TYPE.Power)[0].value, layers.power100);
        Assert.True(layers.GetPowerByIndex(0) > layers.GetPowerByIndex(1) && layers.GetPowerByIndex(1) > layers.GetPowerByIndex(2));
    }

    [Fact]
    public void Among_the_strongest_teams_a_player_stands_with_his_best_one()
    {
        OnServer(p => p.State.Teams.AsSpan(0, 2).Reverse());
        var (best, counted) = OnServer(p => (p.TeamPower(1), p.Realm.Ranking(SORT_TYPE.TeamPower).Find(row => row.Player == p).Value));
        Assert.Equal(best, counted);
    }
}
