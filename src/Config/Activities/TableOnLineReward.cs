namespace Table;

public class TableOnLineRewardDao : DaoBase<TableOnLineReward>;

/// <summary>Rewards for online play time, in file order.</summary>
public class TableOnLineReward
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string itemStr;
    public int iconBgId;
    public long time;
}
