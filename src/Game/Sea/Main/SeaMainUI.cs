using static Yunfan.Game.LCMgr;

namespace Yunfan.Game;

/// <summary>The screen over the sea while the island sails. It also leads the camera: out while the island moves, in when it stops.</summary>
public partial class SeaMainUI : UIPageRelateView<SeaMainUIView>
{
    /// <summary>While a new chapter's show plays, the page waits out of sight.</summary>
    public enum E_Stage { waitting, hide, show }

    const string InClip = "seaMainUIIn", OutClip = "seaMainUIOut";

    /// <summary>The first hides the islands with the page, the second only the page.</summary>
    readonly SettingStackHelper hideSettingStack = new(), hideUISettingStack = new();
    bool willReturn, engineMove;

    public static SeaMainUI Instance => UIManager.Instance.GetUIPage<SeaMainUI>();
    public E_Stage pStage { get; private set; } = E_Stage.hide;

    static SeaModel Model => SeaModel.Instance;
    static LCMgr City => LCMgr.Instance;
    static MainCityDragCtrl Camera => MainCityDragCtrl.Instance;
    static CityBasicConfigVo.ZoomInfo Zooms => CityMapConfig.Instance.pBasicConfigVo.pZoomInfo;
    static TableTaskCityStage Allowed => TaskModel.Instance.GetTaskCityStage();
    static bool IsLedByTasks => GuideManager.Instance.IsMainTaskGuide() && !TaskModel.Instance.MainTaskEnd;

    /// <summary>Not while something plays at sea by itself.</summary>
    public static bool IsCanClickButton() => City.pLCStage == E_LCStage.sea || !IsSeaStage(City.pLCStage);

    /// <summary>No page lies over the sea, and the player is not on his way home.</summary>
    public static bool IsInFront => UIManager.Instance.GetCurrentFocusPage() is SeaMainUI { willReturn: false };

    public override void OnShow(object[] args)
    {
        BindButtons();
        ListenToTheSea();
        willReturn = false;
        Slide(City.pLCStage == E_LCStage.seaShowTime ? E_Stage.waitting : E_Stage.show);
        view.SeaChapterMainRankCtrl.Init();
        view.mainUITaskWidget.Init();
        view.mainUITaskWidget.SetIsEnableClickCallback(IsCanClickButton);
        view.mainUITaskWidget.AddJumpForwardType(JumpManager.E_JumpType.SeaUI);
        ResetHints();
        SetInfo();
        ShowEntries();
        OnAwardUpdate();
        Camera.SetDragEnable(E_SystemID.SeaIsland, false);
        FitView();      // a battle may have been fought in a window of another shape
        // After a battle the camera may be in the middle of a zoom from before it, whose end nobody reports.
        if (!Camera.IsZooming() || City.HasIslandToBurst) OnCameraScaleDone();
    }

