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
    const float RefreshTime = 1, FoldTime = .25f, ColumnWidth = 94, RowHeight = 108;

    /// <summary>All buttons in their order; those below the node when none are named.</summary>
    public List<MainUIBusinessActivityBtn> ActivityBtns = [];
    /// <summary>The folder's place while it is open and while it is not.</summary>
    public float openX, closedX = 90;

    float _localTime = RefreshTime;
    Tween _ShowCtrlAnim;
    bool wasTouched;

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
        (wasTouched, _localTime) = (false, RefreshTime);
        SetParent();      // in the next frame it would be too late: a folder that stays closed would flash up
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

    /// <summary>For a lesson to point at: the folder opens if the button lies in it.</summary>
    public Node GetButton(BusinessActivityType type)
    {
        var button = ActivityBtns.Find(b => b._type == type)?.Node;
        if (button && button.Parent == view._BuildFunctionParent2 && !isShow && !isAnim) OnClickShowCtrl(FoldTime);
        return button;
    }

    // ---- Who shows ----

    protected override void OnFrame()
    {
        if ((_localTime += Clock.Delta) < RefreshTime) return;
        _localTime = 0;
        foreach (var button in ActivityBtns)
        {
            button.SetIconShow(IsOffered(button._type) && Model.isOpenActivityByLevelLimit((int)button._type));
            // No message tells that a reward has fallen due or that its activity has ended.
            if (button.GetIconShow()) button.SetRedPointShow();
        }
        if (!isAnim) SetParent();
    }

    static bool IsOffered(BusinessActivityType type) => type switch
    {
        BusinessActivityType.ActivityFirstCharge => Model.IsFirstChargeOffered,
        BusinessActivityType.ActivityListOne or BusinessActivityType.GiftList => true,
        BusinessActivityType.GiftList2 => Model.GetGiftLis2Lis().Count > 0,
        BusinessActivityType.SevenLogin => IsOpen(TableOpenFuncEnum.SevenLogin) && Model.IsSevenDayValid(),
        BusinessActivityType.KaiFuRank => Model.isOpenActivity(ActivityId.KaifuRankGuanka),
        BusinessActivityType.DiamondReturn => Model.isOpenActivity(ActivityId.DiamondReturn),
        BusinessActivityType.PerDayFirstCharge => Model.isOpenActivity(ActivityId.DayTotalCharge),
        BusinessActivityType.MonthCard => Model.isOpenActivity(ActivityId.MonthCard),
        BusinessActivityType.KaifuHappy => Model.isOpenActivity(ActivityId.KaifuOneDay),
        BusinessActivityType.Integral => Model.isOpenActivity(ActivityId.IntegralTarget3),
        BusinessActivityType.DayFirstCharge => Model._PerDayFirstCharge is { } packs && Model.isOpenActivity(packs.Id),
        BusinessActivityType.LimitedGifts => PanelTab != null,
        BusinessActivityType.Vip => VipSystem.Instance.vipLevel > 0,
        _ => false,
    };

    /// <summary>The tab of the panel of eleven that its button leads to; null while none of those runs that only it shows.</summary>
    static int? PanelTab =>
        Model.GetNewLimitActivityLis().Count > 0 ? ActivityListOne.LimitedGifts
        : Model.isOpenActivity(ActivityId.OneYuanGift) ? ActivityListOne.OneYuan
        : Model.IsAnyOpen(ActivityId.RankMakeMoneyActivity, ActivityId.RankGuanKaActivity) ? ActivityListOne.Ranking : null;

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
        FitFolder(Math.Max(0, place - Places));
        // A flow does not notice that one button has taken the place of another.
        view.Bar.Get<Flow>().Arrange();
        view._BuildFunctionParent2.Get<Flow>().Arrange();
        SetParent2RedpointPoint();
    }

    /// <summary>A folder of several columns would hide the city: it stays closed until the player opens it.</summary>
    void FitFolder(int buttons)
    {
        int columns = Math.Max(1, (buttons + Places - 1) / Places), rows = (buttons + columns - 1) / columns;
        view._BuildFunctionParent2.Box.Size = new(columns * ColumnWidth, rows * RowHeight);
        // A single column may hold just one button, and stands beside the others without a ground.
        view._BuildFunctionParent2.Get<Image>().Enabled = columns > 1;
        if (wasTouched || isShow == columns <= 1) return;
        SetFolder(isShow ? 0 : 1, isShow ? closedX : openX);
        SetOpen(!isShow);
    }

    void SetParent2RedpointPoint() =>
        view._Parent2Redpoint.Active = !isShow
            && ActivityBtns.Exists(b => b.Node.Parent == view._BuildFunctionParent2 && b.GetIconShow() && b.isShowRedPoint);

    // ---- The folder ----

    void OnClickShowCtrl(float timer)
    {
        _ShowCtrlAnim?.Kill();
        isAnim = wasTouched = true;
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
    }

    void SetOpen(bool open)
    {
        isShow = open;
        (view._Icon1.Active, view._Icon2.Active) = (!open, open);
        // Closed it must not take touches either.
        view._BuildFunctionParent2.GetOrAdd<CanvasGroup>().BlocksRaycasts = open;
        SetParent2RedpointPoint();
    }

    // ---- Where they lead ----

    void OnClickActivity(BusinessActivityType type)
    {
        switch (type)
        {
            case BusinessActivityType.ActivityFirstCharge:
                if (!Model.IsFirstChargeOffered) break;
                new Event_FirstPay_Icon_Operate(Model._FirstChargeVo.main_id).Track();
                Open(nameof(FirstChargeActivity));
                break;
            case BusinessActivityType.ActivityListOne: Open(nameof(ActivityListNew), 0, 0); break;
            case BusinessActivityType.GiftList:
                Open(nameof(ActivityGiftList2022));
                new Event_SalePkg_Icon_Operate().Track();
                break;
            case BusinessActivityType.GiftList2: OpenIf(Model.GetGiftLis2Lis().Count > 0, nameof(ActivityGiftList2)); break;
            case BusinessActivityType.SevenLogin: Open(nameof(SevenDaysMainUI)); break;
            case BusinessActivityType.KaiFuRank: OpenIf(Model.RankTasks.Count > 0, nameof(ActivityKaifuRank)); break;
            case BusinessActivityType.DiamondReturn: OpenIf(Model._DiamondReturnVo != null, nameof(ActivityDiamondReturn)); break;
            case BusinessActivityType.PerDayFirstCharge: OpenIf(Model._DayTotalCharge != null, nameof(ActivityListNew), 0, 2); break;
            case BusinessActivityType.MonthCard: OpenIf(Model is { _MonthCard: not null, _WeekCard: not null }, nameof(ActivityListNew), 0, 1); break;
            case BusinessActivityType.KaifuHappy: Open(nameof(ActivityKaifuHappyNew)); break;
            case BusinessActivityType.Integral: Open(nameof(ActivityIntegral)); break;
            case BusinessActivityType.DayFirstCharge: Open(nameof(ActivityDayFirstCharge)); break;
            case BusinessActivityType.LimitedGifts: OpenIf(PanelTab != null, nameof(ActivityListOne), PanelTab); break;
            case BusinessActivityType.Vip: Open(nameof(ActivityVIP), ActivityVIP.Levels); break;
        }
    }

    static void Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);

    static void OpenIf(bool known, string page, params object[] args)
    {
        if (known) Open(page, args);
        else TipsUIManager.Instance.Show(ActivityArea.NoRecord);
    }
}
