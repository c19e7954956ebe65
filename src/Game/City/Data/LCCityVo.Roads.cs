using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// The roads: which kind lies on a grid.
public partial class LCCityVo
{
    readonly Dictionary<Vector2Int, RoadLaneDataVo> _roadLaneDataDic = [];

    void MarkRoads() => MarkChanged(E_ModuleType.ROAD_BEGIN, E_ModuleType.ROAD_END);
    void ClearRoads() => CommonPoolHelper.Instance.ReleaseDic(_roadLaneDataDic);

    /// <summary>The roads of the whole city, a byte for each grid.</summary>
    public void InitRoadData(ReadOnlySpan<byte> roads)
    {
        MarkRoads();
        ClearRoads();
        for (int gridID = 0; gridID < roads.Length; gridID++)
            if (roads[gridID] > 0) UpdateRoadData(gridID, roads[gridID]);
    }

    /// <summary>Some changed grids; 0 takes the road away.</summary>
    public void UpdateRoadData(ReadOnlySpan<byte> roads, IReadOnlyList<int> gridIDs)
    {
        if (roads.Length != gridIDs.Count) return;
        for (int i = 0; i < roads.Length; i++) UpdateRoadData(gridIDs[i], roads[i]);
    }

    public void UpdateRoadData(int gridID, int roadID)
    {
        MarkRoads();
        if (_mapSo == null || !_mapSo.TryGetGridCoordByGridID(gridID, out var coord)) return;
        if (!_roadLaneDataDic.TryGetValue(coord, out var road)) _roadLaneDataDic[coord] = road = RoadLaneDataVo.Get();
        (road.pGridID, road.pRoadID) = (gridID, roadID);
    }

    /// <summary>All roads, with their lanes where the city draws them.</summary>
    public IReadOnlyDictionary<Vector2Int, RoadLaneDataVo> GetRoadLaneDataDic()
    {
        if (!IsDirty(E_ModuleType.roadLaneData)) return _roadLaneDataDic;
        SetDirtyFalse(E_ModuleType.roadLaneData);
        if (CityMapConfig.Instance.pBasicConfigVo.pBasicInfo.pEnableRoadLane) RoadLaneHelper.ExpandRoadLane(_roadLaneDataDic, pGridNum);
        return _roadLaneDataDic;
    }

    public RoadLaneDataVo GetRoadLaneData(Vector2Int gridCoord) => GetRoadLaneDataDic().GetValueOrDefault(gridCoord);
    public int GetRoadID(Vector2Int gridCoord) => _roadLaneDataDic.GetValueOrDefault(gridCoord)?.pRoadID ?? 0;

    /// <summary>The same, but nothing for a grid that is not open yet.</summary>
    public int JustGetRoadID(Vector2Int gridCoord) =>
        _roadLaneDataDic.TryGetValue(gridCoord, out var road) && road.pGridID < pGridNum ? road.pRoadID : 0;
}
