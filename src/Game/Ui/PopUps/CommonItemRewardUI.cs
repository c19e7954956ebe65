namespace Yunfan.Game;

public class CommonItemRewardUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Node panel, panelAward;
    public MTRetUIExpCtrl panelExp;
    public ItemsPopUp itemsPopUp;
}

/// <summary>Shows what the player got. Further lists wait until a tap; the tap after the last one closes the page.</summary>
public class CommonItemRewardUI : UIPageRelateView<CommonItemRewardUIView>
{
    const int OneRow = 5;
    const float EXP_HEIGHT = 65, RowHeight = 160;

    readonly Queue<(List<ItemInfo> Items, bool ShowsExp)> _dataQueue = new();
    System.Numerics.Vector2 _defaultPanelSize, _panelAwardSize, _panelAwardPosition;
    bool _bVirgin = true, _bShow;

    /// <summary>A lesson speaks only of its own gift.</summary>
    protected override Func<bool>[] GuideQuestions =>
        [static () => UIManager.Instance.isOpenPage(nameof(SevenDaysMainUI)), static () => UIManager.Instance.isOpenPage(nameof(OnLineRewardUI))];

    public override void OnShow(object[] args)
    {
        if (_bVirgin)
        {
            _bVirgin = false;
            _defaultPanelSize = view.panel.Box.SizeDelta;
            (_panelAwardSize, _panelAwardPosition) = (view.panelAward.Box.SizeDelta, view.panelAward.Box.AnchoredPosition);
        }
        view.bg_return.onClick = OnTap;
        if (args.Arg<List<ItemInfo>>(0) is { } items) _dataQueue.Enqueue((items, args.Arg<bool>(1)));
        if (_bShow) return;
        _bShow = true;
        ShowNextOrClose();
    }

    void ShowExperience(List<ItemInfo> items, bool isWanted)
    {
        var gain = new MatchThreeResultUIParam();
        gain.CopyFromRewardList(items);
        view.panelExp.InitData(gain, isWanted && gain.pExp > 0, null);
        view.panelExp.PlayBegin();
    }

    void OnTap()
    {
        if (!view.panelExp.pPlaying) ShowNextOrClose();
    }

    void ShowNextOrClose()
    {
        if (!_dataQueue.TryDequeue(out var next))
        {
            UIManager.Instance.ClosePage(ID);
            return;
        }
        ShowExperience(next.Items, next.ShowsExp);
        LayOut(next.Items.Count);
        view.bg_return.Enabled = false;
        view.itemsPopUp.InitData(next.Items, () => view.bg_return.Enabled = true);
        AudioManager.Instance.PlayEvent(SoundIds.Reward);
    }

    void LayOut(int count)
    {
        float more = count > OneRow ? RowHeight : 0, below = view.panelExp.pEnable ? EXP_HEIGHT : 0;
        view.panelAward.Box.SizeDelta = _panelAwardSize with { Y = _panelAwardSize.Y + more };
        view.panelAward.Box.AnchoredPosition = _panelAwardPosition with { Y = _panelAwardPosition.Y - below };
        view.panel.Box.SizeDelta = _defaultPanelSize with { Y = _defaultPanelSize.Y + more + below };
    }

    // A page that opened with nothing to show could not close itself while it opened.
    public override void OnShowed(object[] args)
    {
        if (_dataQueue.Count == 0 && args.Arg<List<ItemInfo>>(0) == null) UIManager.Instance.ClosePage(ID);
    }

    public override void OnClose()
    {
        _bShow = false;
        EventManager.TriggerEvent(EventName.EVENT_CLOSE_COMMON_REWARDUI);
    }
}
