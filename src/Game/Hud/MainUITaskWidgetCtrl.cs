using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

public class MainUITaskWidgetCtrlView : UIViewBase
{
    public ButtonScaler _btnTask, _btnChapter;
    public Label _textTitle, _textContent, _textChapter;
    /// <summary>The looks: on the way, and with a reward to take.</summary>
    public Node _objDefault, _objAward;
    public Node _objGuideHandJob, _objChapterPoint;
}

/// <summary>
/// The banner that says what to do next. A tap leads there, or collects the reward. The page on which it stands tells it when it may run.
/// </summary>
public sealed class MainUITaskWidgetCtrl : HudWidget<MainUITaskWidgetCtrlView>
{
    const float STAY_TIME = 15, CheckDelay = 1, FORCE_CLICK_TIME_SPACE = .5f, _clickTipsTextCD = 1;
    const string ChapterPage = nameof(TaskChapterUINew), TaskPage = nameof(TaskUI);

    readonly HashSet<int> _jumpForwardSet = [];
    Action<JumpManager.E_JumpType> _jumpForwardClickCallback, _jumpSuccessCallback;
    Func<bool> _isEnableClickCb;
    bool _bEnableClick = true;
    float _lastClickNotTriggerGuideTime = float.MinValue, _lastClickTriggerTipsTextTime = float.MinValue;
    TimerManager.Timer _delayCheckTimer, _guideTimer;

    /// <summary>Null when there is nothing to do.</summary>
    public TaskVo _currentShowTask { get; private set; }

    /// <summary>The banner itself does what its button does.</summary>
    ButtonScaler _btnArea => Get<ButtonScaler>();

    /// <summary>A lesson lights the whole banner, so that the task can be read, and points at its button.</summary>
    public GuideTargetInfo pGuideTarget => new(Node, GuideOverlay.FingerOn(view._btnTask.Node) - GuideOverlay.FingerOn(Node));

    bool TakesTaps => _bEnableClick && _isEnableClickCb?.Invoke() != false;

    static TaskModel Model => TaskModel.Instance;

    // ---- The page's side ----

    public void Init()
    {
        view._btnTask.onClick = _btnArea.onClick = OnTaskClick;
        view._btnChapter.onClick = () =>
        {
            if (TakesTaps) Open(ChapterPage);
        };
        (_bEnableClick, _isEnableClickCb) = (true, null);
        HideHand();
        listeners.Clear();
        listeners
            .On(EventName.EVENT_TASK_UPDATE, OnTaskUpdate)
            .On(EventName.EVENT_TASK_MAINUI_WIDGET_UPDATE, OnTaskUpdate)
            .On(EventName.EVENT_GUIDE_NEXT, _ => HideHand())
            .On(EventName.EVNET_BUTTON_CLICK, OnResetTimer);
        OnTaskUpdate();
    }

    public void DeInit()
    {
        HideHand();
        listeners.Clear();
    }

    /// <summary>Drags that begin on the banner move this map.</summary>
    public void SetBindMapDragCtrl(IMapDrag map)
    {
        view._btnTask.SetBindMapDragCtrl(map);
        _btnArea.SetBindMapDragCtrl(map);
    }

    public void SetEnableClick(bool bEnable) => _bEnableClick = bEnable;
    /// <summary>Asked before every tap.</summary>
    public void SetIsEnableClickCallback(Func<bool> cb) => _isEnableClickCb = cb;

    /// <summary>The page deals with jumps of this kind itself.</summary>
    public void AddJumpForwardType(JumpManager.E_JumpType jumpType) => _jumpForwardSet.Add((int)jumpType);
    public void ClearJumpForwardType() => _jumpForwardSet.Clear();
    public void SetJumpForwardClickCallback(Action<JumpManager.E_JumpType> cb) => _jumpForwardClickCallback = cb;
    public void SetJumpSuccessClickCallback(Action<JumpManager.E_JumpType> cb) => _jumpSuccessCallback = cb;

    // ---- What it shows ----

    void OnTaskUpdate()
    {
        _currentShowTask = Model.CurrentMainTask is { isFinish: false } main ? main : Model.CurrentShowTask;
        SetCurrentTask();
        bool award = _currentShowTask is { IsRewardWaiting: true };
        (view._objAward.Active, view._objDefault.Active) = (award, !award);
        // A button that leads nowhere only stands in the way.
        view._btnTask.Node.Active = _currentShowTask != null || Model.IsChapterRewardWaiting
            || Model.IsHaveDoneButUnGettedDailyReward() || Model.IsHaveDoneButUnGettedWeekReward();
        ShowChapter();
    }

    /// <summary>The main line fills the banner until its end, so the chapters have a tab of their own. It comes with the daily tasks.</summary>
    void ShowChapter()
    {
        view._btnChapter.Node.Active = Model.GetTaskChapter() != null && IsOpen(TableOpenFuncEnum.TaskDaily);
        view._textChapter.Text = $"章节 {Model.GetTaskChapterDoneNum()}/{Model.GetTaskChapterCount()}";
        view._objChapterPoint.Active = Model.IsChapterRewardWaiting || Model.IsHaveDoneButUnGettedTask(E_TaskType.TaskChapter);
    }

