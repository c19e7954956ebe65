using static Yunfan.Game.GuideConfig;

namespace Yunfan.Game;

/// <summary>
/// Plays the guides, one at a time: finds the step that fits, has the <see cref="GuideOverlay"/> show it, and moves on when the player
/// taps its target or the page changes. Features tell it what has happened, and ask what the current step forbids.
/// </summary>
public partial class GuideManager : Singleton_Object<GuideManager>
{
    const float RE_CHECK_STEP_TIME = 2, ReCheckWhileMissing = .25f, Moment = .1f, StoryDelay = .5f;
    const int MostAppliesAFrame = 21;

    readonly HashSet<int> _banGuideIDList = [];
    GuideReports reports = new();
    GuideOverlay overlay;
    GuideHelpVo _guideData;
    GuideTipVo _nowGuideTipVo;
    Tween _seqWillStopGuide, _seqWillTryTriggerGuide, _seqBtnClick;
    float _local_time_skip, _reCheckStepLocalTime;
    bool _bPauseSkilTime;
    int _lastTryFailGuideID, _currentStepClickTimes;
    (int Frame, int Count) applies;

    /// <summary>It is made when it is first needed.</summary>
    public GuideOverlay Overlay => overlay ? overlay : overlay = GuideOverlay.Create();
    public PanelStoryDialog storyCtrl => Overlay.storyCtrl;
    public Guide_HeadPop headPop => Overlay.headPop;
    /// <summary>The target of a step that points at nothing.</summary>
    public Node ui_nothing => Overlay.ui_nothing;

    /// <summary>The row of the step on the screen; null without one.</summary>
    TableGuideHelp Row => _nowGuideTipVo?.tableData;

    static void Note(string text) => ZOLogger.Log(E_ZOLogType.guide, text);

    // ---- Questions ----

    public bool IsGuiding() => _guideData != null;
    /// <summary>The guide that runs has lost what it points at.</summary>
    public bool IsMissing => _guideData is { bMissing: true };
    public GuideHelpVo GetDoingGuide() => _guideData;
    public int GetDoingGuideID() => _guideData?.id ?? 0;
    public TaskVo GetDoingGuideTaskVo() => _guideData?.pTaskVo;
    public int GetDoingGuideStepIndex() => _guideData?.pStepIndex ?? 0;
    public GuideTipVo GetNowGuideTipVo() => _nowGuideTipVo;
    public E_GuideEnum GetGuideTarget() => _nowGuideTipVo?.Target ?? E_GuideEnum.none;
    public bool IsMainTaskGuide() => _guideData?.pTaskVo?.config.pTaskType == TaskDefines.E_TaskType.TaskMain;
    public bool IsShowGetChapterReward() => Row is { showChapterTask: true };
    public bool IsPanelStroyShow() => overlay && (storyCtrl.Node.Active || storyCtrl.pWillShow);
    public bool IsHeadPopShow() => overlay && headPop.Node.Active && headPop.pIsShow;
    /// <summary>Words of a lesson let touches through. True when the tap on what lies below was on them; they have said enough then.</summary>
    public bool PutAwayTappedWords(ButtonScaler button = null) => overlay && overlay.PutAwayTappedWords(button);
    /// <summary>The hand shows where to tap.</summary>
    public bool IsPointing => overlay && overlay.Pointed;
    /// <summary>Only the step's target can be touched.</summary>
    public bool IsCutOffGuiding() => overlay && overlay.IsCuttingOff;
    /// <summary>The build menu's tab that the current step wants, counted from 1; 0 when it wants none.</summary>
    public int GetSpecifcBuildingTabOnMainUI() => Row?.specificBuildTabOnMainUI ?? 0;
    public bool IsHideMainUIWhenBuilding() => _guideData?.IsHideMainUIWhenBuilding() ?? false;
    public bool IsDisableMainCityBuildingLongPressMove() => Row is { disableMainCityBuildingLongPressMove: true };
    public string GetCurStorySummary() => overlay && storyCtrl.pData is { } story ? $"{story.id} ({storyCtrl.pIndex})" : "无";

    /// <summary>For how many seconds the guide has waited for its step; -1 without a guide.</summary>
    public float GetMissingTime() => !IsGuiding() ? -1 : IsMissing ? TimeHelper.Instance.GetTime() - Overlay.LastDisableTime : 0;

