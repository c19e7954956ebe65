namespace Table;

public class TableMarketChestDao : DaoBase<TableMarketChest>;

/// <summary>Not in use.</summary>
public class TableMarketChest
{
    public int id, pic;
    public float percent;
    public int itemId, itemCount;
}
