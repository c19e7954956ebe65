namespace Table;

public class TableCampSupportDao : DaoBase<TableCampSupport>;

/// <summary>The items that members may ask the alliance for, keyed by item id, with a 64-bit amount.</summary>
public class TableCampSupport
{
    [Refers<TableItems>] public int itemsId;
    public string name;
    public long num;
}
