namespace Yunfan.Game;

public class LCRoadEditUIView : UIViewBase
{
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public TabSelection roadSelectTab;
    public ButtonScaler btnReturn, btnConfirm, btnRoadRevert;
    public Label textEditTips;
}

/// <summary>The brushes for the city's roads: four kinds to lay, a hand to move the map, one to undo and one to remove.</summary>
public class LCRoadEditUI : UIPageRelateView<LCRoadEditUIView>
{
    enum E_RoadTabType { road_begin = 0, road_end = 3, roadMove = 4, roadRevert = 5, roadDestroy = 6 }

    const int PageOut = -1;

    static LCModuleRoadEdit Painter => LCMgr.Instance.GetMainModule<LCModuleRoadEdit>();
    static bool HasChanges => Painter?.GetEditRoadDataDic().Count > 0;

    public override void OnShow(object[] args)
    {
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.roadEdit);
        view.animationDelegate.animationDelegate = number =>
        {
            if (number == PageOut) UIManager.Instance.ClosePage(ID);
        };
        view.btnReturn.onClick = () =>
        {
            if (HasChanges) MsgBoxUI.Ask("道路还没有保存，确定离开吗？", SlideOut);
            else SlideOut();
        };
        view.btnConfirm.onClick = LCPlayerSystem.Instance.SendCitySetRoad;
        view.btnRoadRevert.onLongPress = () => Painter?.ClearEditRoadCache();
        view.roadSelectTab.clickDelegate = OnRoadTabSelect;
        view.roadSelectTab.SetTabIndex((int)E_RoadTabType.roadMove, true);
        OnRoadTabSelect((int)E_RoadTabType.roadMove);
        view.animatorCtrl.Play("LCRoadEditUIIn");
    }

    public override void OnFrame()
    {
        base.OnFrame();
        view.btnConfirm.Available = HasChanges;
    }

    void SlideOut() => view.animatorCtrl.Enter("LCRoadEditUIOut");

    void OnRoadTabSelect(int index)
    {
        if (Painter is not { } painter) return;
        var tab = (E_RoadTabType)index;
        // One finger paints; two still move the map.
        MainCityDragCtrl.Instance._bForceOneTouch = tab != E_RoadTabType.roadMove;
        if (tab is >= E_RoadTabType.road_begin and <= E_RoadTabType.road_end) Use(LCDefines.E_EditRoadMode.setRoad, index + 1, "点击场景地表格子进行道路铺设");
        else if (tab == E_RoadTabType.roadDestroy) Use(LCDefines.E_EditRoadMode.destoryRoad, null, "点击场景格子移除道路");
        else if (tab == E_RoadTabType.roadRevert) Use(LCDefines.E_EditRoadMode.revertRoad, null, "点击场景格子还原修改");
        else Use(LCDefines.E_EditRoadMode.setRoad, 0, "选择道路类型后可铺设道路");

        void Use(LCDefines.E_EditRoadMode mode, int? road, string tip)
        {
            painter.SetEditRoadMode(mode);
            if (road is { } id) painter.SetEditRoadID(id);
            view.textEditTips.Text = tip;
        }
    }

    public override void OnClose()
    {
        if (MainCityDragCtrl.Instance is { } camera) camera._bForceOneTouch = false;
    }
}
