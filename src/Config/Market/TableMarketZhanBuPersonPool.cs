namespace Table;

public class TableMarketZhanBuPersonPoolDao : DaoBase<TableMarketZhanBuPersonPool>;

/// <summary>The divination pool.</summary>
public class TableMarketZhanBuPersonPool
{
    public int id, Num, type;
    public float Rate;
    public int PersonId;
    public bool IsShow;
    public string ColorValue;
}
