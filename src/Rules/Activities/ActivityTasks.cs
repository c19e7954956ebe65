namespace Yunfan.Rules;

/// <summary>A task of the opening week, of its rankings or of the points activity. Its position is its place in the activity's record.</summary>
public record ActivityTask(ActivityId Activity, int Position, string Text, string Rewards, int Jump)
{
    const int AtLeast = 2, AtMost = 4;

    public string Name { get; init; } = "";

    /// <summary>0 where the table leaves it to the server.</summary>
    public int Target { get; init; }

    /// <summary>What it adds to the opening week's points.</summary>
    public int Points { get; init; }

    /// <summary>How the progress is compared with the target.</summary>
    public int Condition { get; init; } = AtLeast;

    /// <summary>It asks for a place in a ranking: the lower the better, and 0 is no place.</summary>
    public bool IsPlace => Condition == AtMost;

    public bool ShowsZero { get; init; } = true;

    /// <summary>The activity under whose id its table has the task. A day of the opening week can have the tasks of another one.</summary>
    public int List { get; init; } = (int)Activity;

    /// <summary>The server finds what the task counts under this id in RuleTask.</summary>
    public int RuleId => List * 100 + Position;

    /// <summary>In the order of their positions, which count from 0.</summary>
    public static List<ActivityTask> Of(ActivityId id)
    {
        if (id.IsFeastDay())
        {
            int list = TableDataManager.GetById<TableActivityKaifuHappyDay>(id - ActivityId.KaifuOneDay + 1).ActivityIdLis[0];
            return TableDataManager.GetAll<TableActivityKaifuHappy>().FindAll(r => r.id == list).ConvertAll(r =>
                new ActivityTask(id, r.subPos, r.Desc, r.RewardItems, r.GetAccess)
                {
                    List = list, Target = r.TagValue, Points = r.AddValue, Condition = r.doneConditionType, ShowsZero = r.isShowProgressWhenZero,
                });
        }
        if (id.IsRankTask())
            return TableDataManager.GetAll<TableActivityKaifuRankTask>().FindAll(r => r.id == (int)id).ConvertAll(r =>
                new ActivityTask(id, r.subPos, r.Desc, r.RewardItems, r.GetAccess) { Name = r.TaskName, Target = r.TagValue });
        return TableDataManager.GetAll<TableActivityIntegralTarget>().FindAll(r => r.id == (int)id).ConvertAll(r =>
            new ActivityTask(id, r.index, r.Name, r.RewardItems, r.jumpId) { Condition = r.doneConditionType, ShowsZero = r.isShowProgressWhenZero });
    }
}
