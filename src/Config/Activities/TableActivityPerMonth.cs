namespace Table;

public class TableActivityPerMonthDao : DaoBase<TableActivityPerMonth>;

/// <summary>The monthly gift packs.</summary>
public class TableActivityPerMonth
{
    public int id;
    public string Name;
    public int CostNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpecialItem;
    public int DiscountNum, LimitNum;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