    public bool IsLimitBuilingClick(LCCityBuildingVo building) => building != null && (E_ClickBuildingLimitType?)Row?.clickBuildingLimitType switch
    {
        E_ClickBuildingLimitType.buildingType => (int)building.GetBuildingType() != Row.allowClickBuildingType,
        E_ClickBuildingLimitType.buildingID => building.pConfigID != Row.allowClickBuildingType,
        _ => false,
    };

    // ---- Starting and stopping ----

    /// <summary>Without force it neither ends another guide nor repeats one that was shown since the login.</summary>
    public bool PlayGuide(int guideHelpId, bool bForce = false, TaskVo taskVo = null, int specificBeginStepIndex = 0)
    {
        if (_banGuideIDList.Contains(guideHelpId))
        {
            if (_lastTryFailGuideID != guideHelpId) Note($"引导【{guideHelpId}】已被无视，如果想重新开启 请重启游戏");
            _lastTryFailGuideID = guideHelpId;
            return false;
        }
        var guide = GuideConfig.Instance.GetGuideHelp(guideHelpId);
        if (guide == null || !guide.IsPlayGuideLimitRuleGreen() || !bForce && (IsGuiding() || !guide.pVirgin)) return false;
        _guideData?.Stop();
        Overlay.GuideDisable();
        (_guideData, _nowGuideTipVo) = (guide, null);
        _seqWillStopGuide?.Kill();
        guide.Play(taskVo, specificBeginStepIndex);
        ApplyGuide();
        Note($"开始引导 {guideHelpId}");
        return true;
    }

    public bool PlayGuideVirgin(int guideHelpID, TaskVo taskVo, bool force) =>
        GuideConfig.Instance.GetGuideHelp(guideHelpID) is { pVirgin: true } guide && (force || !guide.IsDone)
            && PlayGuide(guideHelpID, force, taskVo);

    /// <summary>Plays a task's guide, unless the player has been through it.</summary>
    public bool PlayTaskGuide(TaskVo task, bool force) =>
        GuideConfig.Instance.GetGuideHelp(task.config.pGuideID) is { IsDone: false } guide && PlayGuide(guide.id, force, task);

    public bool PlayGudideCheckChapterCondition(int guideHelpID, bool bForce, TaskVo taskVo) =>
        GuideTaskModel.Instance.pBasicConfigVo.GetChapterTrigger(guideHelpID)?.CheckCondition() != false && PlayGuide(guideHelpID, bForce, taskVo);

    public void PlayDoingGuide()
    {
        if (GuideConfig.Instance.GetFirstDoingGuideHelp() is { } guide) PlayGuide(guide.id);
    }

    public void BanGuide(int guideID) => _banGuideIDList.Add(guideID);

    public void StopGuide()
    {
        var stopped = _guideData;
        if (stopped != null) Note("停止引导");
        stopped?.Stop();
        _guideData = null;
        if (overlay) overlay.RecycleTempGuideItem();
        Hide();
        if (stopped == null) return;
        reports.End(stopped);
        EventManager.TriggerEvent(EventName.EVENT_GUIDE_STOP);
    }

    /// <summary>The player wants none of it: the guide does not come back by itself, not after the next login either.</summary>
    public void SkipGuide()
    {
        int id = GetDoingGuideID();
        if (IsEventTriggerGuide(id)) SaveEventTriggerGuide(id);
        if (GetDoingGuideTaskVo() is { } task) PrefsManager.Instance.SaveInt(PrefsType.SkippedTaskGuide, task.taskId, bindUID_: true);
        StopGuide();
    }

    /// <summary>What the player skipped before the task's deed says nothing about the guide after it.</summary>
    public static bool WasSkipped(TaskVo task) =>
        !task.isFinish && PrefsManager.Instance.GetInt(PrefsType.SkippedTaskGuide, bindUID_: true) == task.taskId;

    /// <summary>For testers: all guides and all lessons of battles count as done.</summary>
    public void SkipAll()
    {
        StopGuide();
        StopStory(force: true);
        foreach (var guide in GuideConfig.Instance.GetAllGuideHelpVoDic().Values) guide.guideStateEnum = GuideStateEnum.Done;
        foreach (var lesson in MTGuideModel.Instance.pGuideDic.Values) lesson.pVirgin = false;
        SettingProxy.Instance.UpdateGuideSetting();
        SettingProxy.Instance.SendMTGuideSetting();
    }

    // ---- Moving on ----

