namespace Yunfan.Tests;

/// <summary>The player looks at a neighbour's city, and comes home to his own.</summary>
public sealed class VisitTests : PlayTest
{
    const int House = 101, Wheel = 306, ToSea = 300, ToWheel = 100_306, ToBuildMenu = 110;

    static MainCityDragCtrl Map => MainCityDragCtrl.Instance;

    public VisitTests()
    {
        game.EnterCity();
        game.Do("wait MainUI/btnBag\nsleep 1.5");
    }

    void Visit()
    {
        OtherPlayerInfoUI.Open(Server.Cast.FirstId);
        game.Do("sleep 0.6\nclick OtherPlayerInfoUI/btn_Visit\nwait OtherPlayerMainUI\nsleep 1.5");
    }

    [Fact]
    public void After_a_visit_that_began_at_sea_the_view_is_over_the_own_city_wherever_it_has_sailed()
    {
        float zoom = Map.GetZoom();
        JumpManager.Instance.Jump(ToSea);
        game.Do("wait SeaMainUI\nsleep 2\ndrag 360,700 200,300 2\nsleep 1");
        Assert.NotEqual(default, LCMgr.Instance.GetMainCityPos());
        Visit();
        game.Do("click OtherPlayerMainUI/btn_Return\nwait MainUI/btnBag\nsleep 1.5\nshot home-from-visit");
        Assert.Equal((zoom, LCMgr.Instance.GetMainCityPos()), (Map.GetZoom(), Map.GetPos()));
    }

    [Theory]
    [InlineData(ToWheel, nameof(BuildingDecStarUpUI2022))]
    [InlineData(ToBuildMenu, nameof(MainUIBuildingUI))]
    [InlineData(ToSea, nameof(SeaMainUI))]
    public void A_jump_during_a_visit_leads_to_the_own_city(int jump, string page)
    {
        game.Do($"gm build add {Wheel}\nsleep 3");
        Visit();
        JumpManager.Instance.Jump(jump);
        game.Do($"wait {page}\nsleep 1\nshot jump-from-visit-{jump}");
        Assert.True(LCMgr.Instance.pMainCityCtrl.Node.ActiveInScene);
        Assert.False(IsOpen(nameof(OtherPlayerMainUI)));
    }

    [Fact]
    public void A_double_tap_leaves_one_gift_and_no_refusal_lies_on_the_thanks()
    {
        Visit();
        game.DoubleTap("give");
        game.Do("wait CommonItemRewardUI\nsleep 0.3");
        Assert.False(IsOpen(nameof(ToastTipUI)));
    }

    [Fact]
    public void An_own_building_that_gets_done_meanwhile_is_celebrated_at_home()
    {
        game.BeginBuilding(House);
        game.Pass(.1f);
        Visit();
        game.Pass(2);
        var house = LCModel.Instance.GetPlayerFirstBuildingByBuildingID(House, false);
        Assert.True(house.pWillPlayCreateSuccessTime);
        game.Do("click OtherPlayerMainUI/btn_Return\nwait MainUI/btnBag\nshot celebrated");
        Assert.False(house.pWillPlayCreateSuccessTime);
    }
}
