using System.Numerics;
using static Yunfan.Game.LCMgr;

namespace Yunfan.Tests;

/// <summary>From the first strike to the next chapter, by pointer.</summary>
public sealed class VoyageTests : SeaPlay
{
    const int Steel = 101035, FirstIsland = 101;

    static int Grids => LCModel.Instance.pPlayerCityVo.pGridNum;
    static Tap TapStarts() => new(GAME.G_SMFightStart, sm_fight_start.Parser, MTSystem.Instance);

    /// <summary>The islands with their places and cells.</summary>
    static string Chart() => string.Join('\n', Sea.GetAllNPCIslandList().Select(island =>
        $"{island.pSeaIslandVo.pID} {island.GetWorldPos()} {string.Join(' ', island.pSeaIslandVo.pCellDic.Keys)}"));

    [Fact]
    public void An_island_is_struck_fought_and_taken_in()
    {
        Begin();
        SailOut();
        var (starts, grids) = (TapStarts(), Grids);
        game.Do("shot sea-start\nsail\nwait SeaBattleUI\nsleep 3.5\nshot sea-duel\ntext OutcomeText 我方\nclick btnFight\nwait MatchThreeUI\nfight");
        game.Do("wait Special/Thing 30\nsleep .8\nshot sea-special-award\ngone Special/Thing\nsleep 1.2");
        long gold = OnServer(player => player.LastBattle.Ending.Rewards.Single(reward => reward.ItemId == MoneyItems.Gold).ItemNum);
        Assert.Contains($"x{gold}", TextsOf(Tour.Find("Rewards/Items")));
        game.Do("wait btnConfirm 30\nsleep 2\nclick btnConfirm");
        AwaitStage(E_LCStage.bomb);
        game.Do("sleep .8\nshot sea-burst");
        Assert.Equal(grids, Grids);
        AwaitStage(E_LCStage.absorb);
        game.Do("shot sea-drops\nsleep .7\nshot sea-flight");
        TakeTheDrops();

        Assert.Equal((1, grids + 4, 1), (starts.Count, Grids, Model.GetCurrentFloorInChapter()));
        Assert.Equal([102, 103, 104, 105], IslandIDs);
        game.Do("click btnReturn\nwait MainUI\nsleep 1.5\nshot sea-home\nclick btnBag\nwait BagUI");
        Assert.Equal(E_LCStage.mainCity, Sea.pLCStage);
    }

    [Fact]
    public void As_much_of_the_sea_shows_when_the_window_gets_another_shape()
    {
        Begin();
        SailOut();
        static float SeenWidth() => MainCityDragCtrl.Instance.GetCurrentBorderWorldSize().X;
        float before = SeenWidth();
        Screen.Resize(720, 1600);
        game.Pass(.1f);
        Assert.Equal(before, SeenWidth(), .01f);
    }

    [Fact]
    public void The_first_voyage_leads_to_one_island_and_the_others_come_when_it_is_beaten()
    {
        Begin(doneTask: FirstVoyage - 1);
        SailOut();
        Assert.Equal([FirstIsland], IslandIDs);
        BeatNearestIsland();
        Assert.Equal([102, 103, 104, 105], IslandIDs);
    }

    [Fact]
    public void A_mass_attack_that_begins_over_an_islands_teams_is_fought_at_once_and_the_island_waits()
    {
        Begin();
        SailOut();
        game.Do("sail\nwait SeaBattleUI\nsleep 1");
        OnServer(static p => p.OfferFight(Raids.Battle(E_Fight_Type.FightFightCampMass, p.Fighters(), 0, p.Realm.Cast.Members[0])));
        game.Do("wait MatchThreeUI\nfree\ngm battle win\nwait btnConfirm 30\nsleep 1\nclick btnConfirm");
        game.Do("wait SeaMainUI\nsleep 1\nsail\nwait SeaBattleUI");
    }

