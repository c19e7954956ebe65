namespace Table;

public class TableUrlPlatDao : DaoBase<TableUrlPlat>;

public class TableUrlPlat
{
    public int id;
    public bool isShowRegionLabel;
}
