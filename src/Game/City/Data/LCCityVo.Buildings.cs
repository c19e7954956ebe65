/*
 * Keeps the buildings of a city by object id and applies the server's changes to them. Full data
 * goes through Take, which finds or creates the record, and small changes go through Change; both
 * mark the building modules as changed so that dependent data is rebuilt. Lists by config id are
 * built on first request and dropped when a building of that id is added or removed. The records
 * belong to the pool: removing a building or clearing the city gives them back, so callers should
 * not hold them beyond that.
 */
using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// The buildings, by their object id.
public partial class LCCityVo
{
    /// <summary>
    /// Owns the records; the lists below just refer to them.
    /// </summary>
    readonly Dictionary<int, LCCityBuildingVo> _buildingDic = [];
    /// <summary>
    /// Holds membership and no state, so a building that changes from creating to standing needs no
    /// reset here.
    /// </summary>
    readonly Dictionary<int, List<LCCityBuildingVo>> _buildingCacheByConfigID = [];

    /// <summary>
    /// A live view of the dictionary, not a copy: it changes as buildings come and go.
    /// </summary>
    public IReadOnlyCollection<LCCityBuildingVo> pBuildings => _buildingDic.Values;

    /// <summary>
    /// MarkChanged also marks the SENSITIVE range, on which derived data depends.
    /// </summary>
    void MarkBuildings() => MarkChanged(E_ModuleType.BUILDING_BEGIN, E_ModuleType.BUILDING_END);

    void ClearBuildings()
    {
        CommonPoolHelper.Instance.ReleaseDic(_buildingDic);
        // The lists refer to records that have just gone back to the pool, so they have to go too.
        _buildingCacheByConfigID.Clear();
    }

    // ---- Changes ----

    public void UpdateBuildingData(IEnumerable<build_data> list)
    {
        // A null list is treated as empty.
        foreach (var data in list ?? []) UpdateBuildingData(data);
    }

    public void UpdateBuildingData(build_data data)
    {
        // Take returns null for an id that the tables don't know; such a building is logged and
        // skipped, and the rest of the list still goes in.
        if (Take(data.BuidlId, data.BuildObjId, "玩家城市数据，未找到建筑【{0}】的配置") is { } building) building.FullData(_mapSo, data);
    }

    public void UpdateBuildingData(seek_build_data data)
    {
        if (Take(data.BuidlId, data.BuildObjId, "其他玩家城市数据，未找到建筑【{0}】的配置") is { } building) building.FullData(_mapSo, data);
    }

    /// <summary>Takes in the whole list of a city: what it does not name is gone. An empty list says nothing.</summary>
    public void ReplaceBuildingData(IReadOnlyCollection<build_data> list) => ReplaceBuildingData(list, static b => b.BuildObjId, UpdateBuildingData);

    /// <summary>
    /// Buildings that stay keep their record and client state, so an update can still raise an
    /// effect. With 1, 2 and 3 held and 2, 3 and 4 in the list, 1 is removed, 2 and 3 are updated
    /// and 4 is created.
    /// </summary>
    void ReplaceBuildingData<T>(IReadOnlyCollection<T> list, Func<T, int> idOf, Action<T> update)
    {
        if (list.Count == 0) return;
        // ToList finishes the comparison first, because RemoveBuildingData changes the dictionary
        // that is being read.
        foreach (int gone in _buildingDic.Keys.Except(list.Select(idOf)).ToList()) RemoveBuildingData(gone);
        foreach (var data in list) update(data);
    }

    /// <summary>
    /// Finds the record for an object id or creates an empty one. The caller must fill a new record
    /// at once, since until then it has no config id.
    /// </summary>
    LCCityBuildingVo Take(int configID, int objID, string unknown)
    {
        // Checked before anything is marked or stored, so an unknown id leaves the city untouched.
        if (TableDataManager.GetById<TableBuilding>(configID, false) == null)
        {
            ZOLogger.LogWarning(E_ZOLogType.City, unknown, configID);
            return null;
        }
        MarkBuildings();
        if (_buildingDic.TryGetValue(objID, out var building)) return building;
        // The list is dropped, not extended: the new record has no config id yet, and a later
        // request builds the list from filled records.
        ResetBuildingCacheByConfigID(configID);
        return _buildingDic[objID] = LCCityBuildingVo.Get();
    }

