using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>Matches of the ladder, from the search to the log.</summary>
public sealed class MatchTests : BattleTest
{
    static LadderStanding Standing => PvpRankModel.Instance.pBaseDataVo.Standing;

    public MatchTests() => game.Do("gm hero team 20\nsleep 4\nopen PvpRankUI\nsleep 0.6");

    void EnterMatch() => game.Do("click PvpRankUI/btnSearch\nwait MatchThreeUI 20\ngone PvpRankSearchUI\nfree");

    [Fact]
    public void A_won_match_raises_the_grade_and_stands_in_the_log()
    {
        game.Play("ladder-won");
        Assert.Equal(new(2, 0, 50), Standing);
        Assert.Equal((1, 1), OnServer(p => (p.State.Ladder.Wins, Facts.Count(p, Fact.ArenaFights))));

        OnServer(p =>
        {
            for (int i = 0; i < 20; i++) p.KeepReplay(p.NewReplayId(), new() { FightType = E_Fight_Type.FightFightIsland });
        });
        game.Do("tester\nclose PvpRankBattleLogUI\nsleep 0.4\nclick PvpRankUI/btnBattleLog\nsleep 0.6\nclick PvpRankBattleLogUI/btnReplay");
        game.Do("wait MatchThreeUI\nwait MatchThreeResultUI 120\nsleep 4\nclick MatchThreeResultUI/btnConfirm\nwait PvpRankUI");
        Assert.Equal(new(2, 0, 50), Standing);
    }

    [Fact]
    public void A_result_that_is_looked_at_for_long_stays_as_it_is_in_a_match_and_in_its_replay()
    {
        void LookForLong()
        {
            game.Do("wait MatchThreeResultUI 120\nsleep 60");
            Assert.Equal(E_MTResultType.victory, Mgr.GetLastResultType());
            game.Do("click MatchThreeResultUI/btnConfirm\nwait PvpRankUI\nsleep 1");
        }

        EnterMatch();
        game.Do("move\nfree\ngm battle win");
        LookForLong();
        game.Do("tester\nclick PvpRankUI/btnBattleLog\nsleep 0.6\nclick PvpRankBattleLogUI/btnReplay\nwait MatchThreeUI");
        LookForLong();
    }

    [Fact]
    public void The_sign_of_a_ready_hero_lies_under_no_rivals_bar()
    {
        EnterMatch();
        game.Do("gm battle owner_full_power\nsleep 1\nshot ladder-ready");
        var signs = Mgr.pHeroMgr.GetHeroList().Where(static hero => hero.IsFullRageShow()).Select(static hero => hero._objFullRage);
        var bars = Mgr.pBattleMgr.GetMonsterList().Select(static rival => rival._tsfHintHPRage);
        Assert.True(signs.Max(static sign => sign.ToWorld(sign.Box.Max).Y) < bars.Min(static bar => bar.ToWorld(bar.Box.Min).Y));
    }

    [Fact]
    public void A_rivals_page_counts_no_turns_until_he_attacks()
    {
        EnterMatch();
        game.Do("hold BattleMonsterCard/Bounds 1\nwait MatchThreeBuffSkillUI\nsleep 0.4\nshot ladder-rivals-page");
        Assert.DoesNotContain("回合后攻击", TextsOf(Tour.Find("MatchThreeBuffSkillUI")));
    }

    [Fact]
    public void Leaving_loses_the_match()
    {
        game.Do("gm ladder points 405");
        OnServer(p => p.State.Ladder.Formation = 12);
        EnterMatch();
        game.Do("""
            shot ladder-two-before-three
            click MatchThreeUI/btnReturn
            click MsgBoxUI/btnYes
            wait MatchThreeResultUI
            text MatchThreeResultUI -18
            text MatchThreeResultUI 87/100
            sleep 1
            shot ladder-lost
            click MatchThreeResultUI/btnGiveUp
            text PvpRankUI 当前胜率：0%
            """);
        Assert.Equal(new(1, 3, 87), Standing);
    }

    void Close()
    {
        game.Restart();
        game.StopServer();
        game.StartServer();
    }

    /// <summary>As in a power cut: the server has no time to end the battle.</summary>
    void BreakOff()
    {
        OnServer(static p => p.Battle = null);
        Close();
    }

    [Fact]
    public void Who_closes_the_game_on_his_way_to_victory_still_wins()
    {
        game.Do("gm hero team 300");
        EnterMatch();
        Close();
        game.LogInAgain();
        Assert.Equal((1, 0), OnServer(static p => (p.State.Ladder.Wins, p.State.Ladder.Losses)));
    }

    [Fact]
    public void Breaking_the_program_off_loses_the_match_once()
    {
        game.Do("gm ladder points 405");
        EnterMatch();
        for (int i = 0; i < 2; i++)
        {
            BreakOff();
            game.LogInAgain();
            Assert.Equal((new(1, 3, 87), 1), (Standing, PvpRankModel.Instance.pBaseDataVo.pTotalLoseCount));
        }
    }

