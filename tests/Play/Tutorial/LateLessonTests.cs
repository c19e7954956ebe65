using System.Numerics;
using static Yunfan.Game.GuideDefines;
using static Yunfan.Game.GuideDefines.E_EventTriggerGuideId;

namespace Yunfan.Tests;

/// <summary>The guides that wait for the end of the main line, and then for their occasion; and the two that the player asks for.</summary>
public sealed class LateLessonTests : PlayTest
{
    const int SeaCoins = 101;

    static GuideManager Guides => GuideManager.Instance;

    [Theory]
    [InlineData(LifeTree_Build, "gm city grow 900\ngm item add 101 1000000")]
    [InlineData(LifeTree_PosUp, "gm city grow 900\ngm city fill 20\ngm hero team 30\ngm hero all 1")]
    [InlineData(Person_Equip, "gm hero team 80 10\ngm gear all")]
    [InlineData(Ride_Build, "gm city grow 900")]
    [InlineData(Ride_CreateCar, "gm city grow 900\ngm city fill 20")]
    [InlineData(Person_EquipCar, "gm city grow 900\ngm city fill 20\ngm hero team 100 10\ngm mount all")]
    [InlineData(Waitan_PvpArena, "")]
    [InlineData(MileStone, "gm hero all 30")]
    [InlineData(OnlineReward, "gm online add 3")]
    [InlineData(CityHall_Revenue, "")]
    [InlineData(ActivityGIftList2022_Build, "gm city grow 900")]
    [InlineData(Person_Resolve, "gm hero all 1 3")]
    [InlineData(CityStudy, "")]
    [InlineData(KillsCity, "gm hero team 30")]
    [InlineData(WorldBoss, "")]
    [InlineData(PersonalBoss, "gm challenge tower 100")]
    [InlineData(CityHall_LevelUp3, "gm challenge tower 3\ngm item add 101 1000000\ngm item add 101035 1000")]
    public void It_comes_on_its_occasion_shows_every_step_and_never_comes_again(E_EventTriggerGuideId lesson, string occasion)
    {
        int id = (int)lesson;
        LeaveOnly(id);
        OnServer(player => player.State.Level = 10);
        if (lesson == CityHall_LevelUp3) OnServer(player => player.State.City.Buildings[0].Level = 2);
        game.Do(occasion + "\nsleep 0.2");
        game.Restart();
        game.Skip(TimeSpan.FromHours(2));
        game.EnterCity();
        game.Pass(1);
        Follow(id);

        game.LogInAgain();
        Assert.False(Guides.IsGuiding() || Guides.TriggerEventTriggerGuide(id));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_best_hero_needs_no_ones_place_while_one_is_free(bool isFree)
    {
        game.EnterCity();
        game.Do("gm hero team 30\ngm hero add 1018\nsleep 0.2");
        OnServer(player =>
        {
            player.Seat(0, player.Team(0).FindIndex(static hero => hero.Template == 1017), player.State.Heroes[^1].Id);
            if (isFree) player.State.Teams[0][2] = 0;
        });
        game.LogInAgain();
        game.Do("open PersonUI\nsleep 1");
        Guides.PlayGuide((int)Person_FirstUR, bForce: true);
        game.Do("sleep 1\nshot best-hero");
        Assert.Equal(isFree ? "让他上阵" : "先腾出一个位置", TextOf("Hint/Pop"));
    }

    [Fact]
    public void Those_that_he_breaks_off_do_not_hold_up_the_next()
    {
        LeaveOnly((int)MileStone, (int)CityStudy, (int)WorldBoss);
        game.Do("gm hero all 30\nsleep 0.2");
        game.Restart();
        game.EnterCity();
        game.Pass(1);
        BreakOff(MileStone, "enter MainUI/btnTaskDaily TaskUI\nleave TaskUI/btn_return");
        BreakOff(CityStudy, "enter MainUI/tabChallenges WaitanUI\nenter WaitanUI/tabCity MainUI");
        Assert.Equal((int)WorldBoss, Guides.GetDoingGuideID());

        void BreakOff(E_EventTriggerGuideId lesson, string otherWays)
        {
            Assert.Equal((int)lesson, Guides.GetDoingGuideID());
            game.Do($"{otherWays}\nsleep 11\nrepeat 2 visit MainUI/btnBag BagUI btn_close\nsleep 1");
        }
    }

    [Fact]
    public void Who_gave_his_tree_a_hero_ahead_of_the_tasks_is_not_told_that_it_stands_empty()
    {
        game.EnterAsNewPlayer();
        GuideConfig.Instance.GetGuideHelp((int)LifeTree_PosUp).SetGuideStateEnum(GuideConfig.GuideStateEnum.Undone);
        game.Do($"""
            gm hero team 30
            gm hero all 1
            gm build add {Outfit.Tree}
            sleep 1
            open LifeTreeSelectPerson 1
            sleep 0.5
            click LifeTreeSelectPerson/PersonList/0
            click LifeTreeSelectPerson/btnOK
            wait LifeTreeAddPerson
            close LifeTreeAddPerson
            sleep 1
            gm openFunc open {(int)TableOpenFuncEnum.ChouKa_Prophet}
            sleep 3
            """);
        Assert.False(Guides.IsGuiding());
    }

    [Fact]
    public void The_building_of_a_lesson_comes_back_into_sight_and_he_may_skip_it()
    {
        LeaveOnly((int)Ride_CreateCar);
        game.Do("gm city grow 900\ngm city fill 20");
        game.LogInAgain();
        game.Do("sleep 1\nopen BagUI\nsleep 0.5");
        MainCityDragCtrl.Instance.JumpToMainCityCenter(0);
        game.Do("close BagUI\nsleep 2\nshot lesson-building");
        var place = Camera.PixelOf(Guides.Overlay.Pointed);
        Assert.True((place - Screen.Size / 2).Length() < Screen.Width / 4, $"it stands at {place}");
        AssertFootIsFree();
        Screen.Resize(720, 1600);
        game.Pass(.1f);
        AssertFootIsFree();
        game.Do("sleep 4\nclick SkipLesson\nsleep 0.5\nclick MainUI/btnBag\nwait BagUI");

        static void AssertFootIsFree()
        {
            Guides.pCurGuideBuildingItem.GetSpriteLeftBottomRightTop(out var low, out var high);
            var foot = MainCityDragCtrl.Instance.pCamera.WorldToScreen(low with { X = (low.X + high.X) / 2 }) + new Vector2(0, 2);
            Assert.True(Guides.Overlay.cutoff.LetsThrough(Utils.LBPixelPosToWorldPosition(foot)));
        }
    }

    [Fact]
    public void The_halls_income_that_floats_before_the_building_of_a_lesson_does_not_take_its_tap()
    {
        const int BehindTheHall = 138;
        LeaveOnly((int)LifeTree_PosUp);
        game.Do($"gm hero team 30\ngm hero all 1\ngm city grow 900\ngm build add {Outfit.Tree}\nsleep 0.2");
        OnServer(player => player.State.City.Buildings[^1].Grid = BehindTheHall);
        game.Restart();
        game.Skip(TimeSpan.FromHours(2));
        game.EnterCity();
        game.Pass(1);
        Follow((int)LifeTree_PosUp);
    }

    [Fact]
    public void Rebirth_is_shown_when_a_trained_hero_leaves_the_team()
    {
        LeaveOnly((int)Person_FirstRebirth);
        game.LogInAgain();
        game.Do("gm hero team 30\nopen PersonUI\nclick PersonUI/OutBoundList/0/btnRemove\nsleep 1");
        Follow((int)Person_FirstRebirth);
    }

    [Fact]
    public void A_hero_of_the_highest_aptitude_is_led_into_the_team()
    {
        LeaveOnly((int)Person_FirstUR);
        // His cards lie behind those of many others.
        game.Do("gm hero team 10\ngm hero all 1 5\ngm hero add 1018\nsleep 0.2");
        OnServer(player =>
        {
            player.Seat(0, player.Team(0).FindIndex(hero => hero.Template == 1017), player.State.Heroes[^1].Id);
            player.State.Heroes.ForEach(hero => hero.Level = 1);
        });
        game.LogInAgain();
        game.Do("open BagUI\nsleep 0.5\nclose BagUI\nsleep 0.5");
        Follow((int)Person_FirstUR);
        game.Do("obey\nsleep 1");
        Assert.True(PersonModel.Instance.IsHasFightUrPerson());
        Assert.False(Guides.IsPointing);
    }

    [Fact]
    public void Who_has_let_heroes_go_on_his_own_is_not_led_to_choose_all_others()
    {
        LeaveOnly((int)Person_Resolve);
        game.Do("gm hero all 1 3\nsleep 0.2");
        game.LogInAgain();
        new Pupil(game).ObeyUntil(() => IsOpen(nameof(PersonRecyclingUINew)), "the way to the recycling");
        game.Do("sleep 1\nclick PersonRecyclingUINew/PersonList/1\nclick PersonRecyclingUINew/btnOK\nwait CommonItemRewardUI\nsleep 1");
        game.Do("leave CommonItemRewardUI/bg_return\nsleep 1");
        Assert.False(Guides.IsPointing);
    }

    [Fact]
    public void Another_reward_is_not_taken_for_the_gift_of_a_lesson()
    {
        game.EnterCity();
        game.Do("gm online add 3\nsleep 0.2");
        Guides.PlayGuide((int)OnlineReward, bForce: true);
        game.Do("sleep 1\nobey\nwait OnLineRewardUI\nsleep 1\nleave OnLineRewardUI/BtnClose");
        UIManager.Instance.OpenPage(nameof(CommonItemRewardUI), new List<ItemInfo> { new(SeaCoins, 1) });
        game.Do("sleep 1");
        Assert.False(Guides.IsHeadPopShow());
        game.Do("leave CommonItemRewardUI/bg_return\nopen OnLineRewardUI\nsleep 1");
        Assert.Equal("btnGet", Guides.Overlay.Pointed?.Name);
    }

    [Fact]
    public void The_way_to_the_shops_income_leads_to_the_hall_in_a_small_window_too()
    {
        Screen.Resize(450, 800);
        game.EnterCity();
        game.Do("gm city grow 300\ngm city fill 5\nlater 1");
        game.LogInAgain();
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.BusinessBuildingGetReward);
        game.Do("sleep 2\nshot lesson-shops-income");
        long before = Owned(SeaCoins);
        game.Do("obey\nwait SeaChapterRevenueRewardUI\nsleep 1\nobey");
        Assert.True(Owned(SeaCoins) > before);
    }

