/*
 * Holds the state of a single city building and turns server messages into what a view of it
 * needs: client state, due effects, picture offsets and covered grids. Get takes a record from the
 * pool, an overload of FullData fills it, and Release empties it and hands it back. The fill
 * methods write ids, level and grid first, because the table lookups, the offsets and the area are
 * derived from those fields. Table rows are looked up on demand and compared with the current ids
 * on each read, so they follow a change of building or level without being told.
 */
using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// One building of a city. Records are recycled: who keeps one also keeps its <see cref="pUUID"/>, and sees by it that the record is another
/// building's now.
/// </summary>
public class LCCityBuildingVo : IPoolRecord
{
    /// <summary>
    /// Raised before use, so the first record gets 1 and 0 stays free to mean a resting one.
    /// </summary>
    static long s_uuidSeed;

    /// <summary>
    /// Indexed by E_BuildingBasicPosType; entries are zero until a sprite has been measured.
    /// </summary>
    readonly Vector2[] _basicPosOffsetList = new Vector2[(int)E_BuildingBasicPosType.COUNT];
    LCMapSo _mapSo;
    /// <summary>
    /// The sprite that the offsets were measured from, so the same picture is not measured twice.
    /// </summary>
    Sprite _basicPosOffsetParseSprite;
    (int Map, int Grid, int Building) areaOf;
    /// <summary>
    /// Clear leaves these caches alone: the getters compare ids and levels before use, so a
    /// recycled record can't return the row of its former building.
    /// </summary>
    TableBuilding _buildingTableDataCache;
    TableBuildingType _buildingTypeTableDataCache;
    BuildingLevelConfigVo _buildingLevelConfigCache, _buildingNextLevelConfigCache;

    public int pObjID, pConfigID, pLevel, pGridID, pDir, pStar, pVersion;
    /// <summary>When it will stand, on the clock of <see cref="TimeHelper.GetTime"/>; 0 when it does.</summary>
    public float pCreateDoneTime;
    /// <summary>Something waits to be collected.</summary>
    public bool pHad_reward;
    public bool pDirty;
    /// <summary>Which building this record is now; 0 while it rests.</summary>
    public long pUUID;

    /// <summary>It has just gone up, or was set down again: effects for that are due.</summary>
    public bool pWillPlayPlaceTime { get; private set; }
    public bool pWillPlayCreateSuccessTime { get; private set; }
    /// <summary>
    /// Follows pServerState through RefreshStateByServerData; the value none marks a record that
    /// has not been filled from the server yet.
    /// </summary>
    public E_CityBuildingClientState pClientState { get; private set; }
    public E_CityBuildingServerState pServerState { get; private set; } = E_CityBuildingServerState.inPack;

    public BuildProductQueue pProduceItemLis { get; } = [];
    public List<ItemInfo> pProductItem { get; } = [];
    /// <summary>The grids that it covers.</summary>
    public HashSet<Vector2Int> pAreaSet { get; } = [];

    // ---- Life ----

    public static LCCityBuildingVo Get()
    {
        var vo = CommonPoolHelper.Instance.Get<LCCityBuildingVo>();
        vo.Reset();
        return vo;
    }

    /// <summary>
    /// Gives the record a new identity, so a holder that compares a remembered pUUID notices the
    /// change of building.
    /// </summary>
    public void Reset() => pUUID = ++s_uuidSeed;

    public void Clear()
    {
        pDirty = true;
        pObjID = 0;
        pConfigID = 0;
        pLevel = 0;
        pGridID = 0;
        pUUID = 0;
        pWillPlayPlaceTime = false;
        pWillPlayCreateSuccessTime = false;
        // With none here, the next fill counts as a first meeting and raises no effects.
        pClientState = E_CityBuildingClientState.none;
        // Forces the offsets to be measured again for the next building, even if its picture is
        // the same.
        _basicPosOffsetParseSprite = null;
        pAreaSet.Clear();
    }

    /// <summary>
    /// The record must not be used after this: the pool may hand it out again as another building.
    /// </summary>
    public void Release()
    {
        Clear();
        CommonPoolHelper.Instance.Release(this);
    }

    // ---- What the server says ----

    /// <summary>A building that the player is about to place.</summary>
    public void FullData(int configID)
    {
        (pServerState, pConfigID, pLevel, pVersion) = (E_CityBuildingServerState.none, configID, 1, 1);
        // The config id and level have to be set before this call, as the record itself is passed
        // on to find a grid for it. Without the module pGridID stays as it was.
        if (LCMgr.Instance.GetMainModule<LCModuleBuildingCreate>() is { } create) pGridID = create.GetCanBuildingGridID(this);
    }

