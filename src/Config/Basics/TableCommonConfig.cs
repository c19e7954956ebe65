namespace Table;

public class TableCommonConfigDao : DaoBase<TableCommonConfig>;

/// <summary>Settings as text values, read as numbers by the features.</summary>
public class TableCommonConfig
{
    public int id;
    public string value;
}