    public void UpdateBuildingData(sm_build_move data)
    {
        MarkBuildings();
        // A move keeps object id and config id, so neither collection has to change.
        if (_buildingDic.TryGetValue(data.BuildObjId, out var building)) building.FullData(data);
        else ZOLogger.LogError(E_ZOLogType.City, "建筑移动，未找到建筑唯一ID【{0}】", data.BuildObjId);
    }

    public void RemoveBuildingData(int objID)
    {
        MarkBuildings();
        if (!_buildingDic.Remove(objID, out var building))
        {
            ZOLogger.LogError(E_ZOLogType.City, "移除建筑，未找到建筑唯一ID【{0}】", objID);
            return;
        }
        // Must come before Release, which sets pConfigID to 0; after it the wrong list would be
        // dropped.
        ResetBuildingCacheByConfigID(building.pConfigID);
        building.Release();
    }

    /// <summary>
    /// Returns the changed building, or null when the object id is unknown, as do the methods below
    /// that use Change.
    /// </summary>
    public LCCityBuildingVo UpdateBuildingStarNum(int objID, int star) => Change(objID, b => b.SetStarNum(star));
    public LCCityBuildingVo ResetBuildingData(int objID) => Change(objID, static b => b.ResetBuilding());
    public LCCityBuildingVo UpdateBuildingShowRewardState(show_reward_data data) => Change(data.BuildObjId, b => b.UpdateShowRewardState(data));
    public LCCityBuildingVo UpdateBuildingHadRewardState(int objID, bool hadReward) => Change(objID, b => b.SetHadReward(hadReward));
    public LCCityBuildingVo UpdateBuildingProduceItemLis(int objID, int rideID, long timer) =>
        Change(objID, b => b.UpdateProduceItemLis(rideID, timer));
    public LCCityBuildingVo UpdateBuildingProduceCancel(int objID) => Change(objID, static b => b.CancelProductCar());

    /// <summary>
    /// TryGetValue leaves null in the variable when nothing is found, and that null is the result.
    /// The modules are marked in either case.
    /// </summary>
    LCCityBuildingVo Change(int objID, Action<LCCityBuildingVo> change)
    {
        MarkBuildings();
        if (_buildingDic.TryGetValue(objID, out var building)) change(building);
        else ZOLogger.LogError(E_ZOLogType.City, "未找到建筑唯一ID【{0}】", objID);
        return building;
    }

    /// <summary>All shops are emptied at once.</summary>
    public void UpdateBusinessBuildingGetReward()
    {
        MarkBuildings();
        // Lowers the reward flag alone; shops under construction are passed over.
        foreach (var building in _buildingDic.Values)
            if (building.pServerState == E_CityBuildingServerState.inScene
                && building.GetBuildingType() == BuildType.BuildBusiness)
                building.SetHadReward(false);
    }

    public void UpdateBuildingVersion(int configID, int version)
    {
        // Without buildings of this id nothing is marked, so no rebuild is caused.
        if (GetBuildingVoListByConfigID(configID) is not { Count: > 0 } buildings) return;
        MarkBuildings();
        foreach (var building in buildings) building.UpdateVersion(version);
    }

    /// <summary>What buildings can do may have changed.</summary>
    public static void UpdateBuildingFunctionData() => EventManager.TriggerEvent(EventName.EVENT_UPDATE_BUILDING_FUNCTIONSTATE);

    // ---- Questions ----

    public LCCityBuildingVo GetBuildingVoByObjID(int objID) => _buildingDic.GetValueOrDefault(objID);