    /// <summary>
    /// Used for new records and for updates alike: the old client state is still there when
    /// RefreshStateByServerData runs, which is how a finished construction is told from a building
    /// that stood from the start.
    /// </summary>
    public void FullData(LCMapSo mapSo, build_data data)
    {
        (pDirty, _mapSo) = (true, mapSo);
        (pObjID, pConfigID, pVersion, pLevel) = (data.BuildObjId, data.BuidlId, 1, data.Level);
        if (pConfigID == BuildingID_201)
        {
            // City-wide rules read the hall's level from LCModel, so it is passed on with each
            // fill of the hall.
            LCModel.Instance.CityHallLevel = pLevel;
            // The looks come after the city.
            pVersion = Math.Max(1, HeadModel.Instance.useCityHallApp);
        }
        (pGridID, pDir, pStar) = (data.GridIndex, data.Dir, data.Star);
        // A missing row is logged but does not stop the fill; the getters then return their
        // fallbacks and the covered area ends up empty.
        if (GetBuildingTableData() == null)
            ZOLogger.LogError(E_ZOLogType.City, "城市建筑异常：未找到唯一编号为【{0}】建筑ID为【{1}】的 Building 配置", pObjID, pConfigID);
        // CreatEndTime is the time left in milliseconds, not a moment. With 2500 left the building
        // is creating and done 2.5 seconds from now; with 0 it stands.
        if (data.CreatEndTime < 1)
        {
            (pServerState, pCreateDoneTime) = (E_CityBuildingServerState.inScene, 0);
            // Runs on each fill of a standing building, not just on the one that completes it.
            if (GuideManager.BuildTriggers.TryGetValue(pConfigID, out int trigger)) GuideManager.Instance.TriggerEventTriggerGuide(trigger);
        }
        else (pServerState, pCreateDoneTime) = (E_CityBuildingServerState.creating, data.CreatEndTime / 1000f + TimeHelper.Instance.GetTime());
        RefreshStateByServerData(pServerState);
        FillOutput(data.HadReward, data.ProduceItems, data.PackItems);
        // Needs pVersion and pLevel, which choose the sprite; RefreshAreaSet below needs pGridID
        // and _mapSo.
        InitBasicPosOffsetList();
        RefreshAreaSet();
    }

    /// <summary>A building of another player's city.</summary>
    public void FullData(LCMapSo mapSo, seek_build_data data)
    {
        (pDirty, _mapSo) = (true, mapSo);
        pObjID = data.BuildObjId;
        pConfigID = data.BuidlId;
        pLevel = data.Level;
        pGridID = data.GridIndex;
        pDir = data.Dir;
        pVersion = 1;
        // Taken as standing whatever its progress, so no construction time is kept for it.
        pServerState = E_CityBuildingServerState.inScene;
        RefreshStateByServerData(pServerState);
        pStar = data.Star;
        InitBasicPosOffsetList();
        RefreshAreaSet();
    }

    /// <summary>
    /// The server state does not change on a move, so the effect flag is raised here by hand
    /// instead of by RefreshStateByServerData.
    /// </summary>
    public void FullData(sm_build_move data)
    {
        (pDirty, pGridID, pDir, pWillPlayCreateSuccessTime) = (true, data.GridIndex, data.Dir, true);
        RefreshAreaSet();
    }

    public void UpdateShowRewardState(show_reward_data data)
    {
        FillOutput(data.HadReward, data.ProduceItems, data.PackItems);
        // Sent after FillOutput, so listeners that read the record find the new production in it.
        if (pConfigID == BuildingID_206) EventManager.TriggerEvent(EventName.EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE, this);
    }

    /// <summary>
    /// Replaces both lists as a whole: what the message does not name is gone. The list objects
    /// stay the same, so a reference held elsewhere shows the new content.
    /// </summary>
    void FillOutput(bool hadReward, IEnumerable<build_product_item> making, IEnumerable<build_item> done)
    {
        pHad_reward = hadReward;
        pProduceItemLis.Fill(making);
        pProductItem.Clear();
        pProductItem.AddRange(done.ToItemInfos());
    }

