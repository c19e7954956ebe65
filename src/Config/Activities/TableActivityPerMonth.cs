namespace Table;

public class TableActivityPerMonthDao : DaoBase<TableActivityPerMonth>;

/// <summary>The monthly gift packs.</summary>
public class TableActivityPerMonth
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems, SpecialItem;
    public int DiscountNum, LimitNum;
    public string CommodityCode;
}
