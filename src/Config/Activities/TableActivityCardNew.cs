namespace Table;

public class TableActivityCardNewDao : DaoBase<TableActivityCardNew>;

/// <summary>The week card (row 1) and the month card (row 2) of the activity list.</summary>
public class TableActivityCardNew
{
    public int id;
    public string Name;
    public int FirstPrice, CostNum, DiamondNum, DayDiamondNum, ValueDiamondNum;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