    /// <summary>The second team is empty, so the third takes over from a first one that stands no chance.</summary>
    [Fact]
    public void The_next_team_fights_on_when_the_first_has_fallen()
    {
        Begin(chapter: 6);
        game.Do("gm hero add 1001\nsleep 0.2");
        OnServer(player =>
        {
            var teams = player.State.Teams;
            (teams[0], teams[2]) = ([player.State.Heroes[^1].Id, 0, 0, 0, 0], teams[0]);
            player.Team(2).ForEach(hero => hero.Level = 80);
            player.State.Level = 30;
            player.OpenEarnedFunctions();
        });
        game.LogInAgain();
        SailOut();
        game.Do("sail\nwait SeaBattleUI\nsleep 3.5\nshot sea-teams\nclick btnFight\nwait MatchThreeUI\nfree\nshot sea-first-team");
        while (MTMgr.Instance is { pHeroRound: 0, pAlreadyPlayResult: false }) game.Do("move\nfree");
        game.Do("sleep 1\nshot sea-next-team");
        Assert.Equal((2, HeroRules.TeamSize), (MTMgr.Instance.pHeroRound, MTMgr.Instance.pHeroMgr.GetHeroList().Count));

        game.Do("cut\nfree\nfight\nwait btnConfirm 30\nsleep 2\nshot sea-teams-won\nclick btnConfirm");
        TakeTheDrops();
        Assert.Equal(1, Model.GetCurrentFloorInChapter());
    }

    [Fact]
    public void After_the_last_island_of_all_no_strength_is_offered_for_the_next_one()
    {
        int last = TableDataManager.GetAll<TableSeaChapter>().Count;
        Begin(last, SeaRules.Islands(last).Count - 1);
        SailOut();
        OnServer(static player => player.State.Sea.FullPower = FullPower.Offered);
        game.Do("click SeaMainUI/btnBoss\nclick SeaBossUI/btnFight\nwait SeaBattleUI 20\nclick SeaBattleUI/btnFight");
        WinAtOnce();
        Assert.Equal(FullPower.Used, OnServer(static player => player.State.Sea.FullPower));
    }

    [Fact]
    public void The_boss_comes_last_and_the_portal_opens_with_the_level()
    {
        Begin(beaten: 4);
        SailOut();
        BeatNearestIsland();
        // He waits for an answer, however long one reads.
        game.Do("wait Battle_BOSSWarning_UI\nwait SeaBossUI\ntext skillList 分裂之王\nsleep 15\nclick SeaBossUI/btnFight");
        game.Do("wait SeaBattleUI 20\nclick SeaBattleUI/btnFight");
        WinAtOnce();
        TakeTheDrops();
        game.Do("text objCalmSea 3级\nshot sea-calm");
        Assert.Null(Sea.pPortal);

        OnServer(player => player.Push(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = player.State.Level = 3 }));
        game.Pass(1);
        Dismiss();
        game.Do("wait objNextWordMapTip\ngone objCalmSea\nshot sea-portal\nsail\nwait SeaWorldMapUI\nsleep 1.7\nshot sea-chart");
        FlyOverTheMap();
        AwaitStage(E_LCStage.seaShowTime);
        game.Do("sleep 1.5\nshot sea-arrival");
        AwaitStage(E_LCStage.sea);
        game.Do("text textSeaChapterName 蟹钳礁\nsleep 1\nshot sea-next");
        Assert.Equal([201, 202, 203, 204, 205, 207], IslandIDs.Order());

