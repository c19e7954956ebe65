namespace Yunfan.Server;

/// <summary>A task of any kind, as the server counts it: so much of a fact. Those of a day or week count from its start.</summary>
record Goal(int Id, Fact Fact, int Argument, long Target, string Reward = null, int Points = 0, TaskPeriod Period = null)
{
    /// <summary>From a table's condition: "2|101" asks for two reports about 101.</summary>
    public static Goal Of(int id, int fact, string condition, string reward)
    {
        int[] numbers = Array.ConvertAll(condition.Split('|'), int.Parse);
        return new(id, (Fact)fact, numbers.ElementAtOrDefault(1), numbers[0], reward);
    }

    public long Value(Player player) => Facts.Count(player, Fact, Argument) - (Period?.Start.GetValueOrDefault(Facts.Key(Fact, Argument)) ?? 0);

    /// <summary>Of places the lower is the better, and 0 is no place.</summary>
    public bool IsReached(Player player)
    {
        long value = Value(player);
        return Fact == Fact.ArenaPlace ? value > 0 && value <= Target : value >= Target;
    }

    public bool IsTaken(Player player) => (Period?.Taken ?? player.State.Tasks.Taken).Contains(Id);

    public task_info ToMessage(Player player) =>
        new() { TaskId = Id, CurDate = (int)Math.Min(Value(player), Target), IsFinish = IsReached(player), GetReward = IsTaken(player) };
}

/// <summary>Which tasks a player has now. None is stored: all follow from the tables and from how far he has come.</summary>
static class Goals
{
    public static IEnumerable<Goal> All(Player player) =>
    [
        .. MainRow(player) is { } main ? new[] { Of(main) } : [], .. Chapter(player), .. Title(player), .. Daily(player), .. Weekly(player),
        .. RankRows(player).Select(Of),
    ];

    public static IEnumerable<TableTaskMain> MainLine => TableDataManager.GetAll<TableTaskMain>().Where(task => task.taskChapter == 0);

    /// <summary>Null after the last one. An older save may have taken a task ahead of its place (<see cref="MovedTasks"/>).</summary>
    public static TableTaskMain MainRow(Player player) =>
        MainLine.FirstOrDefault(task => task.id > player.State.DoneTask && !player.State.Tasks.Taken.Contains(task.id));

    public static Goal Of(TableTaskMain row) => Goal.Of(row.id, row.taskDoneType, row.taskDoneCondition, row.awardList);

    /// <summary>Null after the last one.</summary>
    public static TableTaskChapter ChapterRow(Player player) =>
        TableDataManager.GetAll<TableTaskChapter>().Find(chapter => chapter.chapterID > player.State.Tasks.DoneChapter);

    public static IEnumerable<Goal> Chapter(Player player) => ChapterRow(player) is { } chapter
        ? TableDataManager.GetAll<TableTaskMain>().Where(task => task.taskChapter == chapter.chapterID).Select(Of) : [];

    public static IEnumerable<Goal> Title(Player player) =>
        from id in player.TitleRow().TaskIds ?? []
        where player.IsOpen(TableOpenFuncEnum.TaskTitle)
        let row = TableDataManager.GetById<TableTaskTitleLevelTask>(id)
        select ByRule(id, row.MaxValue) with { Points = row.AddExpValue };

    public static IEnumerable<TableUserLevelTask> RankRows(Player player) =>
        TableDataManager.GetAll<TableUserLevelTask>().Where(task => task.level == player.State.Level);

    public static Goal Of(TableUserLevelTask row) => ByRule(row.id, row.TaskMaxValue);

    public static Goal ByRule(int id, long target)
    {
        var rule = TableDataManager.GetById<RuleTask>(id);
        return new(id, (Fact)rule.fact, rule.argument, target);
    }

    // A task that the page would hide is not given: it would light a red point that nothing puts out.
    static IEnumerable<Goal> Daily(Player player) =>
        from row in TableDataManager.GetAll<TableTaskDaily>()
        where player.IsOpen(TableOpenFuncEnum.TaskDaily) && Allows(player, row.OpenFunc)
        select Goal.Of(row.id, row.taskDoneType, row.taskDoneCondition, row.awardList) with { Points = row.score, Period = player.State.Tasks.Day };

    static IEnumerable<Goal> Weekly(Player player) =>
        from row in TableDataManager.GetAll<TableTaskWeek>()
        where player.IsOpen(TableOpenFuncEnum.TaskWeek) && Allows(player, row.OpenFunc)
        select Goal.Of(row.id, row.taskDoneType, row.taskDoneCondition, row.awardList) with { Points = row.score, Period = player.State.Tasks.Week };

    static bool Allows(Player player, int function) => function == 0 || player.IsOpen((TableOpenFuncEnum)function);
}
