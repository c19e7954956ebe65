using static Yunfan.Game.LCMgr;

namespace Yunfan.Game;

/// <summary>
/// The main screen over the player's city. Its widgets run by themselves; the page leads to the city's other screens and brings up what
/// waited for the player. The city's stage opens it whenever nothing else is open.
/// </summary>
public partial class MainUI : UIPageRelateView<MainUIView>
{
    /// <summary>Null while the main screen is away.</summary>
    public static MainUI Instance { get; private set; }
    /// <summary>It was there since the login: from now on changes are worth a word.</summary>
    public static bool pOpend { get; private set; }
    public static void ClearOpend() => pOpend = false;

    static MainCityDragCtrl Camera => MainCityDragCtrl.Instance;
    static CityBasicConfigVo.ZoomInfo Zooms => CityMapConfig.Instance.pBasicConfigVo.pZoomInfo;

    static OpenFuncSystem Functions => OpenFuncSystem.Instance;

    /// <summary>Opens it so that it slides in.</summary>
    public static void OpenMainUIWithAnim() => UIManager.Instance.OpenPage(nameof(MainUI), MainUIParam.SlideIn);

    // ---- Coming and going ----

    public override void OnShow(object[] args)
    {
        ListenToAll();
        (Instance, pOpend, _willEntryType, isBehindBuilding) = (this, true, E_WillEntryType.none, false);
        if (args is [MainUIParam { pAnimationPlayOnShowed: true } param, ..]) Play(param.pAnimationName, param.pAnimationOrder);
        LCMgr.Instance.ChangeStage(E_LCStage.mainCity);
        Camera.ForceEnableMainCityDrag(E_SystemID.MainUI);
        view.TopAreaParent.Active = view.BottomAreaParent.Active = true;
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        SetButtons();
        view.fcm_timerObj.Active = view.tsfFlyZhiLing.Active = view.BottomArea.Node.Active = false;
        view.mainUITaskWidget.Init();
        view.chatWidgetCtrl.Init(Camera);
        RefreshFunctions();
        RefreshBuildPoint();
        OnRedPoint(E_SystemID.OnLineReward);
        ShowPopUps();
    }

    void SetButtons()
    {
        view.BtnBuild.onClick = () => EntryBuildingUI();
        view.BtnBuild.onCheckCDCallback = static () =>
            GuideManager.Instance.GetGuideTarget() == E_GuideEnum.MainUIBuildButton ? 1 : ButtonScaler.DoubleTapTime;
        view.BtnRoad.onClick = () => Leave(E_WillEntryType.RoadEditor);
        view.btnBag.onClick = static () => UIManager.Instance.OpenPage(nameof(BagUI));
        view.Btn_RankList.onClick = static () => Functions.OpenPage(TableOpenFuncEnum.RankList, nameof(RankListUI));
        view.btnMainUIOnLine.onClick = static () => Functions.OpenPage(TableOpenFuncEnum.OnLineReward, nameof(OnLineRewardUI));
        view.fcm_timerBtn.onClick = static () =>
        {
            AccountSystem.Instance.OnLogout(true);
            UIManager.Instance.OpenPage(nameof(IdentificationUI));
        };
        // A drag may begin on any of them and still moves the map.
        ButtonScaler[] buttons =
            [view.BtnBuild, view.BtnRoad, view.btnBag, view.Btn_RankList, view.btnMainUIOnLine, view.btnCarnival];
        foreach (var button in buttons) button.SetBindMapDragCtrl(Camera);
        view.btnTaskDaily.Get<ButtonScaler>().SetBindMapDragCtrl(Camera);
        view.MainUIBusinessActivityParent.SetBindMapDragCtrl(Camera);
        view.mainUITaskWidget.SetBindMapDragCtrl(Camera);
        view.MainUIShortcutBar.SetBindMapDragCtrl(Camera);
    }

