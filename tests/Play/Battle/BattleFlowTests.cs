using System.Text;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>The queue of actions, the stages of a battle, and what the client makes of a server that is late, odd or gone.</summary>
public sealed class BattleFlowTests : BattleTest
{
    sealed class Noted(float time, List<float> played, bool ends = true) : MTActionBasicVo(time)
    {
        public bool IsReleased;

        public override void Play()
        {
            played.Add(pHappenTime);
            _isEnd = ends;
        }

        public override void Release() => IsReleased = true;
    }

    static void Refuse(E_fight_opr_error code, int lastRound = 0) =>
        Hear(GAME.G_SMFightOpr, new sm_fight_opr { TotalRoundId = lastRound, ErrorRecord = new() { ErrorCode = code, TotalRoundId = lastRound } });

    /// <summary>Makes the hinted move without letting a frame pass.</summary>
    static void MoveAtOnce()
    {
        Assert.True(Mgr.CheckNextMoveWithGridData(out var pos, out var dir));
        Board.pGridMgr.GetCellItem(pos).DoDrag(dir, false);
    }

    [Fact]
    public void Actions_play_earliest_first_within_one_frame_and_one_that_hangs_is_ended_by_its_time()
    {
        Begin();
        List<float> played = [];
        var hanging = new Noted(4, played, ends: false);
        foreach (var action in (Noted[])[new(3, played), new(5, played), hanging, new(1.5f, played)]) Mgr.PushAction(action);
        game.Step();
        Assert.Equal([1.5f, 3, 4], played);

        game.Pass(9.5f / Clock.Scale);
        Assert.False(hanging.IsReleased);
        game.Pass(1);
        Assert.Equal((true, 5), (hanging.IsReleased, played[^1]));
        Assert.Contains("超时", Assert.Single(game.TakeProblems()));
    }

    [Fact]
    public void A_story_holds_the_queue_and_clearing_it_spares_what_was_pushed_since()
    {
        Begin();
        List<float> played = [];
        var dropped = new Noted(1, played);
        Mgr.SetPauseMTActionByStory(true);
        Mgr.PushAction(dropped);
        game.Pass(.2f);
        Mgr.ClearActionList();
        Mgr.PushAction(new Noted(2, played));
        Mgr.SetPauseMTActionByStory(false);
        game.Step();
        Assert.Equal([2], played);
        Assert.True(dropped.IsReleased);
    }

    [Fact]
    public void A_reply_that_comes_twice_is_played_once_and_prints_every_record()
    {
        Begin(percent: 40);
        game.Do("move");
        Settle();
        var reply = Session.ToSavedBattle().FightOprs[^1];
        Hear(GAME.G_SMFightOpr, reply);
        Assert.False(Mgr.pIsPlaying);

        var text = new StringBuilder();
        MTSystemHelper.ParseServerData_smFightOpr(text, reply);
        Assert.Matches("(?s)操作宝石.*消除宝石.*宝石重力移动.*同步属性.*移动宝石【.*Combo: 1.*血量【", text.ToString());
    }

    [Fact]
    public void A_move_whose_reply_does_not_come_is_sent_again_and_the_player_sees_why_he_waits()
    {
        Begin(percent: 40);
        var hear = NetManager.Instance.recvDelegate;
        NetManager.Instance.recvDelegate = _ => { };
        MoveAtOnce();
        game.Pass(4);
        Assert.True(Proxy.pWaitingServer);
        Assert.False(Mgr.pUIMiscCtrl.CommonWaittingIsShowing());
        game.Pass(2.5f);
        Assert.True(Mgr.pUIMiscCtrl.CommonWaittingIsShowing());
        game.Shoot("battle-waiting");

        NetManager.Instance.recvDelegate = hear;
        Settle();
        Assert.Equal(1, Mgr.pHeroTurn);
        Assert.False(Mgr.pUIMiscCtrl.CommonWaittingIsShowing());
        AssertShowsServerBoard();
    }

    [Fact]
    public void A_wrong_number_is_corrected_by_the_server_and_the_move_can_be_made_again()
    {
        Begin(percent: 40);
        Refuse(E_fight_opr_error.ResErrorReq, lastRound: 8);
        game.Do("move\nsleep 0.5");
        Assert.Equal((true, 0), (Mgr.IsFree(), Mgr.pHeroTurn));
        AssertShowsServerBoard();

        game.Do("move");
        Settle();
        Assert.Equal(1, Mgr.pHeroTurn);
    }

