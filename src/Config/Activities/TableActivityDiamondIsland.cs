namespace Table;

public class TableActivityDiamondIslandDao : DaoBase<TableActivityDiamondIsland>;

/// <summary>The levels of the diamond island.</summary>
public class TableActivityDiamondIsland
{
    public int level, BaseProduce, MaxChargeNum;
}
