namespace Table;

public class TableNWResPointInfoDao : DaoBase<TableNWResPointInfo>;

/// <summary>Mines and wells of the world map.</summary>
public class TableNWResPointInfo
{
    public int id, type, quality, level;
    [Refers<TableResource>] public int ResourceId;

    /// <summary>How large and where its picture stands in the frame that a page has for it.</summary>
    public float ResourceScale;
    public string ResourcePos;

    public int totleTime;
    [Needed, Refers<TableItems>(KeysIn.First)] public string giftsSpeed;
    [Refers<TableNWPoint>] public int pointId;
    [Refers<TableCamp>] public int campId;
    public int costPower;
}
