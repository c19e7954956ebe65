namespace Table;

public class TableActivityIconShowDao : DaoBase<TableActivityIconShow>;

/// <summary>When an activity type is open, one row per type.</summary>
public class TableActivityIconShow
{
    public int id;
    public string Des, AccessDes, ContainActicity;
    public int StartLevel, UnLockTaskID;
}