    void ListenToAll()
    {
        Listen(EventName.EVENT_OPEN_FUNC, _ => RefreshFunctions());
        Listen(EventName.EVENT_RIDE_UPDATE, RefreshFunctions);
        Listen(EventName.EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE, _ => RefreshFunctions());
        Listen(EventName.EVENT_ONLINE_UPDATEDATA_CALLBACK, RefreshFunctions);
        Listen(EventName.EVENT_RED_POINT_UPDATE, OnRedPoint);
        Listen(EventName.EVENT_CHARACTER_BAG, _ => RefreshBuildPoint());
        Listen(EventName.EVENT_MONEY_UPDATE, _ => RefreshBuildPoint());
        Listen(EventName.EVENT_UPDATE_BUILDING_FUNCTIONSTATE, RefreshBuildPoint);
        Listen(EventName.EVENT_USERDATA_LV, (_, _) => RefreshBuildPoint());
        Listen(EventName.EVENT_TASK_UPDATE, RefreshBuildPoint);
        Listen(EventName.EVENT_MAINUI_SWITCH_WORLD, _ => Leave(E_WillEntryType.sea));
        Listen(EventName.EVENT_OPEN_BUILDING_PLATE, EntryBuildingUI);
        Listen(EventName.EVENT_OPEN_BUILDINGFUNCPAGE, OnBuildingPage);
        Listen(EventName.EVENT_SHOW_BUILD_EDITOR, ShowBuildEditor);
        Listen(EventName.EVENT_MAINUI_CARNIVAL_INT, ShowCarnival);
        Listen(EventName.EVENT_CITY_DAY_MODE_UPDATE, CheckDayMode);
        Listen(EventName.EVENT_OPEN_NEW_LIMITGIFT2, CheckGifts);
        Listen(EventName.EVENT_SEA_CHAPTER_YQMM, CheckYQMM);
        Listen(EventName.EVENT_GUIDESTORY_FIRSTCHARGE_FLY, FlyToken);
    }

    public override void OnClose()
    {
        LCMgr.Instance.ShowMap(E_SystemID.UIPageMutexed);
        if (Camera) Camera.EnableMainCityDrag(E_SystemID.MainUI);
        Instance = null;
        view.mainUITaskWidget.DeInit();
        view.chatWidgetCtrl.DeInit();
    }

    // Behind a page that covers all of it the city needs no drawing.
    public override void OnMutexed() => LCMgr.Instance.HideMap(E_SystemID.UIPageMutexed);

    public override void OnReleaseMutexed()
    {
        LCMgr.Instance.ShowMap(E_SystemID.UIPageMutexed);
        CheckYQMM();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        RefreshEffects();
        if (_willEntryType != E_WillEntryType.none) ComeBack();
        if (isBehindBuilding) ComeBackFromBuilding();
        TakeTouches(true);
        view.mainUITaskWidget.OnFocus();
        ShowOffers();
    }

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        RefreshEffects();
        view.mainUITaskWidget.OnLoseFocus();
    }

    static void RefreshEffects() => LCMgr.Instance.GetMainModule<LCModuleBuildingEffect>()?.TryRefreshBuildingEffectShowState();

    public override void OnFrame()
    {
        base.OnFrame();
        var login = LoginSystem.Instance;
        bool limited = login.Acc_mode != UserAccMode.Autonym_18 && login.LimitAccTime >= 1;
        view.fcm_timerObj.Active = limited;
        if (limited) view.fcm_timer.Text = $"{login.LimitAccTime / 60}分钟";
        view.mainUICanvasGroup.Alpha = GuideManager.Instance.IsPanelStroyShow() && !UIItemFlyManager.IsRewardFlying ? 0 : 1;
    }

    // ---- What waits behind the buttons ----

    void RefreshFunctions()
    {
        view.btnTaskDaily.Refresh();
        view.BtnMainUIActivity_2.Active = Functions.GetFuncOpen(TableOpenFuncEnum.RankList);
        view.MainUIOnLineObj.Active = Functions.GetFuncOpen(TableOpenFuncEnum.OnLineReward) && !OnLineRewardSystem.Instance.IsGetRewardAllOver();
    }

    void OnRedPoint(E_SystemID system)
    {
        if (system == E_SystemID.OnLineReward) view.OnLineRedPoint.Active = OnLineRewardSystem.Instance.IsSuggestGetAward();
    }

    /// <summary>Something can be built, or a building raised.</summary>
    void RefreshBuildPoint() => view.CanBuildNumObj.Active = LCModel.Instance.IsHaveCanBuildingBuild()
        || LCModel.Instance.pPlayerCityVo.pBuildings.Any(static b =>
            b.pServerState == LCDefines.E_CityBuildingServerState.inScene && (b.IsCanUpLevel() || b.IsCanUpStar()));
}
