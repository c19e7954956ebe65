namespace Table;

public class TableCampSupportDao : DaoBase<TableCampSupport>;

/// <summary>What members may ask each other for, by item.</summary>
public class TableCampSupport
{
    [Refers<TableItems>] public int itemsId;
    public string name;
    public long num;
}
