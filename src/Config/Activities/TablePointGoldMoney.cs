namespace Table;

public class TablePointGoldMoneyDao : DaoBase<TablePointGoldMoney>;

/// <summary>The other kind of the click-gold exchange, priced by the purchase count that the server reports for this kind.</summary>
public class TablePointGoldMoney
{
    public int id;
    public long MoneyPrice;
    public int MoneyPointNum;
}
