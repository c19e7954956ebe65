namespace Yunfan.Game;

/// <summary>A task of the player.</summary>
public class TaskVo
{
    public int taskId, val;
    public bool isFinish, getReward;
    public TaskConfigVo config;

    /// <summary>Done, and its reward is still there.</summary>
    public bool IsRewardWaiting => isFinish && !getReward;
}

public class TaskModel : Proxy<TaskModel>
{
    readonly Dictionary<int, TaskVo> tasks = [];
    readonly HashSet<int> takenGroups = [];

    /// <summary>The main task that the player is at; 0 without one.</summary>
    public int pCurrentTaskID { get; private set; }
    public bool pCurrentTaskIsFinish { get; private set; }

    /// <summary>What the player does next on the main line, and what the main screen shows of all his tasks.</summary>
    public TaskVo CurrentMainTask { get; private set; }
    public TaskVo CurrentShowTask { get; private set; }
    public bool MainTaskEnd => false;

    /// <summary>The player's title at sea.</summary>
    public int pCurTaskTitleLevel => 0;
    public bool pIsCanGetTaskTitleReward => false;

    // Rewards that wait: of the chapter, of the day's and the week's points, and any at all.
    public bool IsHaveDoneChapterButUnGetted() => false;
    public bool IsHaveDoneButUnGettedDailyReward() => false;
    public bool IsHaveDoneButUnGettedWeekReward() => false;
    public bool MainRedPoint() => false;

    public IReadOnlyCollection<TaskVo> GetTaskList(TaskDefines.E_TaskType type) => [];

    /// <summary>What sea, city and login allow now; the last stage while no main task is known.</summary>
    public TableTaskCityStage GetTaskCityStage() => TableDataManager.GetAll<TableTaskCityStage>()?.LastOrDefault();

    /// <summary>None for a task that the player does not have.</summary>
    public TaskVo GetTaskVo(int id) => tasks.GetValueOrDefault(id);

    /// <summary>The badge of a group of tasks is taken.</summary>
    public bool GetLevelTaskGroupGetState(int group) => takenGroups.Contains(group);

    /// <summary>Presents each great hero among new items on a page of its own; without one the items are shown together.</summary>
    public void OpenRewardWidowHavePersonByItemLis(List<ItemInfo> items, int minStars)
    {
        if (items is not { Count: > 0 }) return;
        bool opened = false;
        foreach (var item in items.AsEnumerable().Reverse())
            if (BagConfig.Instance.GetConfig(item.id) is { type: TableItemTypeEnum.CharacterCharActivation } card
                && TableDataManager.GetById<TablePerson>(card.subType, false) is { } hero && hero.starNum >= minStars)
                opened |= UIManager.Instance.OpenPage("PersonNewPersonUI", hero) != null;
        if (!opened) TipsUIManager.Instance.ShowAwardPageUI(items);
    }
}
