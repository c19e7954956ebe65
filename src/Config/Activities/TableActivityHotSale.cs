namespace Table;

public class TableActivityHotSaleDao : DaoBase<TableActivityHotSale>;

/// <summary>Not in use.</summary>
public class TableActivityHotSale
{
    public int id, CostNum;
    public string Name, RewardItems;
    public int DiamondNum, LimitNum, AddRate;
}
