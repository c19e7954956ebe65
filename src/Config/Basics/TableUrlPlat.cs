namespace Table;

public class TableUrlPlatDao : DaoBase<TableUrlPlat>;

/// <summary>Addresses of a publisher's platform.</summary>
public class TableUrlPlat
{
    public int id;
    public bool isShowRegionLabel;
}
