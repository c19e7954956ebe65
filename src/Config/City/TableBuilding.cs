namespace Table;

public class TableBuildingDao : DaoBase<TableBuilding>;

/// <summary>One row per building, with its type, unlock conditions, maximum count, placing offset, effects and walkers.</summary>
public class TableBuilding
{
    public int id;
    public string buildingName, buildingDesc;
    [Refers<TableBuildingType>] public int buildingType;
    public string buildingExplain;
    public int BuildingRank, buildTime, buildActionID;
    public bool hideMainWhenBuilding, isCanMove, isShowLevel;
    [Refers<TableItems>] public int[] RedPointItemLis;
    public int[] spaceArea, UnlockCityLevel, UnLockCityHallLevel;
    [Refers<TableTaskMain>] public int[] UnLockTaskID;
    public int HaveMaxNum;
    public float placeOffsetX, placeOffsetY;
    public bool isCanLevelUp;
    [Refers<TableBuildingEffect>] public string buildingEffectIDList;
    public int npcCount;
    [Refers<TableCityNpc>] public int[] npcs;
    public float BuildingLisIconScale;
    [Refers<TableItems>(KeysIn.Pairs)] public string DestroyItemList;
    /// <summary>Where the pin with its product hangs, from its roof, in the interface's units.</summary>
    public float[] ProduceItemPos;
}
