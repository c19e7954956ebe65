namespace Table;

public class TableSeaChapterQuickFightRevenueDao : DaoBase<TableSeaChapterQuickFightRevenue>;

/// <summary>Price and activity limit of the chapter revenue's quick fight.</summary>
public class TableSeaChapterQuickFightRevenue
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string price;
    public int activityLimit;
}
