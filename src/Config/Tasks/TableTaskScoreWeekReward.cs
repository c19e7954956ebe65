namespace Table;

public class TableTaskScoreWeekRewardDao : DaoBase<TableTaskScoreWeekReward>;

/// <summary>Weekly score rewards.</summary>
public class TableTaskScoreWeekReward
{
    public int id;
    public string awardList;
}
