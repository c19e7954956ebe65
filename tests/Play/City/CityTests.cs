using System.Numerics;
using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>The city as its player uses it: with a finger on the map, and with the local server keeping the books.</summary>
public sealed class CityTests : PlayTest
{
    const int Hall = 201, House = 101;

    readonly List<int> tapped = [];

    static LCCityVo City => LCModel.Instance.pPlayerCityVo;
    static MainCityDragCtrl Map => MainCityDragCtrl.Instance;
    static T Module<T>() where T : LCModuleBasic => LCMgr.Instance.GetMainModule<T>();
    static LCCityBuildingVo First(int id) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(id, true);

    public CityTests()
    {
        game.EnterCity();
        game.Pass(2);
        EventManager.AddEventListener(EventName.EVENT_LAKECITY_CLICK_BUILDING, building => tapped.Add(building.pConfigID));
    }

    public override void Dispose()
    {
        Screen.Resize(720, 1280);
        base.Dispose();
    }

    T Server<T>(Func<CityState, T> ask) => game.Server.Realm.Ask(realm => ask(realm.Players.Values.Single().State.City));

    /// <summary>A finger comes down, goes its way in so many frames, and leaves.</summary>
    void Touch(Vector2 from, Vector2 way = default, int frames = 2, float hitch = 0)
    {
        Pointer.Picture.Take();
        Pointer.Press(from);
        if (hitch > 0) game.Step(hitch);
        for (int i = 1; i <= frames; i++)
        {
            game.Step();
            if (way != default) Pointer.Move(from + way * i / frames);
        }
        game.Step();
        Pointer.Release(from + way);
        game.Step();
    }

    /// <summary>Taps a building and closes the page that it opens.</summary>
    void Tap(Vector2 place)
    {
        Touch(place);
        game.Pass(.5f);
        foreach (var page in new[] { nameof(MunicipalHallMainUI), nameof(BuildingBusinessUI2022) }) UIManager.Instance.ClosePage(page);
        game.Pass(.5f);
    }

    static Vector2 PixelOf(LCBuildingBasicItem building, float x, float y)
    {
        building.GetSpriteLeftBottomRightTop(out var low, out var high);
        return Map.pCamera.WorldToScreen(Vector2.Lerp(low, high, 0) + (high - low) * new Vector2(x, y));
    }

    static LCBuildingBasicItem Item(int id) => Module<LCModuleBuildingBasic>().GetBuildingBasicItem(First(id).pObjID);

    [Fact]
    public void The_ground_stays_under_the_finger_and_the_view_over_the_island()
    {
        var middle = Screen.Size / 2;
        Vector2 grip = Map.ScreenToGround(middle), way = new(90, -60);
        Pointer.Picture.Take();
        Pointer.Press(middle);
        for (int i = 1; i <= 20; i++)
        {
            Pointer.Move(middle + way * i / 20);
            game.Step();
        }
        game.Step();
        Assert.True(Vector2.Distance(grip, Map.ScreenToGround(middle + way)) < .02f);

        Pointer.Release(middle + way);
        game.Step();

        // Let go in motion, it glides on and comes to rest.
        Touch(middle, new(-200, 0), 8);
        var left = Map.GetPos();
        game.Pass(3);
        Assert.True(Vector2.Distance(left, Map.GetPos()) > .1f);
        Assert.Equal(MapDragCtrl.E_PosState.Stay, Map.GetPosState());

        for (int i = 0; i < 8; i++) Touch(middle, new(-500, 400), 6);
        var range = Map.GetRange();
        Assert.Equal((range.Y, range.Z), (Map.GetPos().X, Map.GetPos().Y));

        // The wheel holds on to the place under the cursor, between near and far.
        game.Pass(3);
        Map.SetPosXZ(default);
        var cursor = middle + new Vector2(120, 80);
        grip = Map.ScreenToGround(cursor);
        Pointer.Turn(2, cursor);
        game.Pass(1);
        Assert.True(Map.GetZoom() < 0 && Vector2.Distance(grip, Map.ScreenToGround(cursor)) < .02f);
        foreach (int turn in new[] { 20, -40 })
        {
            Pointer.Turn(turn, cursor);
            game.Pass(2);
            Assert.Equal(turn > 0 ? Map.GetZoomRange().X : Map.GetZoomRange().Y, Map.GetZoom(), .001f);
        }
    }

