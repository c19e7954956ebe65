namespace Table;

public class TableMarketChestDao : DaoBase<TableMarketChest>;

/// <summary>Loaded with the other tables.</summary>
public class TableMarketChest
{
    public int id, pic;
    public float percent;
    public int itemId, itemCount;
}
