namespace Table;

public class TableEventCarnivalDao : DaoBase<TableEventCarnival>;

/// <summary>The four outcomes of the city carnival, rows 1 to 4.</summary>
public class TableEventCarnival
{
    public int id;
    public float carnivalTime;
}