    [Fact]
    public void A_tap_finds_the_building_that_shows_there_even_behind_the_corner_of_another()
    {
        game.Server.Realm.Ask(realm =>
        {
            var player = realm.Players.Values.Single();
            player.State.City.Buildings.Add(new() { Id = 9, Template = House, Grid = CityPlan.Home.IdOf((0, -3)) });
            player.PushCity();
            return true;
        });
        game.Until(() => First(House) != null, "the house is there");
        game.Pass(1);
        Tap(PixelOf(Item(Hall), .5f, .7f));
        Assert.Equal([Hall], tapped);

        // The house stands before the hall. Its picture is a rectangle, its roof is not.
        var (house, hall) = (Item(House), Item(Hall));
        Tap(PixelOf(house, .5f, .25f));
        var corner = Enumerable.Range(0, 400).Select(i => PixelOf(house, i % 20 / 20f, 1 - i / 20 / 20f))
            .First(p => !LCBuildingTouchHelper.IsPosHasColor(house, Map.ScreenToGround(p))
                && LCBuildingTouchHelper.IsPosHasColor(hall, Map.ScreenToGround(p)));
        Tap(corner);
        Assert.Equal([Hall, House, Hall], tapped);

        // Whoever moves the map opens nothing.
        Touch(PixelOf(hall, .5f, .7f), new(80, 0), 8);
        Assert.Equal(3, tapped.Count);

        // Nor does whoever had his finger there when a page came up by itself.
        Pointer.Picture.Take();
        Pointer.Press(PixelOf(house, .5f, .25f));
        game.Step();
        UIManager.Instance.OpenPage(nameof(SetUI));
        game.Pass(1);
        Pointer.Release(PixelOf(house, .5f, .25f));
        game.Step();
        Assert.Equal((3, false), (tapped.Count, IsOpen(nameof(LCBuildingMoveUI))));
        UIManager.Instance.ClosePage(nameof(SetUI));
        game.Pass(.5f);

        // The frame before a tap was slow: that takes no house up.
        Touch(PixelOf(house, .5f, .25f), hitch: 1.5f);
        Assert.Equal(4, tapped.Count);

        // While the bag slides out the city lies free already, and a tap counts.
        game.Do("close BuildingBusinessUI2022\nsleep .5\nopen BagUI\nsleep 1\nclick BagUI/btn_close\nsleep .1");
        Touch(PixelOf(house, .5f, .25f), frames: 15);
        Assert.Equal((5, false), (tapped.Count, IsOpen(nameof(BagUI))));

        // What the server does not name any more is gone.
        game.Server.Realm.Ask(realm =>
        {
            var player = realm.Players.Values.Single();
            player.State.City.Buildings.RemoveAt(1);
            player.PushCity();
            return true;
        });
        game.Until(() => First(House) == null, "the house is gone");
        Assert.Single(Module<LCModuleBuildingBasic>().pBuildingItemDic);
    }

