using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

/// <summary>All tasks with what they ask and give, the chapters, and the chests for the points of day and week.</summary>
public class TaskConfig : Proxy<TaskConfig>
{
    readonly Dictionary<int, TaskConfigVo> _taskConfigDic = [];
    readonly Dictionary<int, TaskChapterConfigVo> _taskChapterConfigDic = [];

    public IReadOnlyList<TaskScoreConfigVo> _dailyScoreList { get; private set; } = [];
    public IReadOnlyList<TaskScoreConfigVo> _weekScoreList { get; private set; } = [];
    public int pTaskMaxChapter { get; private set; }

    public override void OnInit()
    {
        _dailyScoreList = TableDataManager.GetAll<TableTaskScoreReward>().ConvertAll(static r => new TaskScoreConfigVo(r.id, r.awardList));
        _weekScoreList = TableDataManager.GetAll<TableTaskScoreWeekReward>().ConvertAll(static r => new TaskScoreConfigVo(r.id, r.awardList));
        _taskConfigDic.Clear();
        Add(TableDataManager.GetAll<TableTaskMain>().Where(static r => r.id != 0).Select(static r => new TaskConfigVo(r)));
        LoadChapters();
        Add(TableDataManager.GetAll<TableTaskDaily>().Select(static r => new TaskConfigVo(r)));
        Add(TableDataManager.GetAll<TableTaskWeek>().Select(static r => new TaskConfigVo(r)));
        Add(TableDataManager.GetAll<TableTaskTitleLevelTask>().Select(static r => new TaskConfigVo(r)));
        Add(TableDataManager.GetAll<TableUserLevelTask>().Select(static r => new TaskConfigVo(r)));
    }

    void Add(IEnumerable<TaskConfigVo> tasks)
    {
        foreach (var task in tasks) _taskConfigDic[task.pTaskID] = task;
    }

    void LoadChapters()
    {
        pTaskMaxChapter = 0;
        _taskChapterConfigDic.Clear();
        foreach (var row in TableDataManager.GetAll<TableTaskChapter>())
        {
            pTaskMaxChapter = Math.Max(pTaskMaxChapter, row.chapterID);
            var chapter = new TaskChapterConfigVo(row);
            if (!_taskChapterConfigDic.TryAdd(row.chapterID, chapter))
            {
                ZOLogger.LogError(E_ZOLogType.Task, "章节任务表 TaskChapter ID {0} 重复", row.chapterID);
                continue;
            }
            foreach (int id in chapter.pTaskIDList) Bind(chapter.pChapterID, id);
        }
    }

    /// <summary>Chapter and task have to name each other.</summary>
    void Bind(int chapter, int id)
    {
        if (GetTaskConfig(id) is not { } task)
            ZOLogger.LogError(E_ZOLogType.Task, "章节任务被 TaskChapter 章节【{0}】任务ID【{1}】没找到对应的任务.", chapter, id);
        else if (task.pTableMainData.taskChapter is var own && own == chapter) (task.pChapterID, task.pTaskType) = (chapter, E_TaskType.TaskChapter);
        else if (own != 0)
            ZOLogger.LogError(E_ZOLogType.Task, "章节任务配置异常，章节表将任务【{0}】配到第【{1}】章，但任务表配置的章节是【{2}】，不匹配", id, chapter, own);
    }

    /// <summary>Null for an id that no table has.</summary>
    public TaskConfigVo GetTaskConfig(int taskID) => _taskConfigDic.GetValueOrDefault(taskID);
    public E_TaskType GetTaskTypeByTaskID(int taskID) => GetTaskConfig(taskID)?.pTaskType ?? E_TaskType.COUNT;
    public TaskChapterConfigVo GetTaskChapterConfig(int chapterID) => _taskChapterConfigDic.GetValueOrDefault(chapterID);

    /// <summary>What the main task allows that the player is at: the last row in a run of rows that he has reached, the first one at least.</summary>
    public static TableTaskCityStage GetCurrentTaskCityStage(int mainTask, bool isFinish)
    {
        var rows = TableDataManager.GetAll<TableTaskCityStage>() ?? [];
        var reached = rows.TakeWhile(row => row.id < mainTask || row.id == mainTask && (isFinish || !row.isFinish));
        return reached.LastOrDefault() ?? rows.FirstOrDefault() ?? new();
    }

    public static string GetStringByTaskType(E_TaskType type) => type switch
    {
        E_TaskType.TaskMain or E_TaskType.TaskChapter or E_TaskType.TaskLevelTask => "主线任务",
        E_TaskType.TaskTitle => "头衔任务",
        E_TaskType.TaskDaliy => "日常任务",
        E_TaskType.TaskWeek => "周常任务",
        E_TaskType.TaskActive => "成就任务",
        _ => "",
    };
}
