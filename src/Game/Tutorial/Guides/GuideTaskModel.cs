namespace Yunfan.Game;

/// <summary>Starts guides on their occasions: tasks of chapters, events, new functions, new levels, the main screen and the sea.</summary>
public class GuideTaskModel : Proxy<GuideTaskModel>
{
    const float _guideCheckLoopTime = 2, AfterStop = .2f;
    const int FirstEventGuide = 4000;

    readonly Queue<int> _willRunGuideOnMainUIQueue = [];
    Tween _guideCheckLoopTimer;

    public GuideBasicConfigVo pBasicConfigVo { get; } = new();

    static GuideManager Guides => GuideManager.Instance;
    static string FocusedPage => UIManager.Instance.GetCurrentFocusPageName();

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_GUIDE_BASIC_CONFIG, pBasicConfigVo);
        Guides.Listen(listeners);
        listeners
            .On(EventName.EVENT_EVENT_TRIGGER, OnEvent)
            .On(EventName.EVENT_GUIDE_STOP, () => Tween.Call(AfterStop, TryPlayAny, unscaled: true))
            .On(EventName.EVENT_TASK_UPDATE, TryPlayGuideQueueOnMainUI)
            .On(EventName.EVENT_UIPAGE_OPENUI, OnPageOpened)
            .On(EventName.EVENT_UIPAGE_FOCUS_CHANGE, OnFocusChanged)
            .On(EventName.EVENT_OPEN_FUNC, _ => TryPlayGuideQueueOnMainUI())
            .On(EventName.EVENT_USERDATA_LV, (_, _) => TryPlayGuideQueueOnMainUI());
        _guideCheckLoopTimer = Tween.Sequence().Wait(_guideCheckLoopTime).Then(TryPlayChapterGuide).SetLoops(-1).SetUnscaled();
        OnReset();
    }

    /// <summary>What one player has opened is not taught to the next.</summary>
    public override void OnReset()
    {
        _willRunGuideOnMainUIQueue.Clear();
        pBasicConfigVo.pOnReturnMainUIData.ForEach(_willRunGuideOnMainUIQueue.Enqueue);
    }

    public override void OnDestroy()
    {
        StopGuideCheckLoopTimer();
        base.OnDestroy();
    }

    public void StopGuideCheckLoopTimer() => _guideCheckLoopTimer?.Kill();

    void TryPlayAny()
    {
        TryPlayChapterGuide();
        TryPlayGuideQueueOnMainUI();
    }

    void OnPageOpened(string page)
    {
        if (page == nameof(MainUI)) TryPlayAny();
    }

    // ---- Tasks ----

    public bool IsGuideCanReplaceByChapterGuide() => Guides.GetDoingGuideTaskVo() is not { isFinish: false, getReward: false };

    public void TryPlayChapterGuide()
    {
        if (LoginModel.Instance.pLoginGameState == 0 || !IsGuideCanReplaceByChapterGuide()) return;
        foreach (var entry in pBasicConfigVo.pChapterTriggerData)
            if (TaskModel.Instance.GetTaskVo(entry.pTaskID) is { isFinish: false, getReward: false } task && entry.CheckCondition()
                && Guides.PlayGuide(entry.pGuideID, true, task)) return;
    }

    void OnFocusChanged()
    {
        TryPlayGuideQueueOnMainUI();
        if (FocusedPage == nameof(SeaBattleUI)) GoOnWithTask();
        if (FocusedPage != nameof(SeaMainUI)) return;
        foreach (var entry in pBasicConfigVo.pSeaUITriggerData.Where(entry => entry.pGuideID > 0))
        {
            if (TaskModel.Instance.GetTaskVo(entry.pTaskID) is not { getReward: false } task || task.isFinish != entry.pIsFinish) continue;
            Guides.PlayGuide(entry.pGuideID, entry.pForce, task);
            return;
        }
    }

    /// <summary>
    /// Whoever asked at sea how to sail hears on the island what his task has to say there. A story is told to him who skipped the lesson, too.
    /// </summary>
    static void GoOnWithTask()
    {
        if (Guides.IsGuiding() || TaskModel.Instance.CurrentMainTask is not { isFinish: false } task) return;
        bool isSkipped = GuideManager.WasSkipped(task);
        if (GuideConfig.Instance.GetGuideHelp(task.config.pGuideID) is { } guide
            && guide.stepList.Exists(step => step.GetCurrentPanel() == FocusedPage && (step.pInStory != null || !isSkipped)))
            Guides.PlayTaskGuide(task, force: true);
    }

    // ---- Guides that wait for the main screen ----

    /// <summary>They break into no lesson: they wait until the task's deed is done, and for each other.</summary>
    bool IsGoodMoment => MainUI.IsInFront && !Guides.IsPanelStroyShow()
        && (Guides.GetDoingGuideTaskVo() is { } task ? task.isFinish : !Guides.IsGuiding() || Guides.IsMissing);

    /// <summary>Of the functions that are open and the levels reached. Who left the game before he was taught is taught when he comes back.</summary>
    IEnumerable<int> NewLessons =>
        from occasion in pBasicConfigVo.pOpenFuncTriggerData.Where(static entry => OpenFuncSystem.Instance.GetFuncOpen(entry.Key))
            .Concat(pBasicConfigVo.pLevelUpTriggerData.Where(static entry => UserDataModel.Instance.Level >= entry.Key))
        where GuideConfig.Instance.GetGuideHelp(occasion.Value) is { guideStateEnum: GuideConfig.GuideStateEnum.Undone }
            && !GuideManager.IsEventTriggerGuideSaved(occasion.Value)
        select occasion.Value;

    public void TryPlayGuideQueueOnMainUI()
    {
        while (IsGoodMoment && _willRunGuideOnMainUIQueue.TryDequeue(out int id))
            if (Guides.PlayGuideVirgin(id, null, force: true)) return;
        if (IsGoodMoment && NewLessons.FirstOrDefault() is > 0 and var lesson) Guides.PlayGuideVirgin(lesson, null, force: true);
    }

    void OnEvent(string name)
    {
        if (!pBasicConfigVo.pEventTriggerData.TryGetValue(name, out var entry) || entry.pGuideID < 1) return;
        int running = Guides.GetDoingGuideID();
        if (running < FirstEventGuide) Guides.PlayGuideVirgin(entry.pGuideID, null, entry.pForce);
        else if (running != entry.pGuideID && !_willRunGuideOnMainUIQueue.Contains(entry.pGuideID))
            _willRunGuideOnMainUIQueue.Enqueue(entry.pGuideID);
    }
}