    [Fact]
    public void A_house_is_placed_built_and_moved_on_a_screen_of_another_size()
    {
        Screen.Resize(1080, 2160);
        game.Step();
        UIManager.Instance.ClosePage("MainUI");
        UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), House);
        game.Pass(1);
        var cursor = UIManager.Instance.GetUIPage<LCBuildingMoveUI>().view.buildingCursorCtrl;
        Assert.True(Module<LCModuleBuildingCreate>().IsCurCreateBuildingCanCreate());

        // Over the hall it turns red, and nobody builds there.
        Carry(City.GetGridCoordByGridID(First(Hall).pGridID));
        Assert.False(Module<LCModuleBuildingCreate>().IsCurCreateBuildingCanCreate());
        cursor._btnConfirm.onClick();
        Carry(new(0, -3));
        cursor._btnConfirm.onClick();
        game.Until(() => First(House) != null, "the builders begin");
        Assert.Equal(2, Server(city => city.Buildings.Count));

        // A site stays a site until the server says that it is done.
        for (int second = 0; second < 5; second++) Loop.Step(1);
        Assert.True(First(House).IsShowInModuleBuildingCreate());
        game.Skip(TimeSpan.FromSeconds(4));
        game.Until(() => First(House).IsShowInModuleBuildingBasic(), "the house is done");
        game.Pass(2);

        // Held for a moment it can be carried elsewhere.
        Touch(PixelOf(Item(House), .5f, .4f), frames: 45);
        game.Pass(1);
        cursor = UIManager.Instance.GetUIPage<LCBuildingMoveUI>().view.buildingCursorCtrl;
        Carry(new(-3, 0));
        cursor._btnConfirm.onClick();
        game.Until(() => !IsOpen(nameof(LCBuildingMoveUI)), "it is moved");
        Assert.Equal(new Vector2Int(-3, 0), City.GetGridCoordByGridID(Server(city => city.Buildings[1].Grid)));
        game.Pass(1);
        Assert.Equal(LCMgr.E_LCStage.mainCity, LCMgr.Instance.pLCStage);
    }

    [Fact]
    public void A_house_that_two_fingers_hold_stays_where_it_is_when_the_first_is_lifted()
    {
        UIManager.Instance.ClosePage("MainUI");
        UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), House);
        game.Pass(1);
        var house = UIManager.Instance.GetUIPage<LCBuildingMoveUI>().view.buildingCursorCtrl.pPicture.Node;
        var middle = Camera.PixelOf(house);
        Pointer.Picture.Take();
        Pointer.Press(middle - new Vector2(40, 0));
        Pointer.Press(middle + new Vector2(40, 0), finger: 1);
        game.Step();
        Pointer.Move(middle - new Vector2(100, 0));
        Pointer.Move(middle + new Vector2(100, 0), finger: 1);
        game.Pass(.1f);
        Pointer.Release(middle - new Vector2(100, 0));
        game.Pass(.1f);
        Assert.Equal(middle, Camera.PixelOf(house));
    }

    [Fact]
    public void The_map_that_one_finger_moves_stays_in_place_when_another_takes_up_a_house()
    {
        UIManager.Instance.ClosePage("MainUI");
        UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), House);
        game.Pass(1);
        var house = Camera.PixelOf(UIManager.Instance.GetUIPage<LCBuildingMoveUI>().view.buildingCursorCtrl.pPicture.Node);
        var ground = Map.pCamera.WorldToScreen(LCMgr.Instance.GetMainCityFloorWorldPosByGridCoord(new(-3, -3)));
        Pointer.Picture.Take();
        Pointer.Press(ground);
        Pointer.Press(house, finger: 1);
        game.Step();
        Pointer.Move(ground + new Vector2(20, 0));
        game.Pass(.1f);
        var place = Map.GetPos();
        Pointer.Move(house + new Vector2(30, 0), finger: 1);
        game.Pass(.1f);
        Pointer.Move(ground + new Vector2(22, 0));
        game.Pass(.1f);
        Assert.Equal(place, Map.GetPos());
    }

    /// <summary>Drags the held building's picture so that its front lies on a grid.</summary>
    void Carry(Vector2Int grid)
    {
        var place = Module<LCModuleBuildingCreate>();
        var from = Map.pCamera.WorldToScreen(place.GetPlotWorldPos(place.GetCurEditBuildingVo(), place.GetCurCreateBuildingGridCoord()));
        var to = Map.pCamera.WorldToScreen(place.GetPlotWorldPos(place.GetCurEditBuildingVo(), grid));
        Touch(from, to - from, 10);
        Assert.Equal(grid, place.GetCurCreateBuildingGridCoord());
    }

    /// <summary>Paints a road over five grids, and leaves it unsaved.</summary>
    LCRoadEditUI PaintRoad()
    {
        UIManager.Instance.ClosePage("MainUI");
        UIManager.Instance.OpenPage(nameof(LCRoadEditUI));
        game.Pass(.5f);
        var page = UIManager.Instance.GetUIPage<LCRoadEditUI>();
        page.view.roadSelectTab.SetTabIndex(0, true);
        page.view.roadSelectTab.clickDelegate(0);
        Vector2 PixelAt(int x) => Map.pCamera.WorldToScreen(LCMgr.Instance.GetMainCityFloorWorldPosByGridCoord(new(x, -3)));
        Touch(PixelAt(-2), PixelAt(2) - PixelAt(-2), 5);
        return page;
    }

    [Fact]
    public void Painted_roads_that_are_given_up_leave_no_hole_in_the_grid_after_a_change_of_the_city()
    {
        PaintRoad();
        OnServer(static player => player.PushCity());
        game.Pass(.1f);
        Module<LCModuleRoadEdit>().ClearEditRoadCache();
        var grids = LCMgr.Instance.pMainCityCtrl.Node.GetAllInChildren<LCCellGridItem>(inactive: true);
        Assert.All(grids.Where(static grid => grid.GetGridType() == LCDefines.E_GridType.empty), static grid => Assert.True(grid.Node.Active));
    }

    [Fact]
    public void A_mass_attack_that_begins_while_roads_are_painted_keeps_them_and_ends_the_question_about_them()
    {
        int before = Server(city => city.Roads.Count);
        PaintRoad();
        game.Do("click LCRoadEditUI/btnReturn\nwait MsgBoxUI");
        OnServer(static p => p.OfferFight(Raids.Battle(E_Fight_Type.FightFightCampMass, p.Fighters(), 0, p.Realm.Cast.Members[0])));
        game.Do("wait MatchThreeUI 20\ngone MsgBoxUI 1");
        Assert.Equal(before + 5, Server(city => city.Roads.Count));
    }

    [Fact]
    public void Painted_roads_are_kept_and_the_next_login_finds_one_city()
    {
        int before = Server(city => city.Roads.Count);
        var page = PaintRoad();
        game.Do("click LCRoadEditUI/btnReturn\nclick MsgBoxUI/btnNo\ngone MsgBoxUI");
        Assert.Equal(5, Module<LCModuleRoadEdit>().GetEditRoadDataDic().Count);
        page.view.btnConfirm.onClick();
        game.Until(() => City.JustGetRoadID(new(2, -3)) == 1, "the roads are laid");
        Assert.Equal(before + 5, Server(city => city.Roads.Count));
        page.view.btnReturn.onClick();
        game.Pass(1);

        int walkers = Walkers.Count;
        GameStageManager.ChangeAccount();
        game.Pass(1);
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        GameStageManager.ChangeStage(EGameState.SelectServer);
        LoginSystem.Instance.CreateGameConnect(LoginModel.Instance.pSelectServerID);
        game.Until(() => GameStageManager.GameState == EGameState.MainCity, "the city is there again");
        game.Pass(2);
        var cities = LCMainCtrl.Instance._tsfRecycleRoot.GetAllInChildren<LCCityCtrl>();
        Assert.Equal((1, walkers, 1), (cities.Count, Walkers.Count, City.JustGetRoadID(new(2, -3))));

        // Cars keep to what is left of the roads.
        int[] gone = [.. Enumerable.Range(-1, 6).Select(static x => CityPlan.Home.IdOf((x, -1)))];
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMBuildSetRoad,
            new cm_build_set_road { Pos = { gone }, RoadList = ByteString.CopyFrom(new byte[gone.Length]) });
        game.Until(() => City.JustGetRoadID(new(2, -1)) == 0, "the street is gone");
        game.Pass(20);
        foreach (var walker in Walkers)
        {
            var at = SeaGridHelper.LocalPosXYToCellCoord(City.GetCellSize() / 2, new(walker.Node.LocalPosition.X, walker.Node.LocalPosition.Y));
            Assert.True(City.JustGetRoadID(at) > 0, $"{at} is no road");
        }
        // Without any road nobody is left standing in the grass; with a new one they are back.
        static bool IsSeen(CarAI walker) => walker.Node.GetInChildren<SpriteRenderer>().Enabled;
        CityMapSystem.Instance.SendRemoveAllRoad();
        game.Pass(5);
        Assert.DoesNotContain(Walkers, IsSeen);
        game.Do("gm build openroadto 1\nsleep 1");
        Assert.True(Walkers.TrueForAll(IsSeen));
        Touch(PixelOf(Item(Hall), .5f, .7f));
        Assert.Equal([Hall], tapped);
    }

    [Fact]
    public void An_island_that_is_struck_while_a_new_house_drops_does_not_leave_it_in_the_air()
    {
        game.BeginBuilding(House);
        game.Until(() => First(House) is { } house && house.IsShowInModuleBuildingBasic(), "the house is done");
        game.Pass(.1f);
        var ground = Item(Hall).pTsfBuilding.LocalPosition;
        Assert.NotEqual(ground, Item(House).pTsfBuilding.LocalPosition);
        LCMgr.Instance.pMainCityCtrl.PlayBounce(new(1, 0));
        game.Pass(5);
        Assert.Equal(ground, Item(House).pTsfBuilding.LocalPosition);
    }

    [Fact]
    public void The_bar_of_a_site_does_not_fall_back_when_the_roads_have_been_painted()
    {
        float Built() => LCMgr.Instance.pMainCityCtrl.Node.GetAllInChildren<LCBuildingCreateItem>().Single()._progressBar.GetProgressBarWidth();
        game.BeginBuilding(House);
        game.Pass(1.5f);
        float before = Built();
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.roadEdit);
        game.Pass(.1f);
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.mainCity);
        game.Pass(.1f);
        Assert.InRange(Built(), before, before * 1.3f);
    }

    static List<CarAI> Walkers => LCMgr.Instance.GetMainCityNPCRoot().GetAllInChildren<CarAI>(inactive: true);

    [Fact]
    public void After_a_visit_the_view_is_where_it_was()
    {
        Map.SetPosXZ(new(.4f, .3f));
        Map.SetZoom(1);
        LCMgr.Instance.CreateOtherPlayerCity(101);
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.otherCity);
        game.Until(() => LCModel.Instance.GetCityByUID(101) is { pBuildings.Count: > 5 }, "the neighbour's city comes");
        game.Pass(1);
        Assert.False(LCMgr.Instance.pMainCityCtrl.Node.Active);
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.mainCity);
        game.Pass(1);
        Assert.Equal((new Vector2(.4f, .3f), 1, true), (Map.GetPos(), Map.GetZoom(), LCMgr.Instance.pMainCityCtrl.Node.Active));
    }
}
