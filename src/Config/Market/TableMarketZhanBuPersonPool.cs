namespace Table;

public class TableMarketZhanBuPersonPoolDao : DaoBase<TableMarketZhanBuPersonPool>;

/// <summary>The divination pool.</summary>
public class TableMarketZhanBuPersonPool
{
    [Refers<TableItems>] public int id;
    public int Num, type;
    public float Rate;
    [Refers<TablePerson>] public int PersonId;
    public bool IsShow;
    public string ColorValue;
}
