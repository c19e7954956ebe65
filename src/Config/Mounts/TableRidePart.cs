namespace Table;

public class TableRidePartDao : DaoBase<TableRidePart>;

/// <summary>Refit parts of mounts.</summary>
[SharedKey]
public class TableRidePart
{
    [Refers<TableRide>] public int id;
    public int pos, partRank, consumeCoin;
    [Refers<TableItems>(KeysIn.Pairs)] public string consumeItem;
    public int ridePartRatio;
}
