namespace Yunfan.Game;

public static class NWDefines
{
    public const string WORLD_MAP_NAME = "testMap";

    /// <summary>For testers: a world of nothing but the homes.</summary>
    public const string WORLD_MAP_HOME_ISLAND_NAME = "testMap2";

    /// <summary>Stands on a cell that has no row in the point table.</summary>
    public const int RES_ID_TEST_BUILDING = 270020;

    public static readonly string[] MAP_CELL_TYPE_NAME_LIST = ["无建筑", "阵营建筑", "阵营中心", "特殊建筑"];
    public static readonly string[] MAP_FLOOR_RANGE_TYPE_NAME_LIST = ["倾斜", "横平竖直"];

    /// <summary>A <c>campBuilding</c> is a member's home: its sub type is the alliance, its id his place in it.</summary>
    public enum E_MapCellType { noBuilding, campBuilding, campCenter, specBuilding }

    /// <summary>Mines in three sizes, trade wars ("business") and team bosses ("businessTeam").</summary>
    public enum E_SpecBuildingSubType
    {
        gold1 = 1, iron1, oil1, business1, businessTeam1, richMan, gold2, gold3, iron2, iron3, oil2, oil3, business2, business3,
        businessTeam2, businessTeam3,
    }

    public enum E_IslandCellState { IslandMain = -2, IslandVirtual, IslandNormal, IslandAbsorbing, IslandNewBorn, Drift }
    public enum E_FarmMode { turnOff, justSelf, all }
    public enum E_PlunderMode { nomal, locking }
}
