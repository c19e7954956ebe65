namespace Yunfan.Tests;

public sealed class WaysIntoTheCityTests : PlayTest
{
    const int Joy = 105, ToSea = 300, ToIdleIncome = 7000;

    public WaysIntoTheCityTests()
    {
        game.EnterCity();
        game.Do("wait MainUI/btnBag\nsleep 0.6");
    }

    void BuildSomething() => game.Do("wait MainUIBuildingUI\nsleep 0.6\nclick MainUIBuildingUI/btnBuild\nwait LCBuildingMoveUI");

    [Fact]
    public void Go_and_build_leaves_the_role_page_for_the_build_menu()
    {
        game.Do("""
            click MainUI/btnPhoto
            sleep 0.5
            shot role-page
            click RoleInfoNewUI/btn_AddMoney
            click UpMakeMoneyAccessUI/btn_Go3
            gone RoleInfoNewUI
            """);
        BuildSomething();
    }

    [Fact]
    public void The_ways_to_earn_more_lead_to_what_they_name()
    {
        game.Do("open UpMakeMoneyAccessUI\nclick UpMakeMoneyAccessUI/btn_Go5\nwait ToastTipUI\ntext ToastTipUI 未建造地标建筑");
        game.Do("enter MainUIBuildingUI/btnClose MainUI");
        game.Do("gm build add 101\ngm build add 304\ngm build add 306\nwait MainUI/btnBag\nsleep 1.5");
        foreach (var (button, name) in new[] { ("btn_Go1", "海风小屋"), ("btn_Go4", "金色麦田"), ("btn_Go5", "云朵摩天轮") })
        {
            var page = button == "btn_Go1" ? nameof(BuildingBusinessUI2022) : nameof(BuildingDecStarUpUI2022);
            game.Do($"open UpMakeMoneyAccessUI\nclick UpMakeMoneyAccessUI/{button}\nwait {page}\ntext {page}/BuildingName {name}");
            UIManager.Instance.ClosePage(page);
            game.Do("wait MainUI/btnBag\nsleep 1");
        }
    }

    [Fact]
    public void Go_and_build_leaves_the_bag_for_the_build_menu()
    {
        game.Do("click MainUI/btnBag\nsleep 0.5");
        ItemTipsUIManager.Instance.Show(Joy);
        game.Do("click ItemTipPanel/btnAccess\nsleep 0.5\ntext AccessUI/0 建设小岛\nclick AccessUI/0/Go\ngone BagUI");
        BuildSomething();
    }

    [Fact]
    public void Who_cannot_pay_in_the_build_menu_comes_back_to_it()
    {
        OnServer(player => player.TryTake(Rules.MoneyItems.SeaCoins, player.Count(Rules.MoneyItems.SeaCoins)));
        game.Do("""
            click MainUI/BtnBuild
            wait MainUIBuildingUI
            sleep 0.6
            click MainUIBuildingUI/btnBuild
            wait AccessUI
            text AccessUI/1 建设小岛
            click AccessUI/1/Go
            gone AccessUI
            """);
        Assert.True(IsOpen(nameof(MainUIBuildingUI)));
    }

    [Fact]
    public void Go_and_build_at_sea_leaves_nothing_over_the_city()
    {
        JumpManager.Instance.Jump(ToSea);
        game.Do("wait SeaMainUI\nsleep 2\nclick SeaMainUI/_btnChapter\nwait TaskChapterUINew\nsleep 0.6");
        game.Do("click TaskChapterUINew/btnGo");
        BuildSomething();
        Assert.Equal([nameof(LCBuildingMoveUI)], UIManager.Instance._pagesStack.Select(page => page.ID));
    }

