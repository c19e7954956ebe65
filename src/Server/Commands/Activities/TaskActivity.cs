namespace Yunfan.Server;

/// <summary>
/// A list of tasks. Those of the opening week count all that the player has ever done; those of the points activity count from the start of
/// their round. The tasks of a ranking are a chain that stands still when its contest is over.
/// </summary>
sealed class TaskActivity(ActivityId id) : Activity(id)
{
    [Activities]
    static IEnumerable<Activity> All() =>
    [
        new FeastBoxesActivity(),
        .. ActivityCalendar.Ids(id => id.IsFeastDay() || id.IsRankTask() || id == ActivityId.IntegralTarget3).Select(id => new TaskActivity(id)),
    ];

    List<ActivityTask> Tasks => field ??= ActivityTask.Of(Id);

    static RuleTask RuleOf(ActivityTask task) => TableDataManager.GetById<RuleTask>(task.RuleId);
    static int TargetOf(ActivityTask task) => task.Target > 0 ? task.Target : RuleOf(task).target;

    public override IEnumerable<Fact> Follows => field ??= Tasks.ConvertAll(task => (Fact)RuleOf(task).fact);

    /// <summary>The progress of all tasks by position, at most their targets. It is noted in the round until the contest ends.</summary>
    Dictionary<int, int> Progress(Player player)
    {
        var noted = Round(player).Counts;
        if (MainTimeLeft(player) <= 0) return noted;
        foreach (var task in Tasks)
        {
            var rule = RuleOf(task);
            long value = Id == ActivityId.IntegralTarget3 ? InRound(player, (Fact)rule.fact) : Facts.Count(player, (Fact)rule.fact, rule.argument);
            noted[task.Position] = (int)Math.Min(value, TargetOf(task));
        }
        return noted;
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
        if (skipsOne || Progress(player).GetValueOrDefault(position) < TargetOf(task)) throw player.Refuse("未达到领取条件");
        round.Taken |= 1 << position;
        Give(player, position, ItemList.Parse(task.Rewards));
        if (Id.IsFeastDay()) FeastBoxesActivity.AddPoints(player, task.Points);
        if (Id == ActivityId.IntegralTarget3) ActivityCommands.Find(ActivityId.IntegralExchange3).PushInfo(player);
    }
}

/// <summary>The boxes for the points of the opening week's tasks.</summary>
sealed class FeastBoxesActivity() : StepActivity(ActivityId.CollectReward)
{
    protected override long Progress(Player player) => Round(player).Value;

    public static void AddPoints(Player player, int points)
    {
        var boxes = ActivityCommands.Find(ActivityId.CollectReward);
        boxes.Round(player).Value += points;
        boxes.PushInfo(player);
    }

    public override sm_activity_info Info(Player player) =>
        new() { CollectReward = new() { MainId = (int)Id, RewardFlag = Round(player).Taken, CurValue = Round(player).Value } };
}
