namespace Table;

public class TableEventAccelerateDao : DaoBase<TableEventAccelerate>;

/// <summary>The choices of the city acceleration panel, shown in file order.</summary>
public class TableEventAccelerate
{
    public int id;
    public string des;
    public int speedTime;
}
