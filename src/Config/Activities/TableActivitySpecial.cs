namespace Table;

public class TableActivitySpecialDao : DaoBase<TableActivitySpecial>;

/// <summary>Not in use.</summary>
public class TableActivitySpecial
{
    public int id;
    public string specialName;
}