    [Fact]
    public void A_connection_cut_in_the_middle_of_a_move_brings_the_same_battle_back()
    {
        Begin(percent: 60);
        game.Do("move\nmove");
        Settle();
        MoveAtOnce();
        game.Until(Mgr.IsSelfStoneFlying, "the gems fly");
        CutConnection();
        Settle();
        game.Shoot("battle-back");
        Assert.Equal(3, Mgr.pHeroTurn);
        AssertShowsServerBoard();
        AssertShowsServerUnits();

        game.Do("fight\nwait MatchThreeResultUI 20");
    }

    [Fact]
    public void A_battle_whose_start_is_lost_with_the_connection_comes_with_the_next_one()
    {
        game.Expect("connect error");
        OnServer(player =>
        {
            player.Session.Connection.Abort();
            player.BeginFight(new(E_Fight_Type.FightFightIsland, Fight.PlainDungeon));
        });
        game.Do("wait ReConnectUI\ngone ReConnectUI 60\nwait MatchThreeUI");
        Settle();
        AssertShowsServerBoard();
    }

    [Fact]
    public void A_battle_that_does_not_hear_that_it_was_left_comes_back_since_no_other_could_begin()
    {
        game.Expect("connect error");
        game.Expect("not connected");
        Begin();
        game.Cut();
        Proxy.SendMTExit();
        Mgr.GameEnd();
        game.Do("wait ReConnectUI\ngone MatchThreeUI\ngone ReConnectUI 60\nwait MatchThreeUI");
        Settle();
        AssertShowsServerBoard();
    }

    /// <summary>Only the start tells the limit.</summary>
    [Fact]
    public void A_boss_battle_that_comes_back_after_it_was_left_still_has_its_limit_of_turns()
    {
        game.Expect("connect error");
        game.Expect("not connected");
        OnServer(player => player.BeginFight(new(E_Fight_Type.FightWroldBossFight, Fight.PlainDungeon) { TurnLimit = 10 }));
        game.Do("move");
        Settle();
        game.Cut();
        Proxy.SendMTExit();
        Mgr.GameEnd();
        game.Do("wait ReConnectUI\ngone MatchThreeUI\ngone ReConnectUI 60\nwait MatchThreeUI");
        Settle();
        Assert.StartsWith("剩余<color=red>9</color>回合", TextOf("MatchThreeUI/textRoundTitle"));
    }

    [Fact]
    public void When_the_reply_to_the_last_move_is_lost_with_the_connection_the_player_still_gets_his_result()
    {
        Begin(percent: 5000);
        game.Do("gm set GmMode StoneKill\nfight 2");
        LoseTheMoveThatBrings(() => Session.Ending != null);
        game.Do("wait MatchThreeResultUI 20");
        Assert.Equal(E_MTResultType.victory, Mgr.GetLastResultType());
    }

    [Fact]
    public void A_battle_that_the_server_no_longer_has_is_not_won()
    {
        Begin();
        Hear(GAME.G_SMFightReEnter, new sm_fight_reEnter { ErrorCode = 1 });
        game.Do("text MsgBoxUI 网络已断开\nclick MsgBoxUI/btnOK\nwait MainUI");
        Assert.NotEqual(E_MTResultType.victory, Mgr.GetLastResultType());
    }

    [Fact]
    public void Skipping_to_a_defeat_leaves_the_monsters_standing()
    {
        OnServer(player => player.State.VipLevel = 10);
        Begin(percent: 5);
        Proxy.SendSkipBattle();
        game.Do("wait MatchThreeResultUI");
        Assert.Equal(E_MTResultType.fail, Mgr.GetLastResultType());
        Assert.False(Mgr.pBattleMgr.IsAllMonsterDead());
    }

    /// <summary>In auto battle the server may be some turns ahead of the screen. It has nothing left to skip then.</summary>
    [Fact]
    public void Skipping_works_also_when_the_server_has_ended_the_battle_already()
    {
        OnServer(player => player.State.VipLevel = 10);
        Begin();
        Proxy.SendSetAuto(true);
        Mgr.SetPauseMTActionByStory(true);
        game.Until(() => Session.Ending != null, "the server has ended it");
        Mgr.SetPauseMTActionByStory(false);
        game.Do("click MatchThreeUI/btnSkip\nwait MatchThreeResultUI 0.5");
        Assert.Equal(Session.Result.IsWon == true, Mgr.GetLastResultType() == E_MTResultType.victory);
    }

    [Fact]
    public void A_battle_that_begins_while_the_last_one_is_taken_down_is_not_lost()
    {
        Begin();
        game.Do("gm battle win\nwait MatchThreeResultUI 20");
        GMTools.SendGMString($"battle begin {FirstIsland + 1} 3 100");
        Mgr.GameEnd();
        game.Until(() => Mgr.pRunning && Mgr.pDungeonID == FirstIsland + 1, "the next battle runs");
        Settle();
        AssertShowsServerBoard();
        AssertShowsServerUnits();
    }

