namespace Table;

public class TableSCTargetDao : DaoBase<TableSCTarget>;

/// <summary>The chapter targets, in ascending order of targetNed.</summary>
public class TableSCTarget
{
    public int id, targetNed;
    [Refers<TableItems>(KeysIn.Pairs)] public string targetAward;
    public string desc;
}
