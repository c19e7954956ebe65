namespace Yunfan.Server;

/// <summary>
/// A list of tasks. Those of the opening week count all that the player has ever done; those of the points activity count from the start of
/// their round. The tasks of a ranking are a chain that stands still when its contest is over.
/// </summary>
sealed class TaskActivity(ActivityId id, string name) : Activity(id, name)
{
    [Activities]
    static IEnumerable<Activity> All() =>
    [
        .. ActivityCalendar.Ids(ActivityIds.IsFeastDay).Select(id => new TaskActivity(id, FeastBoxesActivity.Feast)),
        new FeastBoxesActivity(),
        .. ActivityCalendar.Ids(ActivityIds.IsRankTask).Select(id => new TaskActivity(id, "开服竞赛")),
        new TaskActivity(ActivityId.IntegralTarget3, "积分庆典"),
    ];

    List<ActivityTask> Tasks => field ??= ActivityTask.Of(Id);

    static RuleTask RuleOf(ActivityTask task) => TableDataManager.GetById<RuleTask>(task.RuleId);
    static int TargetOf(ActivityTask task) => task.Target > 0 ? task.Target : RuleOf(task).target;
    static bool IsReached(ActivityTask task, int value) => task.IsPlace ? value > 0 && value <= TargetOf(task) : value >= TargetOf(task);

    public override IEnumerable<Fact> Follows => field ??= Tasks.ConvertAll(task => (Fact)RuleOf(task).fact);

    /// <summary>
    /// The progress of all tasks by position, at most their targets; a place as it is. It is noted in the round until the contest ends.
    /// </summary>
    Dictionary<int, int> Progress(Player player)
    {
        var round = Round(player);
        if (MainTimeLeft(player) <= 0) return round.Counts;
        foreach (var task in Tasks)
        {
            var (rule, fact) = (RuleOf(task), (Fact)RuleOf(task).fact);
            long value = Id == ActivityId.IntegralTarget3 ? InRound(player, round, fact) : Facts.Count(player, fact, rule.argument);
            round.Counts[task.Position] = (int)(task.IsPlace ? value : Math.Min(value, TargetOf(task)));
        }
        return round.Counts;
    }

    public override sm_activity_info Info(Player player)
    {
        var progress = Progress(player);
        var tasks = Tasks.Select(task => new collect_data { Value = progress.GetValueOrDefault(task.Position), MaxValue = TargetOf(task) });
        return new() { Collect = new() { MainId = (int)Id, RewardFlag = Round(player).Taken, Duration = MainTimeLeft(player), Datas = { tasks } } };
    }

    public override void Claim(Player player, int position)
    {
        var round = Round(player);
        var task = Tasks.Find(task => task.Position == position) ?? throw player.Refuse("没有这个任务");
        if (round.Taken.HasBit(position)) throw player.Refuse("已领取");
        bool skipsOne = Id.IsRankTask() && position > 0 && !round.Taken.HasBit(position - 1);
        if (skipsOne || !IsReached(task, Progress(player).GetValueOrDefault(position))) throw player.Refuse("未达到领取条件");
        Mark(player, round, position);
        Give(player, position, ItemList.Parse(task.Rewards));
        if (Id == ActivityId.IntegralTarget3) ActivityCommands.Find(ActivityId.IntegralExchange3).PushInfo(player);
    }

    protected override List<RewardStep> Due(Player player, ActivityRound round) =>
        Tasks.FindAll(task => !round.Taken.HasBit(task.Position) && IsReached(task, round.Counts.GetValueOrDefault(task.Position)))
            .ConvertAll(task => new RewardStep(task.Position, TargetOf(task), task.Rewards));

    protected override void Mark(Player player, ActivityRound round, int position)
    {
        base.Mark(player, round, position);
        if (Id.IsFeastDay()) FeastBoxesActivity.AddPoints(player, Tasks[position].Points);
    }
}

/// <summary>The boxes for the points of the opening week's tasks.</summary>
sealed class FeastBoxesActivity() : StepActivity(ActivityId.CollectReward, Feast)
{
    public const string Feast = "开服庆典";

    protected override long Progress(Player player, ActivityRound round) => round.Value;

    public static void AddPoints(Player player, int points)
    {
        var boxes = ActivityCommands.Find(ActivityId.CollectReward);
        boxes.Round(player).Value += points;
        boxes.PushInfo(player);
    }

    public override sm_activity_info Info(Player player) =>
        new() { CollectReward = new() { MainId = (int)Id, RewardFlag = Round(player).Taken, CurValue = Round(player).Value } };
}
