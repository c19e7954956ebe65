using System.Numerics;

namespace Yunfan.Tests;

/// <summary>The main screen as its player uses it: always there again, always right, and a way to everything.</summary>
public sealed class MainScreenTests : PlayTest
{
    const int House = 101;

    static MainCityDragCtrl Map => MainCityDragCtrl.Instance;
    static UIPage Screen => UIManager.Instance.GetUIPage(nameof(MainUI));

    public MainScreenTests()
    {
        game.EnterCity();
        game.Until(() => Screen != null, "the main screen is there");
        game.Pass(.5f);
    }

    static string ScreenText(string node) => Screen.sceneNode.FindDeep(node).GetInChildren<Label>().Text;
    static bool Shows(string node) => Screen.sceneNode.FindDeep(node).ActiveInScene;

    /// <summary>Where the foot of the screen is: away below, or at its place.</summary>
    static bool IsInSight => MathF.Abs(Screen.sceneNode.FindDeep("BottomAreaParent").LocalPosition.Y) < 1;

    [Fact]
    public void A_tap_on_a_celebration_that_closes_by_itself_opens_nothing_below()
    {
        game.Do("wait MainUI/btnBag\nsleep 0.6");
        const string tap = "drag MainUI/btnBag 0,0 0.05\nsleep 0.3";
        game.Do("open CityLevelUpUINew\nwait CityLevelUpUINew\ngone CityLevelUpUINew\n" + tap);
        Assert.False(IsOpen(nameof(BagUI)));
        game.Do("sleep 0.5\n" + tap);
        Assert.True(IsOpen(nameof(BagUI)));
    }

    [Fact]
    public void It_comes_back_after_every_page_and_every_drag_moves_the_city()
    {
        game.Do("""
            click MainUI/btnBag
            wait BagUI
            sleep 0.5
            click BagUI/btn_close
            gone BagUI
            wait MainUI/btnBag
            click MainUI/BtnRoad
            gone MainUI
            wait LCRoadEditUI
            sleep 0.5
            click LCRoadEditUI/btnReturn
            wait MainUI/btnBag
            sleep 0.5
            """);
        var before = Map.GetPos();
        game.Do("drag MainUI/Btn_RankList 150,0 0.3\ndrag MainUI/mainUITaskWidget 0,150 0.3\ndrag MainUI/openBtn -90,0 0.3");
        Assert.True(Vector2.Distance(before, Map.GetPos()) > .5f);

        // A building that is tapped while the screen still slides in leaves no empty screen behind.
        UIManager.Instance.OpenPage("BagUI");
        UIManager.Instance.ClosePage("BagUI");
        UIManager.Instance.ClosePage(nameof(MainUI));
        game.Until(() => Screen != null, "it is back");
        UIManager.Instance.OpenPage(nameof(SetUI));
        EventManager.TriggerEvent(EventName.EVENT_OPEN_BUILDINGFUNCPAGE);
        game.Pass(1);
        Assert.Null(Screen);
        UIManager.Instance.ClosePage(nameof(SetUI));
        game.Pass(1.5f);
        Assert.True(Screen != null && IsInSight);

        // A building's full page hides it before it can leave. It does not do so when that closes.
        game.Do("seek building 201\nwait MunicipalHallMainUI\nleave MunicipalHallMainUI/btn_close\nsleep .4");
        Assert.True(Screen != null && IsInSight);
    }

    /// <summary>The offers of a new day, and of full power after a defeat.</summary>
    [Fact]
    public void What_comes_up_by_itself_on_the_way_out_to_sea_waits_until_the_player_is_back()
    {
        OnServer(player =>
        {
            player.State.Level = 3;     // a younger city is offered no packs
            player.GiveExperience(1);
        });
        game.Do("click MainUI/tabSea");
        game.Until(() => MainUI.Instance.IsLeaving, "the screen slides out");
        OnServer(FullPowerCommands.Offer);
        game.Do("""
            gm activity day 5
            wait SeaMainUI
            sleep 1
            click SeaMainUI/btnReturn
            wait ActivityGiftList2
            leave ActivityGiftList2/btn_close
            wait YQMMUI
            """);
    }