    [Fact]
    public void Leaving_for_the_login_in_the_middle_of_a_chain_leaves_nothing_behind()
    {
        Begin();
        LayBoard((2, 3, 1, E_Stone_Effect.TypeMagnet), (2, 4, 1, E_Stone_Effect.TypeRowBomb), (1, 1, 1, E_Stone_Effect.TypeBomb));
        game.Do("tap 2,3\nsleep 0.25");
        GameStageManager.ChangeAccount();
        game.Pass(2);
        Assert.Equal((MTMgr.E_Stage.end, 1, 0), (Mgr.pStage, Clock.Scale, MTDamageMgr.Instance.pActiveCount));
        Assert.Equal(EGameState.Login, GameStageManager.GameState);
    }

    [Theory]
    [InlineData(404, 105, "未找到副本")]
    [InlineData(FirstIsland, 104, "己方棋盘异常")]
    public void A_start_without_its_dungeon_or_its_board_begins_no_battle(int dungeon, int boardBytes, string problem)
    {
        var board = Google.Protobuf.ByteString.CopyFrom(new byte[boardBytes]);
        Hear(GAME.G_SMFightStart, new sm_fight_start { BattleId = dungeon, OwnerStoneResult = board, StartFight = new() });
        game.Pass(.5f);
        Assert.True(MTMgr.IsCanQuickEntryGame());
        Assert.True(IsOpen(nameof(ToastTipUI)));
        Assert.Contains(game.TakeProblems(), line => line.Contains(problem));
    }

    static int DewDrops() => GameNode.pEffectRoot.GetAllInChildren<UIEffectCtrl>().Count(effect => effect.Node.Name == "GemDew");

