namespace Table;

public class TableLoadingTextDao : DaoBase<TableLoadingText>;

/// <summary>No feature reads it.</summary>
public class TableLoadingText
{
    public int id;
    public string desc;
}
