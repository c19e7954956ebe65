namespace Table;

public class TableActivityHotSaleDao : DaoBase<TableActivityHotSale>;

/// <summary>Hot-sale offers.</summary>
public class TableActivityHotSale
{
    public int id, CostNum;
    public string Name, RewardItems;
    public int DiamondNum, LimitNum, AddRate;
}
