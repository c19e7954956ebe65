namespace Yunfan.Tests;

/// <summary>The pages of single buildings, played against the local server.</summary>
public sealed class BuildingPagesTests : PlayTest
{
    const int House = 101, Bakery = 102, Windmill = 302, Field = 304, Greenhouse = 305, Park = 308, Money = 101, Flowers = 101024;

    static UIManager Pages => UIManager.Instance;
    static LCCityBuildingVo First(int id) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(id, true);

    public BuildingPagesTests()
    {
        game.EnterCity();
        game.Pass(1);
        OnServer(player =>
        {
            var city = player.State.City;
            foreach (var (building, grid) in new[] { (House, (0, -3)), (Bakery, (-3, 0)), (Windmill, (-3, -3)), (Field, (3, -3)) })
                city.Buildings.Add(new() { Id = ++city.LastBuildingId, Template = building, Grid = Rules.CityPlan.Home.IdOf(grid) });
            player.PushCity();
        });
        game.Until(() => First(Field) != null, "the buildings stand");
    }

    int LevelOf(int building) =>
        game.Server.Realm.Ask(realm => realm.Players.Values.Single().State.City.Buildings.Find(b => b.Template == building).Level);

    T Open<T>(int building) where T : UIPage
    {
        LCMgr.Instance.OpenBuildingPageUI(new(First(building)));
        game.Pass(.5f);
        return Pages.GetUIPage<T>();
    }

    [Fact]
    public void A_shop_rises_for_money_as_far_as_the_hall_allows()
    {
        OnServer(player => player.TryTake(Money, player.Count(Money)));
        game.Until(() => BagConfig.Instance.GetItemNum(Money) == 0, "the purse is empty");
        var page = Open<BuildingBusinessUI2022>(Bakery);
        page.view.btn_UpLevel.onClick();
        game.Pass(.5f);
        Assert.True(Pages.isOpenPage("AccessUI"));
        Assert.StartsWith("<color=#ff0000>0</color>/", page.view.CostMoneyNum.Text);
        Pages.ClosePage("AccessUI");

        var next = CityMapConfig.Instance.GetBuildingLevelTableData(Bakery, 2);
        OnServer(player => player.Give(Money, next.buildItemNum + 7));
        game.Until(() => BagConfig.Instance.GetItemNum(Money) > 0, "money comes");
        page.view.btn_UpLevel.onClick();
        game.Until(() => Pages.isOpenPage(nameof(BuildingUpLevelSuccess2022)), "the new level is celebrated");
        var result = Pages.GetUIPage<BuildingUpLevelSuccess2022>().view;
        Assert.Equal(("1", "2"), (result.OriLevel.Text, result.CurLevel.Text));
        Assert.Equal(("+2", $"{next.secondMoney}/分钟"), (page.view.BuildingLevel.Text, page.view.BaseMakeMoney.Text));

        // The hall stands in the way of the third level, however rich the player is.
        Assert.Equal("需要市政厅2级", page.view.CostMoneyNum.Text);
        OnServer(player => player.Give(Money, 1_000_000));
        game.Until(() => BagConfig.Instance.GetItemNum(Money) > 1000, "more money comes");
        page.view.btn_UpLevel.onClick();
        game.Pass(1);
        Assert.Equal(2, LevelOf(Bakery));
    }

