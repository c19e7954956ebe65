namespace Table;

public class TableTaskScoreWeekRewardDao : DaoBase<TableTaskScoreWeekReward>;

/// <summary>Weekly score rewards.</summary>
public class TableTaskScoreWeekReward
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
}