    [Fact]
    public void A_way_out_of_the_build_menu_leaves_the_view_over_the_city()
    {
        OnServer(player => player.TryTake(Rules.MoneyItems.SeaCoins, player.Count(Rules.MoneyItems.SeaCoins)));
        var (place, zoom) = (MainCityDragCtrl.Instance.GetPos(), MainCityDragCtrl.Instance.GetZoom());
        game.Do("""
            click MainUI/BtnBuild
            wait MainUIBuildingUI
            sleep 0.6
            click MainUIBuildingUI/btnBuild
            wait AccessUI
            text AccessUI/0 海域税收
            click AccessUI/0/Go
            wait SeaChapterRevenueRewardUI
            sleep 1
            leave SeaChapterRevenueRewardUI/btn_Close
            wait MainUI/btnBag
            sleep 1.5
            shot main-after-menu
            """);
        Assert.Equal((place, zoom), (MainCityDragCtrl.Instance.GetPos(), MainCityDragCtrl.Instance.GetZoom()));
    }

    [Fact]
    public void The_build_menu_does_not_seek_what_an_earlier_way_to_it_has_sought_in_vain()
    {
        const int toShops = 110;
        int last = BuildMenuRows.Sort(BuildMenuRows.Of(0))[^1].tableBuilding.id;
        JumpManager.Instance.Jump(toShops, last);
        game.Do("sleep 0.15\nopen MailUI\nsleep 1\nclose MailUI\nsleep 1.5\nclick MainUI/BtnBuild\nwait MainUIBuildingUI\nsleep 0.6");
        Assert.False(ShowsCard());
        game.Do("click MainUIBuildingUI/btnClose\nwait MainUI/btnBag\nsleep 1");
        JumpManager.Instance.Jump(toShops, last);
        game.Do("wait MainUIBuildingUI\nsleep 0.6");
        Assert.True(ShowsCard());

        bool ShowsCard() => Tour.Find("MainUIBuildingUI").GetInChildren<BuildManager>().GetListTsfByBuildingID(last) != null;
    }

    [Theory]
    [InlineData("BtnBuild")]
    [InlineData("tabSea")]
    public void A_page_that_opens_by_itself_on_the_way_out_leaves_the_view_over_the_city(string door)
    {
        float zoom = MainCityDragCtrl.Instance.GetZoom();
        game.Do($"click MainUI/{door}\nsleep 0.15\nopen MailUI\nsleep 1\nclose MailUI\nsleep 1.5\nclick MainUI/btnBag\nwait BagUI");
        Assert.Equal((LCMgr.E_LCStage.mainCity, zoom), (LCMgr.Instance.pLCStage, MainCityDragCtrl.Instance.GetZoom()));
    }

    [Fact]
    public void A_jump_home_from_a_lost_battle_at_sea_leaves_the_city_in_the_middle()
    {
        float zoom = MainCityDragCtrl.Instance.GetZoom();
        game.Do("click MainUI/tabSea\nwait SeaMainUI\nsleep 1.5\nsail\nclick btnFight\nwait MatchThreeUI\nfree\ngm battle lose");
        game.Do("wait MatchThreeResultUI 20\nsleep 2\nclick Levels\nwait PersonUI\nsleep 1\nclick PersonUI/tabCity\nwait MainUI\nsleep 2");
        Assert.Equal((LCMgr.Instance.GetMainCityPos(), zoom), (MainCityDragCtrl.Instance.GetPos(), MainCityDragCtrl.Instance.GetZoom()));
    }

    [Fact]
    public void The_way_to_the_idle_income_ends_with_the_whole_city_in_view()
    {
        float zoom = MainCityDragCtrl.Instance.GetZoom();
        JumpManager.Instance.Jump(ToIdleIncome);
        game.Do("wait SeaChapterRevenueRewardUI\nsleep 1\nleave SeaChapterRevenueRewardUI/btn_Close\nwait MainUI/btnBag\nsleep 1.5");
        Assert.Equal(zoom, MainCityDragCtrl.Instance.GetZoom());
    }

    [Fact]
    public void The_build_menu_leaves_a_site_to_its_builders()
    {
        const int Bakery = 102;
        game.BeginBuilding(Bakery);
        game.Do("""
            click MainUI/BtnBuild
            wait MainUIBuildingUI
            sleep 0.6
            shot menu-site
            text MainUIBuildingUI/MenuList/0-1/UnLockTip 正在建造
            click MainUIBuildingUI/MenuList/0-1
            sleep 6
            shot menu-site-done
            click MainUIBuildingUI/MenuList/0-1
            wait BuildingBusinessUI2022
            """);
    }

