using static ProtocPacket.DUNGEON_EVENT;
using static Yunfan.Game.GameDefines;

namespace Yunfan.Tests;

public sealed class MazeTests : PlayTest
{
    const int Boss = 24, Box = 25, Door = 26, Pages = 134, Score = 135;

    public MazeTests()
    {
        game.EnterCity();
        game.Do("gm hero all 30\nsleep 0.1");
    }

    static RLM_Model Model => RLM_Model.Instance;
    static RLM_CellItemStage StageOf(int plot) => RLM_Mgr.Instance.GetPlotItemById(plot).pStage;
    T Run<T>(Func<MazeRun, T> ask) => OnServer(player => ask(player.State.Maze));

    void SetOut()
    {
        RLM_System.Instance.cm_dungeon_start(DUNGEON_TYPE_EVENT.TypeCommon, PersonModel.Instance.GetPersonList().Take(6).Select(hero => hero.id));
        WaitForMap();
    }

    void WaitForMap()
    {
        game.Do("wait RLM_MainUI\ngone MapLoadingUI");
        game.Until(() => RLM_Mgr.Instance is { pIsStartAnim: false, pRole.State: RichManRoleState.IDLE }, "the figure stands");
        game.Pass(.6f);
    }

    void ComeBack()
    {
        game.LogInAgain();
        RLM_System.Instance.Enter();
        WaitForMap();
    }

    /// <summary>Changes the run on the server, and shows it anew.</summary>
    void Arrange(Action<MazeRun> change)
    {
        OnServer(player => change(player.State.Maze));
        RLM_System.Instance.cm_dungeon_info();
        game.Pass(.1f);
        WaitForMap();
    }

    void GoTo(int chapter, int floor)
    {
        game.Do($"gm maze to {chapter} {floor}\nsleep 0.1");
        WaitForMap();
    }

    void Tap(int plot, string then) => game.Do($"click Plot{plot}/Touch\n{then}");

    void AssertStandsOn(int plot)
    {
        game.Pass(1.7f);
        Assert.Equal((plot, plot), (Model.Header.plot_id, Run(run => run.PlotId)));
        Assert.Same(RLM_Mgr.Instance.GetPlotItemById(plot).AnimTransf, RLM_Mgr.Instance.pRole.Node.Parent);
    }

    [Fact]
    public void A_party_is_picked_sets_out_loses_and_wins_a_fight_and_keeps_its_talent()
    {
        Assert.True(Model.RedPoint);
        RLM_System.Instance.Enter();
        game.Play("maze-first-fight");
        AssertStandsOn(1);
        Assert.Equal([RLM_CellItemStage.Finish_Next, RLM_CellItemStage.Finish_Next, RLM_CellItemStage.Lock_Other],
            Enumerable.Range(3, 3).Select(StageOf));
        Assert.Equal(Run(run => run.Talents), Model.Run.floor_talents.Select(talent => talent.talent_id));
        Assert.Equal(Run(run => run.Party.ConvertAll(member => member.HpPercent * 100L)), Model.Run.Party.Select(member => member.hp_percent));
        Assert.True(OnServer(player => player.Count(Pages) > 0 && Facts.Count(player, Fact.DungeonFields) == 1));
    }

