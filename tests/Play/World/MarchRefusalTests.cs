using static ProtocPacket.camp_move_line_result;
using static ProtocPacket.Line_move_type;

namespace Yunfan.Tests;

/// <summary>Requests that no page would send.</summary>
public class MarchRefusalTests : PlayTest
{
    const int FirstOil = 2201001, SecondOil = 2201002, ThirdOil = 2201003, OilOfOthers = 2201011, FirstWar = 1011, LastWar = 1101, Stamina = 124;

    void AsMember(Action<Player, DirectClient> play)
    {
        game.EnterCity();
        game.Do("gm hero all 60\nsleep .2");
        OnServer(player =>
        {
            using var client = new DirectClient(player);
            Assert.Equal(OprNoEnterCamp, Start(client, FirstOil, MoveRes, 1, 1));
            player.Join(1);
            play(player, client);
        });
    }

    static camp_move_line_result Start(DirectClient client, int target, Line_move_type type, int fleet, params int[] heroes)
    {
        client.Ask(GAME.G_CMCampStartMoveLine, new cm_camp_start_move_line { ResId = target, LineType = type, Pos = fleet, WaiterIds = { heroes } });
        return client.Heard<sm_camp_start_move_line>(GAME.G_SMCampStartMoveLine).MoveResult;
    }

    [Fact]
    public void A_start_is_refused_with_its_reason_and_costs_nothing() => AsMember(static (player, client) =>
    {
        int[] heroes = [.. player.State.Heroes.Select(static hero => hero.Id)];
        void Refused(camp_move_line_result why, int target, Line_move_type type, int fleet, params int[] crew)
        {
            var before = (player.Count(Stamina), player.MarchesOf().Count());
            Assert.Equal(why, Start(client, target, type, fleet, crew));
            Assert.Equal(before, (player.Count(Stamina), player.MarchesOf().Count()));
        }

        Refused(OprMoreWaiterNum, FirstOil, MoveRes, 1, heroes[..6]);
        Refused(OprNoUseWaiter, FirstOil, MoveRes, 1);
        Refused(OprNoUseWaiter, FirstOil, MoveRes, 1, heroes[0], heroes[0]);
        Refused(OprNoUseWaiter, FirstOil, MoveRes, 1, 9999);
        Refused(OprErrorNoPos, FirstOil, MoveRes, 5, heroes[0]);
        Refused(OprLessLevel, FirstOil, MoveRes, 2, heroes[0]);
        Refused(OprErrorMorthPos, FirstOil, MoveRes, 4, heroes[0]);
        Refused(OprNoResid, FirstWar, MoveRes, 1, heroes[0]);
        Refused(OprErrorCamp, OilOfOthers, MoveRes, 1, heroes[0]);
        Refused(OprErrorMoveType, FirstOil, MoveFincaMass, 1, heroes[0]);
        Refused(OprLessLevel, LastWar, MoveTrade, 1, heroes[0]);
        Refused(OprBossDie, 77, MoveBoss, 1, heroes[0]);
        player.State.World.TradeLevel = 10;
        Refused(OprLessFightPower, LastWar, MoveTrade, 1, heroes[0]);

        player.State.Level = TableNWorldBase.MainUI_team3_need;
        Assert.Equal(OprSucc, Start(client, FirstOil, MoveRes, 1, heroes[0]));
        Refused(OprErrorPosHadLine, SecondOil, MoveRes, 1, heroes[1]);
        Refused(OprNoUseWaiter, SecondOil, MoveRes, 2, heroes[0]);
        Refused(OprSameTarget, FirstOil, MoveRes, 2, heroes[1]);
        Assert.Equal(OprSucc, Start(client, SecondOil, MoveRes, 2, heroes[1]));
        Refused(OprResTeamNumFull, ThirdOil, MoveRes, 3, heroes[2]);
        player.TryTake(Stamina, player.Count(Stamina) - 1);
        Refused(OprLessPower, FirstWar, MoveTrade, 3, heroes[2..7]);
    });

    [Fact]
    public void Only_the_own_march_takes_orders_and_only_those_that_fit_its_state() => AsMember(static (player, client) =>
    {
        player.Give(WorldRules.LargeSpeedUpItem, 2);
        bool SpeedUp(long line, int item = WorldRules.LargeSpeedUpItem) =>
            client.Ask(GAME.G_CMCampMoveLineQuickFinish, new cm_camp_move_line_quick_finish { LineId = line, ItemId = item });
        bool Recall(long line) => client.Ask(GAME.G_CMCampMoveLineBack, new cm_camp_move_line_back { LineId = line });
        bool Unload(long line) => client.Ask(GAME.G_CMCampGetLineReward, new cm_camp_get_line_reward { LineId = line });

        long foreign = player.Realm.AllMarches().Find(static march => march.State == Line_State.LineStart).Id;
        Assert.False(SpeedUp(foreign) || Recall(foreign) || Unload(foreign));

        Start(client, FirstWar, MoveTrade, 1, [.. player.State.Heroes.Take(5).Select(static hero => hero.Id)]);
        var own = player.MarchesOf().Single();
        Assert.False(Unload(own.Id) || SpeedUp(own.Id, item: 102) || SpeedUp(own.Id, WorldRules.SmallSpeedUpItem));
        Assert.True(SpeedUp(own.Id));
        Assert.Equal(Line_State.LineFight, own.State);
        Assert.False(SpeedUp(own.Id) || Recall(own.Id));

        own.Until = player.Realm.Clock.Now - TimeSpan.MillisecondsPerHour;
        Assert.True(Unload(own.Id));
        Assert.False(Unload(own.Id));
        Assert.Equal(1, player.Count(WorldRules.LargeSpeedUpItem));
    });

    [Fact]
    public void A_huge_box_is_cut_to_size() => AsMember(static (player, client) =>
    {
        int LinesIn(int x, int y, int size)
        {
            client.Ask(GAME.G_CMCampMoveLineList, new cm_camp_move_line_list { Pos = new() { X = x, Y = y, Wide = size, High = size } });
            return client.Heard<sm_camp_move_line_list>(GAME.G_SMCampMoveLineList).LineDatas.Count;
        }

        int underWay = player.Realm.AllMarches().Count(static march => march.State is Line_State.LineStart or Line_State.LineBack);
        Assert.InRange(LinesIn(-8, 16, 16), 1, underWay - 1);
        Assert.Equal(0, LinesIn(-100_000, -100_000, int.MaxValue));
    });
}
