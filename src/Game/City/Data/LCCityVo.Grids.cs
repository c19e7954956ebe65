/*
 * Keeps how many grids of the city are open and derives from the map, roads and buildings what
 * lies on each grid. The derived dictionaries are rebuilt together by TryUpdateGridTypeCache, but
 * not until someone reads them while the gridTypeList mark is up. Readers therefore go through the
 * methods here, which refresh first, and not to the dictionaries directly. The same rebuild drops
 * the stored ways, since they were found on the old ground.
 */
using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// The ground: how much of the map is open, what lies on each grid, and where people can walk.
public partial class LCCityVo
{
    /// <summary>
    /// Has an entry for open grids and for those under a building; other coordinates read as the
    /// default of E_GridType.
    /// </summary>
    readonly Dictionary<Vector2Int, E_GridType> _gridTypeDic = [];
    readonly Dictionary<Vector2Int, LCCityBuildingVo> _gridBuildingVoDic = [];
    /// <summary>
    /// Used as sets: a grid is walkable when its key is there, and the stored value is true
    /// throughout.
    /// </summary>
    readonly Dictionary<Vector2Int, bool> _cityPathDataCacheMustRoadDic = [], _cityPathDataCacheDontMustRoadDic = [],
        _cityPathDataCacheThroughDic = [];
    /// <summary>
    /// The key has a direction: the way from A to B is not found under B to A.
    /// </summary>
    readonly Dictionary<(Vector2Int Begin, Vector2Int End), List<Vector2Int>> _cityPathCacheDic = [];

    /// <summary>Grids that are open: the first ones of the map.</summary>
    public int pGridNum { get; private set; }
    /// <summary>
    /// Whole cells; the division drops grids that don't fill one.
    /// </summary>
    public int pCellNum => pGridNum / CityPlan.GridsOfACell;

    /// <summary>
    /// The map should be set first: without it the upper limit can't be checked and the count is
    /// taken as given.
    /// </summary>
    public void SetGridNum(int count)
    {
        MarkChanged(E_ModuleType.CELLFLOOR_BEGIN, E_ModuleType.ROAD_END);
        pGridNum = count;
        // A negative count is logged and becomes 0, which leaves no grid open.
        if (count < 0)
        {
            ZOLogger.LogError(E_ZOLogType.City, "设置 小格子数 异常【{0}】", count);
            pGridNum = 0;
        }
        else if (_mapSo != null && count / CityPlan.GridsOfACell > _mapSo.GetCellCount())
        {
            ZOLogger.LogWarning(E_ZOLogType.City, "地图【{0}】配置的最大大格子数为【{1}】，设置的小格子数【{2}】相当于大格子数【{3}】超出配置",
                _mapSo.GetMapID(), _mapSo.GetCellCount(), count, count / CityPlan.GridsOfACell);
            // Cut down to what the map holds, so later loops over the open grids stay within its
            // cells.
            pGridNum = _mapSo.GetCellCount() * CityPlan.GridsOfACell;
        }
    }

    // ---- Coordinates and places ----

    public Vector2Int GetGridCoordByGridID(int gridID)
    {
        // An unknown id gives (0, 0) and a warning, so the result alone does not show the failure.
        if (_mapSo != null && _mapSo.TryGetGridCoordByGridID(gridID, out var coord)) return coord;
        ZOLogger.LogWarning(E_ZOLogType.City, "数据异常，在地图【{0}】中未找到小格子编号【{1}】", GetMapVersion(), gridID);
        return default;
    }

    public Vector2Int GetCellCoordByGridID(int gridID) => LCHelper.GridCoordToCellCoord(GetGridCoordByGridID(gridID), out _);
    /// <summary>
    /// Falls back to (0, 0) as well, but without a warning.
    /// </summary>
    public Vector2Int GetCellCoordByCellID(int cellID) => _mapSo != null && _mapSo.TryGetCellCoordByCellID(cellID, out var coord) ? coord : default;

    public bool TryGetGridIDByGridCoord(Vector2Int gridCoord, out int gridID)
    {
        // Set beforehand because without a map the call below is skipped and would leave the id
        // unassigned.
        gridID = 0;
        return _mapSo?.TryGetGridIDByGridCoord(gridCoord, out gridID) == true;
    }

    /// <summary>The middle of a grid, in the city's own units.</summary>
    public Vector2 GetLocalPosByGridCoord(Vector2Int gridCoord) => SeaGridHelper.CellCoordToLocalPosXY(GetCellSize() / 2, gridCoord);
    public Vector2 GetLocalPosByGridID(int gridID) => GetLocalPosByGridCoord(GetGridCoordByGridID(gridID));

    // ---- What lies on a grid ----

    public E_GridType GetGridType(Vector2Int gridCoord)
    {
        TryUpdateGridTypeCache();
        return _gridTypeDic.GetValueOrDefault(gridCoord);
    }

