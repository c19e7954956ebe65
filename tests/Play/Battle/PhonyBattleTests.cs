/*
 * Runs battles in the client with MTServerMock giving the answers that otherwise come from the
 * server. A battle begins through the mock's FightStart or through a start message with PhonyMode
 * 1, and is then played by a script or by single calls to Answer. The last test instead feeds
 * made-up effects from the mock into a battle begun with Begin.
 */
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>Battles in which the client stands in for the server.</summary>
public sealed class PhonyBattleTests : BattleTest
{
    const int TestersDungeon = 10064;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_is_played_to_its_end_without_the_server(bool isBegunByServer)
    {
        if (isBegunByServer)
            Hear(GAME.G_SMFightStart, new sm_fight_start { BattleId = TestersDungeon, FightType = E_Fight_Type.FightFightIsland, PhonyMode = 1 });
        else MTServerMock.Instance.FightStart(TestersDungeon, E_Fight_Type.FightFightIsland);
        game.Do("fight\nwait MatchThreeResultUI 20");

        Assert.NotEqual(E_MTResultType.none, Mgr.GetLastResultType());
        Assert.Null(Session);
    }

    [Fact]
    public void The_verbose_log_shows_the_board_before_and_after_a_move()
    {
        MTServerMock.Instance.FightStart(TestersDungeon, E_Fight_Type.FightFightIsland);
        // The call is a toggle, so it is made again after the move to leave the log as it was for
        // other tests.
        GMVerboseLog.ToggleVerboseLogImpl(GameDefines.E_SystemID.MatchThree);
        MTServerMock.Instance.Answer(GAME.G_CMFightOpr, new cm_fight_opr());
        GMVerboseLog.ToggleVerboseLogImpl(GameDefines.E_SystemID.MatchThree);
        // The (?s) lets the dot cross line ends, so any text may stand between the two boards of
        // 32 hex digits.
        Assert.Matches(@"(?s)滑动前----\n[0-9a-f]{32}\n.*滑动后----\n[0-9a-f]{32}\n", ZOLogger.GetLogQueue());
    }

    [Fact]
    public void There_is_no_phony_match()
    {
        MTServerMock.Instance.FightStart(TestersDungeon, E_Fight_Type.FightFightPvp);
        game.Pass(1);
        Assert.Contains("暂不支持模拟 pvp 战斗", Assert.Single(game.TakeProblems()));
        Assert.True(MTMgr.IsCanQuickEntryGame());
    }

    [Fact]
    public void A_made_up_summon_takes_its_place_and_a_made_up_guard_the_blow()
    {
        const int Summoned = 99, Blow = 7;
        Begin();
        var (guard, guarded) = (Mgr.pHeroMgr.GetHeroList()[0], Mgr.pHeroMgr.GetHeroList()[1]);
        var before = (guard.GetHP(), guarded.GetHP());
        Hear(GAME.G_SMFightOpr, new sm_fight_opr
        {
            OprCharId = UserDataModel.Instance.UID,
            SummonFights = { MTServerMock.PhonySummonHorde(1000, Summoned, 20003, 2, 1, 5) },
            EnemyBuffEffects = { MTServerMock.PhonyProtect(1001, guarded.GetSMID(), Blow) },
        });
        Settle();

        Assert.Equal(20003, Mgr.GetEntityBySMID(Summoned).GetPersonOrMonsterID());
        // The blow is aimed at the second hero but comes off the first: with 500 HP each, they
        // would end at 493 and 500.
        Assert.Equal((before.Item1 - Blow, before.Item2), (guard.GetHP(), guarded.GetHP()));
    }
}