        string chart = Chart();
        game.LogInAgain();
        Assert.Equal(chart, Chart());
    }

    /// <summary>Once, on the way into the second chapter. Nobody else moves the camera meanwhile.</summary>
    void FlyOverTheMap()
    {
        game.Do("wait SeaChapterMainUI\nsleep .3");
        var (map, flight) = (SCMgr.Instance, SCConfig.Instance.pBasicConfigVo.pSPOverviewInfo);
        Assert.Equal((new Vector2(0, 14), flight.pMaxZoom), (map.pMapDragCtrl.GetPos(), map.pMapDragCtrl.GetZoom()));
        Assert.Equal(0, map.ChapterItem(4).Node.LocalScale.X);
        game.Do("sleep 1.2\nshot sea-flight-islands\nsleep 1.6\nshot sea-flight-down");
        // What he opens on the map goes with it.
        game.Do("click SeaChapterMainUI/btnRevenue\nwait SeaChapterRevenueUI\ngone SeaChapterRevenueUI\ngone SeaChapterMainUI");
        Assert.False(SCMgr.IsFlightDue);
    }

    [Fact]
    public void A_sea_that_another_page_has_covered_shows_neither_its_title_again_nor_the_tax_of_all_that_time()
    {
        Begin();
        SailOut();
        EventManager.TriggerEvent(EventName.EVENT_SEA_PLAY_TITLE_ANIM);
        game.Do("wait titleAnimatorCtrl\nsleep 3\nclick btnWorldMap\nwait SeaWorldMapUI\nsleep 20");
        game.Do("leave SeaWorldMapUI/btnReturn\nwait SeaMainUI\nsleep .5");
        Assert.Equal(0, Tour.Find("SeaMainUI/titleAnimatorCtrl").Get<CanvasGroup>().Alpha);
        var pieces = Tour.Find("SeaMainUI/revenueIncome").Get<RevenueBox>().revenueEffTemp.Parent.Children;
        Assert.InRange(pieces.Count(static piece => piece.Active), 0, 1);
    }

    [Fact]
    public void The_chart_shows_no_lock_on_the_player_s_sea_when_another_page_has_covered_it()
    {
        Begin();
        SailOut();
        game.Do("click btnWorldMap\nwait SeaWorldMapUI\nsleep .5\nopen BagUI\nsleep .5\nclose BagUI\nsleep .5");
        Assert.Equal(0, Tour.Find("chapter1/lock").Get<CanvasGroup>().Alpha);
    }

    [Fact]
    public void Boss_and_portal_keep_clear_of_a_full_grown_island()
    {
        Begin(beaten: 4);
        OnServer(player => player.Push(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = player.State.Level = 3 }));
        game.Do("gm city grow 420");
        game.LogInAgain();
        SailOut();
        BeatNearestIsland();
        game.Do("wait Battle_BOSSWarning_UI\nsleep 1\nshot sea-large-warning\nwait SeaBossUI");
        Assert.False(IsOpen(nameof(SeaBattleUI)));

        game.LogInAgain();
        SailOut();
        game.Do("sleep 2\nshot sea-large-boss");
        Assert.False(IsOpen(nameof(SeaBattleUI)));

        BeatNearestIsland();
        game.Do("sleep 3\nshot sea-large-portal");
        Assert.True(Sea.pPortal);
        Assert.Equal(E_LCStage.sea, Sea.pLCStage);
    }

    [Fact]
    public void The_chart_leads_on_too_and_keeps_the_chests_that_were_left_behind()
    {
        Begin(chapter: 3, beaten: 7);
        OnServer(player => player.State.Level = 20);
        game.LogInAgain();
        SailOut();
        BeatNearestIsland();
        game.Do("wait objNextWordMapTip\nclick btnWorldMap\nwait SeaWorldMapUI\ngone SeaWorldMapUI 20\ntext textSeaChapterName 幽灵船坟场");
        AwaitStage(E_LCStage.sea);
        Assert.Equal(4, Model.pSelectChapterID);

        game.Do("sleep 1\nclick btnWorldMap\nsleep 3\nclick chapter5/Center\nsleep .5");
        Assert.True(IsOpen(nameof(SeaWorldMapUI)));
        game.Do("click btnEarlier\nclick chapter3/Center\nwait CommonItemRewardUI");
        Assert.Equal(0b111, OnServer(player => player.State.Sea.Chests[3]));
    }

    [Fact]
    public void A_lost_battle_and_a_retreat_leave_the_island_where_it_is()
    {
        Begin();
        SailOut();
        game.Do("sail");
        SeaSystem.Instance.SendIslandEventOpr(FirstIsland, 0);
        game.Do("click btnCancel\nsleep 2\ngone SeaBattleUI 0\nsail\nclick btnFight\nwait MatchThreeUI\nfree\ngm battle lose");
        game.Do("wait btnGiveUp 30\nsleep 1\nclick btnGiveUp\nwait SeaMainUI\nsleep 2\nsail\nwait SeaBattleUI");
        Assert.Equal((5, 0), (IslandIDs.Length, Model.GetCurrentFloorInChapter()));
    }

    [Fact]
    public void The_first_voyage_shows_only_what_it_needs()
    {
        Begin();
        game.Do("gm task addtask 1003");
        SailOut();
        game.Do("gone btnWorldMap 0\ngone miniMap 0\nshot first-voyage\nclick btnReturn\nwait MainUI 20\ngm task addtask 1004");
        SailOut();
        game.Do("wait btnWorldMap\nwait miniMap");
    }

    [Fact]
    public void Drops_that_come_after_the_burst_lock_nothing()
    {
        Begin();
        SailOut();
        var (drops, grids) = (new Tap(GAME.G_SMIslandUpdateDropItem, sm_island_update_drop_item.Parser, LootSystem.Instance) { Holds = true }, Grids);
        game.Do("sail\nclick btnFight");
        WinAtOnce();
        game.Pass(5);
        drops.Release();
        TakeTheDrops();
        Assert.Equal(grids + 4, Grids);
        game.Do("click btnWorldMap\nwait SeaWorldMapUI");
    }

    [Fact]
    public void A_boss_who_has_just_turned_up_does_not_follow_the_player_home()
    {
        Begin(beaten: 4);
        SailOut();
        BeatNearestIsland();
        game.Pass(SeaConfig.Basic.pSeaBossInfo.pAutoShowUIDelayTime - .2f);
        game.Do("click SeaMainUI/btnReturn\nwait MainUI\nsleep 1\ngone SeaBossUI 0");
    }

    [Fact]
    public void A_boss_whose_battle_is_never_offered_lets_the_player_go()
    {
        Begin(chapter: 2, beaten: SeaRules.Islands(2).Count - 1);
        SailOut();
        var offers = new Tap(GAME.G_SMFightShowDialog, sm_fight_show_dialog.Parser, MTSystem.Instance) { Holds = true };
        // Nothing opens while he comes: it would lie over the duel.
        game.Do("click btnBoss\nclick SeaBossUI/btnFight\nclick SeaMainUI/Goal/Award\nsleep .2\ngone ItemTipPanel 0");
        game.Until(() => offers.Count > 0, "the boss strikes");
        game.Pass(4.5f);
        Assert.Equal(E_LCStage.seaBossIncoming, Sea.pLCStage);
        game.Pass(1);
        Assert.Equal(E_LCStage.sea, Sea.pLCStage);
    }

    [Fact]
    public void A_lesson_can_stop_the_voyage_for_its_story_and_send_the_boss()
    {
        Begin(beaten: 5);
        SailOut();
        Teach(GuideConfig.E_GuideEnum.SeaUIDisableMoveEngine, story: 1009);
        Assert.Null(Tour.Find("Joystick"));
        game.Do("wait SkipStory\nclick SkipStory\nsleep 0.5\nwait Joystick");
        Teach(GuideConfig.E_GuideEnum.SeaUISPBossTargetAuto);
        game.Do("wait SeaBattleUI 20");

        void Teach(GuideConfig.E_GuideEnum target, int story = 0)
        {
            const int Lesson = 2003;
            var step = new GuideTipVo(new() { currentPanel = nameof(SeaMainUI), guideTarget = (int)target, storyID = story });
            GuideConfig.Instance.ReplaceGuideHelp(Lesson, new(Lesson, [step]));
            GuideManager.Instance.PlayGuide(Lesson, bForce: true);
            game.Pass(.1f);
        }
    }

    [Fact]
    public void A_battle_that_is_started_is_neither_started_again_nor_called_off()
    {
        Begin();
        SailOut();
        game.Do("sail\nwait SeaBattleUI");
        var (starts, view) = (TapStarts(), UIManager.Instance.GetUIPage<SeaBattleUI>().view);
        foreach (var button in new[] { view.btnFight, view.btnFight, view.btnCancel }) button.onClick();
        Assert.True(IsOpen(nameof(SeaBattleUI)));
        game.Do("wait MatchThreeUI\nfree");
        Assert.Equal(1, starts.Count);
    }

    [Theory]
    [InlineData("before the battle", false)]
    [InlineData("in the battle", false)]
    [InlineData("before the drops are asked for", true)]
    [InlineData("at the result", true)]
    [InlineData("in the burst", true)]
    [InlineData("in the flight", true)]
    [InlineData("at the reward", true)]
    public void The_game_may_end_at_any_step_and_nothing_is_lost_or_paid_twice(string when, bool isWon)
    {
        Begin();
        SailOut();
        var (grids, steel) = (Grids, Owned(Steel));
        _ = new Tap(GAME.G_SMIslandUpdateDropItem, sm_island_update_drop_item.Parser, LootSystem.Instance) { Holds = when.Contains("asked") };
        (string When, Action Step)[] road =
        [
            ("before the battle", () => game.Do("sail\nwait SeaBattleUI")),
            ("in the battle", () => game.Do("click btnFight\nwait MatchThreeUI\nfree")),
            ("before the drops are asked for", () => game.Do("gm battle win\nsleep .2")),
            ("at the result", () => game.Do("wait btnConfirm 30\nsleep 1")),
            ("in the burst", () => game.Do("click btnConfirm\nwait SeaMainUI\nsleep .5")),
            ("in the flight", () => AwaitStage(E_LCStage.absorb)),
            ("at the reward", () => game.Do("wait CommonItemRewardUI")),
        ];
        foreach (var (_, step) in road.Take(Array.FindIndex(road, stop => stop.When == when) + 1)) step();

        long dropped = ItemList.Parse(TableDataManager.GetById<TableSeaIslandFightEvent>(FirstIsland).drops).Find(item => item.Item == Steel).Count;
        App.Quit();
        game.StopServer();
        game.StartServer();
        for (int login = 0; login < 2; login++)
        {
            game.LogInAgain();
            game.Pass(2);
            Assert.Equal(isWon ? (grids + 4, steel + dropped, false) : (grids, steel, true), (Grids, Owned(Steel), IslandIDs.Contains(FirstIsland)));
        }
        SailOut();
        game.Do("sail\nclick btnFight\nwait MatchThreeUI");
    }

    [Fact]
    public void A_victory_that_is_lost_with_the_connection_still_brings_all_it_should()
    {
        Begin(beaten: 1);
        SailOut();
        int grids = Grids;
        game.Do("sail\nclick btnFight\nwait MatchThreeUI\nfree");
        game.LoseAnswers(() => game.Do("gm battle win"));
        game.Do("gone ReConnectUI 60\nwait btnConfirm 30\nsleep 1\nclick btnConfirm\nwait SeaMainUI");
        TakeTheDrops();
        Assert.Equal((grids + 4, 2, true), (Grids, Model.GetCurrentFloorInChapter(), Model.HasNoFinishedEvent()));
    }

    [Fact]
    public void A_chapter_lends_its_buff_to_heroes_of_its_colour_alone()
    {
        const int GreenSea = 4;
        Begin(GreenSea);
        SailOut();
        game.Do("shot sea-buff\nsail\nwait SeaBattleUI");
        var heroes = OnServer(static player =>
        {
            var offer = player.OfferedFight;
            var setup = BattleTables.Dungeon(offer.BattleId, offer.Type, player.State.Id, player.Fighters(), seed: 1);
            return setup.Owner.Waves[0].Fighters.Zip(offer.Change(setup).Owner.Waves[0].Fighters).ToList();
        });
        Assert.Equal([0, .1], heroes.Select(static hero => RateOf(hero.Second) - RateOf(hero.First)).Distinct().Order());
        Assert.All(heroes, static hero => Assert.Equal(hero.First.Element == 1, RateOf(hero.Second) > RateOf(hero.First)));

        static double RateOf(FighterSetup hero) => Math.Round(hero.Rates[TablePersonPropTypeEnum.AttRate], 6);
    }

    [Theory]
    [InlineData(JumpManager.E_JumpType.MainUIBuildingType_All, nameof(MainUIBuildingUI))]
    [InlineData(JumpManager.E_JumpType.BagUI, nameof(BagUI))]
    [InlineData(JumpManager.E_JumpType.MainUI, nameof(MainUI))]
    [InlineData(JumpManager.E_JumpType.MunicipalHangUp, nameof(SeaChapterRevenueRewardUI))]
    public void A_jump_into_the_city_ends_the_voyage(JumpManager.E_JumpType jump, string page)
    {
        Begin();
        SailOut();
        JumpManager.Instance.Jump((int)jump);
        game.Do($"wait {page}\nsleep 1.5\nshot sea-jump-{page}");
        Assert.Equal((true, false), (IsMainCityStage(Sea.pLCStage), IsOpen(nameof(SeaMainUI))));
    }

    [Fact]
    public void Whoever_is_thrown_out_at_the_chart_finds_his_city_again()
    {
        Begin();
        SailOut();
        game.Do("click btnWorldMap\nsleep 1");
        Assert.False(Sea.pMainCityCtrl.Node.ActiveInScene);
        UIManager.Instance.ClosePage(nameof(SeaMainUI));
        Assert.True(Sea.pMainCityCtrl.Node.ActiveInScene);
    }

    [Fact]
    public void Whoever_does_not_sail_is_shown_the_way_until_he_does()
    {
        Begin();
        SailOut();
        game.Do("wait guideDragHint\ntext objGuideMidPop 拖动屏幕");
        var home = Sea.GetMainCityPos();
        Keys.Press(Key.Down);
        // A tap on the sea stops him no longer than it lasts.
        game.Do("gone guideDragHint 1\ngone objGuideMidPop 1\ndrag 360,400 0,0 0.05\nsleep 15\nshot sea-rim");
        Keys.Release(Key.Down);
        Assert.InRange(Sea.GetMainCityPos().Y, SeaConfig.Basic.pSeaRangeInfo.pMaxMapRange.Z, home.Y - 25);
    }

    [Fact]
    public void An_island_that_he_drifts_against_below_a_page_brings_its_battle_only_when_he_sails_on()
    {
        game.EnterAsVeteran();
        game.Do("click MainUI/tabSea\nwait SeaMainUI\nsleep 3");
        Keys.Press(Key.Up);
        game.Do("sleep .9\nclick SeaMainUI/btnRevenue\nsleep 3");
        Assert.Equal(nameof(SeaChapterRevenueRewardUI), UIManager.Instance.GetCurrentFocusPageName());
        game.Do("leave SeaChapterRevenueRewardUI/btn_Close\nwait SeaBattleUI");
        Keys.Release(Key.Up);

        // Nor does a battle that he sails into come up over a page when the server is slow to offer it.
        game.Do("click btnCancel\nsleep 1");
        var offers = new Tap(GAME.G_SMFightShowDialog, sm_fight_show_dialog.Parser, MTSystem.Instance) { Holds = true };
        game.Do("sail\nclick SeaMainUI/btnRevenue\nwait SeaChapterRevenueRewardUI");
        game.Until(() => offers.Count > 0, "the battle is offered");
        offers.Release();
        game.Pass(1);
        Assert.Equal(nameof(SeaChapterRevenueRewardUI), UIManager.Instance.GetCurrentFocusPageName());
    }
}
