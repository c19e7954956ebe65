namespace Table;

public class TablePvpRewardDao : DaoBase<TablePvpReward>;

/// <summary>Presents for the places of the arena.</summary>
public class TablePvpReward
{
    public int Id;
    public string rank;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
}
