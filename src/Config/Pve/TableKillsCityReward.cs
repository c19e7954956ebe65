namespace Table;

public class TableKillsCityRewardDao : DaoBase<TableKillsCityReward>;

/// <summary>Presents for the waves that a team has held.</summary>
public class TableKillsCityReward
{
    public int id, instanceType, roundId, stage;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
}