    /// <summary>All buildings of an id, whatever their state. The list is kept: don't change it.</summary>
    public List<LCCityBuildingVo> GetBuildingVoListByConfigID(int configID)
    {
        // Scans the dictionary once for each id. An empty result is kept as well, until Take drops
        // it when the first building of that id arrives.
        if (!_buildingCacheByConfigID.TryGetValue(configID, out var list))
            _buildingCacheByConfigID[configID] = list = [.. _buildingDic.Values.Where(b => b.pConfigID == configID)];
        return list;
    }

    public void ResetBuildingCacheByConfigID(int configID) => _buildingCacheByConfigID.Remove(configID);

    /// <summary>
    /// Despite the name, the id is compared with pConfigID. The caller's list is emptied and
    /// refilled, which spares a new list on each call.
    /// </summary>
    public void GetBuildingVoListByModelID(int configID, List<LCCityBuildingVo> list, bool includeCreating) =>
        Collect(list, includeCreating, b => b.pConfigID == configID);

    /// <summary>
    /// BuildMax works as a wildcard and matches every type.
    /// </summary>
    public void GetBuildingVoListByBuildingType(BuildType type, List<LCCityBuildingVo> list, bool includeCreating) =>
        Collect(list, includeCreating, b => type == BuildType.BuildMax || b.GetBuildingType() == type);

    void Collect(List<LCCityBuildingVo> list, bool includeCreating, Func<LCCityBuildingVo, bool> wanted)
    {
        list.Clear();
        // Packed buildings are left out in both cases; includeCreating adds those under
        // construction to those that stand.
        foreach (var b in _buildingDic.Values)
            if ((includeCreating ? b.IsServerStateInScene() : b.pServerState == E_CityBuildingServerState.inScene) && wanted(b)) list.Add(b);
    }

    /// <summary>
    /// Without flags all states count. With both set the result is 0, as no building stands and is
    /// being built at once.
    /// </summary>
    public int GetBuildingCountByConfigID(int configID, bool mustDone, bool mustCreating) => GetBuildingVoListByConfigID(configID).Count(b =>
        (!mustDone || b.pServerState == E_CityBuildingServerState.inScene)
            && (!mustCreating || b.pServerState == E_CityBuildingServerState.creating));

    /// <summary>Of those that stand; <see cref="int.MaxValue"/> without any.</summary>
    public int GetBuildingMinLevelByConfigID(int configID) => LevelsOf(configID).DefaultIfEmpty(int.MaxValue).Min();
    /// <summary>
    /// Gives 0 when none stands. With levels 3 and 5 standing and a 7 under construction, the
    /// highest is 5 and the lowest 3.
    /// </summary>
    public int GetBuildingMaxLevelByConfigID(int configID) => LevelsOf(configID).DefaultIfEmpty(0).Max();

    IEnumerable<int> LevelsOf(int configID) =>
        GetBuildingVoListByConfigID(configID).Where(static b => b.pServerState == E_CityBuildingServerState.inScene).Select(static b => b.pLevel);

    /// <summary>
    /// Counts a city hall in whatever state, also one under construction.
    /// </summary>
    public bool IsHasGov() => GetBuildingVoListByConfigID(BuildingID_201).Count > 0;

    // ---- Places ----

    public Vector2 GetBuildingLocalPos(LCCityBuildingVo building) => GetBuildingLocalPosBySprite(building, building?.GetBuildingSprite());
    /// <summary>
    /// A null building becomes grid -1, for which the method below returns the zero position.
    /// </summary>
    public Vector2 GetBuildingLocalPosBySprite(LCCityBuildingVo building, Sprite sprite) =>
        GetBuildingLocalPosBySpriteGridID(building?.pGridID ?? -1, sprite);

    /// <summary>Where a picture has to hang so that the middle of its lower edge stands on the front tip of a grid.</summary>
    public Vector2 GetBuildingLocalPosBySpriteGridID(int gridID, Sprite sprite) =>
        gridID < 0 || sprite == null ? default
        : GetLocalPosByGridID(gridID) - new Vector2(0, GetCellSize().Y / 4) + SpriteRendererHelper.CalSpritePivotOffsetByPivot(sprite, new(.5f, 0));
}