    [Fact]
    public void Arrows_step_round_through_the_buildings_of_a_type()
    {
        int[] shown = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            if (!Pages.isOpenPage(nameof(BuildingBusinessUI2022))) Open<BuildingBusinessUI2022>(House);
            var page = Pages.GetUIPage<BuildingBusinessUI2022>();
            int skin = page.view.BuildingName.Text == "面包房" ? Bakery : House;
            page.view.btn_Right.onClick();
            game.Pass(2);
            return skin;
        })];
        Assert.Equal([House, Bakery, House], shown);
    }

    /// <summary>The next tap comes while the sheet of the last one slides in. A slow hand lets go when that stands.</summary>
    [Theory, InlineData(.75f, .1f), InlineData(.8f, .1f), InlineData(.8f, .6f)]
    public void Whoever_taps_on_through_his_shops_stays_at_them(float pause, float press)
    {
        Open<BuildingBusinessUI2022>(House);
        var arrow = Camera.PixelOf(Tour.Find("BuildingBusinessUI2022/btn_Right"));
        string tap = $"drag {arrow.X:0},{arrow.Y:0} 0,0";
        game.Do($"{tap} 0.1\nsleep {pause}\n{tap} {press}\nsleep 2");
        Assert.True(IsOpen(nameof(BuildingBusinessUI2022)));
    }

    [Fact]
    public void A_sold_building_brings_what_its_page_promised()
    {
        var page = Open<BuildingDecStarUpUI2022>(Field);
        page.view.btn_Destroy.onClick();
        game.Pass(.5f);
        long before = BagConfig.Instance.GetItemNum(Flowers);
        var sale = Pages.GetUIPage<BuildingDestroyUI>().view;
        int promised = int.Parse(sale.BuildCostNum1.Text);
        Assert.False(sale.BuildCostNum2.Node.Parent.Active);
        sale.btnConfirm.onClick();
        game.Until(() => First(Field) == null, "it is sold");
        Assert.Equal(before + promised, BagConfig.Instance.GetItemNum(Flowers));
        Assert.False(Pages.isOpenPage(nameof(BuildingDecStarUpUI2022)));
    }

    /// <summary>The player has opened a page before a slow server's answer to the sale.</summary>
    [Theory]
    [InlineData(Field, false)]
    [InlineData(Park, true)]
    public void A_building_that_has_just_been_sold_is_on_no_page(int shown, bool stays)
    {
        game.Do($"gm build add {Park}\nsleep .1");
        var page = Open<BuildingDecStarUpUI2022>(shown);
        LCPlayerSystem.Instance.SendBuildBroken(First(Field).pObjID);
        game.Until(() => First(Field) == null, "it is sold");
        Assert.Equal(stays, Pages.isOpenPage(nameof(BuildingDecStarUpUI2022)));
        if (stays) Assert.False(page.view.btn_Right.Node.Active);
    }

    [Fact]
    public void The_menu_offers_every_further_copy_by_its_own_condition()
    {
        var shops = BuildMenuRows.Of(0);
        var houses = shops.FindAll(static r => r.tableBuilding.id == House);
        // One stands, the next needs a higher level of the city; nothing was built of the flower shop yet.
        Assert.Equal((1, 1), (houses.Count(static r => r.isAlReadyBuild), houses.Count(static r => r.isBuildManager)));
        var next = houses.Find(static r => r.isBuildManager);
        Assert.Equal((false, "城市等级达到2级解锁"), (next.isCanBuild, next._UnLockTip));

        // A decoration is bought with flowers of its own.
        BuildingItemVo Mill() => BuildMenuRows.Of(2).Find(static r => r.tableBuilding?.id == Windmill);
        var price = CityMapConfig.Instance.GetBuildingLevelTableData(Windmill, 1);
        Assert.Equal((1, false, false), (Mill().BuildingNum, Mill().isCanBuild, Mill().HasNews));
        OnServer(player => player.Give(price.buildItemId, price.buildItemNum));
        game.Until(() => Mill().isCanBuild, "it can be paid");
        Assert.True(Mill().HasNews);
        OnServer(player =>
        {
            player.State.City.Buildings.Add(new() { Id = 99, Template = Windmill, Grid = Rules.CityPlan.Home.IdOf((5, 5)) });
            player.PushCity();
        });
        game.Until(() => Mill().BuildingNum == 2, "another stands");
        Assert.False(Mill().HasNews);
    }

    [Fact]
    public void The_open_menu_offers_a_level_as_soon_as_it_can_be_paid()
    {
        OnServer(player => player.TryTake(Money, player.Count(Money)));
        game.Pass(.1f);
        Pages.OpenPage(nameof(MainUIBuildingUI), 0);
        game.Pass(.5f);
        bool Offers() => Pages.GetUIPage<MainUIBuildingUI>().view.BuildManager.GetListTsfBtnLevelByBuildingID(Bakery)?.Active == true;
        Assert.False(Offers());
        OnServer(player => player.Give(Money, CityMapConfig.Instance.GetBuildingLevelTableData(Bakery, 2).buildItemNum));
        game.Pass(.1f);
        Assert.True(Offers());
    }

    [Fact]
    public void A_press_in_the_menu_means_its_building_though_the_bag_has_sorted_the_cards_anew()
    {
        TableBuildingLevel mill = CityMapConfig.Instance.GetBuildingLevelTableData(Windmill, 1),
            glass = CityMapConfig.Instance.GetBuildingLevelTableData(Greenhouse, 1);
        OnServer(player =>
        {
            player.TryTake(mill.buildItemId, player.Count(mill.buildItemId));
            player.Give(glass.buildItemId, glass.buildItemNum);
        });
        game.Pass(.1f);
        Pages.OpenPage(nameof(MainUIBuildingUI), 2);
        game.Pass(.5f);
        var menu = Pages.GetUIPage<MainUIBuildingUI>().view.BuildManager;
        var button = Camera.PixelOf(menu.GetListTsfBtnBuildByBuildingID(Greenhouse));
        Pointer.Press(button);
        game.Pass(.05f);
        OnServer(player => player.Give(mill.buildItemId, mill.buildItemNum));
        game.Pass(.05f);
        Assert.Equal(button, Camera.PixelOf(menu.GetListTsfBtnBuildByBuildingID(Windmill)));
        TableBuilding asked = null;
        EventManager.AddEventListener(EventName.EVENT_REQUSET_BUILDING, building => asked = building);
        Pointer.Release(button);
        game.Pass(.1f);
        Assert.Equal(Greenhouse, asked?.id);
    }

    [Fact]
    public void The_menu_leads_to_the_building_ground_only_while_the_hall_allows_another_shop()
    {
        bool Builds()
        {
            Pages.OpenPage(nameof(MainUIBuildingUI), 0);
            game.Pass(.5f);
            EventManager.TriggerEvent(EventName.EVENT_REQUSET_BUILDING, TableDataManager.GetById<TableBuilding>(House));
            game.Pass(.5f);
            bool builds = Pages.isOpenPage(nameof(LCBuildingMoveUI));
            Assert.NotEqual(builds, Pages.isOpenPage(nameof(MainUIBuildingUI)));
            Pages.ClosePage(nameof(LCBuildingMoveUI));
            game.Pass(.5f);
            return builds;
        }

        Assert.True(Builds());
        OnServer(player => { player.State.Level = 9; player.GiveExperience(1); player.Give(Money, 10_000); });
        game.Until(static () => LCModel.Instance.IsCanBuildById(Bakery), "another bakery can be built");
        int limit = TableDataManager.GetById<TableCityHallLevel>(1).GetBuildingLimit((int)ProtocPacket.BuildType.BuildBusiness);
        OnServer(player =>
        {
            for (int id = 50; id < 50 + limit; id++) player.State.City.Buildings.Add(new() { Id = id, Template = House, Grid = 1 });
            player.PushCity();
        });
        game.Until(() => BuildMenuRows.Owned(House).Count > limit, "the island is full of houses");
        Assert.False(Builds());
        // Nothing calls there, and the cards say what is missing.
        Assert.False(LCModel.Instance.IsCanBuildById(Bakery));
        Assert.Equal((false, "升级市政厅后可以再建"),
            BuildMenuRows.Of(0).Where(static r => r.tableBuilding.id == Bakery).Select(static r => (r.HasNews, r._UnLockTip)).First());
    }
}
