namespace Table;

public class TablePointGoldMoneyDao : DaoBase<TablePointGoldMoney>;

/// <summary>The player's n-th handful of coins for sea coins, counted over all days; a row holds up to the purchase that it names.</summary>
public class TablePointGoldMoney
{
    public int id;
    public long MoneyPrice;
    public int MoneyPointNum;
}
