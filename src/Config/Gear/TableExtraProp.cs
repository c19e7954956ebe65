namespace Table;

public class TableExtraPropDao : DaoBase<TableExtraProp>;

/// <summary>Not in use.</summary>
public class TableExtraProp
{
    public int id;
    public string name;
    public int propType, tId;
    public string unEquipName;
}