    [Fact]
    public void What_changes_shows_at_once()
    {
        OnServer(player =>
        {
            player.Give(MONEY_TYPE.Gold, 12_000);
            player.State.Level = 7;
            player.GiveExperience(30);
        });
        game.Until(() => UserDataModel.Instance.Level == 7, "the level comes");
        game.Pass(1);
        Assert.Equal("7", ScreenText("LevelName"));
        Assert.Contains("12300", string.Join(' ', Screen.sceneNode.GetAllInChildren<TextDance>().Select(t => t.m_current)));

        static void Chat(string text) =>
            EventManager.TriggerEvent(EventName.EVENT_CHATINFO_UPDATE, new ChatInfoVo(new() { Name = "小满", Text = text }));
        Chat("今晚八点一起去打深海巨章");
        Assert.False(Shows("_btnChat"));
        Assert.Equal("今晚八点一起去打深海...", ScreenText("msg"));
        // A finger that moves the city from there scrolls no later line out of sight.
        var strip = Screen.sceneNode.FindDeep("_scrollChatLis");
        foreach (int way in new[] { 60, -60 })
        {
            Chat("我也去");
            game.Do($"drag MainUI/_scrollChatLis 0,{way} 0.3");
            Chat("算我一个");
            game.Pass(1);
            Assert.Equal(strip.Position.Y, strip.Get<ExpandTipsCircularScrollView>().GetCell(0).Position.Y, 1f);
        }

        // Six buttons have something to offer: four stand in the bar, two in the folder.
        static void RunUntil(long end, params ActivityId[] ids)
        {
            foreach (var id in ids) ActivityModel.Instance.UpdateActicityOpenDic(new() { MainId = (int)id, EndTime = end });
        }
        ActivityModel.Instance.Reset();
        RunUntil(long.MaxValue, ActivityId.KaifuRankGuanka, ActivityId.DiamondReturn, ActivityId.DayTotalCharge, ActivityId.MonthCard);
        (int, int) Shown() => (Count("Bar"), Count("_BuildFunctionParent2"));
        int Count(string node) => Screen.sceneNode.FindDeep(node).Children.Count(c => c.Active);
        game.Pass(1.2f);
        Assert.Equal((4, 2), Shown());
        RunUntil(0, ActivityId.KaifuRankGuanka, ActivityId.MonthCard);
        game.Pass(1.2f);
        Assert.Equal((4, 0), Shown());
        Assert.False(Shows("_ClickArea"));

        // A folder of two columns is closed, also in the first picture after a page that has hidden it.
        RunUntil(long.MaxValue, ActivityId.KaifuRankGuanka, ActivityId.MonthCard, ActivityId.KaifuOneDay, ActivityId.IntegralTarget3,
            ActivityId.OneYuanGift);
        game.Pass(1.2f);
        Assert.Equal((4, 5), Shown());
        Screen.sceneNode.Active = false;
        Screen.sceneNode.Active = true;
        Assert.Equal(0, Screen.sceneNode.FindDeep("_BuildFunctionParent2").Get<CanvasGroup>().Alpha);
    }

    [Fact]
    public void Idle_income_shows_from_the_first_hour_on_and_again_after_it_was_taken()
    {
        game.Skip(TimeSpan.FromHours(9));
        game.Pass(.1f);
        Assert.True(Shows("revenueRedPoint"));      // no more comes in

        var sea = SeaModel.Instance;
        sea.total_over_time = 24 * 3600_000;
        (int, bool, bool)[] cases = [(3590, false, false), (3600, true, false), (50_400, true, true), (0, false, false), (7200, true, false)];
        foreach (var (seconds, shows, urgent) in cases)
        {
            (sea.get_reward_over_time, sea.overtimeChangeTime) = (seconds * 1000, TimeHelper.Instance.GetTime());
            game.Pass(.1f);
            Assert.Equal((shows, urgent), (Shows("content"), Shows("revenueRedPoint")));
        }
        // Pieces pop up and fly into the chest.
        game.Pass(10);
        Assert.InRange(Screen.sceneNode.FindDeep("revenueEff").ChildCount, 1, 2);
    }