    /// <summary>The current step is done.</summary>
    public void NextGuide() => Move("next guide", static guide => guide.Next());
    /// <summary>Moves on only if a later step fits.</summary>
    public void TryNextGuide() => Move("try next guide", static guide => guide.TryNext());
    public void JustNextGuide() => Move("just next guide", static guide => guide.JustNext());
    public void ReTryStep() => Move(null, static guide => guide.ReTryStep());
    void OnFocusChanged() => Move("focus", static guide => guide.OnFocusChanged());
    public void PauseSkipTime(bool bPause) => _bPauseSkilTime = bPause;

    void Move(string note, Action<GuideHelpVo> move)
    {
        if (_guideData is not { } guide) return;
        if (note != null) Note(note);
        bool wasAtEnd = guide.IsEnd();
        move(guide);
        if (wasAtEnd && guide.bMissing) StopGuide();
        else ApplyGuide();
    }

    /// <summary>The target was tapped. When the next step lies on another page, that page's coming moves the guide.</summary>
    public void OnButtonClick()
    {
        if (_guideData == null) return;
        if (_guideData.IsWillChangePage())
        {
            Overlay.RestAfterTap();
            return;
        }
        bool isEnough = _guideData.GetClickTimes() is > 0 and var needed && ++_currentStepClickTimes >= needed;
        Note(isEnough ? "btn click next" : "btn click try");
        var (guide, clicked) = (_guideData, _guideData.pStepIndex);
        // What the tap did may have moved the guide meanwhile: the tap must not count for the next step as well.
        AfterDeed(Clock.Frame + ButtonScaler.ClickDelay, () =>
        {
            if (!isEnough) TryNextGuide();
            else if (_guideData == guide && guide.pStepIndex == clicked) NextGuide();
        });
        EventManager.TriggerEvent(EventName.EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE, true);
    }

    /// <summary>After a tap on any button. The player may have made a choice of his own, which the hand would have him undo.</summary>
    void LookAfterTap()
    {
        if (IsGuiding() && _seqBtnClick is not { Running: true }) AfterDeed(Clock.Frame + ButtonScaler.ClickDelay, ReTryStep);
    }

    /// <summary>On a slow machine the moment is over before the button has done anything.</summary>
    void AfterDeed(int frame, Action look) => Soon(ref _seqBtnClick, () =>
    {
        if (Clock.Frame < frame) AfterDeed(frame, look);
        else look();
    });

    static void Soon(ref Tween pending, Action deed)
    {
        pending?.Kill();
        pending = Tween.Call(Moment, deed, unscaled: true);
    }

    /// <summary>Every frame, from the overlay.</summary>
    public void Tick()
    {
        bool isDue = (_reCheckStepLocalTime += Clock.Delta) >= (IsMissing ? ReCheckWhileMissing : RE_CHECK_STEP_TIME);
        if (IsGuiding() && (isDue || overlay.IsTargetClosed))
        {
            _reCheckStepLocalTime = 0;
            ReTryStep();
        }
        if (Row is not { autoSkipTime: > 0 } row || _bPauseSkilTime || (_local_time_skip += Clock.Delta) < row.autoSkipTime) return;
        if (row.autoSkipMode == 1) JustNextGuide();
        else StopGuide();
    }

    // ---- Showing a step ----

    void ApplyGuide()
    {
        // Showing a step may move the guide, which shows a step.
        applies = (Clock.Frame, applies.Frame == Clock.Frame ? applies.Count + 1 : 1);
        if (applies.Count > MostAppliesAFrame || _guideData is not { } guide) return;
        var (before, step) = (_nowGuideTipVo, guide.GetCurrentGuideTipVo());
        if (step != before)
        {
            Note(step == null ? "target: miss" : $"apply guide success. target: {step.tableData.guideTarget}");
            Hide();
            (_nowGuideTipVo, _local_time_skip, _currentStepClickTimes) = (step, 0, 0);
            if (step != null) Show(guide, step);
        }
        else if (step != null && !overlay.HasTarget) PointAt(step);      // a list has made its cells anew
        if (_guideData != guide) return;

        if (step != null && guide.pSpecialGuide) guide.SetGuideStateEnum(GuideStateEnum.Done);
        if (step == null ? guide.GetStopAfterMissMode() : guide.pSpecialGuide) StopGuide();
        if (_nowGuideTipVo == before) return;
        EventManager.TriggerEvent(EventName.EVENT_GUIDE_NEXT, _nowGuideTipVo);
        SetScene(GetGuideTarget());
    }

