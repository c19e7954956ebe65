namespace Table;

public class TableMTMultiKillDao : DaoBase<TableMTMultiKill>;

/// <summary>The feedback when one blow kills several monsters.</summary>
public class TableMTMultiKill
{
    public int id;
    [Refers<TableSoundRes>] public int soundResID;
    public string hintDesc1, hintDesc2;
}
