namespace Table;

public class TableEventRefreshDao : DaoBase<TableEventRefresh>;

/// <summary>Not in use.</summary>
public class TableEventRefresh
{
    public int id;
    public string buildQueue;
    public int speedCost;
}
