namespace Table;

public class TableBuildingDao : DaoBase<TableBuilding>;

/// <summary>One row per building, with its type, unlock conditions, maximum count, placing offset, effects and walkers.</summary>
public class TableBuilding
{
    public int id;
    public string buildingName, buildingDesc;
    public int buildingType;
    public string buildingExplain;
    public int BuildingRank, buildTime, buildActionID;
    public bool hideMainWhenBuilding, isCanMove, isShowLevel;
    public int[] RedPointItemLis, spaceArea, UnlockCityLevel, UnLockCityHallLevel, UnLockTaskID;
    public int HaveMaxNum;
    public float placeOffsetX, placeOffsetY;
    public bool isCanLevelUp;
    public string buildingEffectIDList;
    public int npcCount;
    public int[] npcs;
    public float BuildingLisIconScale;
    public string DestroyItemList;
    public float[] ProduceItemPos;
}
