namespace Table;

public class TableLoadingTextDao : DaoBase<TableLoadingText>;

/// <summary>Not in use.</summary>
public class TableLoadingText
{
    public int id;
    public string desc;
}
