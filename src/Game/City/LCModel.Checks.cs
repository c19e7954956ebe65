using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// What can be built and raised, and how people walk through the city.
public partial class LCModel
{
    static bool Has(int item, long count) => item == 0 || BagConfig.Instance.GetItemNum(item) >= count;

    /// <summary>The player has what a first level costs.</summary>
    public bool IsBuildingCanBuild(int buildId) =>
        CityMapConfig.Instance.GetBuildingLevelTableData(buildId, 1) is not { } level || Has(level.buildItemId, level.buildItemNum);

    public bool IsBuildingCanUpLevel(int buildId, int level)
    {
        if (TableDataManager.GetById<TableBuilding>(buildId, false) is { isCanLevelUp: false }) return false;
        if (buildId == BuildingID_201) return MunicipalHallModel.Instance.CanRaiseHall;
        if (level >= CityMapConfig.Instance.GetBuildingMaxLevel(buildId)) return false;
        var next = CityMapConfig.Instance.GetBuildingLevelTableData(buildId, level + 1);
        return Has(next.buildItemId, next.buildItemNum) && CityHallLevel >= next.NeedCityHallLevel;
    }

    /// <summary>Only sceneries and landmarks have stars.</summary>
    public bool IsBuildingCanUpStar(int id, int starNum)
    {
        int? type = TableDataManager.GetById<TableBuilding>(id, false)?.buildingType;
        if (type is not ((int)BuildType.BuildScen or (int)BuildType.BuildSymb)) return false;
        if (starNum >= CityMapConfig.Instance.GetBuildingMaxStar(id)) return false;
        var next = CityMapConfig.Instance.GetBuildingStarTableData(id, starNum + 1);
        return Has(next.buildCostItemId, next.buildCostItemNum);
    }

    /// <summary>The main task has been done, or there is none left to do.</summary>
    public bool IsTaskIDUnLock(int needId) =>
        TaskModel.Instance.CurrentMainTask is not { } current || needId < current.taskId || needId == current.taskId && current.isFinish;

    public bool IsHaveCanBuildingBuild() => (TableDataManager.GetAll<TableBuilding>() ?? []).Exists(row => IsCanBuildById(row.id));

    public bool IsCanBuildById(int buildingId)
    {
        if (TableDataManager.GetById<TableBuilding>(buildingId, false) is not { } row) return false;
        int count = CountOf(buildingId);
        if (count >= row.HaveMaxNum || !IsBuildingCanBuild(buildingId)) return false;
        var type = (BuildType)row.buildingType;
        if (type is BuildType.BuildDec or BuildType.BuildScen or BuildType.BuildSymb) return HallAllowsAnother(type) && LevelAllowsAnother(type);
        return buildingId == BuildingID_201 || LockOf(row, count) == "";
    }

    /// <summary>What keeps the player from another shop or work; nothing when it is open. Every copy has conditions of its own.</summary>
    public string LockOf(TableBuilding row, int copy)
    {
        if (!IsTaskIDUnLock(Of(row.UnLockTaskID))) return "完成主线任务解锁";
        if (CityHallLevel < Of(row.UnLockCityHallLevel)) return $"市政厅等级达到{Of(row.UnLockCityHallLevel)}级解锁";
        if (UserDataModel.Instance.Level < Of(row.UnlockCityLevel)) return $"城市等级达到{Of(row.UnlockCityLevel)}级解锁";
        return HallAllowsAnother((BuildType)row.buildingType) ? "" : "升级市政厅后可以再建";

        int Of(int[] conditions) => conditions != null && copy < conditions.Length ? conditions[copy] : 0;
    }

    /// <summary>Whether the player's level allows another building of a type, sites counted.</summary>
    public bool LevelAllowsAnother(BuildType type) =>
        !UserDataModel.IsBuildingHaveLimitNum((int)type) || CountOf(type) < UserDataModel.Instance.GetBuildingLimitNum((int)type);

    /// <summary>Whether the hall's level allows another building of a type, sites counted. 0 is no limit.</summary>
    public bool HallAllowsAnother(BuildType type)
    {
        int limit = TableDataManager.GetById<TableCityHallLevel>(CityHallLevel, false)?.GetBuildingLimit((int)type) ?? 0;
        return limit < 1 || CountOf(type) < limit;
    }

