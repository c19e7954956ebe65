using System.Numerics;

namespace Yunfan.Tests;

/// <summary>What the city offers to lessons and tools.</summary>
public sealed class CityHelpersTests : PlayTest
{
    const int Hall = 201, House = 101;

    public CityHelpersTests()
    {
        game.EnterCity();
        game.Do("wait MainUI/btnBag\nsleep 0.6");
    }

    [Fact]
    public void A_building_knows_its_ground_and_gives_way_when_told()
    {
        var hall = LCMgr.Instance.GetMainModule<LCModuleBuildingBasic>().pBuildingItemDic.Values.Single(b => b.GetData().pConfigID == Hall);
        var (helper, middle) = (new LCBuildingTouchHelper(hall, null), hall.Node.ToWorld(default));
        Vector2[] places = [middle, middle + new Vector2(0, 1.2f), middle + new Vector2(5, 0)];
        Assert.Equal([(true, true), (true, false), (false, false)], places.Select(at => (helper.IsPosInRect(at), helper.IsPosInDiamond(at))));

        var touch = LCMgr.Instance.GetMainModule<LCModuleBuildingTouchCtrl>();
        touch.BuildingScaleDown();
        game.Pass(.2f);
        Assert.True(hall.Node.LocalScale.X < 1);
        touch.BuildingScaleUp(hall.GetData().pObjID);
        game.Pass(.2f);
        Assert.Equal(1, hall.Node.LocalScale.X);
    }

    [Fact]
    public void The_menu_points_at_its_cards_and_headings()
    {
        game.Do("open MainUIBuildingUI 0\nsleep 0.6");
        var menu = UIManager.Instance.GetUIPage<MainUIBuildingUI>().view.BuildManager;
        Assert.True(menu.GetListTsfByBuildingID(House).ActiveInScene);
        Assert.Null(menu.GetListTsfBtnLevelByBuildingID(House));

        OnServer(player => player.Reach(Server.Fact.CityLevel, 0, 30));
        game.Do("close MainUIBuildingUI\nopen MainUIBuildingUI 2\nsleep 0.6");
        menu = UIManager.Instance.GetUIPage<MainUIBuildingUI>().view.BuildManager;
        Assert.True(menu.GetListTsfByBuildType(BuildType.BuildScen).ActiveInScene);
        Assert.Null(menu.GetListTsfByBuildingID(House));
    }

    [Fact]
    public void The_first_heading_of_the_menu_is_open_with_its_cards_three_in_a_row()
    {
        OnServer(player => player.Reach(Server.Fact.CityLevel, 0, 30));
        game.Do("open MainUIBuildingUI 2\nsleep 0.6");
        var menu = UIManager.Instance.GetUIPage<MainUIBuildingUI>().view.BuildManager;
        var ornaments = TableDataManager.GetAll<TableBuilding>().Where(static b => b.buildingType == (int)BuildType.BuildDec).ToArray();
        Node[] Cards() => [.. ornaments.Select(b => menu.GetListTsfByBuildingID(b.id)).OfType<Node>()];
        Assert.Equal(3, Cards().CountBy(static card => card.ToWorld(default).Y).First().Value);
        menu.GetListTsfByBuildType(BuildType.BuildDec).Get<ButtonScaler>().onClick();
        game.Pass(.4f);
        Assert.Empty(Cards());
    }

    [Fact]
    public void A_stroller_finishes_one_errand_before_the_next()
    {
        var walker = AssetSystem.Layouts.Build("Walker");
        walker.SetParent(LCMgr.Instance.GetMainCityNPCRoot());
        var stroll = new RefugeeWalkHelper(walker.Get<LCCarnivalNPCItem>(), new());
        stroll.Run(new(1, 1));
        stroll.Run(new(-3, 0));
        game.Pass(6.2f, frame: .1f);
        Assert.InRange(Vector2.Distance(new(1, 1), walker.ToWorld(default)), 0, .01f);
        Assert.False(stroll.IsRun());
    }

    [Fact]
    public void Countdowns_run_and_the_longer_one_for_money_stays()
    {
        var (model, site) = (CityMapModel.Instance, new BuildDataVo());
        site.FillData(new() { CreatEndTime = 30_500 });
        model.SetRefreshBuildCardCd(20_500);
        model.SetRefreshMoneyTime(60);
        model.SetRefreshMoneyTime(10);
        game.Pass(5, frame: .25f);
        Assert.InRange(site.creatEndTime, 25, 26);
        Assert.InRange(model.RefreshBuildCardCd, 15, 16);
        Assert.InRange(model.RefreshMoneyTime, 54, 56);
    }

    [Fact]
    public void The_plain_zoom_follows_the_wheel_within_its_limits()
    {
        var node = new Node("rig", GameNode.m_CityRoot);
        var zoom = node.Add<CameraScale>();
        (zoom.camera, zoom.zoomLimit, zoom.zoomSpeed) = (node.Add<Camera>(), new(2, 8), 600);
        zoom.camera.OrthographicSize = 5;
        ((IWheel)zoom).OnWheel(new() { Wheel = 3 });
        game.Step();
        Assert.Equal(2, zoom.camera.OrthographicSize);
    }
}