    [Fact]
    public void Mail_is_pointed_at_only_in_its_open_menu()
    {
        game.EnterCity();
        game.Do("wait MainUI/btnBag\nsleep 0.6");
        Guides.PlayGuide(3006, bForce: true);
        game.Do("open BagUI\nsleep 0.5\nclose BagUI\nsleep 0.7");
        Assert.Equal("_btn", Guides.Overlay.Pointed?.Name);
        game.Do("obey\nsleep 0.5");
        Assert.Equal("_btnMail", Guides.Overlay.Pointed?.Name);
        game.Do("drag Hint/Pop 0,0 0.1\nsleep 1\nobey\nwait MailUI");
    }

    [Theory]
    [InlineData(3005, "HeadPop/Speech", nameof(TaskTitleUI))]
    [InlineData(2002, "Hint/Pop", nameof(SeaChapterRevenueRewardUI))]
    public void A_tap_on_the_words_puts_them_away_and_not_the_page_that_they_explain(int lesson, string words, string page)
    {
        game.EnterCity();
        game.Do("gm city grow 300\ngm city fill 5\nlater 1");
        game.LogInAgain();
        game.Do("wait MainUI/btnBag\nsleep 0.6");
        Guides.PlayGuide(lesson, bForce: true);
        game.Do($"sleep 0.5\nobey\nwait {page}\nsleep 1");
        var place = Camera.PixelOf(Tour.Find(words));
        string tapThere = FormattableString.Invariant($"drag {place.X:0},{place.Y:0} 0,0 0.1\nsleep 1");
        game.Do(tapThere);
        Assert.Equal((true, true), (Tour.Find(words) == null, IsOpen(page)));
        game.Do(tapThere);
        Assert.False(IsOpen(page));
    }

