namespace Yunfan.Tests;

/// <summary>Widgets that no page places, laid over the main screen.</summary>
public sealed class UnplacedWidgetsTests : PlayTest
{
    const int Wood = 101018, Coins = 101;

    public UnplacedWidgetsTests()
    {
        game.EnterCity();
        game.Do("wait MainUI/btnBag\nsleep 0.6");
    }

    static T Place<T>(string layout, float x, float y) where T : Component
    {
        var node = AssetSystem.Layouts.Build(layout);
        node.SetParent(MainUI.Instance.sceneNode);
        node.Box.AnchoredPosition = new(x, y);
        return node.Get<T>();
    }

    [Fact]
    public void Cells_show_what_they_are_given()
    {
        game.Do($"gm item add {Wood} 7\nsleep 0.1");
        var bag = Place<CharacterBagList>("CharacterBagList", 0, 300);
        bag.OnInit(0, []);
        bag.OnShow(0, []);
        Place<LCBuildingTinyItem>("BuildingTinyItem", -180, 0).SetData(LCModel.Instance.GetPlayerFirstBuildingByBuildingID(201, false), 4);
        var need = Place<NeedItemButton>("NeedItemButton", 0, 0);
        need.SetItem("木材", Wood, 2, 7, 9, true);
        need.SetButtonText(0);
        var added = Place<NewBagPropItem>("NewBagPropItem", 180, 0);
        added.SetData(BagConfig.Instance.GetItemList(Wood)[0]);
        added.SetAddNum(3);
        added.SetSelect(true);
        Place<SellPricePanelCtrl>("SellPricePanel", 0, -160).SetData([new(Coins, 20), new(Wood, 2)]);
        game.Do("""
            shot unplaced-cells
            text CharacterBagList 7
            text BuildingTinyItem 市政厅 +4
            text NeedItemButton 7/9
            text NeedItemButton 激活
            text NewBagPropItem/Num x7
            text NewBagPropItem/Added x3
            text SellPricePanel/0 20
            """);
    }

    [Fact]
    public void The_road_panel_explains_the_chosen_brush()
    {
        var panel = Place<MainUIRoadPanel>("MainUIRoadPanel", 0, 0);
        game.Do("click MainUIRoadPanel/slabs\ntext MainUIRoadPanel 拖拽手指来铺设道路\nshot unplaced-road");
        Assert.Equal(1, panel.CurRoadTabIndex);
        game.Do("click MainUIRoadPanel/confirm\nclick MainUIRoadPanel/remove\ntext MainUIRoadPanel 点击区域即可移除");
        Assert.Equal((-1, true), (panel.CurRoadTabIndex, panel.RoadDestroy));
        game.Do("click MainUIRoadPanel/cancel\nwait MainUIRoadPanel/slabs");
        Assert.False(panel.RoadDestroy);
    }

    [Fact]
    public void The_chat_list_takes_the_world_channel_only()
    {
        var chat = Place<MainUIChatCtrl>("MainUIChat", 0, 0);
        foreach (var channel in new[] { CHANNEL.World, CHANNEL.Country })
            EventManager.TriggerEvent(EventName.EVENT_CHATINFO_UPDATE, new ChatInfoVo(new() { ChannelType = channel, Name = "小满", Text = "开饭了" }));
        Assert.Equal("【跨服频道】小满: 开饭了", Assert.Single(chat.scrollView.Node.GetAllInChildren<EmojiText>()).Text);
    }

    [Theory]
    [InlineData(600, false)]
    [InlineData(20, true)]
    public void A_building_dragged_in_from_outside_goes_home_unless_it_reaches_the_map(int way, bool goesHome)
    {
        const int House = 101;
        UIManager.Instance.ClosePage(nameof(MainUI));
        game.Do($"open LCBuildingMoveUI {House}\nsleep 0.5");
        var cursor = UIManager.Instance.GetUIPage<LCBuildingMoveUI>().view.buildingCursorCtrl;
        var module = LCMgr.Instance.GetMainModule<LCModuleBuildingCreate>();
        var card = Tour.Find("LCBuildingMoveUI/Advice");
        card.Get<Image>().RaycastTarget = true;
        var touch = card.Add<CommonTouchCtrl>();
        bool isHome = false;
        touch.onBeginDrag = e => cursor.BeginDrag(module, module.GetCurEditBuildingVo(), e);
        (touch.onDrag, touch.onEndDrag, cursor.onGoHomeEnd) = (cursor.Drag, cursor.EndDrag, () => isHome = true);
        game.Do($"sleep 0.1\ndrag LCBuildingMoveUI/Advice 0,{way} 0.3\nsleep 0.4");
        Assert.Equal((goesHome, !goesHome), (isHome, cursor._btnConfirm.Node.ActiveInScene));
    }
}
