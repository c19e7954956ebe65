namespace Table;

public class TableActivityPerWeekDao : DaoBase<TableActivityPerWeek>;

/// <summary>The weekly gift packs.</summary>
public class TableActivityPerWeek
{
    public int id;
    public string Name;
    public int CostNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int DiscountNum, LimitNum, ValueDiamondNum;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