    [Fact]
    public void A_beginners_tap_on_the_words_leaves_him_what_they_say()
    {
        game.EnterAsNewPlayer(isTaught: true);
        game.Do("wait SkipStory\nclick SkipStory\nsleep 1\ndrag Hint/Pop 0,0 0.1\nsleep 0.5");
        Assert.True(Guides.IsCutOffGuiding());
        Assert.NotNull(Tour.Find("Hint/Pop"));
    }

    [Fact]
    public void A_tap_on_the_words_opens_no_building_behind_them()
    {
        game.EnterCity();
        Guides.PlayGuide(2002, bForce: true);
        game.Do("sleep 1\nshot words-over-hall");
        var place = Camera.PixelOf(Tour.Find("Hint/Pop"));
        game.Do(FormattableString.Invariant($"drag {place.X:0},{place.Y:0} 0,0 0.1\nsleep 1\ngone Hint/Pop"));
        Assert.True(MainUI.IsInFront);
    }

    [Theory, InlineData("sleep 16"), InlineData("open MailUI\nsleep 1\nclose MailUI\nsleep 2.5")]
    public void What_is_said_after_the_deed_does_not_stay_in_the_way_or_come_back(string meanwhile)
    {
        game.EnterAsNewPlayer(isTaught: true);
        OnServer(player => player.State.Level = 10);
        game.Do("gm alliance join 1\ngm hero team 30\ngm task addtask 1044\nwait SkipStory\nclick SkipStory\nsleep 1");
        game.Do(string.Concat(Enumerable.Repeat("obey\nsleep 2\n", 5)));
        Assert.True(Guides.IsHeadPopShow() && UIManager.Instance.isOpenPage(nameof(NWorldMainUI)));
        game.Do(meanwhile);
        Assert.False(Guides.IsHeadPopShow());
    }

