namespace Table;

public class TableNWResPointInfoDao : DaoBase<TableNWResPointInfo>;

/// <summary>Resource points on the world map, grouped by type and quality on the resource page.</summary>
public class TableNWResPointInfo
{
    public int id, type, quality, level, ResourceId, ResourceScale;
    public string ResourcePos;
    public int totleTime;
    public string giftsSpeed;
    public int pointId, campId, costPower;
}
