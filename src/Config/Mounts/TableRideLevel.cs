namespace Table;

public class TableRideLevelDao : DaoBase<TableRideLevel>;

/// <summary>Mount levels.</summary>
public class TableRideLevel
{
    public int id, level, consumeCoin;
    public string consumeItem;
    public int resetRatio, refitLevel, attack, hp, speed;
}
