namespace Table;

public class TableMTNewMonsterDao : DaoBase<TableMTNewMonster>;

/// <summary>Not in use.</summary>
public class TableMTNewMonster
{
    public int id;
    public string name;
}