    [Fact]
    public void The_next_battle_on_the_same_page_shows_neither_buffs_nor_chests_of_the_last_one()
    {
        string begin = $"gm battle begin {FirstIsland} 3 60 1002\nfree\n";
        game.Do(begin + "gm battle owner_full_power\nfree\nclick MatchThreeUI/BattleHeroCard\nfree\nwait boardBuffGround");
        Assert.NotEqual(0, DewDrops());
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS_HP, Mgr.pHeroMgr.GetHeroList()[0].Box);
        game.Do("wait giftsArea/giftsTamp\ngm battle win\nwait MatchThreeResultUI 20\n" + begin + "gone boardBuffGround\ngone giftsArea/giftsTamp 0");
        Assert.Equal(0, DewDrops());
    }

    [Fact]
    public void The_next_battle_on_the_same_page_does_not_show_the_wave_of_the_last_one()
    {
        Begin(percent: 5000);
        game.Do("gm set GmMode StoneKill\nfight 2\ngm battle win\nwait MatchThreeResultUI 20");
        GMTools.SendGMString($"battle begin {FirstIsland}");
        game.Until(() => !IsOpen(nameof(MatchThreeResultUI)), "the next one has the page");
        Assert.Equal("波次 1/2", TextOf("MatchThreeUI/textRoundTitle"));
    }

    [Fact]
    public void Skills_enchant_the_gems_of_one_colour_for_their_turns_and_a_bonus_is_written_on_the_board()
    {
        const int Leaf = 1;
        static MTGroundInfoCtrl Bonus() => GameNode.pEffectRoot.GetInChildren<MTGroundInfoCtrl>();

        game.Do($"gm battle begin {BossIsland} 3 60 1002 1004\nfree\ngm battle owner_full_power\nfree");
        game.Do("click MatchThreeUI/BattleHeroCard#1\nfree\nclick MatchThreeUI/BattleHeroCard#2");
        Settle();
        Assert.Equal(Board.pGridMgr.GetCellItems().Count(gem => gem.GetElementID() == Leaf), DewDrops());

        game.Do("move");
        game.Until(() => Bonus(), "the bonus is written");
        Assert.Equal("伤害+20%", Bonus().Node.GetInChildren<Label>().Text);
        game.Do("move\nmove");
        Settle();
        Assert.Equal(0, DewDrops());
    }

    [Fact]
    public void A_ladder_turn_that_runs_far_over_asks_for_the_battle_again()
    {
        Begin(type: E_Fight_Type.FightFightPvp);
        Proxy.SendReadyOK();
        game.Pass(2);
        Mgr.pTimeMgr.SetRemainTime(-9);
        game.Pass(.8f);
        Assert.True(Mgr.pTimeMgr.GetRemainTime() < -9);

        game.Until(() => Mgr.pTimeMgr.GetRemainTime() > 0, "the server has told the time");
        Settle();
        Assert.Equal(Session.ReEnter([]).NextEndTime, Mgr.pTimeMgr.GetRemainTime(), 2f);
        AssertShowsServerBoard();
    }

    /// <summary>A mass attack sets out at its time, whatever the player looks at. An idle match would be asked for again.</summary>
    [Fact]
    public void A_battle_that_begins_over_a_matchs_result_has_neither_its_clock_nor_its_second_board_nor_a_page_over_it()
    {
        Begin(type: E_Fight_Type.FightFightPvp);
        Proxy.SendReadyOK();
        game.Do("gm battle win\nwait MatchThreeResultUI 60");
        AccessUI.Open(ItemIds.Experience);
        OnServer(player => player.OfferFight(new(E_Fight_Type.FightFightCampMass, Fight.PlainDungeon) { About = new BattleGm.Trial() }));
        game.Do("gone MatchThreeResultUI\ngone AccessUI 1\nfree\ntext MatchThreeUI/textRoundTitle 波次 1/");
        Assert.Null(Mgr.GetBoard(false));
        int restarts = 0;
        EventManager.AddEventListener(EventName.EVENT_MT_RESET_UI, () => restarts++);
        game.Pass(45);
        Assert.Equal(0, restarts);
    }

    [Fact]
    public void A_result_that_waits_for_the_slow_motion_does_not_end_the_battle_that_follows()
    {
        Begin(percent: 5000);
        game.Until(() =>
        {
            if (Mgr.IsFree()) MoveAtOnce();
            return MatchThreeResultUI.pWillShowParam != null;
        }, "the last strike is shown");
        OnServer(player => player.OfferFight(new(E_Fight_Type.FightFightCampMass, Fight.PlainDungeon) { About = new BattleGm.Trial() }));
        game.Do("sleep 1\nfree\nmove");
        Assert.False(IsOpen(nameof(MatchThreeResultUI)));
    }

    [Fact]
    public void A_rival_who_has_as_good_as_lost_may_leave_the_match()
    {
        static FighterSetup Wounded(FighterSetup hero) => hero with { Hp = hero.MaxHp / 20 };
        OnServer(player => player.BeginFight(new(E_Fight_Type.FightFightPvp, FirstIsland)
        {
            About = new BattleGm.Trial(), Heroes = BattleTables.InventTeam(2000, 1), Rival = new(1, BattleTables.InventTeam(2000, 1)),
            Change = setup => setup with
            {
                Enemy = setup.Enemy with { Waves = [setup.Enemy.Waves[0] with { Fighters = [.. setup.Enemy.Waves[0].Fighters.Select(Wounded)] }] },
                Numbers = setup.Numbers with { DamageRate = .01, RivalFleeChance = 1 },
            },
        }));
        game.Do("free\nmove\ntext ToastTipUI 对手是中途逃走的\nwait MatchThreeResultUI");
        Assert.Equal(E_MTResultType.victory, Mgr.GetLastResultType());
    }

    [Fact]
    public void In_a_ladder_match_the_rival_moves_on_his_own_board_and_the_clock_runs_only_between_moves()
    {
        Begin(type: E_Fight_Type.FightFightPvp);
        Proxy.SendReadyOK();
        game.Pass(2);
        float left = Mgr.pTimeMgr.GetRemainTime();
        game.Pass(1);
        Assert.Equal(left - 1, Mgr.pTimeMgr.GetRemainTime(), .1f);

        game.Do("gm battle owner_full_power\nwait BattleHeroCard/Ready\nfree");
        for (int place = 1; place <= 3; place++) game.Do($"click BattleHeroCard#{place}\nfree");
        Assert.Equal(Session.ReEnter([]).NextEndTime, Mgr.pTimeMgr.GetRemainTime(), 1.5f);

        game.Do("move");
        game.Until(Mgr.IsEnemyStoneFlying, "the rival has moved");
        left = Mgr.pTimeMgr.GetRemainTime();
        game.Pass(.15f);
        game.Shoot("battle-ladder");
        Assert.Equal((left, E_PvpFightTurn.enemy), (Mgr.pTimeMgr.GetRemainTime(), Mgr.pPvpFightTurn));

        Settle();
        var rival = Session.ReEnter([]).Enemys.StoneResult.ToBoard();
        Assert.Equal(MTHelper.AllCells.Select(rival.GetCellInfo), MTHelper.AllCells.Select(pos => Mgr.GetPvpGrid(pos).GetData()));
        AssertShowsServerBoard();
        AssertShowsServerUnits();
    }
}
