using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

/// <summary>The player's tasks, the points and chests of day and week, and his title. <see cref="TaskSystem"/> writes it.</summary>
public partial class TaskModel : Proxy<TaskModel>
{
    readonly Dictionary<int, TaskVo> _taskDic = [];
    /// <summary>The sorted lists that somebody has asked for since their tasks last changed.</summary>
    readonly Dictionary<E_TaskType, List<TaskVo>> lists = [];
    readonly Dictionary<int, bool> _levelTaskGroupState = [];
    int _currentChapterID;
    TableTaskCityStage _taskCityStageCache;
    /// <summary>The state of the main task for which a guide was last started. It outlasts the full lists of midnight and reconnection.</summary>
    (int Task, bool IsFinished) guidedFor;

    /// <summary>What the main screen shows, and the task of the main line; null when all is done.</summary>
    public TaskVo CurrentShowTask { get; private set; }
    public TaskVo CurrentMainTask { get; private set; }

    // The points of day and week, and a bit for every chest that is taken.
    public int _dailyScore, _weekScore, _dailyAwardDoneTag, _weekAwardDoneTag;

    public int pCurrentTaskID => CurrentShowTask?.taskId ?? 0;
    public bool pCurrentTaskIsFinish => CurrentShowTask is { isFinish: true };

    public override void OnReset()
    {
        Clear();
        (_taskCityStageCache, guidedFor) = (null, default);
        _dailyScore = _weekScore = _dailyAwardDoneTag = _weekAwardDoneTag = 0;
        (pCurTaskTitleLevel, pExp, pIsCanGetTaskTitleReward) = (0, 0, false);
        _levelTaskGroupState.Clear();
    }

    public void Clear()
    {
        CurrentShowTask = CurrentMainTask = null;
        _currentChapterID = 0;
        _taskDic.Clear();
        lists.Clear();
    }

    // ---- Changes ----