    [Fact]
    public void Red_points_follow_the_purse_and_the_day()
    {
        OnServer(player =>
        {
            player.TryTake(MONEY_TYPE.Coin, player.Money(MONEY_TYPE.Coin));
            player.State.Level = 2;
            player.GiveExperience(1);
        });
        game.Pass(.2f);
        Assert.Equal((false, true), (Shows("CanBuildNumObj"), Shows("HeadRedPoint")));
        OnServer(player => player.Give(MONEY_TYPE.Coin, 1000));
        UserSystem.Instance.SendGetDayLevelRReward();
        game.Pass(.2f);
        Assert.Equal((true, false), (Shows("CanBuildNumObj"), Shows("HeadRedPoint")));

        bool diceCall = false;
        EventManager.AddEventListener(EventName.EVENT_RED_POINT_UPDATE, _ => diceCall = UserDataModel.Instance.RichManRedPoint);
        OnServer(player => player.Give(MONEY_TYPE.RichCoin, 1));
        game.Pass(.2f);
        Assert.True(diceCall);
        game.Skip(TimeSpan.FromDays(1));
        game.Pass(.2f);
        Assert.Equal((true, true), (diceCall, Shows("HeadRedPoint")));
    }

    [Fact]
    public void The_banner_leads_through_the_first_tasks()
    {
        Assert.Contains("(0/1)", ScreenText("_textContent"));
        long coins = UserDataModel.Instance.Coin;
        OnServer(player => player.Report(Fact.Buildings, House));
        OnServer(player => player.Settle());
        game.Until(() => Shows("_objAward"), "the task is done");
        game.Pass(.5f);
        game.Do("click MainUI/_btnTask");
        game.Until(() => TaskModel.Instance.pCurrentTaskID == 1002, "the next task comes");
        Assert.Equal(coins + 200, UserDataModel.Instance.Coin);
        Assert.False(Shows("_objAward"));

        // Asked again for the same, or for what is not done, the server gives nothing.
        TaskSystem.Instance.SendTaskGetReward(1001);
        TaskSystem.Instance.SendTaskGetReward(1002);
        game.Pass(1);
        Assert.Equal((coins + 200, 1002), (UserDataModel.Instance.Coin, TaskModel.Instance.pCurrentTaskID));
    }

    [Fact]
    public void The_next_tap_on_the_banner_leads_on_as_soon_as_the_reward_is_taken()
    {
        OnServer(player => player.Report(Fact.Buildings, House));
        OnServer(player => player.Settle());
        game.Until(() => Shows("_objAward"), "the task is done");
        game.Pass(.5f);
        game.DoubleTap("MainUI/_btnTask");
        Assert.Equal((1002, true), (TaskModel.Instance.pCurrentTaskID, IsOpen(nameof(PersonUI))));
    }

    [Fact]
    public void Whoever_comes_back_finds_himself_and_closed_tabs_say_what_opens_them()
    {
        GameStageManager.ChangeAccount();
        game.Pass(1);
        game.Server.Realm.Ask(realm => realm.Players.Values.Single().State.Level = 9);
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        GameStageManager.ChangeStage(EGameState.SelectServer);
        LoginSystem.Instance.CreateGameConnect(LoginModel.Instance.pSelectServerID);
        game.Until(() => GameStageManager.GameState == EGameState.MainCity && Screen != null, "the main screen is there again");
        Assert.Equal("9", ScreenText("LevelName"));
        game.Do("wait FirstChargeActivity\nsleep 0.4\nclick FirstChargeActivity/btn_close\ngone FirstChargeActivity");

        // Only city and heroes are open now.
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMOpenFuncList, new sm_open_func_list { FuncId = { 1, 2 } });
        UIManager.Instance.ClosePage(nameof(MainUI));
        game.Until(() => Screen != null, "it is back");
        game.Pass(1);
        var tabs = Screen.sceneNode.GetAllInChildren<MainUIButtonCtrl>();
        Assert.Equal([false, false, true, true, true], tabs.Select(t => t._Lock.Active));
        tabs[4].btn.onClick();
        game.Pass(.2f);
        Assert.Equal(EGameState.MainCity, GameStageManager.GameState);
        Assert.Equal("完成主线任务“城市达到6级”后开启", UIManager.Instance.GetUIPage(nameof(ToastTipUI)).sceneNode.GetInChildren<Label>().Text);

        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMOpenFuncNew, new sm_open_func_new { FuncId = (int)TableOpenFuncEnum.Union });
        Assert.False(tabs[4]._Lock.Active);

        // Fights wait in the arena, and the ladder's season runs: they call as soon as the player may go there.
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMOpenFuncNew, new sm_open_func_new { FuncId = (int)TableOpenFuncEnum.FuBen });
        Assert.False(tabs[3].ui_objRedPoint.Active);
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMOpenFuncNew, new sm_open_func_new { FuncId = (int)TableOpenFuncEnum.PvpArena });
        Assert.True(tabs[3].ui_objRedPoint.Active);
    }
}