    /// <summary>
    /// Null when no building covers the grid; one under construction is found too.
    /// </summary>
    public LCCityBuildingVo GetBuidlingVoByGridCoord(Vector2Int gridCoord)
    {
        TryUpdateGridTypeCache();
        return _gridBuildingVoDic.GetValueOrDefault(gridCoord);
    }

    /// <summary>Whether a square of this many grids, with its front here, is free.</summary>
    public bool IsCanPlaceBeautyItem(Vector2Int gridCoord, int gridSpace) => IsFree(gridCoord, gridSpace, gridSpace);

    /// <summary>
    /// Width runs along x and depth along y from the front, as in a building's pAreaSet. From (5,
    /// 5) with 2 and 2 it tests (5, 5), (5, 6), (6, 5) and (6, 6), and stops at the first that is
    /// taken.
    /// </summary>
    public bool IsFree(Vector2Int front, int width, int depth)
    {
        for (int x = 0; x < width; x++)
            for (int y = 0; y < depth; y++)
                if (GetGridType(front + new Vector2Int(x, y)) != E_GridType.empty) return false;
        return true;
    }

    void TryUpdateGridTypeCache()
    {
        // Makes repeated reads cheap: after one rebuild this returns at once until the mark is set
        // again.
        if (!IsDirty(E_ModuleType.gridTypeList)) return;
        SetDirtyFalse(E_ModuleType.gridTypeList);
        _gridTypeDic.Clear();
        _gridBuildingVoDic.Clear();
        _cityPathCacheDic.Clear();
        _cityPathDataCacheMustRoadDic.Clear();
        _cityPathDataCacheDontMustRoadDic.Clear();
        _cityPathDataCacheThroughDic.Clear();
        if (_mapSo == null) return;

        // Later steps overwrite earlier ones, so the order sets the priority: open ground, then
        // roads, then buildings.
        for (int id = 0; id < pGridNum; id++)
            if (_mapSo.TryGetGridCoordByGridID(id, out var coord)) _gridTypeDic[coord] = E_GridType.empty;
        // A road that was taken away keeps its entry with id 0, hence the test. Roads on grids
        // that are not open are ignored.
        foreach (var (coord, road) in _roadLaneDataDic)
            if (road.pRoadID > 0 && _gridTypeDic.ContainsKey(coord)) _gridTypeDic[coord] = E_GridType.road;
        // Each covered grid gets both its building and its type, even where a road lies.
        foreach (var building in _buildingDic.Values)
            if (building.IsServerStateInScene())
                foreach (var coord in building.pAreaSet) (_gridBuildingVoDic[coord], _gridTypeDic[coord]) = (building, E_GridType.building);

        foreach (var (coord, type) in _gridTypeDic)
        {
            // A road grid enters all three sets, an empty grid the last two, and a grid under a
            // building just the last.
            if (type == E_GridType.road) _cityPathDataCacheMustRoadDic[coord] = true;
            if (type != E_GridType.building) _cityPathDataCacheDontMustRoadDic[coord] = true;
            _cityPathDataCacheThroughDic[coord] = true;
        }
    }

    // ---- Ways ----

    /// <summary>Where people walk who keep to the roads.</summary>
    public Dictionary<Vector2Int, bool> GetCityPathDataCacheMustRoadDic() => Fresh(_cityPathDataCacheMustRoadDic);
    /// <summary>Where they walk when no road leads there.</summary>
    public Dictionary<Vector2Int, bool> GetCityPathDataCacheDontMustRoadDic() => Fresh(_cityPathDataCacheDontMustRoadDic);
    /// <summary>What they may cross in need.</summary>
    public Dictionary<Vector2Int, bool> GetCityPathDataCacheThroughDic() => Fresh(_cityPathDataCacheThroughDic);

    /// <summary>
    /// Returns the cache itself, not a copy, so callers must not change it.
    /// </summary>
    Dictionary<Vector2Int, bool> Fresh(Dictionary<Vector2Int, bool> cache)
    {
        TryUpdateGridTypeCache();
        return cache;
    }

    /// <summary>A way that was found before, or null. Ways are kept as grids: the island itself moves and changes its size.</summary>
    public List<Vector2Int> GetCityPathCache(Vector2Int begin, Vector2Int end)
    {
        // Refreshing first makes sure that a way across ground that has changed since is dropped,
        // not returned.
        TryUpdateGridTypeCache();
        return _cityPathCacheDic.GetValueOrDefault((begin, end));
    }

    /// <summary>
    /// Stores the given list itself; it must not be changed afterwards, as later callers receive
    /// the same one.
    /// </summary>
    public void SetCityPathCache(Vector2Int begin, Vector2Int end, List<Vector2Int> path) => _cityPathCacheDic[(begin, end)] = path;
}