    [Fact]
    public void Who_builds_something_else_is_shown_his_task_when_he_builds_again()
    {
        game.EnterAsNewPlayer(isTaught: true);
        game.Do("gm task addtask 1016\ngm item add 101 100000\nwait SkipStory\nclick SkipStory\nsleep 1\nobey\nwait MainUIBuildingUI\nsleep 1");
        UIManager.Instance.ClosePage(nameof(MainUIBuildingUI));
        UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), GameDefines.BuildingID_203);
        game.Do("sleep 1\ndrag LCBuildingMoveUI/Building -165,-110 0.3\nsleep 0.1\nshot lesson-red-ground");
        Assert.False(Guides.IsPointing);      // the tick is grey
        game.Do("drag LCBuildingMoveUI/Building 165,110 0.3\nsleep 0.5");
        Assert.True(Guides.IsPointing);
        UIManager.Instance.ClosePage(nameof(LCBuildingMoveUI));
        UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), GameDefines.BuildingID_101);
        game.Do("sleep 1\nshot lesson-other-building");
        Assert.False(Guides.IsPointing || Guides.IsHeadPopShow());
        game.Do("click LCBuildingMoveUI/btnConfirm\nwait MainUI/btnBag\nsleep 1.5");
        Assert.True(LCModel.Instance.IsAnythingCreating());
        Assert.False(Guides.IsPointing || Guides.IsHeadPopShow());
        OnServer(player => player.State.Level = 10);
        game.LogInAgain();
        game.Do("click MainUI/mainUITaskWidget\nwait MainUIBuildingUI\nsleep 1");
        Assert.True(Guides.IsPointing);
    }

    [Theory]
    [InlineData(1009)]
    [InlineData(1014)]
    [InlineData(1024)]
    [InlineData(1059)]
    public void Who_comes_home_from_a_voyage_is_not_sent_out_again(int task)
    {
        BeginTask(task);
        game.Do("obey");
        ComeHome();
        game.Do("click MainUI/mainUITaskWidget");
        ComeHome();
        game.LogInAgain();
        game.Do("sleep 1");
        Assert.False(Guides.IsPointing);
        game.Do("click MainUI/mainUITaskWidget\nwait SeaMainUI\nsleep 2");
        Assert.False(Guides.IsPanelStroyShow());
        ComeHome();

        void ComeHome()
        {
            game.Do("wait SeaMainUI\nsleep 2\nclick SeaMainUI/btnReturn\nwait MainUI\nsleep 1");
            Assert.False(Guides.IsPointing || Guides.IsCutOffGuiding());
        }
    }

    [Theory]
    [InlineData(1009, "sail\nwait SeaBattleUI")]
    [InlineData(1035, "gm task finishtask 1035")]
    [InlineData(1073, "gm task finishtask 1073")]
    public void Who_asks_at_sea_how_to_sail_misses_nothing_of_his_task(int task, string deed)
    {
        BeginTask(task);
        game.Do("obey\nwait SeaMainUI\nsleep 2\nclick SeaMainUI/mainUITaskWidget\nsleep 1");
        Assert.Contains(TextsOf(Guides.headPop.Node), words => words.Contains("跟着箭头走"));
        game.Do($"{deed}\nwait SkipStory");
    }

    [Fact]
    public void Who_sails_on_his_own_is_not_led_home_from_the_next_island()
    {
        BeginTask(1011);
        Guides.StopGuide();
        game.Do("click MainUI/tabSea\nwait SeaMainUI\nsleep 2\nsail\nwait SeaBattleUI\nsleep 4\nclick btnCancel\nwait SeaMainUI\nsleep 1");
        Assert.False(Guides.IsPointing);
    }

    [Fact]
    public void The_banner_of_a_voyage_tells_at_sea_how_to_sail_and_an_arrow_marks_the_island()
    {
        game.EnterAsNewPlayer();
        game.Do("gm task addtask 1009\nclick MainUI/tabSea\nwait SeaMainUI\nsleep 3");
        game.Do("click SeaMainUI/mainUITaskWidget\nsleep 1\nshot lesson-how-to-sail");
        Assert.Contains(TextsOf(Guides.headPop.Node), words => words.Contains("跟着箭头走"));
        var sea = UIManager.Instance.GetUIPage<SeaMainUI>();
        AssertArrow();
        game.Do("drag 360,640 0,150 0.3\nsleep 0.3\nshot lesson-island-in-sight");
        AssertArrow();
        var island = LCMgr.Instance.pNearestNPCIsland;
        island.SetLocalPos(LCMgr.Instance.GetMainCityPos() * 2 - island.GetWorldPos());
        game.Do("sleep 0.3\nshot lesson-island-below");
        AssertArrow();

        void AssertArrow()
        {
            Assert.True(Guides.IsHeadPopShow() && sea.pIsIndicatorShow);
            Assert.True(sea.view.tsfIndicator.ToWorld(sea.view.tsfIndicator.Box.Min).Y > Guides.headPop.Top, "the words lie on the arrow");
        }
    }

    [Theory, InlineData("obey"), InlineData("sleep 6\nclick SkipLesson\nsleep 0.5\nclick MainUI/tabSea")]
    public void The_duel_of_the_purses_waits_while_it_is_explained_and_is_explained_once(string way)
    {
        BeginTask(1009);
        FinishLateLessons();
        game.Do($"gm hero team 30\n{way}\nwait SeaMainUI\nsleep 1.5\nsail\nwait SeaBattleUI\nsleep 4\nshot lesson-duel");
        var page = UIManager.Instance.GetUIPage<SeaBattleUI>();
        Assert.Equal((true, SeaBattleUI.E_State.vsMoney), (Guides.IsPanelStroyShow(), page.pState));
        game.Do("click SkipStory\nsleep 1\nshot lesson-duel-goes-on\nsleep 3");
        Assert.Equal(SeaBattleUI.E_State.battleReady, page.pState);
        game.Do("click btnCancel\nwait SeaMainUI\nsleep 1\nsail\nwait SeaBattleUI\nsleep 3.5");
        Assert.Equal((false, SeaBattleUI.E_State.battleReady), (Guides.IsPanelStroyShow(), page.pState));
    }

    [Fact]
    public void A_long_voyage_tells_its_story_once_and_not_at_each_login()
    {
        game.EnterAsNewPlayer(isTaught: true);
        OnServer(player => player.Report(Fact.IslandsCleared));
        game.Do("gm task addtask 1009\nsleep 0.2");
        game.LogInAgain();
        game.Do("wait SkipStory\nclick SkipStory\nsleep 0.5");
        game.LogInAgain();
        Assert.Equal(1009, Guides.GetDoingGuideID());
        Assert.False(Guides.IsPanelStroyShow());
        game.Do("click MainUI/mainUITaskWidget\nwait SeaMainUI\nsleep 2\nsail\nwait SeaBattleUI\nwait SkipStory");
    }

    [Theory]
    [InlineData(1004, "", false)]
    [InlineData(1065, "", true)]
    [InlineData(1065, "gm task finishtask 1065\nsleep 0.2", true)]
    public void The_player_is_welcomed_back_unless_a_lesson_calls_him(int task, string deed, bool isWelcomed)
    {
        BeginTask(task);
        game.Do(deed);
        FinishLateLessons();
        Guides.SaveEventTriggerGuide((int)CityHall_Revenue);
        game.Restart();
        game.Skip(TimeSpan.FromHours(2));
        game.EnterCity();
        game.Pass(1);
        Assert.Equal((task, isWelcomed), (Guides.GetDoingGuideID(), IsOpen(nameof(HangUpOutOnLineUI))));
    }

    [Fact]
    public void No_welcome_lies_below_a_story_that_begins_when_new_packs_have_come()
    {
        BeginTask(1020);
        FinishLateLessons();
        Guides.SaveEventTriggerGuide((int)CityHall_Revenue);
        OnServer(static player => player.State.Level = 5);
        game.LogInAgain();
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.SeaUI);
        game.Do("wait SeaMainUI\nsleep 1\ngm task addtask 1021\nsleep 1");
        SeaModel.Instance.SetIdleTime((long)TimeSpan.FromHours(2).TotalMilliseconds);
        SeaModel.Instance.hangUp_Played = true;
        ActivityModel.Instance.isTanGiftList2 = true;
        game.Do("click SeaMainUI/btnReturn\nwait SkipStory\nsleep 0.5\nshot welcome-packs");
        Assert.False(IsOpen(nameof(HangUpOutOnLineUI)));
    }

    [Fact]
    public void The_fog_of_the_third_sea_lifts_in_a_film_that_is_shown_once()
    {
        BeginTask(1061);
        game.Do("gm task finishtask 1061\nwait SkipStory\nclick SkipStory");
        game.Do("wait VideoUI/btnSkip\nshot story-film\nclick VideoUI/btnSkip\ngone VideoUI\nsleep 1");
        Assert.Equal((false, nameof(MainUI)), (Guides.IsPanelStroyShow(), Pupil.Page.ID));
        game.Do("open VideoUI\nsleep 7.5\nshot story-film-end\nwait VideoUI/btnSkip\nsleep 1\ngone VideoUI");
    }

    [Fact]
    public void Who_was_ahead_of_his_task_hears_what_it_was_about_and_how_it_ended()
    {
        game.EnterAsNewPlayer(isTaught: true);
        game.Do("wait SkipStory\nclick SkipStory\nsleep 1\ngm island tochapter 3\ngm task addtask 1035\nwait SkipStory\nsleep 0.5");
        Assert.Equal("1035 (0)", Guides.GetCurStorySummary());
        game.Do("click SkipStory\nsleep 0.5");
        Assert.Equal("5035 (0)", Guides.GetCurStorySummary());
        game.Do("click SkipStory\nsleep 1");
        Assert.False(Guides.IsPanelStroyShow());
    }

    [Theory]
    [InlineData(1014, "click MainUI/tabSea\nwait SeaMainUI\nsleep 2", false)]
    [InlineData(1015, "click MainUI/tabSea\nwait SeaMainUI\nsleep 2", true)]
    [InlineData(1015, "", true)]
    public void A_story_is_told_to_him_who_is_at_sea_or_ahead_of_the_task_when_it_comes(int task, string way, bool isAhead)
    {
        BeginTask(1013);
        Guides.StopGuide();
        OnServer(player => player.Reach(Fact.CityLevel, 0, 3));
        game.Do($"{way}\ngm task addtask {task}\nwait SkipStory\nsleep 0.5");
        Assert.Equal(($"{task} (0)", isAhead), (Guides.GetCurStorySummary(), TaskModel.Instance.CurrentMainTask.isFinish));
        game.Do("click SkipStory\nsleep 1");
        Assert.False(Guides.IsPanelStroyShow());
    }

    [Fact]
    public void Who_builds_something_before_he_sails_does_not_hear_the_story_again()
    {
        BeginTask(1014);
        game.LogInAgain();
        BuildHouse();
        game.Do("click MainUI/mainUITaskWidget\nwait SeaMainUI\nsleep 2");
        Assert.False(Guides.IsPanelStroyShow());
    }

    [Fact]
    public void Who_builds_a_lot_before_he_sails_hears_how_his_voyage_ended()
    {
        BeginTask(1035);
        game.LogInAgain();
        BuildHouse();
        BuildHouse();
        game.Do("click MainUI/tabSea\nwait SeaMainUI\nsleep 2\nclick SeaMainUI/mainUITaskWidget\nsleep 1\ngm task finishtask 1035\nwait SkipStory");
    }

    [Fact]
    public void Who_leaves_a_task_before_his_first_deed_does_not_hear_its_story_again()
    {
        BeginTask(1004);
        game.LogInAgain();
        Assert.Equal(1004, Guides.GetDoingGuideID());
        Assert.False(Guides.IsPanelStroyShow());
    }

    [Fact]
    public void A_story_that_began_when_he_had_left_is_told_once_too()
    {
        game.EnterAsNewPlayer(isTaught: true);
        game.Do("wait SkipStory\nclick SkipStory\nsleep 1\ngm task addtask 1009\nsleep 0.1\nclick MainUI/mainUITaskWidget");
        game.Do("wait SeaMainUI\nwait SkipStory\nclick SkipStory\nsleep 1");
        game.LogInAgain();
        game.Do("sleep 1");
        Assert.False(Guides.IsPanelStroyShow());
    }

    [Fact]
    public void Who_asks_at_sea_for_a_task_in_the_city_hears_its_story_there()
    {
        BeginTask(1009);
        game.Do("obey\nwait SeaMainUI\nsleep 2\ngm task addtask 1010\nsleep 1");
        game.Do("click SeaMainUI/mainUITaskWidget\nwait SeaChapterRevenueRewardUI\nwait SkipStory");
    }

    [Fact]
    public void The_last_story_is_told_to_its_end_and_once()
    {
        BeginTask(1091);
        game.Do("obey\nwait MainUIBuildingUI\nsleep 1\nclose MainUIBuildingUI\ngm task finishtask 1091\nwait SkipStory");
        game.LogInAgain();
        game.Do("wait SkipStory\nclick SkipStory\nsleep 1");
        game.LogInAgain();
        Assert.False(Guides.IsPanelStroyShow());
    }

    [Theory]
    [InlineData("obey\nwait PersonUI\nsleep 1")]
    [InlineData("sleep 1")]
    [InlineData("sleep 33")]
    [InlineData("sleep 6\nclick SkipLesson\nsleep 0.5\nclick MainUI/mainUITaskWidget\nwait PersonUI\nsleep 1")]
    public void Who_comes_back_to_a_task_that_he_knows_may_do_something_else_first(string answer)
    {
        BeginTask(1055);
        game.Do(answer);
        game.LogInAgain();
        game.Do("sleep 1");
        Assert.False(Guides.IsCutOffGuiding());
        game.Do("click MainUI/mainUITaskWidget\nwait PersonUI\nsleep 1");
        Assert.True(Guides.IsPointing);
    }

    [Fact]
    public void The_first_offer_waits_for_the_end_of_his_task()
    {
        BeginTask(1012);
        OnServer(player => player.State.Level = 8);
        game.LogInAgain();
        Assert.Equal((1012, false), (Guides.GetDoingGuideID(), IsOpen(nameof(FirstChargeActivity))));
        for (int deeds = 0; deeds < 40 && !IsOpen(nameof(FirstChargeActivity)); deeds++) game.Do("obey", Pupil.Frame);
        Assert.True(IsOpen(nameof(FirstChargeActivity)));
    }

    [Fact]
    public void The_task_that_he_asks_for_is_taught_though_something_else_is_pointed_at()
    {
        BeginTask(1010);
        game.Do("sleep 33");
        Assert.True(Guides.IsGuiding() && Guides.GetDoingGuideTaskVo() == null);
        game.Do("click MainUI/mainUITaskWidget\nwait SeaChapterRevenueRewardUI\nsleep 1");
        Assert.Equal("btnFree", Guides.Overlay.Pointed?.Name);
    }

    [Fact]
    public void The_hand_moves_on_after_a_tap_on_a_slow_machine_too()
    {
        const float SlowFrame = .2f;
        BeginTask(1012);
        while (!UIManager.Instance.isOpenPage(nameof(MunicipaMemberChooseUI))) game.Do("obey");
        game.Do("sleep 1\nobey\nsleep 1", SlowFrame);
        Assert.Equal("btnOK", Guides.Overlay.Pointed?.Name);
    }

    [Fact]
    public void The_hand_asks_the_stars_only_when_there_is_a_wish()
    {
        game.EnterCity();
        game.Do("open MarketUI\nclick tab_ZhanBu\nsleep 1");
        Guides.PlayGuide(1054, bForce: true);
        game.Do("sleep 1\ngone wishHand 0.1\nobey\nwait MarketZhanPool\nclick MarketZhanPool/btn_Close\nsleep 1\nwait wishHand 0.1");
        Assert.False(Guides.IsPointing);
        // He need not take the hero to whom it points.
        game.Do("click btnXuYuan\nsleep 1\nclick MarketZhanPool/scrollItemList/2/btn\nsleep 2\nobey\ngone MarketZhanPool\nsleep 1");
        Assert.Equal("btnZhanbuOne", Guides.Overlay.Pointed?.Name);
    }

    [Theory]
    [InlineData(1054, "open MarketUI 3\nclick btnXuYuan", "click scrollItemList/4/btn", "btn_Save")]
    [InlineData(1064, "open MarketUI 4", "click Gem#3", "btnProphetOne")]
    [InlineData(1053, "open KillsCityMainUI\nclick Tab/Lone\nclick Panel_one/btnCollege", "click PersonList/1", "btnFight")]
    [InlineData(4004, "open LifeTreeSelectPerson 1", "click PersonList/2", "btnOK")]
    [InlineData(4014, "open PersonRecyclingUINew", "click PersonList/2", "btnOK")]
    public void Who_chooses_otherwise_than_the_hand_is_led_on_with_his_own_choice(int lesson, string way, string choice, string next)
    {
        game.EnterCity();
        game.Do($"gm hero team 30\ngm hero all 30\n{way}\nsleep 1");
        Guides.PlayGuide(lesson, bForce: true);
        game.Do("sleep 1\nshot choice-" + lesson);
        Assert.True(Guides.IsPointing);
        Assert.NotEqual(next, Guides.Overlay.Pointed.Name);
        game.Do($"{choice}\nsleep 0.2\nshot chosen-" + lesson);
        Assert.Equal(next, Guides.Overlay.Pointed?.Name);
    }

    [Fact]
    public void Who_leaves_before_a_new_function_is_taught_is_taught_when_he_comes_back()
    {
        const int SevenDays = 3001;
        BeginTask(1010);
        game.LogInAgain();
        Assert.Equal(1010, Guides.GetDoingGuideID());
        game.Do("gm task finishtask 1010\nsleep 1");
        Assert.Equal(SevenDays, Guides.GetDoingGuideID());
    }

    [Fact]
    public void Who_took_his_first_gear_apart_is_led_to_the_shop_that_sells_another_piece_for_gold()
    {
        BeginTask(1025);
        game.Do("gm build add 202\ngm build add 203\ngm hero team 20\ngm item add 103 10000\ngm item add 102101 20\nsleep 0.2");
        game.LogInAgain();
        Pupil pupil = new(game);
        pupil.ObeyUntil(() => IsOpen(nameof(ActivityGiftList2022)), "the way to the shop");
        game.Do("text ToastTipUI 个人Boss未开启\nsleep 0.5\nclick EquipShop/btn\nclick MarketBuyUI/btnOk\ngone MarketBuyUI\nsleep 0.5");
        pupil.ObeyUntil(() => TaskModel.Instance.CurrentMainTask.taskId > 1025, "the lesson on gear");
    }

    [Fact]
    public void Who_thinks_twice_in_the_shop_is_shown_how_to_buy_the_next_thing_too()
    {
        BeginTask(1030);
        game.Do("gm build add 202\ngm item add 103 10000\nsleep 0.2");
        game.LogInAgain();
        new Pupil(game).ObeyUntil(() => IsOpen(nameof(MarketBuyUI)), "the way to the shop");
        game.Do("sleep 1\nleave MarketBuyUI/btnReturn\nsleep 1\nclick ActivityGiftList2022/CommonShop/btn\nwait MarketBuyUI\nsleep 1");
        Assert.Equal("btnOk", Guides.Overlay.Pointed?.Name);
        // The card that comes up then lies on nothing that is for sale.
        game.Do("obey\nsleep 1\nwait ActivityGiftList2022/guidePop\nclick ActivityGiftList2022/CommonShop/btn\nwait MarketBuyUI");
    }

    [Theory]
    [InlineData(1030)]
    [InlineData(1042)]
    public void Who_has_no_gold_is_shown_what_he_can_have_for_diamonds(int lesson)
    {
        BeginTask(lesson);
        OnServer(player => player.State.Money = new() { [MONEY_TYPE.Gold] = 100 });
        game.Do("gm build add 202\ngm alliance join 1\nsleep 0.2");
        game.LogInAgain();
        new Pupil(game).ObeyUntil(() => TaskModel.Instance.CurrentMainTask.taskId > lesson, $"lesson {lesson}");
    }

    [Theory]
    [InlineData(1036, nameof(RichManEnterUI))]
    [InlineData(1044, nameof(NWorldTradeWarUI))]
    [InlineData(1069, nameof(NWorldSearchUI))]
    public void The_hand_waits_for_dice_and_stamina(int lesson, string page)
    {
        BeginTask(lesson);
        OnServer(player =>
        {
            player.State.Level = 10;
            player.State.Money.Clear();
        });
        game.Do("gm alliance join 1\ngm hero team 20\nsleep 0.2");
        game.LogInAgain();
        new Pupil(game).ObeyUntil(() => IsOpen(page) && Guides.IsMissing, page);
        game.Pass(3);
        Assert.False(Guides.IsPointing);
    }

    [Fact]
    public void An_alliances_gift_is_promised_only_while_that_one_is_chosen()
    {
        BeginTask(1041);
        new Pupil(game).ObeyUntil(() => IsOpen(nameof(CampJoinUI)) && Guides.IsPointing, "the alliances");
        string other = Tour.Find("unionRec1") ? "unionItem2" : "unionItem1";
        game.Do($"sleep 1\nclick {other}\nsleep 0.2");
        Assert.False(Guides.IsPointing);
    }

    [Theory, InlineData(1034), InlineData(1048)]
    public void The_hand_waits_for_the_level_that_opens_the_keepsake_and_for_the_price_of_a_level(int lesson)
    {
        BeginTask(lesson);
        OnServer(player =>
        {
            player.State.Heroes.ForEach(hero => hero.Level = 1);
            player.State.Money.Clear();
        });
        game.LogInAgain();
        new Pupil(game).ObeyUntil(() => IsOpen(nameof(PersonFunctionUI2022)), "a hero's page");
        game.Pass(3);
        Assert.False(Guides.IsPointing);
    }

    [Fact]
    public void The_captain_is_found_outside_the_team_too()
    {
        const int Captain = 1005;
        BeginTask(1055);
        OnServer(player => player.State.Teams[0] = [.. player.State.Teams[0].Select(id => player.Hero(id)?.Template == Captain ? 0 : id)]);
        game.LogInAgain();
        new Pupil(game).ObeyUntil(() => IsOpen(nameof(PersonFunctionUI2022)), "the captain's page");
        Assert.Equal(Captain, UIManager.Instance.GetUIPage<PersonFunctionUI2022>().Hero.personId);
    }

    void BuildHouse()
    {
        UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), GameDefines.BuildingID_101);
        game.Do("sleep 1\nclick LCBuildingMoveUI/btnConfirm\nwait MainUI/btnBag\nsleep 3");
    }

    static void FinishLateLessons()
    {
        foreach (var guide in GuideConfig.Instance.GetAllGuideHelpVoDic().Values.Where(static guide => guide.id > 3000))
            guide.SetGuideStateEnum(GuideConfig.GuideStateEnum.Done);
    }

    void BeginTask(int id)
    {
        game.EnterAsNewPlayer(isTaught: true);
        game.Do($"wait SkipStory\nclick SkipStory\nsleep 1\ngm task addtask {id}\nwait SkipStory\nclick SkipStory\nsleep 0.5");
    }

    void LeaveOnly(params int[] ids)
    {
        game.EnterCity();
        OnServer(player => player.State.DoneTask = Server.Goals.MainLine.Last().id);
        for (int other = (int)SPGuide_BEGIN; other < (int)SPGuide_END; other++)
            if (!ids.Contains(other)) Guides.SaveEventTriggerGuide(other);
        foreach (int id in ids) GuideConfig.Instance.GetGuideHelp(id).SetGuideStateEnum(GuideConfig.GuideStateEnum.Undone);
    }

    void Follow(int id)
    {
        var pupil = new Pupil(game);
        Assert.Equal(id, Guides.GetDoingGuideID());
        var guide = Guides.GetDoingGuide();
        pupil.ObeyUntil(() => pupil.LookedAt.Contains((id, guide.stepList.Count - 1)) || !Guides.IsGuiding(), $"guide {id}");
        Assert.Empty(pupil.Unseen([guide], _ => true));
        Assert.Empty(pupil.Complaints);
        game.Pass(.1f);
    }
}
