namespace Table;

public class TablePointGoldMoneyDao : DaoBase<TablePointGoldMoney>;

/// <summary>The day's n-th handful of coins for the other money; a row holds up to the purchase that it names.</summary>
public class TablePointGoldMoney
{
    public int id;
    public long MoneyPrice;
    public int MoneyPointNum;
}
