using Table;

namespace Yunfan.ContentBuild;

/// <summary>What tasks rely on. Their kind is told by the range of their ids.</summary>
static class TaskCheck
{
    [Rule]
    public static void Run(TableSet set)
    {
        Range<TableTaskTitleLevelTask>(set, r => r.id, 101, 1000);
        Range<TableTaskMain>(set, r => r.id, 1001, 99999);
        Range<TableTaskDaily>(set, r => r.id, 200001, 300000);
        Range<TableTaskWeek>(set, r => r.id, 300001, 400000);
        Range<TableUserLevelTask>(set, r => r.id, 500001, int.MaxValue);
        set.RunsOn<TableTaskTitleLevel>(r => r.id, first: 0);

        var tasks = set.Rows<TableTaskMain>();
        if (tasks.FindIndex(r => r.taskChapter > 0) is >= 0 and var first && tasks.FindLastIndex(r => r.taskChapter == 0) > first)
            set.Report(tasks[first], "tasks of chapters stand behind the whole main line, or no function opens at login");
        foreach (var task in tasks.Where(r => r.awardList == null)) set.Report(task, "needs a reward");
        foreach (var chapter in set.Rows<TableTaskChapter>())
            foreach (var task in tasks.Where(r => r.taskChapter == chapter.chapterID != chapter.taskIDList.Split('|').Contains(r.id.ToString())))
                set.Report(task, $"taskChapter and the list of chapter {chapter.chapterID} have to agree");

        int last = tasks.Where(r => r.taskChapter == 0).Select(r => r.id).DefaultIfEmpty().Max();
        set.Refuse<TableTaskCityStage>(r => r.id > last, "lies behind the last main task");

        Scores(set, set.Rows<TableTaskScoreReward>().ConvertAll(r => r.id), set.Rows<TableTaskDaily>().Sum(r => r.score), "daily");
        Scores(set, set.Rows<TableTaskScoreWeekReward>().ConvertAll(r => r.id), set.Rows<TableTaskWeek>().Sum(r => r.score), "weekly");

        foreach (var id in set.Rows<TableTaskTitleLevelTask>().Select(r => r.id).Concat(set.Rows<TableUserLevelTask>().Select(r => r.id)))
            if (!set.Has<RuleTask>(id)) set.Report<RuleTask>($"task {id} counts nothing");
    }

    /// <summary>The page of a rank promises what the server takes from the level's row.</summary>
    [Rule]
    public static void Ranks(TableSet set)
    {
        var (ranks, tasks) = (set.Rows<TableUserLevelName>(), set.Rows<TableUserLevelTask>());
        foreach (var level in set.Rows<TableUserLevelNew>())
            if (!ranks.Exists(rank => rank.id == level.id && rank.MaxExp == level.CurLevelMaxExp && rank.RewardItems == level.UpLevelReward))
                set.Report(level, "needs a row in TableUserLevelName with the same experience and reward");
        set.Refuse<TableUserLevelName>(rank => rank.TaskGroup.Length != rank.NeedBadgeNum, "needs a group of tasks for each badge");
        set.Refuse<TableUserLevelName>(rank => rank.TaskGroup.Any(group => !tasks.Exists(t => t.level == rank.id && t.LevelTaskArea == group)),
            "has a badge without tasks");
    }

    static void Range<T>(TableSet set, Func<T, int> id, int from, int to)
    {
        set.Refuse<T>(r => id(r) < from || id(r) > to, $"ids of {typeof(T).Name} lie between {from} and {to}");
    }

    static void Scores(TableSet set, List<int> chests, int sum, string kind)
    {
        if (chests.Count != 5 || !chests.SequenceEqual(chests.Order()))
            set.Report<TableTaskScoreReward>($"there are five {kind} chests with rising scores");
        else if (sum < chests[^1]) set.Report<TableTaskScoreReward>($"the {kind} tasks give {sum} points, the last chest asks for {chests[^1]}");
    }
}
