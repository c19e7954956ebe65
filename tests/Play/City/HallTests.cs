namespace Yunfan.Tests;

/// <summary>The municipal hall: heroes take their seats, functions and the hall rise, and the city earns more.</summary>
public sealed class HallTests : PlayTest
{
    const int Steel = 101035, Finance = 1, Trade = 6, Archer = 1001, Captain = 1005, Baker = 1015;

    static UIManager Pages => UIManager.Instance;
    static MunicipalHallModel Model => MunicipalHallModel.Instance;

    public HallTests()
    {
        game.EnterCity();
        game.Pass(1);
    }

    void Appoint(int department, params int[] heroes)
    {
        bool done = false;
        void OnDone() => done = true;
        EventManager.AddEventListener(EventName.EVENT_NUNICIPALHALL_STAYIN_CALLBACK, OnDone);
        MunicipalHallSystem.Instance.SendMunicipaHallPersonStayIn(department, heroes);
        game.Until(() => done, "they are appointed");
        EventManager.RemoveEventListener(EventName.EVENT_NUNICIPALHALL_STAYIN_CALLBACK, OnDone);
    }

    [Fact]
    public void A_hero_serves_in_one_department_and_raises_what_it_brings()
    {
        Assert.Equal(0, Model.GetBuildBouns(Trade));
        Appoint(Trade, Captain, 0, 0, 0, 0);
        long rate = Model.GetBuildBouns(Trade);
        Assert.Equal(OnServer(p => p.HallRates()[Trade]), rate);
        Assert.True(rate > 0 && UserDataModel.Instance.GetCityHallAddRate == rate / 100f);
        OnServer(player => player.GiveHero(Captain, star: 7));
        game.Until(() => Model.GetBuildBouns(Trade) > rate, "his new stars count");
        rate = Model.GetBuildBouns(Trade);
        Assert.Equal(OnServer(p => p.HallRates()[Trade]), rate);

        // The next department takes him away from the first, on both sides.
        Appoint(Finance, Captain, 0, 0, 0, 0);
        Assert.Equal((0, rate), (Model.GetBuildBouns(Trade), Model.GetBuildBouns(Finance)));
        Assert.Equal(Finance, Model.GetStayInMunicipaDepartmentIdByPersonId(Captain));
        Assert.Equal(0, Model.GetMunicipalHallVoById(Trade - 1).curStayInNum);
        Assert.Equal([0, 0, 0, 0, 0], OnServer(p => p.State.Hall.Seats[Trade]));
    }

    [Fact]
    public void At_the_last_level_the_hall_still_shows_the_steel()
    {
        OnServer(player =>
        {
            player.State.City.Buildings[0].Level = 20;
            player.Give(Steel, 7);
            player.PushCity();
        });
        game.Do("""
            sleep 0.5
            building 201
            wait MunicipalHallMainUI
            sleep 0.6
            shot hall-last-level
            text MunicipalHallMainUI/expNum 7/0
            click MunicipalHallMainUI/btnLevelUp
            wait MunicipalHallLevelUI
            sleep 0.6
            shot hall-last-level-up
            leave MunicipalHallLevelUI/btnOK
            click MunicipalHallMainUI/expIconBtn
            wait ItemTipPanel/=钢锭
            """);
    }

    [Fact]
    public void Nobody_gets_a_seat_that_is_not_his()
    {
        int[][] refused =
        [
            [Baker, 0, 0, 0, 0],                   // has too few stars
            [1009, 0, 0, 0, 0],                    // was never hired
            [Captain, Archer, 0, 0, 0],            // the second seat is closed
            [Captain, Captain, 0, 0, 0],
            [0, 0, 0, 0, 0],
            [Captain, 0, 0, 0, 0, 0],
        ];
        foreach (var heroes in refused) MunicipalHallSystem.Instance.SendMunicipaHallPersonStayIn(Finance, heroes);
        MunicipalHallSystem.Instance.SendMunicipaHallPersonStayIn(99, [Captain]);
        MunicipalHallSystem.Instance.SendSystemLevelUp((int)sm_gov_data.Types.Func.Types.Type.LoginDays);
        Appoint(Trade, Archer);
        Assert.Equal([Trade], OnServer(p => p.State.Hall.Seats.Keys.ToArray()));
        Assert.Empty(OnServer(p => p.State.Hall.Functions.ToArray()));
    }

    [Fact]
    public void A_closed_seat_says_what_it_needs() => game.Do("""
        open MunicipaMemberChooseUI
        sleep 1
        click MunicipaMemberChooseUI/fightPersonList/0
        sleep 0.3
        text ToastTipUI 请提升市政厅等级
        """);

    /// <summary>The rounds of a lone hero, which are on the same page, do not count.</summary>
    [Fact]
    public void A_function_that_counts_the_defence_by_teams_leads_to_it() => game.Do("""
        building 201
        enter MunicipalHallMainUI/btnGoTo MunicipaSectionBounsUI
        click MunicipaSectionBounsUI/Tab4
        text MunicipaSectionBounsUI/1 守城有功
        click MunicipaSectionBounsUI/1/btnGoTo
        wait KillsCityMainUI/=今日主题
        """);

