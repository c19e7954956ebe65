namespace Table;

public class TableTaskScoreRewardDao : DaoBase<TableTaskScoreReward>;

/// <summary>Daily score rewards.</summary>
public class TableTaskScoreReward
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
}