    [Fact]
    public void Tavern_doctor_spring_and_shop_do_what_they_say()
    {
        SetOut();
        GoTo(chapter: 0, floor: 1);
        OnServer(player => player.Give(Score, 100));
        Arrange(run =>
        {
            (run.Plot(5).Kind, run.Plot(5).Offers) = (DungeonWaiterInvite, [1001, 1005, 1010]);
            run.Plot(8).Kind = DungeonDoctor;
            run.Plot(12).Kind = DungeonRelife;
            (run.Plot(16).Kind, run.Plot(16).Offers) = (DungeonBusniss, [1, 4]);
            (run.Plot(13).Kind, run.Plot(13).Offers) = (DungeonBusniss, []);
            (run.Party[0].HpPercent, run.Party[1].HpPercent) = (0, 30);
        });

        // A shop far ahead is only looked at, even one that has nothing to sell.
        Tap(13, "wait RLM_ShopUI/farAhead\nsleep 0.5\nclick RLM_ShopUI/btnClose\ngone RLM_ShopUI");
        Assert.False(Run(run => run.Plot(13).IsLocked));

        Tap(5, "sleep 0.5\nclick btnRelive\nwait ToastTipUI\nclick RLM_TavernUI/ScrollList/1\nsleep 0.2\nshot maze-tavern\nclick btnRelive");
        AssertStandsOn(5);
        var hired = Assert.Single(Model.Run.temp_waiter);
        Assert.Equal(1005, hired.waiter_id);
        Assert.Contains(hired.Hero.GetProps().Skip(2), static rate => rate > 0);

        Tap(8, "sleep 0.5\nshot maze-doctor\nclick btnUse\nsleep 0.5");
        // The party still walks there, and the next plots are open to whoever taps on.
        Tap(12, "wait RLM_ReliveUI/actions\nsleep 0.3\nclick RLM_ReliveUI/btnClose\ngone RLM_ReliveUI");
        AssertStandsOn(8);
        Assert.Equal([0, 8000, 10000], Model.Run.waiters.Take(3).Select(hero => hero.hp_percent));
        game.Do("shot maze-five-plots\nclick btnPerson\nsleep 0.5\nshot maze-party\nclick RLM_PersonBagUI/ScrollList/6");
        game.Do("wait PersonFunctionUI2022\nsleep 0.5\nshot maze-mercenary\nclose PersonFunctionUI2022\nclose RLM_PersonBagUI\nsleep 0.4");

        Tap(12, "sleep 0.5\nclick RLM_ReliveUI/ScrollList/0\nsleep 0.2\nshot maze-spring\nclick btnRelive");
        AssertStandsOn(12);
        Assert.True(Model.Run.waiters[0].IsAlive);

        Tap(16, "sleep 0.5\nclick goods/Item#1\nsleep 0.5\nshot maze-buy\nclick btnOk\nwait CommonItemRewardUI\nclose CommonItemRewardUI");
        game.Do("sleep 0.6\nshot maze-shop\nclick goods/Item#2\nsleep 0.5\nclick btnOk\ngone RLM_ShopUI\nclose CommonItemRewardUI");
        AssertStandsOn(16);
        Assert.Equal((0, 40), OnServer(player => (player.Count(Score), player.Count(Pages))));
    }

    /// <summary>The plot is not locked yet when he goes on.</summary>
    [Fact]
    public void Who_leaves_the_merchant_on_a_slow_connection_has_what_he_bought()
    {
        SetOut();
        GoTo(chapter: 0, floor: 1);
        OnServer(player => player.Give(Score, 100));
        Arrange(run => (run.Plot(5).Kind, run.Plot(5).Offers) = (DungeonBusniss, [1, 4, 2]));
        var locks = new Tap(GAME.G_SMDungeonLockNextPlot, sm_dungeon_lock_next_plot.Parser, RLM_System.Instance) { Holds = true };
        var goods = new Tap(GAME.G_SMDungeonNextPlotOpr, sm_dungeon_next_plot_opr.Parser, RLM_System.Instance) { Holds = true };
        Tap(5, "sleep 0.5\nclick goods/Item#1\nsleep 0.5\nclick btnOk\nsleep 0.5\nclick goods/Item#2\nsleep 0.5\nclick btnOk\nsleep 0.5");
        game.Do("click btnGiveUp\ngone RLM_ShopUI");
        locks.Release();
        goods.Release();
        AssertStandsOn(5);
        Assert.Equal([0, 1], Run(run => run.Plot(5).Sold));
    }

    [Fact]
    public void The_game_may_be_ended_before_the_talent_on_the_box_and_on_the_door()
    {
        SetOut();
        GoTo(chapter: 0, floor: 7);
        Tap(Boss, "sleep 0.9\nshot maze-boss\nclick RLM_BossUI/btn\nsleep 0.6\nclick btnOneBattle\nclick btnStarChallenge");
        game.Do("free\ngm battle win\nsleep 0.1");
        ComeBack();
        game.Shoot("maze-talent-waits");
        Tap(Boss, "sleep 0.5\nclick cards/Face#1\nclick btnChose\ngone RLM_TalentUI");
        AssertStandsOn(Boss);
        game.Shoot("maze-box");

        long before = Owned(Pages);
        Tap(Box, "wait CommonItemRewardUI");
        ComeBack();
        Assert.Equal(before + 60, Owned(Pages));
        game.Shoot("maze-door");

        // The door has been opened, but the client does not live to hear it.
        OnServer(player => (player.State.Maze.Plot(Door).IsLocked, player.State.Maze.Plot(Door).IsFinished) = (true, true));
        ComeBack();
        game.Do("text layerName 第二关\nshot maze-chapter-2");
    }

