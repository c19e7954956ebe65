namespace Table;

public class TableTaskTitleLevelTaskDao : DaoBase<TableTaskTitleLevelTask>;

/// <summary>The tasks that raise the title experience.</summary>
public class TableTaskTitleLevelTask
{
    public int id;
    public string TaskDes;
    public int AddExpValue, jumpId, MaxValue;
    public string taskCompTipText;
}
