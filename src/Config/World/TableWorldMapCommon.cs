namespace Table;

public class TableWorldMapCommonDao : DaoBase<TableWorldMapCommon>;

/// <summary>Limits of the world map, in one row.</summary>
public class TableWorldMapCommon
{
    public int id;
    public int[] lvReward, dockReward;
    public int lvRewardTime, dockRewardTime, protectTime, energyMax;
}
