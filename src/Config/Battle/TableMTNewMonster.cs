namespace Table;

public class TableMTNewMonsterDao : DaoBase<TableMTNewMonster>;

/// <summary>A list of monster names.</summary>
public class TableMTNewMonster
{
    public int id;
    public string name;
}