    /// <summary>
    /// The timer is in milliseconds and covers the whole batch: with 2 pieces queued and 90000
    /// passed in, there are 3, all due 90 seconds from now.
    /// </summary>
    public void UpdateProduceItemLis(int rideid, long timer) => pProduceItemLis.Order(rideid, timer);
    public void CancelProductCar() => pProduceItemLis.Clear();
    /// <summary>
    /// Touches the level alone; the level config caches notice the difference on their next read.
    /// </summary>
    public void ResetBuilding() => pLevel = 1;
    public void SetStarNum(int starnum) => pStar = starnum;
    public void SetHadReward(bool hadReward) => pHad_reward = hadReward;
    public void SetWillPlayCreateSuccessTime() => pWillPlayCreateSuccessTime = true;
    public void SetWillPlayCreateSuccessTimeDone() => pWillPlayCreateSuccessTime = false;
    public void SetWillPlayPlaceTimeDone() => pWillPlayPlaceTime = false;
    public void SetDirtyFalse() => pDirty = false;

    public void UpdateVersion(int version)
    {
        pVersion = version;
        // The version selects the sprite, so the offsets may have to be measured again.
        InitBasicPosOffsetList();
    }

    /// <summary>
    /// Follows the server's state. A change that the player has seen coming is due an effect; a building met for the first time is not.
    /// </summary>
    void RefreshStateByServerData(E_CityBuildingServerState serverState)
    {
        // Kept from before the change, since the effects depend on the step from the old state to
        // the new one.
        var before = pClientState;
        var now = serverState switch
        {
            E_CityBuildingServerState.inPack => E_CityBuildingClientState.inPack_pack,
            E_CityBuildingServerState.creating => E_CityBuildingClientState.creating_scene,
            E_CityBuildingServerState.inScene => E_CityBuildingClientState.normal_scene,
            _ => before,
        };
        // The && binds tighter than the ||, so packing lowers the flags just when it is new. If
        // the state stays the same, no branch applies and a pending effect survives repeated
        // messages. From creating_scene to normal_scene raises pWillPlayCreateSuccessTime; from
        // none to normal_scene raises nothing.
        if (before == E_CityBuildingClientState.none || now == E_CityBuildingClientState.inPack_pack && now != before)
            pWillPlayPlaceTime = pWillPlayCreateSuccessTime = false;
        else if (now != before && now == E_CityBuildingClientState.creating_scene) pWillPlayPlaceTime = true;
        else if (now != before && now == E_CityBuildingClientState.normal_scene) pWillPlayCreateSuccessTime = true;
        pClientState = now;
    }

    // ---- What the tables say ----

    public TableBuilding GetBuildingTableData()
    {
        // An empty cache compares as different too, so an id without a row is looked up again on
        // each call and gives null.
        if (_buildingTableDataCache?.id != pConfigID) _buildingTableDataCache = TableDataManager.GetById<TableBuilding>(pConfigID, false);
        return _buildingTableDataCache;
    }

    public TableBuildingType GetBuildingTypeTableData()
    {
        // The type is reached through the building's own row, so without that row there is no type
        // either.
        if (GetBuildingTableData() is not { } row) return null;
        if (_buildingTypeTableDataCache?.id != row.buildingType)
            _buildingTypeTableDataCache = TableDataManager.GetById<TableBuildingType>(row.buildingType, false);
        return _buildingTypeTableDataCache;
    }

    public BuildingLevelConfigVo GetBuildingLevelConfigVo() => LevelOf(ref _buildingLevelConfigCache, pLevel);
    public BuildingLevelConfigVo GetBuildingNextLevelConfigVo() => LevelOf(ref _buildingNextLevelConfigCache, pLevel + 1);

    /// <summary>
    /// The cache comes in by reference so that the field itself is replaced. Both id and level must
    /// match: going from level 3 to 4 makes the current and the next config reload on their next
    /// read.
    /// </summary>
    BuildingLevelConfigVo LevelOf(ref BuildingLevelConfigVo cache, int level)
    {
        if (cache == null || cache.pTableData.id != pConfigID || cache.pTableData.buildLevel != level)
            cache = CityMapConfig.Instance.GetBuildingLevelConfig(pConfigID, level);
        return cache;
    }

    public int GetBuildingTableDataBuildActionID() => GetBuildingTableData()?.buildActionID ?? 0;
    /// <summary>
    /// BuildMax stands for a building without a type row, so callers need no null check.
    /// </summary>
    public BuildType GetBuildingType() => (BuildType)(GetBuildingTypeTableData()?.id ?? (int)BuildType.BuildMax);
    public int GetBuildingTypeSwitchGroup() => GetBuildingTypeTableData()?.switchGroup ?? 0;
    public int GetBuildingTypeShowStarType() => GetBuildingTypeTableData()?.starShowType ?? 0;
    public string GetBuildingTypeName() => GetBuildingTypeTableData()?.name ?? "";
    public string GetBuildingName() => GetBuildingTableData()?.buildingName ?? "";
    public int GetRank() => GetBuildingTableData()?.BuildingRank ?? 1;
    /// <summary>
    /// Null when there is no config for this id and level.
    /// </summary>
    public Sprite GetBuildingSprite() => GetBuildingLevelConfigVo()?.GetBuildingSprite(pVersion, -1);

