namespace Table;

public class TableWorldMapCommonDao : DaoBase<TableWorldMapCommon>;

/// <summary>The feature reads the row with id 1.</summary>
public class TableWorldMapCommon
{
    public int id;
    public int[] lvReward, dockReward;
    public int lvRewardTime, dockRewardTime, protectTime, energyMax;
}