    [Fact]
    public void The_hall_rises_for_steel_and_only_its_own_level_is_celebrated_as_such()
    {
        LCMgr.Instance.OpenBuildingPageUI(new(LCModel.Instance.GetPlayerFirstBuildingByBuildingID(201, false)));
        game.Pass(.5f);
        var hall = Pages.GetUIPage<MunicipalHallMainUI>().view;
        hall.btnLevelUp.onClick();
        game.Pass(.5f);
        var raising = Pages.GetUIPage<MunicipalHallLevelUI>().view;
        Assert.False(hall.RedPoint.Active || raising.btnLevelUp.Available);
        long price = ItemList.Parse(Model.GetTableMunicipalHallLevelByLevel().table.costItemInfo)[0].Count;
        OnServer(p => { p.Give(Steel, price); return 0; });
        game.Until(() => hall.RedPoint.Active && raising.btnLevelUp.Available, "the steel is there");
        raising.btnLevelUp.onClick();
        game.Until(() => Pages.isOpenPage(nameof(MunicipalHallLevelSuccessUI)), "the hall has risen");
        var success = Pages.GetUIPage<MunicipalHallLevelSuccessUI>().view;
        Assert.Equal(("1", "2", "市政厅:2级"), (success.CurLevel.Text, success.OriLevel.Text, hall.Level.Text));
        Assert.False(Pages.isOpenPage(nameof(MunicipalHallLevelUI)));
        Pages.ClosePage(nameof(MunicipalHallLevelSuccessUI));

        // A shop's new level is no news of the hall, even while its page stands open.
        hall.btnLevelUp.onClick();
        game.Pass(.5f);
        EventManager.TriggerEvent(EventName.EVENT_BUILD_UP_LEVEL, new LCCityBuildingVo { pConfigID = 101, pLevel = 2 });
        game.Pass(.5f);
        Assert.False(Pages.isOpenPage(nameof(MunicipalHallLevelSuccessUI)));
    }

    [Fact]
    public void A_function_rises_once_when_its_condition_is_met()
    {
        const int days = (int)sm_gov_data.Types.Func.Types.Type.LoginDays;
        int needed = Model.FunctionOf(days).condition;
        OnServer(p => p.State.LoginDays = needed);
        MunicipalHallSystem.Instance.SendSystemLevelUp(days);
        MunicipalHallSystem.Instance.SendSystemLevelUp(days);
        game.Until(() => Model.GetLevelBySystemId(days) == 1, "it rises");
        Appoint(Trade, Captain);
        Assert.Equal(1, OnServer(p => p.State.Hall.Functions[days]));
        Assert.Equal(Model.FunctionOf(days).curBonus, Model.GetBuildBouns(Finance));
    }

    [Fact]
    public void Idle_income_grows_with_time_up_to_a_limit_and_is_paid_once()
    {
        long Waiting(TimeSpan time)
        {
            game.Skip(time);
            return OnServer(p => IncomeCommands.Ready(p).Single(static i => i.ItemId == Steel).Num);
        }

        long hour = Waiting(TimeSpan.FromHours(1));
        Assert.Equal((60, 480, 480), (hour, Waiting(TimeSpan.FromHours(7.1)), Waiting(TimeSpan.FromHours(30))));
        long before = Owned(Steel);
        for (int i = 0; i < 2; i++) ProtocolHandler.GetInstance().SendMsg(GAME.G_CMTowerBoxReward, new cm_tower_box_reward());
        game.Until(() => Owned(Steel) > before, "it is paid");
        Appoint(Trade, Captain);
        Assert.Equal(before + 480, Owned(Steel));
    }

    [Fact]
    public void A_carnival_needs_enough_joy_and_pays_by_its_grade()
    {
        List<CityEventHappyVo> results = [];
        EventManager.AddEventListener(EventName.EVENT_CITY_EVENT_HAPPY, results.Add);
        int limit = TableDataManager.GetById<TableEventCommon>(1).happyLimit;
        OnServer(p => { p.Give(MONEY_TYPE.CityHappyCoin, limit - 1); return 0; });
        CityMapSystem.Instance.SendCityEventAllHappy();
        Appoint(Trade, Captain);
        Assert.Empty(results);

        OnServer(p => { p.Give(MONEY_TYPE.CityHappyCoin, 1); return 0; });
        for (int i = 0; i < 2; i++) CityMapSystem.Instance.SendCityEventAllHappy();
        Appoint(Trade, Captain);
        var result = Assert.Single(results);
        Assert.Equal(OnServer(p => p.Income()) * TableDataManager.GetById<TableEventCarnival>(result.happyType + 1).carnivalTime, result.totalCoin);
        Assert.Equal(0, UserDataModel.Instance.CityHappyCoin);
    }
}
