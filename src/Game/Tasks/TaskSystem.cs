using System.Numerics;

namespace Yunfan.Game;

/// <summary>Asks for the rewards of tasks and takes what the server says about them.</summary>
public class TaskSystem : Proxy<TaskSystem>
{
    /// <summary>The two kinds of chests.</summary>
    public const int Day = 1, Week = 3;
    const float FlightTime = 1;
    const int Coins = 5;

    /// <summary>Where the next reward flies from: whoever asks for it says so.</summary>
    public Vector3 awardBeginPos;

    static TaskModel Model => TaskModel.Instance;

    public override void OnInit()
    {
        Handle<sm_task_list>(GAME.G_SMTaskList, OnList, "任务数据返回");
        Handle<sm_task_get_reward>(GAME.G_SMTaskGetReward, OnReward, "领取奖励返回");
        Handle<sm_task_update>(GAME.G_SMTaskUpdateInfo, OnUpdate, "更新任务数据列表");
        Handle<sm_task_score_reward>(GAME.G_SMTaskGetScoreReward, OnChest, "领取活跃度奖励返回");
        Handle<sm_task_get_chapter_reward>(GAME.G_SMTaskGetChapterReward, OnChapter, "领取任务章节奖励返回");
        Handle<sm_player_title_data>(GAME.G_SMPlayerTitleData, Model.SetTaskTitleData, "称号任务数据");
        Handle<sm_player_title_daily_reward_collect>(GAME.G_SMPlayerTitleDailyRewardCollect, OnTitleReward, "称号任务领取每日奖励");
        Handle<sm_player_finish_level_task>(GAME.G_SMPlayerFinishLevelTask, OnBadge, "");
    }

    // ---- Requests ----

    /// <summary>Asks for a task's reward, which then flies from this button.</summary>
    public void Collect(TaskVo task, Node button)
    {
        SendTaskGetReward(task.taskId);
        awardBeginPos = button.Middle;
    }

    public void SendTaskList() => Send(GAME.G_CMTaskList, new cm_task_list());
    public void SendTaskGetReward(params int[] taskIds) => Send(GAME.G_CMTaskGetReward, new cm_task_get_reward { TaskId = { taskIds } });
    public void SendTaskGetChapterReward(int chapterID) =>
        Send(GAME.G_CMTaskGetChapterReward, new cm_task_get_chapter_reward { ChapterId = chapterID });
    public void SendTaskTitleDayReward() => Send(GAME.G_CMPlayerTitleDailyRewardCollect, new cm_player_title_daily_reward_collect());
    public void SendGetBadge(int groupId) => Send(GAME.G_CMPlayerFinishLevelTask, new cm_player_finish_level_task { TaskTeamId = groupId });

    /// <summary>Asks for a chest: 1 is the day's, 3 the week's.</summary>
    public void SendTaskGetScoreReward(int index, int taskType) =>
        Send(GAME.G_CMTaskGetScoreReward, new cm_task_score_reward { Index = index, TaskType = taskType });

    /// <summary>Tells the server which game the player goes to.</summary>
    public void cm_enter_func_scene(cm_enter_func_scene.Types.FuncType type) =>
        Send(GAME.G_CMTaskEnterFuncScene, new cm_enter_func_scene { FuncType = type });

    // ---- Tasks ----

    static void OnList(sm_task_list msg)
    {
        (Model._dailyScore, Model._dailyAwardDoneTag) = (msg.TaskScore, msg.ScoreRewards);
        (Model._weekScore, Model._weekAwardDoneTag) = (msg.WeeklyTaskScore, msg.WeeklyScoreRewards);
        Model.Clear();
        Model.UpdateTaskList(msg.Infos, false);
        Model.UpdateCurShowTask();
        Model.CheckAutoOpenFunc();
    }

    void OnReward(sm_task_get_reward msg)
    {
        (Model._dailyScore, Model._weekScore) = (msg.TaskScore, msg.WeeklyTaskScore);
        Fly([.. msg.TaskId.Select(Model.TaskGetRewardDone).SelectMany(static t => t?.config.pAwardList ?? [])]);
        Model.UpdateTaskList(msg.Infos, false);
        Model.UpdateCurShowTask();
        EventManager.TriggerEvent(EventName.EVENT_TASK_UPDATE);
        EventManager.TriggerEvent(EventName.EVENT_TASK_GET_REWARD);
    }

    /// <summary>Moneys fly to the purse, everything else to the bag.</summary>
    void Fly(List<ItemInfo> awards)
    {
        var from = new Vector3(awardBeginPos.X, awardBeginPos.Y + 100, 0);
        Dictionary<int, long> things = [];
        foreach (var kind in awards.GroupBy(static a => a.id))
        {
            if (BagConfig.Instance.GetConfig(kind.Key) is { type: TableItemTypeEnum.currency })
                UIItemFlyManager.FlyMoney(GlobalConst.ItemIdToMoneyType(kind.Key), FlightTime, Coins, from);
            else things[kind.Key] = kind.Sum(static a => a.num);
        }
        if (things.Count > 0) UIItemFlyManager.FlyBezier(things, from);
    }

    static void OnUpdate(sm_task_update msg)
    {
        Model.UpdateTaskList(msg.Infos, true);
        Model.UpdateCurShowTask();
        EventManager.TriggerEvent(EventName.EVENT_TASK_UPDATE);
        GuideTaskModel.Instance.TryPlayChapterGuide();
    }

    static void OnBadge(sm_player_finish_level_task msg)
    {
        Model.UpdateTaskGroupState(msg.TaskTeamId, true);
        EventManager.TriggerEvent(EventName.EVENT_GET_LEVEL_BADGE, msg.TaskTeamId);
    }

    // ---- Chests, chapters and titles ----

    static void OnChest(sm_task_score_reward msg)
    {
        if (msg.TaskType == Day) Model._dailyAwardDoneTag = msg.ScoreRewards;
        else if (msg.TaskType == Week) Model._weekAwardDoneTag = msg.ScoreRewards;
        var chests = msg.TaskType switch { Day => TaskConfig.Instance._dailyScoreList, Week => TaskConfig.Instance._weekScoreList, _ => [] };
        if (chests.ElementAtOrDefault(msg.Index) is { } chest) TipsUIManager.Instance.ShowAwardPageUI(chest.pAwardList);
        EventManager.TriggerEvent(EventName.EVENT_TASK_GET_SCORE_REWARD, msg.Index);
        EventManager.TriggerEvent(EventName.EVENT_TASK_UPDATE);
    }

    static void OnChapter(sm_task_get_chapter_reward msg)
    {
        var order = Model.GetTaskChapter()?.pAwardList ?? [];
        var gains = msg.Items.ToItemInfos();
        TipsUIManager.Instance.ShowAwardPageUI([.. gains.OrderBy(i => order.FindIndex(o => o.id == i.id))]);
        Model.TaskChapterDone();
        Model.UpdateTaskList(msg.Infos, false);
        Model.UpdateCurShowTask();
        EventManager.TriggerEvent(EventName.EVENT_TASK_GET_CHAPTER_REWARD, msg.ChapterId);
        EventManager.TriggerEvent(EventName.EVENT_TASK_UPDATE);
    }

    static void OnTitleReward(sm_player_title_daily_reward_collect msg)
    {
        Model.OpenRewardWidowHavePersonByItemLis(msg.Items.ToItemInfos());
        Model.pIsCanGetTaskTitleReward = false;
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_TASKTITLE_DATA);
    }
}
