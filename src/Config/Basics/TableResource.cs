namespace Table;

public class TableResourceDao : DaoBase<TableResource>;

/// <summary>Every loadable asset by resource id.</summary>
public class TableResource
{
    public int id;
    [Needed] public string path;
    public int type, poolType, life, contentType;
}
