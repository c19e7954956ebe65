namespace Table;

public class TableMarketZhanBuPersonPoolDao : DaoBase<TableMarketZhanBuPersonPool>;

/// <summary>What the crystal ball can show, and the heroes of whom the player chooses one.</summary>
public class TableMarketZhanBuPersonPool
{
    [Refers<TableItems>] public int id;
    public int Num, type;
    public float Rate;
    [Refers<TablePerson>] public int PersonId;
    public bool IsShow;
    public string ColorValue;
}
