namespace Table;

public class TableMarketTypeShopDao : DaoBase<TableMarketTypeShop>;

/// <summary>The shops with refreshable stock, one row per shop.</summary>
public class TableMarketTypeShop
{
    public int id;
    public string name;
    public int freeRefreshCount, gemRefreshCount;
    public int[] gemRefreshCostNum;
    public int openCostType, openCostValue;
    public string shopTitleText;
}
