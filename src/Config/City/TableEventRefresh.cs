namespace Table;

public class TableEventRefreshDao : DaoBase<TableEventRefresh>;

/// <summary>No feature reads it.</summary>
public class TableEventRefresh
{
    public int id;
    public string buildQueue;
    public int speedCost;
}
