using System.Numerics;

namespace Yunfan.Game;

public class MainUIBusinessActivityCtrlView : UIViewBase
{
    /// <summary>Where the first ones stand, and the rest.</summary>
    public Node Bar, _BuildFunctionParent2;
    public Node _Parent2Redpoint, _ClickArea, _Icon1, _Icon2;
    public ButtonScaler _btnShow;
}

/// <summary>
/// The offers and activities that run now. The first four stand in the bar, the others in a folder beside it that opens and closes.
/// </summary>
public sealed class MainUIBusinessActivityCtrl : HudWidget<MainUIBusinessActivityCtrlView>
{
    const int Places = 4;
    const float RefreshTime = 1, FoldTime = .25f;
    const int FirstGift = 901, LastGift = 1000;
    const string NothingKnown = "未找到活动信息";

    /// <summary>All buttons in their order; those below the node when none are named.</summary>
    public List<MainUIBusinessActivityBtn> ActivityBtns = [];
    /// <summary>The folder's place while it is open and while it is not.</summary>
    public float openX, closedX = 90;

    float _localTime = RefreshTime;
    Tween _ShowCtrlAnim;

    public bool isAnim { get; private set; }
    public bool isShow { get; private set; } = true;

    static ActivityModel Model => ActivityModel.Instance;

    protected override void OnCreated()
    {
        if (ActivityBtns.Count == 0) ActivityBtns = Node.GetAllInChildren<MainUIBusinessActivityBtn>(inactive: true);
        foreach (var button in ActivityBtns)
        {
            button._btn.onClick = () => OnClickActivity(button._type);
            button.SetIconShow(false);
            button._TimeBar.Active = false;
        }
        view._btnShow.onClick = () => OnClickShowCtrl(FoldTime);
        listeners.On(EventName.EVENT_UPDATE_CLICKAREA_REDPOINT, SetParent2RedpointPoint);
    }

    protected override void OnActivated()
    {
        _ShowCtrlAnim?.Kill();
        isAnim = false;
        SetFolder(1, openX);
        SetOpen(true);
    }

    protected override void OnDisposed()
    {
        base.OnDisposed();
        _ShowCtrlAnim?.Kill();
    }

    /// <summary>Drags that begin on a button move this map.</summary>
    public void SetBindMapDragCtrl(IMapDrag map)
    {
        foreach (var button in ActivityBtns) button._btn.SetBindMapDragCtrl(map);
        view._btnShow.SetBindMapDragCtrl(map);
    }

    public Node GetButton(BusinessActivityType type) => ActivityBtns.Find(b => b._type == type)?.Node;

    // ---- Who shows ----

    protected override void OnFrame()
    {
        if ((_localTime += Clock.Delta) < RefreshTime) return;
        _localTime = 0;
        foreach (var button in ActivityBtns) button.SetIconShow(IsOffered(button._type) && Model.isOpenActivityByLevelLimit((int)button._type));
        if (!isAnim) SetParent();
    }

    static bool IsOffered(BusinessActivityType type) => type switch
    {
        BusinessActivityType.ActivityFirstCharge => IsFirstChargeOffered,
        BusinessActivityType.ActivityListOne or BusinessActivityType.GiftList => true,
        BusinessActivityType.GiftList2 => IsGiftOffered,
        BusinessActivityType.SevenLogin => IsOpen(TableOpenFuncEnum.SevenLogin) && Model.IsSevenDayValid(),
        BusinessActivityType.KaiFuRank => Model.isOpenActivity(ActivityId.KaifuRankGuanka),
        BusinessActivityType.DiamondReturn => Model.isOpenActivity(ActivityId.DiamondReturn),
        BusinessActivityType.PerDayFirstCharge => Model.isOpenActivity(ActivityId.DayTotalCharge),
        BusinessActivityType.MonthCard => Model.isOpenActivity(ActivityId.MonthCard),
        _ => false,
    };

    static bool IsFirstChargeOffered => Model._FirstChargeVo is { isGetReward: false }
        && (Model.isOpenActivity(ActivityId.FirstRechargeSix) || Model.isOpenActivity(ActivityId.FirstRechargeThirty));

