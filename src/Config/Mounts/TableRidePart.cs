namespace Table;

public class TableRidePartDao : DaoBase<TableRidePart>;

/// <summary>Refit parts of mounts.</summary>
public class TableRidePart
{
    public int id, pos, partRank, consumeCoin;
    public string consumeItem;
    public int ridePartRatio;
}