    [Fact]
    public void Doors_lead_to_the_next_chapter_and_the_last_one_ends_the_run()
    {
        SetOut();
        GoTo(chapter: 1, floor: 9);
        game.Do("click SecondDoor\ngone RLM_MainUI\nsleep 0.5\nshot maze-flight\nwait RLM_MainUI\ntext layerName 第三关");
        game.Do("sleep 0.8\nshot maze-rising");
        GoTo(chapter: 2, floor: 8);
        Tap(Box, "wait RLM_FinishUI\nclose CommonItemRewardUI\nsleep 0.6\nshot maze-finished\nclick btnConfirm\nwait WaitanUI\ngone MapLoadingUI");
        Assert.False(Model.RedPoint);
        Assert.True(Run(run => run.IsAllFinished));

        // The finished map can still be visited, for its shop.
        game.Do("sleep 0.5\ndrag WaitanUI/Sea -340,0 0.3\nsleep 1\nclick building5\nwait Finished\nsleep 1\nshot maze-over\nclick btnShop");
        game.Do("wait ActivityGiftList2022\nsleep 0.8\nshot maze-market\nclose ActivityGiftList2022\nsleep 0.3\nclick btnBack\nwait WaitanUI");
    }

    /// <summary>MAZE_CHAPTERS=3 plays the whole run.</summary>
    [Fact]
    public void A_chapter_is_walked_from_the_main_screen_through_every_kind_of_plot_with_restarts_on_box_and_door()
    {
        int chapters = int.Parse(Environment.GetEnvironmentVariable("MAZE_CHAPTERS") ?? "1");
        game.Do("click MainUI/openBtn\nsleep 0.5\nshot maze-quick-entry\nclick MainUI/scrollList/4\nsleep 0.6\nclick btnChallenge\nsleep 0.6");
        game.Do("click btnOneBattle\nclick btnStarChallenge\nsleep 0.5\nclick MsgBoxUI/btnYes");
        WaitForMap();
        // Whichever way the party takes, these floors bring each kind of rest.
        Arrange(run =>
        {
            foreach (var plot in run.Plots.Where(plot => plot.Floor is >= 2 and <= 5))
                (plot.Kind, plot.Offers) = (DungeonWaiterInvite + plot.Floor - 2, plot.Floor == 2 ? [1001] : [1]);
        });
        for (int chapter = 0; chapter < chapters; chapter++)
        {
            while (Reachable() is { IsBox: false } plot)
            {
                Tap(plot.plot_id, "sleep 0.6\n" + WayThrough(plot));
                AssertStandsOn(plot.plot_id);
            }
            Tap(Reachable().plot_id, "wait CommonItemRewardUI");
            ComeBack();
            if (!Model.is_all_finish) game.Do("click Door");
            game.Until(() => Model.Header.chapter_id > chapter || Model.is_all_finish, "the door has opened");
            ComeBack();
        }
        Assert.Equal(Math.Min(chapters, 2), Model.Header.chapter_id);
        Assert.Equal(Run(run => run.Talents.Count), Model.Run.floor_talents.Sum(talent => talent.talent_level));

        static DungeonPlotVo Reachable() =>
            RLM_Mgr.Instance.pCellItems.SelectMany(floor => floor).First(cell => cell.pStage == RLM_CellItemStage.Finish_Next).pData;

        static string WayThrough(DungeonPlotVo plot) => plot.event_type switch
        {
            DungeonWaiterInvite => "click RLM_TavernUI/ScrollList/0\nclick btnRelive",
            DungeonDoctor => "click btnUse",
            DungeonRndMonster => """
                click RLM_BossUI/btn
                sleep 0.6
                click btnOneBattle
                click btnStarChallenge
                free
                gm battle win
                wait btnConfirm 20
                sleep 2
                click btnConfirm
                wait RLM_TalentUI
                sleep 0.8
                click cards/Face#1
                click btnChose
                gone RLM_TalentUI
                """,
            _ => "click btnGiveUp",
        };
    }

