namespace Table;

public class TableEventCarnivalDao : DaoBase<TableEventCarnival>;

/// <summary>The four ways in which a feast of the city can end.</summary>
public class TableEventCarnival
{
    public int id;
    public float carnivalTime;
}
