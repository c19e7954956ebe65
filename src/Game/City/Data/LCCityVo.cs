using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// All that is known of one city, the player's, a visited one or an island at sea: its map and how much of it is open, its buildings and
/// roads. It draws nothing. Whoever changes it marks what has changed, and the parts of the shown city rebuild what is marked.
/// </summary>
public partial class LCCityVo : IPoolRecord
{
    static long s_uuidSeed;

    readonly bool[] _dirtyList = new bool[(int)E_ModuleType.COUNT];
    LCMapSo _mapSo;

    public bool pPlayerCity { get; private set; }
    /// <summary>Null for the city of a player.</summary>
    public SeaIslandVo pSeaIslandVo { get; private set; }
    public long pPlayerUID { get; private set; }
    /// <summary>Everything on this city is drawn from this order on.</summary>
    public int pBasicSortingOrder { get; private set; }
    /// <summary>Which city this record is now; 0 while it rests.</summary>
    public long pUUID { get; private set; }
    /// <summary>When a visited city is to be asked for again, on the clock of <see cref="TimeHelper.GetTime"/>; -1 before the first time.</summary>
    public float pWillRefreshTime { get; private set; } = -1;

    // ---- Life ----

    public static LCCityVo Get()
    {
        var vo = CommonPoolHelper.Instance.Get<LCCityVo>();
        vo.Reset();
        return vo;
    }

    public void Reset() => (pUUID, pPlayerCity, pSeaIslandVo) = (++s_uuidSeed, false, null);

    public void Clear()
    {
        SetDirtyAllTrue();
        (pGridNum, pBasicSortingOrder, _mapSo, pUUID) = (0, 0, null, 0);
        ClearBuildings();
        ClearRoads();
    }

    public void Release()
    {
        Clear();
        CommonPoolHelper.Instance.Release(this);
    }

    /// <summary>An empty city on the first map.</summary>
    public void SetData()
    {
        long uuid = pUUID;
        Clear();
        pUUID = uuid;
        pBasicSortingOrder = LCConfig.Instance.pBasicConfig.pSortInfo.pBasicSortingOrder;
        SetCityMapVersion(0);
    }

    public void SetSeaIslandVo(SeaIslandVo island)
    {
        SetData();
        pSeaIslandVo = island;
    }

    public void SetPlayerCity() => pPlayerCity = true;
    public void SetUID(long uid) => pPlayerUID = uid;

    public void RefreshRequestTime() => pWillRefreshTime = TimeHelper.Instance.GetTime() + LCConfig.Instance.pBasicConfig.pOtherCityInfo.pRequestCD;
    public void RefreshLifeTime() => pWillRefreshTime = TimeHelper.Instance.GetTime() + LCConfig.Instance.pBasicConfig.pOtherCityInfo.pLifeTime;

    public void FullOtherCityData(other_city_builds data)
    {
        if (data == null) return;
        SetCityMapVersion(data.WorldVersion);
        SetGridNum(data.GridNum + _mapSo.GetOffsetGridNum());
        ReplaceBuildingData(data.BuildDatas, static b => b.BuildObjId, UpdateBuildingData);
        InitRoadData(data.RoadList.Span);
    }

    // ---- Map ----

    public void SetCityMapVersion(int version)
    {
        _mapSo = LCConfig.GetLCMapSo(version);
        if (_mapSo != null) return;
        ZOLogger.LogWarning(E_ZOLogType.City, "地图版本【{0}】未找到，设置成默认值 0", version);
        _mapSo = LCConfig.GetLCMapSo(0);
    }

    public LCMapSo GetMapSo() => _mapSo;
    public int GetMapVersion() => _mapSo?.GetMapID() ?? -1;
    public Vector2 GetCellSize() => _mapSo?.GetCellSize() ?? default;

    // ---- What has changed ----

    public bool IsDirty(E_ModuleType type) => (uint)type < _dirtyList.Length && _dirtyList[(int)type];
    public void SetDirtyTrue(E_ModuleType type) => _dirtyList[(int)type] = true;
    public void SetDirtyFalse(E_ModuleType type) => _dirtyList[(int)type] = false;
    public void SetDirtyAllTrue() => Array.Fill(_dirtyList, true);

    /// <summary>Marks all from the first type up to the second, which is left out.</summary>
    public void SetDirtyTrueByRange(E_ModuleType begin, E_ModuleType end) => Array.Fill(_dirtyList, true, (int)begin, end - begin);

    void MarkChanged(E_ModuleType begin, E_ModuleType end)
    {
        SetDirtyTrueByRange(begin, end);
        SetDirtyTrueByRange(E_ModuleType.SENSITIVE_BEGIN, E_ModuleType.SENSITIVE_END);
    }
}
