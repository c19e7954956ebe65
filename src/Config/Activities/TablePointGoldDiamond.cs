namespace Table;

public class TablePointGoldDiamondDao : DaoBase<TablePointGoldDiamond>;

/// <summary>The day's n-th handful of coins for diamonds.</summary>
public class TablePointGoldDiamond
{
    public int id, DiamondPrice, DiamondPointNum;
}
