namespace Table;

public class TableMTMultiKillDao : DaoBase<TableMTMultiKill>;

/// <summary>The feedback when one blow kills several monsters.</summary>
public class TableMTMultiKill
{
    public int id, soundResID;
    public string hintDesc1, hintDesc2;
}