    [Fact]
    public void A_scenery_has_no_page_until_it_stands()
    {
        const int Field = 304, FieldItem = 160304, Decorations = 2;
        OnServer(player => player.Give(FieldItem, 1));
        game.BeginBuilding(Field);
        game.Pass(1);
        static BuildingItemVo Card() => BuildMenuRows.Of(Decorations).Find(static row => row.tableBuilding?.id == Field);
        Assert.Equal((null, "正在建造"), (Card()._BuildDataVo, Card()._UnLockTip));
        game.Pass(5);
        Assert.NotNull(Card()._BuildDataVo);
        Assert.Equal("", Card()._UnLockTip);
    }

    [Theory]
    [InlineData("click MainUI/btnPhoto", nameof(RoleInfoNewUI))]
    [InlineData("building 201", nameof(MunicipalHallMainUI))]
    public void The_way_to_the_sea_leaves_no_page_behind(string opening, string page)
    {
        game.Do($"{opening}\nwait {page}\nsleep 1");
        JumpManager.Instance.Jump(ToSea);
        game.Do("wait SeaMainUI 3");
        Assert.False(IsOpen(page));
    }

    [Fact]
    public void Leaving_the_game_during_a_visit_does_not_hide_the_next_city()
    {
        OtherPlayerInfoUI.Open(Server.Cast.FirstId);
        game.Do("sleep 0.6\nclick OtherPlayerInfoUI/btn_Visit\nwait OtherPlayerMainUI\nsleep 1");
        game.EnterAsAnother();
        game.Pass(1);
        Assert.True(LCMgr.Instance.pMainCityCtrl.Node.ActiveInScene);
    }

    [Fact]
    public void The_night_that_a_tester_made_is_over_for_whoever_enters_next()
    {
        game.Do("gm client cityDayModeSwitch\nsleep 4");
        Assert.Equal(CityDefines.E_DayMode.night, CityMapModel.Instance.pDayMode);
        game.EnterAsAnother();
        Assert.Equal(CityDefines.E_DayMode.light, CityMapModel.Instance.pDayMode);
    }

    [Fact]
    public void The_hall_leads_to_the_idle_income_within_the_first_hour()
    {
        game.Skip(TimeSpan.FromMinutes(20));
        game.Do("sleep 1.5\nshot hall-income\nclick idle\nwait SeaChapterRevenueRewardUI");
    }

    [Fact]
    public void The_stamina_prompt_buys_what_it_names()
    {
        var user = UserDataModel.Instance;
        OnServer(p => p.Pay(Rules.MoneyItems.ItemOf(ProtocPacket.MONEY_TYPE.WorldBattlePower), user.WorldBattlePower));
        game.Do("gm money add 0 500\nsleep 0.2");
        long diamonds = user.Gold;
        UIManager.Instance.OpenPage(nameof(PromptUI), ProtocPacket.MONEY_TYPE.WorldBattlePower, "购买提示");
        game.Do("sleep 0.5\ntext PromptUI 是否消耗50\ntext PromptUI 购买60点体力\nclick PromptUI/btnConfirm\ngone PromptUI\nsleep 0.2");
        Assert.Equal((diamonds - 50, 60), (user.Gold, user.WorldBattlePower));
    }

    [Fact]
    public void A_zoom_by_wheel_outlasts_the_next_touch()
    {
        var map = MainCityDragCtrl.Instance;
        game.Do("building 201\nclick MunicipalHallMainUI/btn_close\nwait MainUI/btnBag\nsleep 1.5\npinch -3\nsleep 1");
        float zoom = map.GetZoom();
        game.Do("drag 360,900 40,0 0.2\nsleep 1.5");
        Assert.True(zoom > 1);
        Assert.Equal(zoom, map.GetZoom());
    }
}
