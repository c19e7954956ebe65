namespace Table;

public class TableCityHallLevelDao : DaoBase<TableCityHallLevel>;

/// <summary>What each level of the city hall opens.</summary>
public class TableCityHallLevel
{
    public int id, CurLevelMaxMakeMoney, NeedCityLevel;
    [Refers<TableItems>] public int CostItemId;
    public long CostItemINum;
    public static readonly List<int> BuildingLevelLimitIndex = [1, 2, 3];
    [Columns(5, 6, 7)] public int[] BuildingLevelLimit = new int[3];
    public int GetBuildingLevelLimit(int key) => BuildingLevelLimitIndex.Pick(BuildingLevelLimit, key);
    public static readonly List<int> BuildingLimitIndex = [0, 1, 2, 5, 6];
    [Columns(8, 9, 10, 11, 12)] public int[] BuildingLimit = new int[5];
    public int GetBuildingLimit(int key) => BuildingLimitIndex.Pick(BuildingLimit, key);
}
