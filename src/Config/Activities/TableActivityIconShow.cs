namespace Table;

public class TableActivityIconShowDao : DaoBase<TableActivityIconShow>;

/// <summary>From when on the button of an activity shows, one row per kind of button.</summary>
public class TableActivityIconShow
{
    public int id;
    public string Des, AccessDes, ContainActicity;
    public int StartLevel;
    [Refers<TableTaskMain>] public int UnLockTaskID;
}