    /// <summary>Whether there is room for a building now, and where. A refusal can say why.</summary>
    public E_CantCreateBuildingReason CheckIsCanBuild(LCCityBuildingVo building, bool reasonTip, bool canSwitchBuildingStillShowReasonTip,
        out int outSuggestGridID)
    {
        outSuggestGridID = -1;
        if (LCMgr.Instance.GetMainModule<LCModuleBuildingCreate>() is not { } create) return E_CantCreateBuildingReason.none;
        if (building.pConfigID != BuildingID_201 && GetPlayerFirstBuildingByBuildingID(BuildingID_201, false) == null)
            return Refuse(E_CantCreateBuildingReason.noGov, "CityBuildingNoGOV");
        outSuggestGridID = create.GetCanBuildingGridID(building);
        if (outSuggestGridID < 0) return Refuse(E_CantCreateBuildingReason.noSpace, "CityBuildingNoSpaceCreate");
        var type = building.GetBuildingType();
        return building.GetBuildingTypeTableData() != null && !HallAllowsAnother(type)
            ? Refuse(E_CantCreateBuildingReason.numLimit, "CityBuildingNumLimit", building.GetBuildingTypeName())
                : E_CantCreateBuildingReason.canCreate;

        E_CantCreateBuildingReason Refuse(E_CantCreateBuildingReason reason, string word, params object[] args)
        {
            bool canSwitch = reason != E_CantCreateBuildingReason.noGov && building.GetBuildingTypeSwitchGroup() > 0
                && !canSwitchBuildingStillShowReasonTip;
            if (reasonTip && !canSwitch) TipsUIManager.Instance.ShowWordsById(word, args);
            return reason;
        }
    }

    // ---- Carnivals and ways ----

    const int MaxThrough = 1000, ThroughStep = 100;

    readonly FindPathHelper _cityFindPathHelper = new();

    public RandomHelper pRandomHelper { get; } = new();

    /// <summary>One of those who come to carnivals; 0 when nobody does.</summary>
    public int GetRandomCarnivalNPCID() =>
        CityMapConfig.Instance.pBasicConfigVo.pNPCList is { Count: > 0 } guests ? guests[pRandomHelper.RangeInt(0, guests.Count)] : 0;

    /// <summary>
    /// The way between two grids as places on the map, the start apart: along the roads, else across free ground, in need through houses.
    /// </summary>
    public List<Vector2> GetCityPath(Vector2Int beginCoord, Vector2Int endCoord, out Vector2 outBeginWorldPos)
    {
        var path = pPlayerCityVo.GetCityPathCache(beginCoord, endCoord);
        if (path == null) pPlayerCityVo.SetCityPathCache(beginCoord, endCoord, path = FindPath(beginCoord, endCoord));
        var places = path.ConvertAll(WorldPosOf);
        outBeginWorldPos = places[0];
        places.RemoveAt(0);
        return places;
    }

    static Vector2 WorldPosOf(Vector2Int coord) =>
        LCMgr.Instance.pMainCityCtrl is { } city
            ? city.pTsfParentCell.ToWorld(city.GetData().GetLocalPosByGridCoord(coord)
                + CityMapConfig.Instance.pBasicConfigVo.pRefugeeTinyInfo.pPathOffset) : default;

    List<Vector2Int> FindPath(Vector2Int begin, Vector2Int end)
    {
        var (city, path) = (pPlayerCityVo, new List<Vector2Int>());
        var through = city.GetCityPathDataCacheThroughDic();
        _cityFindPathHelper.SetWalkThroughData(city.GetCityPathDataCacheMustRoadDic(), through);
        if (_cityFindPathHelper.FindPath(begin, end, path, 0)) return path;
        _cityFindPathHelper.SetWalkThroughData(city.GetCityPathDataCacheDontMustRoadDic(), through);
        for (int steps = 0; steps <= MaxThrough; steps += ThroughStep)
            if (_cityFindPathHelper.FindPath(begin, end, path, steps)) return path;
        return [begin, end];
    }
}