    /// <summary>Null for a task that no table knows.</summary>
    public TaskVo UpdateTask(task_info info)
    {
        if (TaskConfig.Instance.GetTaskConfig(info.TaskId) is not { } config) return null;
        lists.Remove(config.pTaskType);
        if (!_taskDic.TryGetValue(info.TaskId, out var task))
        {
            _taskDic[info.TaskId] = task = new();
            CurrentShowTask = null;
        }
        task.Fulldata(info, config);
        if (config.pTaskType == E_TaskType.TaskTitle) UpdateTaskTitleExp(false);
        else if (config.pTaskType == E_TaskType.TaskChapter) _currentChapterID = Math.Max(_currentChapterID, config.pChapterID);
        else if (config.pTaskType == E_TaskType.TaskMain) UpdateMainTask(task);
        if (task.isFinish && IsTakenByItself(config)) TaskSystem.Instance.SendTaskGetReward(task.taskId);
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Task))
            ZOLogger.Log(E_ZOLogType.Task, $"Verbose: 更新任务【{info.TaskId}】当前进度【{info.CurDate}】获取奖励【{info.GetReward}】是否完成【{info.IsFinish}】");
        return task;
    }

    static bool IsTakenByItself(TaskConfigVo config) => config.pAutoFinish == E_TaskAutoFinish.autoFinish
        || config.pAutoFinish == E_TaskAutoFinish.onMainUI && MainUI.IsInFront;

    /// <summary>A task that is new or just finished begins its guide; a mere step of progress leaves the running guide alone.</summary>
    void UpdateMainTask(TaskVo task)
    {
        CurrentMainTask = task;
        if (task.getReward || guidedFor == (task.taskId, task.isFinish)) return;
        guidedFor = (task.taskId, task.isFinish);
        bool isGuided = task.config.pAutoGuide && !GuideManager.WasSkipped(task);
        if (!isGuided || !GuideManager.Instance.PlayTaskGuide(task, force: true)) GuideManager.Instance.StopGuide();
        var stage = TaskConfig.GetCurrentTaskCityStage(task.taskId, task.isFinish);
        if (stage == _taskCityStageCache) return;
        _taskCityStageCache = stage;
        EventManager.TriggerEvent(EventName.EVENT_TASK_CITY_STAGE_UPDATE);
    }

    public void UpdateTaskList(IEnumerable<task_info> infos, bool isTipComp)
    {
        foreach (var info in infos)
            if (UpdateTask(info) is { isFinish: true } task && isTipComp) Announce(task.config);
    }

    static void Announce(TaskConfigVo config)
    {
        int function = config.pTaskType switch
        {
            E_TaskType.TaskTitle => (int)TableOpenFuncEnum.TaskTitle,
            E_TaskType.TaskDaliy => (int)TableOpenFuncEnum.TaskDaily,
            E_TaskType.TaskWeek => (int)TableOpenFuncEnum.TaskWeek,
            _ => 0,
        };
        if (config.taskComTiptext == "" || function > 0 && !OpenFuncSystem.Instance.GetFuncOpen(function)) return;
        var words = config.taskComTiptext.Split('|');
        TipsUIManager.Instance.ShowNews(nameof(ToastTaskCompTipUI), words[0], words.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>The main screen shows what is done before what is to do, and the main line before chapters.</summary>
    public void UpdateCurShowTask()
    {
        if (CurrentShowTask is { isFinish: true, getReward: true }) CurrentShowTask = null;
        var open = _taskDic.Values.Where(static t => !t.getReward && t.config.pTaskType is E_TaskType.TaskMain or E_TaskType.TaskChapter);
        var sorted = open.OrderByDescending(static t => t.isFinish).ThenBy(static t => t.pSortIngId).ThenBy(static t => t.taskId);
        CurrentShowTask = sorted.FirstOrDefault() ?? CurrentShowTask;
    }

    /// <summary>The reward of a task is taken. Those of the main line are over with that.</summary>
    public TaskVo TaskGetRewardDone(int taskId)
    {
        if (!_taskDic.TryGetValue(taskId, out var task)) return null;
        if (task == CurrentMainTask) CurrentMainTask = null;
        task.getReward = true;
        lists.Remove(task.config.pTaskType);
        if (task.config.pTaskType == E_TaskType.TaskTitle)
        {
            UIManager.Instance.OpenPage(nameof(TaskTitleTipUI), task.config.pAddExpValue);
            UpdateTaskTitleExp(false);
        }
        else if (task.config.pTaskType == E_TaskType.TaskMain)
        {
            CurrentShowTask = null;
            _taskDic.Remove(taskId);
            // After the last task no other comes, whose guide would replace this one.
            if (GuideManager.Instance.GetDoingGuideTaskVo() == task) GuideManager.Instance.StopGuide();
        }
        return task;
    }

    /// <summary>The tasks of the chapter make way for those of the next one.</summary>
    public void TaskChapterDone()
    {
        var done = GetTaskList(E_TaskType.TaskChapter);
        lists.Remove(E_TaskType.TaskChapter);
        if (done.Count > 0) CurrentShowTask = null;
        foreach (var task in done) _taskDic.Remove(task.taskId);
    }

    /// <summary>Opens what the tasks before the player's own have opened: he has none of them any more.</summary>
    public void CheckAutoOpenFunc()
    {
        bool before = false;
        foreach (var row in TableDataManager.GetAll<TableTaskMain>())
        {
            bool has = _taskDic.TryGetValue(row.id, out var task);
            if (!has && before) return;
            if (row.openFuncID > 0 && (!has || task.isFinish)) OpenFuncSystem.Instance.OpenOpenFunc(row.openFuncID);
            before = has;
        }
    }

    // ---- Questions ----

    /// <summary>Null for a task that the player does not have.</summary>
    public TaskVo GetTaskVo(int id) => _taskDic.GetValueOrDefault(id);
    public IEnumerable<TaskVo> AllTasks => _taskDic.Values;
    public bool GetTaskIsDone(int id) => GetTaskVo(id) is { isFinish: true };

    /// <summary>The tasks of a kind: rewards that wait, then what is to do, then what is over. Of chapters only the current one.</summary>
    public IReadOnlyList<TaskVo> GetTaskList(E_TaskType type)
    {
        if (lists.TryGetValue(type, out var list)) return list;
        return lists[type] = [.. _taskDic.Values
            .Where(t => t.config.pTaskType == type && (type != E_TaskType.TaskChapter || t.config.pChapterID == _currentChapterID))
            .OrderBy(static t => t.getReward).ThenByDescending(static t => t.isFinish).ThenBy(static t => t.taskId)];
    }

    /// <summary>Null while the player has no chapter.</summary>
    public TaskChapterConfigVo GetTaskChapter() =>
        GetTaskList(E_TaskType.TaskChapter) is [var first, ..] ? TaskConfig.Instance.GetTaskChapterConfig(first.config.pChapterID) : null;

    public bool IsHaveDoneChapterButUnGetted() => GetTaskList(E_TaskType.TaskChapter).All(static t => t is { isFinish: true, getReward: true });
    public bool IsChapterRewardWaiting => GetTaskChapterCount() > 0 && IsHaveDoneChapterButUnGetted();
    public int GetTaskChapterDoneNum() => GetTaskList(E_TaskType.TaskChapter).Count(static t => t.isFinish);
    public int GetTaskChapterCount() => GetTaskList(E_TaskType.TaskChapter).Count;

    public bool IsGetScoreReward(int index) => (_dailyAwardDoneTag >> index & 1) != 0;
    public bool IsGetWeekScoreReward(int index) => (_weekAwardDoneTag >> index & 1) != 0;

    public bool IsHaveDoneButUnGettedDailyReward() => IsChestWaiting(TaskConfig.Instance._dailyScoreList, _dailyScore, IsGetScoreReward);
    public bool IsHaveDoneButUnGettedWeekReward() => IsChestWaiting(TaskConfig.Instance._weekScoreList, _weekScore, IsGetWeekScoreReward);

    static bool IsChestWaiting(IReadOnlyList<TaskScoreConfigVo> chests, int score, Func<int, bool> isTaken) =>
        Enumerable.Range(0, chests.Count).Any(i => score >= chests[i].Score && !isTaken(i));

    public bool IsHaveDoneButUnGettedTask(E_TaskType type) => GetTaskList(type).Any(static t => t.IsRewardWaiting)
        || type == E_TaskType.TaskDaliy && IsHaveDoneButUnGettedDailyReward() || type == E_TaskType.TaskWeek && IsHaveDoneButUnGettedWeekReward();

    public bool MainRedPoint()
    {
        return Waits(E_TaskType.TaskDaliy, TableOpenFuncEnum.TaskDaily) || Waits(E_TaskType.TaskWeek, TableOpenFuncEnum.TaskWeek)
            || MileStoneModel.Instance.GetRedPointType() != 0 && IsOpen(TableOpenFuncEnum.TaskActive);

        bool Waits(E_TaskType type, TableOpenFuncEnum function) => IsOpen(function) && IsHaveDoneButUnGettedTask(type);
        static bool IsOpen(TableOpenFuncEnum function) => OpenFuncSystem.Instance.GetFuncOpen((int)function);
    }

    public bool MainTaskEnd => CurrentMainTask is not { } task
        || task.isFinish && TableDataManager.GetAll<TableTaskMain>().FindLast(static r => r.taskChapter == 0)?.id == task.taskId;

    /// <summary>What sea, city and login allow now; the last stage while no main task is known.</summary>
    public TableTaskCityStage GetTaskCityStage() => _taskCityStageCache ??= TaskConfig.GetCurrentTaskCityStage(int.MaxValue, true);

    // ---- Badges of the city's ranks ----

    public bool GetLevelTaskGroupGetState(int group) => _levelTaskGroupState.GetValueOrDefault(group);
    public void UpdateTaskGroupState(int group, bool taken) => _levelTaskGroupState[group] = taken;
}
