namespace Table;

public class TableAccessTypeDao : DaoBase<TableAccessType>;

/// <summary>The ways of obtaining an item, one row per way, shown as cells on the item-source page.</summary>
public class TableAccessType
{
    public int id;
    public string AccessName, AccessDes;
    public string IconID;
    [Refers<TablePage>(@"\w+")] public string OpenPageName;
    [Jump] public int GoToType;
}
