namespace Yunfan.Server;

/// <summary>Tells the client of its tasks as the facts grow, and pays tasks, chests and chapters, each once.</summary>
static class TaskCommands
{
    const int DayChests = 1, WeekChests = 3;

    // ---- Telling ----

    [On(Moment.Enter, Phase.Tasks)]
    static void PushTasks(Player player)
    {
        var tasks = player.State.Tasks;
        tasks.Told.Clear();
        player.Push(GAME.G_SMTaskList, new sm_task_list
        {
            TaskCountDown = (int)(player.Realm.Clock.UntilMidnight / 1000), Infos = { Changes(player) },
            TaskScore = tasks.Day.Score, ScoreRewards = tasks.Day.Chests, WeeklyTaskScore = tasks.Week.Score, WeeklyScoreRewards = tasks.Week.Chests,
        });
    }

    /// <summary>The list raises no event; an update, even an empty one, makes open pages draw again.</summary>
    [On(Moment.Return, Phase.Tasks)]
    static void PushTasksAgain(Player player)
    {
        PushTasks(player);
        player.Push(GAME.G_SMTaskUpdateInfo, new sm_task_update());
    }

    /// <summary>The tasks that are new or have changed since the client was last told; it counts as told now.</summary>
    static List<task_info> Changes(Player player)
    {
        var told = player.State.Tasks.Told;
        var changes = Goals.All(player).Select(goal => goal.ToMessage(player)).Where(now => !now.Equals(told.GetValueOrDefault(now.TaskId))).ToList();
        foreach (var info in changes) told[info.TaskId] = info;
        return changes;
    }

    [On(Moment.Progress, Phase.Last)]
    public static void PushProgress(Player player)
    {
        player.OpenEarnedFunctions();
        if (Changes(player) is { Count: > 0 } changes) player.Push(GAME.G_SMTaskUpdateInfo, new sm_task_update { Infos = { changes } });
    }

    [Command(GAME.G_CMTaskList)]
    static void List(Player player, cm_task_list request) => PushTasks(player);

    /// <summary>The client says which game it enters; no task counts that.</summary>
    [Command(GAME.G_CMTaskEnterFuncScene)]
    static void EnterScene(Player player, cm_enter_func_scene request) { }

    // ---- Days and weeks ----

    [On(Moment.NewWeek)]
    static void BeginWeek(Player player) => player.State.Tasks.Week = new() { Start = new(player.State.Facts) };

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        player.State.Tasks.Day = new() { Start = new(player.State.Facts) };
        PushTasksAgain(player);
    }

    [Command(GAME.G_CMTaskGetScoreReward)]
    static sm_task_score_reward OpenChest(Player player, cm_task_score_reward request)
    {
        var (period, chests) = request.TaskType switch
        {
            DayChests => (player.State.Tasks.Day, TableDataManager.GetAll<TableTaskScoreReward>().ConvertAll(r => (r.id, r.awardList))),
            WeekChests => (player.State.Tasks.Week, TableDataManager.GetAll<TableTaskScoreWeekReward>().ConvertAll(r => (r.id, r.awardList))),
            _ => (null, []),
        };
        var (score, reward) = chests.ElementAtOrDefault(request.Index);
        if (reward == null || period.Score < score) throw player.Refuse("未达到奖励领取条件");
        int bit = 1 << request.Index;
        if ((period.Chests & bit) != 0) throw player.Refuse("奖励已领取");
        period.Chests |= bit;
        player.Give(ItemList.Parse(reward));
        return new() { TaskType = request.TaskType, Index = request.Index, ScoreRewards = period.Chests };
    }

    // ---- Rewards ----

    /// <summary>A second tap, or a task that asks by itself, may name one that is over: that gets no answer and no complaint.</summary>
    [Command(GAME.G_CMTaskGetReward)]
    static void TakeRewards(Player player, cm_task_get_reward request)
    {
        var tasks = player.State.Tasks;
        // The tasks of ranks have no reward of their own: their group's badge is it.
        var due = Goals.All(player).ExceptBy(Goals.RankRows(player).Select(row => row.id), goal => goal.Id)
            .Where(goal => request.TaskId.Contains(goal.Id) && goal.IsReached(player) && !goal.IsTaken(player)).ToList();
        if (due.Count == 0) return;
        foreach (var goal in due) Pay(player, goal);
        player.OpenEarnedFunctions();
        player.Push(GAME.G_SMTaskGetReward, new sm_task_get_reward
        {
            TaskId = { due.Select(goal => goal.Id) }, TaskScore = tasks.Day.Score, WeeklyTaskScore = tasks.Week.Score,
            Infos = { Changes(player).Where(info => !info.GetReward) },
        });
        player.RaiseTitle();
        PushProgress(player);
    }

    static void Pay(Player player, Goal goal)
    {
        if (goal.Id == Goals.MainRow(player)?.id) player.State.DoneTask = goal.Id;
        else (goal.Period?.Taken ?? player.State.Tasks.Taken).Add(goal.Id);
        goal.Period?.Score += goal.Points;
        if (goal.Period != null) player.Report(Fact.TaskPoints, 0, goal.Points);
        if (goal.Period == player.State.Tasks.Day) player.Report(Fact.DailyTasksDone);
        player.Give(ItemList.Parse(goal.Reward));
    }

    [Command(GAME.G_CMTaskGetChapterReward)]
    static sm_task_get_chapter_reward FinishChapter(Player player, cm_task_get_chapter_reward request)
    {
        if (Goals.ChapterRow(player) is not { } chapter || chapter.chapterID != request.ChapterId) throw player.Refuse("奖励已领取");
        if (!Goals.Chapter(player).All(goal => goal.IsTaken(player))) throw player.Refuse("本章还有任务没有完成");
        player.State.Tasks.DoneChapter = chapter.chapterID;
        var reward = ItemList.Parse(chapter.awardList);
        player.Give(reward);
        return new()
        {
            ChapterId = chapter.chapterID, Infos = { Changes(player) },
            Items = { reward.Select(item => new task_item { ItemId = item.Item, Num = (int)item.Count }) },
        };
    }

    // ---- For testers ----

    /// <summary>Makes a task of the main line the current one, with all that the tasks before it open.</summary>
    [Gm("task addtask", Needs = 1)]
    static void GoTo(Player player, GmText text)
    {
        if (!Goals.MainLine.Any(task => task.id == text.Number(2))) throw player.Refuse("没有这个主线任务");
        player.State.DoneTask = (int)text.Number(2) - 1;
        player.OpenEarnedFunctions();
        PushTasksAgain(player);
    }

    [Gm("task finishtask", Needs = 1)]
    static void Finish(Player player, GmText text)
    {
        var goal = Goals.All(player).FirstOrDefault(goal => goal.Id == text.Number(2)) ?? throw player.Refuse("没有这个任务");
        long missing = Math.Max(0, goal.Target - goal.Value(player));
        player.Report(goal.Fact, goal.Argument, missing);
    }

    [Gm("task re_daily")]
    static void ResetDay(Player player, GmText text) => BeginDay(player);

    /// <summary>Goes to a main task, and forgets what has been done for it so far.</summary>
    [Gm("task clearandaddtask", Needs = 1)]
    static void BeginAnew(Player player, GmText text)
    {
        GoTo(player, text);
        var goal = Goals.All(player).First(goal => goal.Id == text.Number(2));
        var tasks = player.State.Tasks;
        foreach (var facts in new[] { player.State.Facts, tasks.Day.Start, tasks.Week.Start }) facts.Remove(Facts.Key(goal.Fact, goal.Argument));
        PushProgress(player);
    }
}
