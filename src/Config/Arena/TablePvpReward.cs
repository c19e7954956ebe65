namespace Table;

public class TablePvpRewardDao : DaoBase<TablePvpReward>;

/// <summary>Arena rank rewards.</summary>
public class TablePvpReward
{
    public int Id;
    public string rank;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
}
