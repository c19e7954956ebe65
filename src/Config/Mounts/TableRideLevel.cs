namespace Table;

public class TableRideLevelDao : DaoBase<TableRideLevel>;

/// <summary>The levels of each mount. Those of one stand together and rise.</summary>
[SharedKey]
public class TableRideLevel
{
    [Refers<TableRide>] public int id;
    public int level, consumeCoin;
    [Refers<TableItems>(KeysIn.Pairs)] public string consumeItem;
    public int resetRatio, refitLevel, attack, hp, speed;
}