    // ---- Questions ----

    public bool IsShowInModuleBuildingBasic() => pClientState == E_CityBuildingClientState.normal_scene;

    /// <summary>
    /// Goes by the client state, while the two checks below go by the server state.
    /// </summary>
    public bool IsShowInModuleBuildingCreate() =>
        pClientState is E_CityBuildingClientState.willCreate_pack or E_CityBuildingClientState.creating_scene
        or E_CityBuildingClientState.willPack_scene or E_CityBuildingClientState.packing_pack;

    public bool IsServerStateInPack() => pServerState == E_CityBuildingServerState.inPack;
    /// <summary>
    /// A building under construction counts as in the scene, since it already takes up its grids.
    /// </summary>
    public bool IsServerStateInScene() => pServerState is E_CityBuildingServerState.creating or E_CityBuildingServerState.inScene;

    public BuildProductItemVo GetBuildProductItemVoByRideId(int rideid) => pProduceItemLis.Of(rideid);
    /// <summary>
    /// Returns the text to show as the reason, or null when the order is allowed.
    /// </summary>
    public string isCanProduceById(int rideid, int MaxNum) => pProduceItemLis.Refusal(rideid, MaxNum);

    /// <summary>
    /// The table flag comes first, so LCModel is not asked about buildings that have no levels to
    /// gain.
    /// </summary>
    public bool IsCanUpLevel() => GetBuildingTableData() is { isCanLevelUp: true } && LCModel.Instance.IsBuildingCanUpLevel(pConfigID, pLevel);
    /// <summary>
    /// The type pattern is tested as a whole before the &amp;&amp;, so LCModel decides for both
    /// types.
    /// </summary>
    public bool IsCanUpStar() =>
        GetBuildingType() is BuildType.BuildSymb or BuildType.BuildScen && LCModel.Instance.IsBuildingCanUpStar(pConfigID, pStar);

    // ---- Its place ----

    /// <summary>From the building's own place, the middle of its plot, to a point of its picture.</summary>
    public Vector2 GetLocalPosByPosType(int posType) => (uint)posType < _basicPosOffsetList.Length ? _basicPosOffsetList[posType] : default;

    void InitBasicPosOffsetList()
    {
        var sprite = GetBuildingSprite();
        // Without a sprite the earlier offsets stay in place.
        if (sprite == null || sprite == _basicPosOffsetParseSprite) return;
        _basicPosOffsetParseSprite = sprite;
        // Offsets are measured from the pivot. A sprite 200 high with its pivot at 0.25 has pivot
        // 50, which gives baseBottom -50, baseTop 50, buildingCenter 50 and buildingTop 150.
        float height = sprite.Size.Y, pivot = sprite.Pivot.Y * height;
        Set(E_BuildingBasicPosType.baseCenter, 0);
        Set(E_BuildingBasicPosType.baseBottom, -pivot);
        Set(E_BuildingBasicPosType.baseTop, pivot);
        Set(E_BuildingBasicPosType.buildingCenter, height / 2 - pivot);
        Set(E_BuildingBasicPosType.buildingTop, height - pivot);

        void Set(E_BuildingBasicPosType type, float y) => _basicPosOffsetList[(int)type] = new(0, y);
    }

    void RefreshAreaSet()
    {
        // The area needs a map and a spaceArea of at least two numbers; further numbers are
        // ignored.
        if (_mapSo == null || GetBuildingTableData()?.spaceArea is not [var width, var depth, ..])
        {
            pAreaSet.Clear();
            return;
        }
        var now = (_mapSo.GetMapID(), pGridID, pConfigID);
        // Map, grid and building decide the area; pDir plays no part. The count is tested as well
        // because Clear empties the set but leaves areaOf, and because a failed lookup should be
        // tried again.
        if (pAreaSet.Count > 0 && areaOf == now) return;
        areaOf = now;
        pAreaSet.Clear();
        if (!_mapSo.TryGetGridCoordByGridID(pGridID, out var front)) return;
        // The front grid is the corner with the lowest coordinates. From (10, 4) with width 2 and
        // depth 3 the building covers x 10 to 11 and y 4 to 6, six grids.
        for (int x = 0; x < width; x++)
            for (int y = 0; y < depth; y++) pAreaSet.Add(front + new Vector2Int(x, y));
    }
}
