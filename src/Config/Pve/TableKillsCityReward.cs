namespace Table;

public class TableKillsCityRewardDao : DaoBase<TableKillsCityReward>;

/// <summary>The stage rewards of the multi-stage challenge.</summary>
public class TableKillsCityReward
{
    public int id, instanceType, roundId, stage;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
}
