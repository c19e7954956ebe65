namespace Table;

public class TableTaskTitleLevelTaskDao : DaoBase<TableTaskTitleLevelTask>;

/// <summary>The tasks that earn titles.</summary>
public class TableTaskTitleLevelTask
{
    public int id;
    public string TaskDes;
    public int AddExpValue;
    [Jump] public int jumpId;
    public int MaxValue;
    public string taskCompTipText;
}
