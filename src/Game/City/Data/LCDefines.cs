namespace Yunfan.Game;

public static class LCDefines
{
    /// <summary>The four small grids of a cell.</summary>
    public enum E_GridPosInCell { BEGIN = 0, bottom = 0, left = 1, top = 2, right = 3, COUNT = 4 }

    public enum E_GridType { none, empty, road, building }

    /// <summary>Where the server keeps a building: in the bag, going up, or standing.</summary>
    public enum E_CityBuildingServerState { none, PACK_BEGIN, inPack, PACK_END, SCENE_BEGIN, creating, inScene, SCENE_END }

    /// <summary>How the map shows it. It follows the server, and so knows when something has just happened.</summary>
    public enum E_CityBuildingClientState { none, inPack_pack, willCreate_pack, creating_scene, normal_scene, willPack_scene, packing_pack }

    public enum E_CantCreateBuildingReason { none, canCreate, noGov, noSpace, numLimit, justOne }
    public enum E_BuildingStarShowType { none, clientStar, serverStar }
    public enum E_BuildingEditMode { none, buildingCreate, buildingMove }
    public enum E_BuildingSellType { cantSell, needReset, sell }
    public enum E_BuildingResetType { Sell, MoveToBag }
    public enum E_BuildingAnimationType { createDone }

    /// <summary>Points of a building's picture to which things are tied.</summary>
    public enum E_BuildingBasicPosType { baseCenter, baseBottom, baseTop, buildingCenter, buildingTop, COUNT }

    public enum E_BuildingBagItemColorType { normal, dragout, allGray }
    public enum E_SPGridShowState { normal, hide, building, road, createBuildingShadow, moveBuildingOri, willSwitch }
    public enum E_EditRoadMode { setRoad, revertRoad, destoryRoad }
    public enum E_LCMapEditorCellType { normal, refugeeBuilding }

    /// <summary>
    /// The parts of a shown city, in the order in which they refresh; each number is also a mark "has changed" in the city's data. Names in
    /// capitals bound groups that change together.
    /// </summary>
    public enum E_ModuleType
    {
        basic, seaNPCIsland,
        CELLFLOOR_BEGIN, cellFloor, cellFloorDebug, cellBorder, borderEffect, borderTail, cellFloorCollider, cellGrid, CELLFLOOR_END,
        ROAD_BEGIN, roadBasic, roadEdit, ROAD_END,
        BUILDING_BEGIN, buildingBasic, buildingCarnivalNpc, buildingUI, buildingOtherCitySimpleUI, buildingEffect, buildingAnimator,
        buildingTouchCtrl, BUILDING_END,
        SENSITIVE_BEGIN, gridTypeList, beautyStone, roadLaneData, cellBounce, buildingCreate, SENSITIVE_END,
        moveEngine, collision, cellBomb, COUNT,
    }

    public const string CITY_MAP_PATH = "ScriptableObject/City";
    public const string CITY_LAYER_NAME = "Default";

    /// <summary>The drop that makes the island grow.</summary>
    public const int GRID_EXTEND_ITEM_ID = ItemIds.FloorPiece;
    /// <summary>The floating text when a piece of floor is won.</summary>
    public const int FLOOR_HPCHANGE_ID = 10003;

    public static readonly E_ModuleType[] DEFAULT_INIT_MODULE_LIST =
        [E_ModuleType.cellFloor, E_ModuleType.cellBorder, E_ModuleType.roadBasic, E_ModuleType.buildingBasic, E_ModuleType.beautyStone];

    public static readonly E_ModuleType[] INIT_MODULE_LIST_SEA_NPC_ISLAND =
    [
        E_ModuleType.seaNPCIsland, E_ModuleType.cellFloorCollider, E_ModuleType.moveEngine, E_ModuleType.cellBounce, E_ModuleType.cellBomb,
    ];
}