    /// <summary>The first gift that is open decides for all.</summary>
    static bool IsGiftOffered
    {
        get
        {
            for (int id = FirstGift; id <= LastGift; id++)
                if (Model._GiftLis2Dic?.ContainsKey(id) == true && Model.isOpenActivity((ActivityId)id))
                    return Model.GetActivityTime(id) > (long)TimeHelper.Instance.GetTime();
            return false;
        }
    }

    /// <summary>Puts the first that show into the bar, and the rest into the folder.</summary>
    void SetParent()
    {
        int place = 0;
        foreach (var button in ActivityBtns)
        {
            var home = button.GetIconShow() && place++ >= Places ? view._BuildFunctionParent2 : view.Bar;
            if (button.Node.Parent != home) button.Node.Parent = home;
            button.Node.SetLast();
        }
        view._ClickArea.Active = place > Places;
        SetParent2RedpointPoint();
    }

    void SetParent2RedpointPoint() =>
        view._Parent2Redpoint.Active = !isShow
            && ActivityBtns.Exists(b => b.Node.Parent == view._BuildFunctionParent2 && b.GetIconShow() && b.isShowRedPoint);

    // ---- The folder ----

    void OnClickShowCtrl(float timer)
    {
        _ShowCtrlAnim?.Kill();
        isAnim = true;
        bool open = !isShow;
        SetFolder(open ? 0 : 1, open ? closedX : openX);
        _ShowCtrlAnim = Tween.Sequence()
            .Append(view._BuildFunctionParent2.Box.SlideTo(new(open ? openX : closedX, view._BuildFunctionParent2.Box.AnchoredPosition.Y), timer))
            .Join(view._BuildFunctionParent2.GetOrAdd<CanvasGroup>().FadeTo(open ? 1 : 0, timer))
            .OnComplete(() =>
            {
                isAnim = false;
                SetOpen(open);
            })
            .SetUnscaled();
    }

    void SetFolder(float alpha, float x)
    {
        var box = view._BuildFunctionParent2.Box;
        box.AnchoredPosition = new(x, box.AnchoredPosition.Y);
        view._BuildFunctionParent2.GetOrAdd<CanvasGroup>().Alpha = alpha;
        view._BuildFunctionParent2.LocalScale = Vector3.One;
    }

    void SetOpen(bool open)
    {
        isShow = open;
        (view._Icon1.Active, view._Icon2.Active) = (!open, open);
        // Closed it must not take touches either.
        view._BuildFunctionParent2.LocalScale = open ? Vector3.One : Vector3.Zero;
        SetParent2RedpointPoint();
    }

    // ---- Where they lead ----

    void OnClickActivity(BusinessActivityType type)
    {
        switch (type)
        {
            case BusinessActivityType.ActivityFirstCharge:
                if (IsFirstChargeOffered) Open("FirstChargeActivity");
                break;
            case BusinessActivityType.ActivityListOne: Open("ActivityListNew", 0, 0); break;
            case BusinessActivityType.GiftList: Open("ActivityGiftList2022"); break;
            case BusinessActivityType.GiftList2: OpenIf(Model._GiftLis2Dic is { Count: > 0 }, "ActivityGiftList2"); break;
            case BusinessActivityType.SevenLogin: Open("SevenDaysMainUI"); break;
            case BusinessActivityType.KaiFuRank: OpenIf(Model._KaifuRankTaskDic.Count > 0, "ActivityKaifuRank"); break;
            case BusinessActivityType.DiamondReturn: OpenIf(Model._DiamondReturnVo != null, "ActivityDiamondReturn"); break;
            case BusinessActivityType.PerDayFirstCharge: OpenIf(Model._DayTotalCharge != null, "ActivityListNew", 0, 2); break;
            case BusinessActivityType.MonthCard: OpenIf(Model is { _MonthCard: not null, _WeekCard: not null }, "ActivityListNew", 0, 1); break;
        }
    }

    static void Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);

    static void OpenIf(bool known, string page, params object[] args)
    {
        if (known) Open(page, args);
        else TipsUIManager.Instance.Show(NothingKnown);
    }
}
