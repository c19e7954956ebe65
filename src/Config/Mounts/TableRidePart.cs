namespace Table;

public class TableRidePartDao : DaoBase<TableRidePart>;

/// <summary>The ranks of each mount's four parts.</summary>
[SharedKey]
public class TableRidePart
{
    [Refers<TableRide>] public int id;
    public int pos, partRank, consumeCoin;
    [Refers<TableItems>(KeysIn.Pairs)] public string consumeItem;
    public int ridePartRatio;
}
