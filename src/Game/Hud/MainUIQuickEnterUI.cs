namespace Yunfan.Game;

public class MainUIQuickEnterUIView : UIViewBase
{
    public ExpandTipsCircularScrollView scrollList;
    public ButtonScaler openBtn, closeBgBtn;
    public Node openObj, closeObj, enterInfo, redPoint;
}

/// <summary>Short ways to the games beside the city, in a panel that unfolds from a button.</summary>
public sealed class MainUIQuickEnterUI : HudWidget<MainUIQuickEnterUIView>
{
    const float FoldTime = .3f;

    Tween _seq;
    /// <summary>The panel is folded.</summary>
    bool _isOpen = true;

    static List<MainuiQuickEnterItemVo> Entries => MainUIQuickEnterConfig.Instance.enterVoList;

    protected override void OnCreated()
    {
        view.openBtn.onClick = view.closeBgBtn.onClick = Toggle;
        view.openBtn.SetBindMapDragCtrl(MainCityDragCtrl.Instance);
        Fold();
        listeners
            .On(EventName.EVENT_MONEY_UPDATE_DELAY_END, type => { if (type == MONEY_TYPE.RichCoin) RefreshPoint(); })
            .On(EventName.EVENT_PVPARENA_GETREWARD_CALLBACK, Refresh)
            .On(EventName.EVENT_PVPARENA_FIGHT_CALLBACK, Refresh)
            .On(EventName.EVENT_PVPARENA_BASEDATA_CALLBACK, Refresh)
            .On(EventName.EVENT_PVPARENA_BUYROOMNUM_CALLBACK, Refresh)
            .On(EventName.EVENT_PVP_RANK_TIME_OPEN_UPDATE, Refresh)
            .On(EventName.EVENT_RIDE_UPDATE, Refresh)
            .On(EventName.EVENT_TALENTCENTER_ISCANGETREWARD_CALLBACK, Refresh)
            .On(EventName.EVENT_UPDATE_CHIP_PUT, Refresh)
            .On(EventName.EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE, _ => Refresh())
            .On(EventName.EVENT_OPEN_FUNC, _ => Refresh());
        view.scrollList.Init(static (cell, index) => cell.Get<MainuiQuickEnterItem>().SetData(Entries[index - 1]));
        view.scrollList.ShowList(Entries.Count);
    }

    protected override void OnActivated() => Refresh();

    void Refresh()
    {
        RefreshPoint();
        view.scrollList.UpdateList();
    }

    /// <summary>What waits on the dice board and in the maze shows only on their own entries.</summary>
    void RefreshPoint() => view.redPoint.Active =
        Entries.Exists(e => e.Function is not (TableOpenFuncEnum.RichMan or TableOpenFuncEnum.PersonTalent) && e.RedPointType());

    void Toggle()
    {
        view.scrollList.UpdateList();
        _isOpen = !_isOpen;
        (view.openObj.Active, view.closeObj.Active, view.closeBgBtn.Node.Active) = (_isOpen, !_isOpen, !_isOpen);
        _seq?.Kill();
        view.scrollList.ScrollRectView.Enabled = false;
        view.enterInfo.Active = true;
        if (!_isOpen) view.scrollList.JumpToIndex(0);
        _seq = view.enterInfo.ScaleTo(_isOpen ? 0 : 1, FoldTime).OnComplete(() =>
        {
            view.enterInfo.Active = !_isOpen;
            view.scrollList.ScrollRectView.Enabled = !_isOpen;
        });
    }

    void Fold()
    {
        _seq?.Kill();
        view.enterInfo.LocalScale = default;
        view.enterInfo.Active = view.closeBgBtn.Node.Active = view.closeObj.Active = false;
        view.openObj.Active = _isOpen = true;
    }

    // Whoever comes back finds the city, not the panel that he left by.
    protected override void OnDeactivated() => Fold();

    protected override void OnDisposed()
    {
        base.OnDisposed();
        _seq?.Kill();
    }
}
