namespace Table;

public class TableSCTargetDao : DaoBase<TableSCTarget>;

/// <summary>The chapter targets, in ascending order of targetNed.</summary>
public class TableSCTarget
{
    public int id, targetNed;
    public string targetAward, desc;
}
