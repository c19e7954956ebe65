namespace Table;

public class TableWorldMapCommonDao : DaoBase<TableWorldMapCommon>;

/// <summary>Limits of the world map, in one row.</summary>
public class TableWorldMapCommon
{
    public int id;
    [Refers<TableItems>(KeysIn.First)] public int[] lvReward;
    [Refers<TableItems>(KeysIn.First)] public int[] dockReward;
    public int lvRewardTime, dockRewardTime, protectTime, energyMax;
}
