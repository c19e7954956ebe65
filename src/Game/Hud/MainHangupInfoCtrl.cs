namespace Yunfan.Game;

public class MainHangupInfoCtrlView : UIViewBase
{
    public ButtonScaler but;
    /// <summary>All that shows. The widget itself stays awake, or it would never see the next income.</summary>
    public Node content;
    public Node revenueEff, revenueEffTemp, revenueRedPoint;
    public Label revenueTimerText;
    public ProgressBarAnimation revenueTimerBar;
    public Image revenueIncome;
}

/// <summary>The income that has come in while nobody looked. Every few seconds a piece of it pops up and flies into the chest.</summary>
public sealed class MainHangupInfoCtrl : HudWidget<MainHangupInfoCtrlView>
{
    const int Hour = 3600, WorthSeeing = Hour, WaitsTooLong = 14 * Hour, BarLength = 6 * Hour;
    const float _popEffCd = 3, FlightTime = 1.5f;

    readonly Queue<Node> _popEffItemList = new();
    readonly List<ItemInfo> pRevenueAwardList = [];
    float _revenueLocalTime;

    public Node GetBtn() => view.but.Node;

    protected override void OnFirstFrame()
    {
        view.but.onClick = static () => UIManager.Instance.OpenPage("SeaChapterRevenueRewardUI");
        listeners.On(EventName.EVENT_OPEN_FUNC, id => { if (id == (int)TableOpenFuncEnum.SeaChapterRevenue) Refresh(); });
    }

    protected override void OnFrame() => Refresh();

    void Refresh()
    {
        int seconds = SeaModel.Instance.IdleSeconds;
        bool show = seconds >= WorthSeeing && IsOpen(TableOpenFuncEnum.SeaChapterRevenue);
        view.content.Active = show;
        if (!show) return;
        view.revenueRedPoint.Active = seconds >= WaitsTooLong;
        if (view.revenueTimerText) view.revenueTimerText.Text = TimeHelper.FormatTimeDurationBySecond(seconds);
        if (view.revenueTimerBar) view.revenueTimerBar.SetPercentage((float)seconds / BarLength);
        if ((_revenueLocalTime += Clock.Delta) < _popEffCd) return;
        _revenueLocalTime = 0;
        Pop();
    }

    // ---- Pieces of income ----

    void Pop()
    {
        pRevenueAwardList.Clear();
        StrParser.ParseStrToItemInfoList(TableDataManager.GetById<TableMunicipalHallLevel>(1)?.items, pRevenueAwardList);
        if (pRevenueAwardList.Count == 0) return;
        var random = LCModel.Instance.pRandomHelper;
        var item = pRevenueAwardList[random.RangeInt(0, Math.Max(1, pRevenueAwardList.Count - 1))];
        var piece = view.revenueEffTemp.Copy(view.revenueEff);
        piece.LocalPosition = new(random.RangeInt(-50, 51), random.RangeInt(-10, 51), 0);
        piece.Active = true;
        IconOf(piece).Sprite = BagConfig.Instance.GetConfig(item.id)?.GetSprite();
        piece.GetInChildren<AnimationDelegate>().animationDelegateEnum = OnAnimationEnd;
        _popEffItemList.Enqueue(piece);
    }

    static Image IconOf(Node piece) => piece.FindDeep("icon").Get<Image>();

    void OnAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (type != AnimationDelegate.AnimationType.SeaChapterRevenuePopEffEnd || !_popEffItemList.TryDequeue(out var piece)) return;
        var flying = IconOf(piece).Node.Copy(view.revenueIncome.Node);
        flying.Position = piece.Position;
        flying.MoveToWorld(view.revenueIncome.Node.Position, FlightTime).OnComplete(flying.Destroy);
        piece.Destroy();
    }
}