    public override void OnClose()
    {
        ChangeStage(E_Stage.hide);
        if (Camera) Camera.RemoveDragSetting(E_SystemID.SeaIsland);
        City.HideUIJoy();
        view.mainUITaskWidget.DeInit();
        view.SeaChapterMainRankCtrl.DeInit();
        view.bossModelParent.Clear();
        StopBossTimers();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        view.miniMap.SetData();
        view.mainUITaskWidget.OnFocus();
        autoCloseBossUITimer?.Kill();
        ShowEntries();
    }

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        view.mainUITaskWidget.OnLoseFocus();
        autoOpenBossUITimer?.Kill();
    }

    void BindButtons()
    {
        view.btnReturn.onClick = OnReturnClick;
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        Bind(view.btnBoss, OnBossClick);
        Bind(view.btnWeather, static () => UIManager.Instance.OpenPage(nameof(SeaChapterWeatherUI), SeaRules.Weather(Model.pSelectChapterID)));
        Bind(view.btnWorldMap, static () => UIManager.Instance.OpenPage(nameof(SeaWorldMapUI), IsAnotherChapterOpen));
        BindPage(view.target, nameof(SeaChapterTargetNewUI));
        BindPage(view.btnSeaRover, nameof(SeaRoverUI));
        BindPage(view.btnEvent, nameof(SeaChapterEventUI));
        BindPage(view.btnRevenue, nameof(SeaChapterRevenueRewardUI));
        BindPage(view.revenueBtnQuickFight, nameof(SeaChapterRevenueQuickFightUI));

        static void BindPage(ButtonScaler button, string page) => Bind(button, () => UIManager.Instance.OpenPage(page));
    }

    static void Bind(ButtonScaler button, Action click) => button.onClick = () =>
    {
        if (IsCanClickButton()) click();
    };

    void ListenToTheSea()
    {
        Listen(EventName.EVENT_SEA_MAIN_CITY_ENGINE_UPDATE, OnEngineUpdate);
        Listen(EventName.EVENT_SEA_MAIN_CITY_CAMERA_SCALE_DONE, OnCameraScaleDone);
        Listen(EventName.EVENT_RELOAD_CONFIG, LCModel.Instance.UpdateDynamicSeaZoomRange);
        Listen(EventName.EVENT_SCREEN_RESIZED, FitView);
        Listen(EventName.EVENT_LAKECITY_RETURN_MAINUI_FROMSEA, OnReturnClick);
        Listen(EventName.EVENT_LAKECITY_CHANGE_STAGE, OnCityStageChange);
        Listen(EventName.EVENT_SEA_ENTER_SHOW_TIME, () => Slide(E_Stage.waitting));
        Listen(EventName.EVENT_SEA_PLAY_SEA_MAIN_UI_IN, EndWaiting);
        Listen(EventName.EVENT_SEA_MAIN_UI_HIDE, system => Vote(hideSettingStack, system, hides: true));
        Listen(EventName.EVENT_SEA_MAIN_UI_HIDE_REVERT, system => Vote(hideSettingStack, system, hides: false));

        Listen(EventName.EVENT_SEA_SWITCH_SELECT_CHAPTER, SetInfo);
        Listen(EventName.EVENT_SEA_PLAY_TITLE_ANIM, PlayTitle);
        Listen(EventName.EVENT_SEA_CREATE_BOSS_ISLAND, OnCreateBossIsland);
        Listen(EventName.EVENT_SEA_ISLAND_GET_REWARD, (_, _) => view.objMainProgress.UpdateState());
        Listen(EventName.EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE, OnAwardUpdate);

        Listen(EventName.EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE, _ => ShowEntries());
        Listen(EventName.EVENT_OPEN_FUNC, _ => ShowEntries());
        Listen(EventName.EVENT_SEA_CHAPTER_TARGET_UPDATE, ShowEntries);
        Listen(EventName.EVENT_SEA_CHAPTER_EVENT_UPDATE, ShowEntries);
        Listen(EventName.EVENT_SEA_CHAPTER_EVENT_OPR_BACK, ShowEntries);
        Listen(EventName.EVENT_TASK_CITY_STAGE_UPDATE, ShowEntries);
        Listen(EventName.EVENT_GM_DEBUG_UPDATE, ShowEntries);
    }

    // ---- In and out of sight ----

    void Play(string clip, float speed = 1)
    {
        view.animatorCtrl.Speed = speed;
        view.animatorCtrl.Play(clip);
    }

    /// <summary>A waiting page holds the first pose of its way in.</summary>
    void Slide(E_Stage stage)
    {
        Play(InClip, stage == E_Stage.waitting ? 0 : 1);
        ChangeStage(stage);
    }

    void ChangeStage(E_Stage stage)
    {
        pStage = stage;
        hideSettingStack.Clear();
        ShowScene(true);
    }

    void EndWaiting()
    {
        if (pStage == E_Stage.waitting) Slide(E_Stage.show);
    }

    void OnCityStageChange()
    {
        if (!IsSeaStage(City.pLCStage))
        {
            // A jump has led the player home.
            UIManager.Instance.ClosePage(ID);
            return;
        }
        ShowEntries();
        view.miniMap.SetData();
        if (City.pLCStage == E_LCStage.sea) EndWaiting();
    }

    public void OnSeaMainJustUIHide(E_SystemID system) => Vote(hideUISettingStack, system, hides: true);
    public void OnSeaMainJustUIHideRevert(E_SystemID system) => Vote(hideUISettingStack, system, hides: false);

    void Vote(SettingStackHelper stack, E_SystemID system, bool hides)
    {
        if (pStage != E_Stage.show) return;
        bool wasHidden = stack.pVal;
        if (hides) stack.AppendSetting(system, true);
        else stack.RemoveSetting(system);
        if (stack.pVal == wasHidden) return;
        Play(stack.pVal ? OutClip : InClip);
        if (stack == hideSettingStack) ShowScene(!stack.pVal);
    }

    static void ShowScene(bool shown)
    {
        const E_SystemID Voter = E_SystemID.SeaIsland_SeaMainUI;
        if (shown) City.ShowMap(Voter);
        else City.HideMap(Voter);
    }

    // ---- The camera ----

    static void Block(bool blocks) => EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, blocks, BlockTime);

    static void OnCameraScaleDone()
    {
        Block(false);
        if (City.pLCStage == E_LCStage.sea) Camera.JumpToThenFollow(City.pMainCityCtrl.Node, Zooms.pSeaMainUIEntryTime);
        City.CheckNPCIslandBomb();
    }

    void OnEngineUpdate(bool bMove)
    {
        engineMove = bMove;
        if (bMove) EventManager.TriggerEvent(EventName.EVENT_GUIDE_CLOSE_BLINK_MIDDLE_FRAME_POP);
        if (willReturn || City.pLCStage != E_LCStage.sea) return;
        var range = LCModel.Instance.pDynamicSeaZoomRange;
        Camera.CameraScale(bMove ? range.Y : range.X, bMove ? Zooms.pSeaNearToFarTime : Zooms.pSeaFarToNearTime);
    }

    /// <summary>In a window of another shape the camera needs another height to show as much of the sea.</summary>
    void FitView()
    {
        LCModel.Instance.UpdateDynamicSeaZoomRange();
        var range = LCModel.Instance.pDynamicSeaZoomRange;
        if (!willReturn && City.pLCStage is E_LCStage.sea or E_LCStage.seaBossIncoming) Camera.ChangeZoomTarget(engineMove ? range.Y : range.X);
    }

    // ---- Back to the city ----

    void OnReturnClick()
    {
        if (!Allowed.seaUIReturnMainUI)
        {
            if (!string.IsNullOrEmpty(Allowed.banFuncTipsTextID)) TipsUIManager.Instance.ShowWordsById(Allowed.banFuncTipsTextID);
            return;
        }
        if (!IsInFront || !IsCanClickButton()) return;
        willReturn = true;
        StopBossTimers();
        Block(true);
        Play(OutClip);
        ChangeStage(E_Stage.hide);
        Camera.CameraScale(0, Zooms.pSeaMainUIOutTime);
        // Not at the zoom's end: another zoom may take its place, and the city would stay blocked.
        Tween.Call(Zooms.pSeaMainUIOutTime, static () => Block(false));
    }

    void OnAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (type != AnimationDelegate.AnimationType.PageOut || !willReturn) return;
        willReturn = false;
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(nameof(MainUI), MainUIParam.SlideIn);
    }

    // ---- What the tutorial asks ----

    public override int GetInsideLogicalPosition() => (int)City.pLCStage;

    protected override Func<bool>[] GuideQuestions =>
        [static () => City.pLCStage == E_LCStage.sea, static () => City.GetNearestNPCIsland() == null];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.SeaUIReturn => new(view.btnReturn.Node),
        E_GuideEnum.SeaUITaskWidget => view.mainUITaskWidget.pGuideTarget,
        E_GuideEnum.SeaUIRevenue => new(view.btnRevenue.Node),
        E_GuideEnum.SeaUISeaTrade => new(view.btnTrade),
        E_GuideEnum.SeaUINextChapter => new(view.btnWorldMap.Node),
        // They point at nothing: GuideManager does something when such a step comes, or it only speaks.
        E_GuideEnum.SeaUIGuideFirstIsland or >= E_GuideEnum.SeaUISPBossTargetWaitingEvent and <= E_GuideEnum.SeaUIGuideFirstIslandAndHideUIJoy =>
            new(GuideManager.Instance.ui_nothing),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
