namespace Table;

public class TablePointGoldDiamondDao : DaoBase<TablePointGoldDiamond>;

/// <summary>The diamond-priced kind of the click-gold exchange.</summary>
public class TablePointGoldDiamond
{
    public int id, DiamondPrice, DiamondPointNum;
}