    [Fact]
    public void The_server_may_add_a_second_door_or_a_talent_and_let_the_last_door_open_by_itself()
    {
        void Push(GAME command, Google.Protobuf.IMessage news)
        {
            OnServer(player => player.Push(command, news));
            game.Pass(.1f);
        }

        void PushDoor(params int[] data)
        {
            int door = Run(run => run.Plots[^1].Id);
            var plot = new dungeon_plot { PlotId = door, EventType = DungeonNextChapter, EventData = { data } };
            Push(GAME.G_SMDungeonUpdatePlot, new sm_dungeon_update_plot { PlotData = plot });
            RLM_Mgr.Instance.UpdateAllData();
            WaitForMap();
        }

        SetOut();
        Push(GAME.G_SMDungeonChooseBeforTalent, new sm_dungeon_choose_befor_talent { TalentId = 8 });
        Assert.Equal(new DungeonTalentInfoVo(8), Assert.Single(Model.Run.chapter_talents));

        GoTo(chapter: 0, floor: 9);
        PushDoor(0, 1, 0);
        game.Do("shot maze-two-doors\nclick SecondDoor\ngone RLM_MainUI\nwait RLM_MainUI\ntext layerName 第二关");

        GoTo(chapter: 2, floor: 8);
        PushDoor(0, 0, 1);
        Tap(Run(run => run.Plots[^2].Id), "wait RLM_FinishUI");
    }

    [Fact]
    public void A_jump_leads_to_the_door_of_the_maze_and_from_there_into_the_run()
    {
        SetOut();
        game.LogInAgain();
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.RogerLikeMap);
        game.Do("wait RLM_EnterUI\ngone MapLoadingUI\nsleep 0.6\nclick btnChallenge\nwait RLM_MainUI");
    }

    [Fact]
    public void A_plot_may_hold_several_teams_and_the_last_boss_leads_his()
    {
        const int Jelly = 20001, Giant = 20005, King = 20101, General = 20102;
        int[] teams = [3, 7, King, General, Jelly, 1, 8, Giant, 0, 7];
        var plot = new DungeonPlotVo(new() { PlotId = 1, EventType = DungeonRndMonster, EventData = { teams } });
        Assert.Equal([(7, 3, 1), (8, 2, -1)], plot.team_monsters.Select(team => (team.dungeon_formation, team.pPlotIcon, team.bossIndex)));
        Assert.Equal([King, Jelly], plot.team_monsters[0].pMonsterList.Select(monster => monster.monster_id));
    }

    [Fact]
    public void A_short_break_of_the_connection_leaves_those_picked_who_are_to_fight_for_a_plot()
    {
        SetOut();
        Tap(2, "sleep .5\nclick RLM_BossUI/btn\nwait RLM_FormationUI\nsleep 1\nclick RLM_FormationUI/btnOneBattle");
        game.Do("cut\nwait ReConnectUI\ngone ReConnectUI\nsleep .5\nclick RLM_FormationUI/btnStarChallenge\nwait MatchThreeUI 20");
    }

    [Fact]
    public void At_midnight_the_player_is_told_once_and_can_set_out_anew()
    {
        SetOut();
        game.Skip(TimeSpan.FromHours(12));
        game.Do("wait MsgBoxUI\nsleep 0.5\nclick MsgBoxUI/btnOK\ngone RLM_MainUI\ngone MapLoadingUI\nsleep 1\ngone MsgBoxUI");
        RLM_System.Instance.Enter();
        game.Do("wait RLM_EnterUI");
    }

    [Fact]
    public void A_move_during_a_jump_is_made_after_it_and_the_map_is_dragged_within_its_bounds()
    {
        SetOut();
        var camera = RLM_Mgr.Instance.pMapDragCtrl;
        MainCityDragCtrl.Instance.DisableMainCityDrag(E_SystemID.Guide);
        game.Do("drag Plot7/Touch 0,-600 0.3\nsleep 0.2");
        Assert.Equal(camera._minY, camera.Height);

        MainCityDragCtrl.Instance.EnableMainCityDrag(E_SystemID.Guide);
        game.Do("drag Plot7/Touch 0,-600 0.3\nsleep 0.2\ngone RLM_BossUI");
        Assert.Equal(camera._maxY, camera.Height);

        game.Do("tester\nclick Steps/Right\nsleep 0.3");
        RLM_Mgr.Instance.RoleMoveTo(5);
        game.Pass(2.2f);
        Assert.Equal(5, RLM_DebugUI.pCurPlotId);
        game.Do("click Steps/Reset\nsleep 0.3");
        WaitForMap();
        AssertStandsOn(0);
    }
}
