namespace Table;

public class TableSCAreaDao : DaoBase<TableSCArea>;

/// <summary>The fog areas of the sea map.</summary>
public class TableSCArea
{
    public int id;
    public string name;
    public long costMY;
    public int costZS;
    public string tips;
}