    void SetCurrentTask()
    {
        if (_currentShowTask is { config: { } config } task)
        {
            view._textTitle.Text = TaskConfig.GetStringByTaskType(config.pTaskType);
            view._textContent.Text = string.Format(
                task.IsRewardWaiting ? "<color=#01ff19>{0}({1}/{2})</color>" : "<color=#ffffff>{0}<color=#ff1515>({1}/{2})</color></color>",
                config.pDes, task.val, config.pMaxVal);
        }
        else view._textContent.Text = Model.IsChapterRewardWaiting ? "领取章节奖励" : "无任务";
        if (GuideManager.Instance.IsShowGetChapterReward()) view._textContent.Text = "领取阶段奖励";
    }

    // ---- Taps ----

    void OnTaskClick()
    {
        if (!TakesTaps) return;
        if (GuideManager.Instance.IsShowGetChapterReward()) Open(ChapterPage);
        else if (_currentShowTask is { } task) OnTaskClick(task);
        else if (Model.IsChapterRewardWaiting) Open(ChapterPage);
        else if (Model.IsHaveDoneButUnGettedDailyReward()) Open(TaskPage, 0);
        else if (Model.IsHaveDoneButUnGettedWeekReward()) Open(TaskPage, 1);
    }

    void OnTaskClick(TaskVo task)
    {
        switch (task.config.pTaskType)
        {
            case E_TaskType.TaskMain when !task.isFinish: DoTaskJumpClick(task); break;
            case E_TaskType.TaskMain:
                TaskSystem.Instance.awardBeginPos = _btnArea.Node.Position + new System.Numerics.Vector3(100, 0, 0);
                TaskSystem.Instance.SendTaskGetReward(task.taskId);
                break;
            case E_TaskType.TaskChapter: Open(ChapterPage); break;
            case E_TaskType.TaskDaliy: Open(TaskPage, 0); break;
            case E_TaskType.TaskWeek: Open(TaskPage, 1); break;
            case E_TaskType.TaskActive: Open(TaskPage, 2); break;
        }
    }

    static void Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);

    /// <summary>One tap can open a page, jump, give a hint and start a guide.</summary>
    void DoTaskJumpClick(TaskVo task)
    {
        var config = task.config;
        // He knows the way now: when he is here again he may do something else first.
        if (config.pGuideID > 0) GuideManager.Instance.SaveEventTriggerGuide(config.pGuideID);
        if (config.pJumpType == (int)JumpManager.E_JumpType.SeaUI && SeaModel.Instance.MissingLevelText is { } missing)
        {
            LeadToNextLevel(missing);
            return;
        }
        float now = TimeHelper.Instance.GetTime();
        bool isAtSea = config.pJumpType == (int)JumpManager.E_JumpType.SeaUI && GameStageManager.CheckStage(EGameState.MainCity)
            && LCMgr.Instance.pLCStage == LCMgr.E_LCStage.sea;
        if (!string.IsNullOrEmpty(config.pClickOpenUI)) Open(config.pClickOpenUI);
        if (isAtSea) GuideManager.Instance.PlayGuide(GuideTaskModel.Instance.pBasicConfigVo.pSeaMainClickTask, true);
        else if (config.pJumpType > 0) Jump((JumpManager.E_JumpType)config.pJumpType, config.pJumpParam);
        if (!string.IsNullOrEmpty(config.pTaskClickTipsText) && now - _lastClickTriggerTipsTextTime >= _clickTipsTextCD)
        {
            _lastClickTriggerTipsTextTime = now;
            TipsUIManager.Instance.ShowWordsById(config.pTaskClickTipsText);
        }
        // At sea the task's own guide would silence the one on sailing, and goes on when an island is reached.
        if (config.pGuideID > 0 && !isAtSea) PlayGuide(task, now);
    }

    /// <summary>The sea is empty until the city has grown, and the task's guide would only lead there again.</summary>
    static void LeadToNextLevel(string why)
    {
        GuideManager.Instance.StopGuide();
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.RoleInfo);
        TipsUIManager.Instance.Show(why);
    }

    void Jump(JumpManager.E_JumpType type, int param)
    {
        if (_jumpForwardSet.Contains((int)type)) _jumpForwardClickCallback?.Invoke(type);
        else if (JumpManager.Instance.Jump((int)type, param)) _jumpSuccessCallback?.Invoke(type);
    }

    /// <summary>A lesson about something else gives way. Where another task's runs, a second tap at once insists.</summary>
    void PlayGuide(TaskVo task, float now)
    {
        var guides = GuideManager.Instance;
        bool force = now - _lastClickNotTriggerGuideTime <= FORCE_CLICK_TIME_SPACE || guides.GetDoingGuideTaskVo() == null || guides.IsMissing;
        _lastClickNotTriggerGuideTime = force ? float.MinValue : now;
        guides.PlayTaskGuide(task, force);
    }

    // ---- The hand that shows the way when nobody does anything ----

    public void OnFocus()
    {
        HideHand();
        _delayCheckTimer = TimerManager.Instance.After(CheckDelay, () =>
        {
            StopTimers();
            if (!GuideManager.Instance.IsGuiding() && _currentShowTask != null) WaitForHand();
        });
    }

    public void OnLoseFocus() => HideHand();

    void WaitForHand() => _guideTimer = TimerManager.Instance.After(STAY_TIME, () =>
    {
        StopTimers();
        if (view._objGuideHandJob) view._objGuideHandJob.Active = true;
    });

    void OnResetTimer()
    {
        if (_guideTimer == null) return;
        StopTimers();
        WaitForHand();
    }

    void HideHand()
    {
        StopTimers();
        if (view._objGuideHandJob) view._objGuideHandJob.Active = false;
    }

    void StopTimers()
    {
        _delayCheckTimer?.Stop();
        _guideTimer?.Stop();
        _delayCheckTimer = _guideTimer = null;
    }
}