    void Hide()
    {
        if (overlay) overlay.GuideDisable();
        (_nowGuideTipVo, pCurGuideBuildingItem) = (null, null);
    }

    void Show(GuideHelpVo guide, GuideTipVo step)
    {
        var row = step.tableData;
        var due = guide.DueStories.ToList();
        due.ForEach(ShowStory);
        if (due.Count == 0) ShowStory(step.pIngStory);
        if (_nowGuideTipVo != step) return;      // the story has opened a page
        reports.Step(guide, step);
        if (guide.pSpecialGuide) return;
        guide.PlaySuccess();
        PointAt(step);
        if (row.autoFinishTask && guide.pTaskVo is { IsRewardWaiting: true } task) TaskSystem.Instance.SendTaskGetReward(task.taskId);
        if (row.isGuideDone && IsEventTriggerGuide(row.id)) SaveEventTriggerGuide(row.id);
        if (row.closeGuideOnThisStep && !IsPanelStroyShow()) Soon(ref _seqWillStopGuide, StopGuide);
        if (row.tryTriggerNextGuide > 0)
            Soon(ref _seqWillTryTriggerGuide, () =>
            {
                StopGuide();
                TriggerEventTriggerGuide(row.tryTriggerNextGuide);
            });
    }

    void PointAt(GuideTipVo step)
    {
        var target = UIManager.Instance.GetCurrentFocusPage() is { } page ? step.TargetOn(page) : new(ui_nothing);
        if (target.pRectTransform) Overlay.GuideEnable(step, target);
        else ZOLogger.LogError(E_ZOLogType.guide, "未获取到指定目标 {0}", step.tableData.guideTarget);
    }

    /// <summary>A list shows other entries: the target may be another node now.</summary>
    void OnListShown()
    {
        if (_nowGuideTipVo is not { } step) return;
        ReTryStep();
        if (_nowGuideTipVo == step) PointAt(step);
    }

    // ---- Stories ----

    public void PlayStory(int storyID, float delayTime)
    {
        ZOLogger.Log(E_ZOLogType.story, "启动对话 {0}", storyID);
        if (storyID > 0) storyCtrl.Show(StoryConfig.Instance.GetStoryDialogVo(storyID), delayTime);
    }

    /// <summary>Closes the story that shows; with force it is forgotten, with all that wait.</summary>
    public void StopStory(bool force = false)
    {
        if (overlay) storyCtrl.Stop(force);
    }

    void ShowStory(StoryDialogVo story)
    {
        if (story is { pFisished: false }) storyCtrl.Show(story, StoryDelay);
    }

    void OnStoryClosed(int id)
    {
        // The player may have left its step.
        if (_guideData?.stepList.Exists(step => step.pInStory?.id == id) != true) return;
        if (Row is { closeGuideOnThisStep: true }) StopGuide();
        else ReTryStep();
        if (_nowGuideTipVo?.pIngStory is not { pFisished: false } second) return;
        ShowStory(second);
        ShowJoystick();
    }
}

/// <summary>Tells the server once of each guide that it began and ended, and notes each step.</summary>
sealed class GuideReports
{
    readonly HashSet<(int Guide, int Step)> steps = [];
    readonly HashSet<int> begun = [];
    GuideHelpVo due;
    (int Id, string Name) former = (0, "");

    public void Step(GuideHelpVo guide, GuideTipVo step)
    {
        if (!steps.Add((guide.id, guide.pStepIndex))) return;
        new Event_Guide_Stepin(guide.id, "", step.GetDesc(), former.Id, "", former.Name).Track();
        ZOLogger.Log(E_ZOLogType.reportSystem, "洞察引导上报：引导ID：{0}, 引导名字【{1}】. 上一步引导ID：{2}，上一步引导名字【{3}】",
            guide.id, step.GetDesc(), former.Id, former.Name);
        former = (guide.id, step.GetDesc());
        if (!begun.Add(guide.id)) return;
        if (due != null) End(due);
        ReportSystem.Instance.SendNoviceGuide(guide.id, guide.GetDesc(), false);
        due = guide;
    }

    public void End(GuideHelpVo guide)
    {
        if (guide != due) return;
        ReportSystem.Instance.SendNoviceGuide(guide.id, guide.GetDesc(), true);
        due = null;
    }
}
