namespace Table;

public class TableCommonConfigDao : DaoBase<TableCommonConfig>;

/// <summary>Settings that pages take by their place in this file.</summary>
public class TableCommonConfig
{
    public int id;
    public string value;
}