    [Fact]
    public void A_match_that_was_abandoned_in_the_last_season_does_not_count_in_the_new_one()
    {
        EnterMatch();
        BreakOff();
        game.Skip(TimeSpan.FromDays(28));
        game.LogInAgain();
        Assert.Equal((2, 0), (PvpRankModel.Instance.pBaseDataVo.pSeasonID, PvpRankModel.Instance.pBaseDataVo.pMeRank));
    }

    [Fact]
    public void The_same_team_is_harder_to_beat_under_a_rival_of_a_high_grade()
    {
        const int Matches = 150;
        int WinsAt(int points) => OnServer(p =>
        {
            var rival = p.Realm.Cast.Members.MinBy(member => Math.Abs(member.TeamPower(0) - p.TeamPower(0)));
            rival.AddLadderPoints(points - rival.LadderPoints());
            return Enumerable.Range(0, Matches).Count(_ => p.DecideFight(p.MatchAgainst(rival)).IsWon);
        });
        Assert.InRange(WinsAt(0) - WinsAt(5000), Matches / 10, Matches);
    }

    [Fact]
    public void A_player_who_never_moves_is_moved_for_until_the_match_is_decided()
    {
        EnterMatch();
        for (int i = 0; i < 600 && Session.Ending == null; i++) game.Skip(TimeSpan.FromSeconds(10));
        Assert.Equal(1, OnServer(p => p.State.Ladder.Wins + p.State.Ladder.Losses));
    }

    [Fact]
    public void In_auto_battle_the_server_moves_for_the_player_until_he_switches_it_off()
    {
        EnterMatch();
        game.Do("click MatchThreeUI/btnAuto\nsleep 1");
        int turns = Session.Result.Turns;
        game.Until(() => Session.Result.Turns > turns + 1, "the server has moved twice for the player");
        CutConnection();
        Assert.True(Mgr.pServerAutoMove);

        game.Do("shot ladder-auto\nclick MatchThreeUI/btnAuto\nfree\nmove");
        Settle();
        AssertShowsServerBoard();
        AssertShowsServerUnits();
    }

    [Theory]
    [InlineData("click PvpRankSearchUI/btnCancel")]
    [InlineData("close PvpRankSearchUI")]
    public void A_search_that_is_left_finds_nobody(string way)
    {
        game.Do($"click PvpRankUI/btnSearch\nsleep 1\n{way}\ngone PvpRankSearchUI");
        game.Skip(TimeSpan.FromSeconds(10));
        Assert.False(OnServer(p => p.IsFighting()));
    }

    [Fact]
    public void A_search_goes_on_when_the_connection_was_cut_until_its_rival_was_due()
    {
        game.Do("click PvpRankUI/btnSearch\nsleep 1");
        game.Expect("connect error");
        game.Cut();
        game.Skip(TimeSpan.FromSeconds(10));
        game.Do("wait MatchThreeUI 20");
    }

    [Fact]
    public void A_mass_attack_that_begins_during_a_search_is_fought_in_its_place()
    {
        game.Do("click PvpRankUI/btnSearch\nsleep 1");
        OnServer(static p => p.OfferFight(Raids.Battle(E_Fight_Type.FightFightCampMass, p.Fighters(), 0, p.Realm.Cast.Members[0])));
        game.Do("wait MatchThreeUI 20\nfree\ngm battle win\nwait MatchThreeResultUI 20\nsleep 9");
        game.Do("click MatchThreeResultUI/btnConfirm\ngone MatchThreeUI");
    }

    [Fact]
    public void A_search_that_finds_nobody_ends_by_itself()
    {
        game.Do("click PvpRankUI/btnSearch\nsleep 1");
        OnServer(p => p.Realm.State.Timers.RemoveAll(timer => timer.Method == "ladder.match"));
        game.Do("sleep 17\ntext ToastTipUI 暂时没有对手\ngone PvpRankSearchUI");
    }

    [Fact]
    public void A_match_goes_on_after_a_cut_connection_and_after_a_new_start()
    {
        EnterMatch();
        var session = Session;
        game.Do("move");
        CutConnection();
        Settle();
        AssertShowsServerBoard();
        AssertShowsServerUnits();

        game.LogInAgain();
        game.Do("open PvpRankUI\nsleep 0.6");
        EnterMatch();
        Assert.Same(session, Session);
        Assert.Equal(Session.ReEnter([]).NextEndTime, Mgr.pTimeMgr.GetRemainTime(), 2f);
        game.Do("move");
        Settle();
        AssertShowsServerBoard();
        game.Do("gm battle lose\nwait MatchThreeResultUI 20");
        Assert.Equal((E_MTResultType.fail, 1), (Mgr.GetLastResultType(), OnServer(p => p.State.Ladder.Losses)));
    }
}
