namespace Yunfan.Game;

// What guides hear of the game, and what steps and stories do to city and sea.
public partial class GuideManager
{
    /// <summary>The building that the current step points at.</summary>
    public LCBuildingBasicItem pCurGuideBuildingItem { get; private set; }

    /// <summary>For a guide that would wait for an idle player: every tap sets it back. No guide does, so nothing counts it up.</summary>
    public float pStayOnMainCityTime;

    static LCMgr City => LCMgr.Instance;
    static bool IsInCity => GameStageManager.CheckStage(EGameState.MainCity);

    public void SetCurGuideBuildingItem(LCBuildingBasicItem item) => pCurGuideBuildingItem = item;

    /// <summary>A target on the page for something on the map. The id tells a guide's several ones apart.</summary>
    public Node CreateTempRectTransformByTransform(int id, Node tsf) => Overlay.StandInFor(id, tsf);

    public void Listen(EventListeners listeners) => listeners
        .On(EventName.EVENT_UIPAGE_FOCUS_CHANGE, OnFocusChanged)
        .On(EventName.EVNET_BUTTON_CLICK, () =>
        {
            if (GuideTaskModel.Instance.pBasicConfigVo.pStayOnMainCityData.pStayTime > 0) pStayOnMainCityTime = 0;
            LookAfterTap();
        })
        .On(EventName.EVENT_SHOW_LIST, OnListShown)
        .On(EventName.EVENT_STORY_SHOW, id => PlayStory(id, StoryDelay))
        .On(EventName.EVENT_STORY_CLOSE, OnStoryClosed)
        .On(EventName.EVENT_GAME_STAGE_RESET, () =>
        {
            _banGuideIDList.Clear();
            StopGuide();
            reports = new();
        })
        .On(EventName.EVENT_GUIDE_CLOSE_BLINK_MIDDLE_FRAME_POP, () =>
        {
            if (overlay) overlay._tsfBlinkMiddleFramePop.Active = false;
        })
        .On(EventName.EVENT_SCREEN_RESIZED, () =>
        {
            if (overlay) overlay.cutoff.TurnOff(E_SystemID.Guide);      // the step frames its target anew
        })
        .On(EventName.EVENT_GUIDE_BLOCK_ALL_UI, (blocks, seconds) => Overlay.BlockAll(blocks, seconds))
        .On(EventName.EVENT_GUIDESTORY_BOSS_IN_COMING, () =>
        {
            bool isFighting = UIManager.Instance.isOpenPage(nameof(SeaBattleUI)) || MTMgr.Instance.pStage != MTMgr.E_Stage.end;
            if (City.pLCStage == LCMgr.E_LCStage.sea && !isFighting) City.ChangeStage(LCMgr.E_LCStage.seaBossIncoming);
        })
        .On(EventName.EVENT_GUIDESTORY_REMOVE_ENGINE_LIMIT, () => City.RemoveMainCityMoveEngineEnableSetting(E_SystemID.Guide))
        .On(EventName.EVENT_GUIDESTORY_SHOW_UIJOY, ShowJoystick)
        .On(EventName.EVENT_GUIDESTORY_VIDEO, () =>
        {
            if (IsInCity) UIManager.Instance.OpenPage(nameof(VideoUI));
        })
        .On(EventName.EVENT_GUIDESTORY_FIRSTCHARGE, () =>
        {
            if (IsInCity && ActivityModel.Instance.IsFirstChargeOffered) UIManager.Instance.OpenPage(nameof(FirstChargeActivity));
        });

    static void ShowJoystick()
    {
        if (LCMgr.IsSeaStage(City.pLCStage)) City.GetUIJoy();
    }

    /// <summary>The lesson is about another building.</summary>
    public bool IsAstray(int building) =>
        _guideData?.stepList.Exists(step => step.AwaitedBuilding > 0 && step.AwaitedBuilding != building) == true;

    /// <summary>A building goes up. One that the lesson did not ask for leads back to its beginning, for the task is still open.</summary>
    public void OnBuild(int building)
    {
        if (IsAstray(building) && _guideData.pTaskVo is { isFinish: false } task) PlayGuide(_guideData.id, true, task);
        else NextGuide();
    }

    /// <summary>Some targets stand for a deed more than for a place.</summary>
    void SetScene(E_GuideEnum target)
    {
        switch (target)
        {
            case E_GuideEnum.MainUITaskButton:
                EventManager.TriggerEvent(EventName.EVENT_TASK_MAINUI_WIDGET_UPDATE);
                break;
            case E_GuideEnum.MainUIAutoEntrySea:
                City.SetBossNPCIslandToNearestPos(null, 0);
                EventManager.TriggerEvent(EventName.EVENT_MAINUI_SWITCH_WORLD, true);
                break;
            case E_GuideEnum.SeaUISPBossTargetAuto:
                City.SetBossNPCIslandToNearestPos(null, 0);
                City.ChangeStage(LCMgr.E_LCStage.seaBossIncoming);
                break;
            case E_GuideEnum.SeaUIDisableMoveEngine or E_GuideEnum.SeaUIGuideFirstIslandAndHideUIJoy:
                City.HideUIJoy();
                break;
            case E_GuideEnum.SeaBattleUIWaitingEvent when IsPanelStroyShow():
                EventManager.TriggerEvent(EventName.EVENT_SEA_WAITING_VS_MONEY_EVENT);
                break;
        }
    }
}
