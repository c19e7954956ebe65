using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The player's city, those of others that he has looked at, and what the map's camera has to remember.</summary>
public partial class LCModel : Proxy<LCModel>
{
    readonly Dictionary<long, LCCityVo> _otherPlayerCityDic = [];
    readonly Dictionary<int, float> _mainCityBuildingCreateDoneTimestampDic = [];
    LCCityVo _playerCityVo;

    public LCCityVo pPlayerCityVo => _playerCityVo ??= NewPlayerCity();

    /// <summary>The hall's level decides what can be built.</summary>
    public int CityHallLevel { get; set; } = 1;

    /// <summary>Where the camera was when the city was left, from the city's middle: it may have sailed on since.</summary>
    public float pMainCityLastZoom { get; private set; }
    public Vector2 pMainCityLastCameraPos { get; private set; }
    /// <summary>The sea's zooms, near and far; they grow with the island.</summary>
    public Vector2 pDynamicSeaZoomRange { get; private set; }
    /// <summary>Where the things appear that a building has given.</summary>
    public Vector3 _ProduceFlyInitPos { get; set; }

    static LCCityVo NewPlayerCity()
    {
        var city = LCCityVo.Get();
        city.SetData();
        city.SetPlayerCity();
        return city;
    }

    /// <summary>The next account has another city, and has looked at no other.</summary>
    public override void OnReset()
    {
        (_playerCityVo, pMainCityLastZoom, pMainCityLastCameraPos) = (null, 0, default);
        _otherPlayerCityDic.Clear();
        _mainCityBuildingCreateDoneTimestampDic.Clear();
        CityHallLevel = 1;
    }

    public void RecordMainCityCameraData()
    {
        if (MainCityDragCtrl.Instance is { } camera)
            (pMainCityLastZoom, pMainCityLastCameraPos) = (camera.GetZoom(), camera.GetPos() - LCMgr.Instance.GetMainCityPos());
    }

    public void UpdateDynamicSeaZoomRange()
    {
        if (MainCityDragCtrl.Instance is { } camera) pDynamicSeaZoomRange = camera.GetExpectSeaNearFarZoomRange();
    }

    // ---- Cities of others ----

    /// <summary>What is known of a player's city; null for one that was never asked for.</summary>
    public LCCityVo GetCityByUID(long uid) =>
        uid <= 0 ? null : uid == UserDataModel.Instance.UID ? pPlayerCityVo : _otherPlayerCityDic.GetValueOrDefault(uid);

    public LCCityVo TryGetOrRequestCityByUID(long uid)
    {
        if (uid > 0 && uid != UserDataModel.Instance.UID) LCWorldSystem.Instance.TryRequestOtherCityData(uid);
        return GetCityByUID(uid);
    }

    public void UpdateCityData(long uid, other_city_builds data)
    {
        var city = OtherCity(uid);
        city.FullOtherCityData(data);
        city.RefreshLifeTime();
    }

    public void RecordRequestCityDataTime(long uid) => OtherCity(uid).RefreshRequestTime();

    LCCityVo OtherCity(long uid)
    {
        if (_otherPlayerCityDic.TryGetValue(uid, out var city)) return city;
        city = _otherPlayerCityDic[uid] = LCCityVo.Get();
        city.SetData();
        city.SetUID(uid);
        return city;
    }

    // ---- The player's buildings. Lists are emptied first; "creating" includes those that still go up. ----

    public void GetPlayerBuildingListByBuildingID(int id, List<LCCityBuildingVo> outBuildingList, bool bIncludeCreating)
    {
        if (outBuildingList != null) pPlayerCityVo.GetBuildingVoListByModelID(id, outBuildingList, bIncludeCreating);
    }

    public void GetPlayerBuildingListByBuildingType(BuildType type, List<LCCityBuildingVo> outBuildingList, bool bIncludeCreating)
    {
        if (outBuildingList != null) pPlayerCityVo.GetBuildingVoListByBuildingType(type, outBuildingList, bIncludeCreating);
    }

    public LCCityBuildingVo GetPlayerFirstBuildingByBuildingID(int id, bool bIncludeCreating) => BuildingsOf(id, bIncludeCreating).FirstOrDefault();
    public LCCityBuildingVo GetPlayerBuildingVoByObjID(int objID) => pPlayerCityVo.GetBuildingVoByObjID(objID);
    public List<LCCityBuildingVo> GetPlayerBuildingInBagByBuildingID(int id) =>
        [.. pPlayerCityVo.GetBuildingVoListByConfigID(id).Where(static b => b.IsServerStateInPack())];

    public bool IsPlayerBuildingHasBuildingByType(BuildType type, int rank, bool isInBag) => pPlayerCityVo.pBuildings.Any(b =>
        (type == BuildType.BuildMax || b.GetBuildingType() == type) && b.GetRank() >= rank
        && b.pServerState == (isInBag ? E_CityBuildingServerState.inPack : E_CityBuildingServerState.inScene));

    public bool IsBuildingCreating(int id) =>
        pPlayerCityVo.GetBuildingVoListByConfigID(id).Exists(static b => b.pServerState == E_CityBuildingServerState.creating);
    public bool IsAnythingCreating() => pPlayerCityVo.pBuildings.Any(static b => b.pServerState == E_CityBuildingServerState.creating);

    IEnumerable<LCCityBuildingVo> BuildingsOf(int id, bool creating) => pPlayerCityVo.GetBuildingVoListByConfigID(id)
        .Where(b => b.pServerState == E_CityBuildingServerState.inScene || creating && b.pServerState == E_CityBuildingServerState.creating);

    int CountOf(int id) => BuildingsOf(id, true).Count();
    int CountOf(BuildType type) => pPlayerCityVo.pBuildings.Count(b => b.IsServerStateInScene() && b.GetBuildingType() == type);

    // ---- What has just been finished ----

    const float ShowOffTime = .5f;

    public void UpdateMainCityBuildingCreateDoneTime(int objID, float time)
    {
        if (objID > 0) _mainCityBuildingCreateDoneTimestampDic[objID] = time;
    }

    /// <summary>False while a building still shows off that it is finished.</summary>
    public bool IsBuildingCreateDoneAfter(int objID) =>
        !_mainCityBuildingCreateDoneTimestampDic.TryGetValue(objID, out float time) || TimeHelper.Instance.GetTime() - time is < 0 or >= ShowOffTime;

    // ---- What they earn ----

    public float GetGangtieChangProductNum() => SumOf(BuildingsOf(BuildingID_106, true), 0, static l => l.BaseProduce);
    public float GetGangtieChangProductNextNum() => SumOf(BuildingsOf(BuildingID_106, true), 1, static l => l.BaseProduce);
    public long GetMoneyProductNum() => (long)SumOf(Shops, 0, static l => l.secondMoney);
    public long GetMoneyProductNextNum() => (long)SumOf(Shops, 1, static l => l.secondMoney);

    IEnumerable<LCCityBuildingVo> Shops =>
        pPlayerCityVo.pBuildings.Where(static b => b.IsServerStateInScene() && b.GetBuildingType() == BuildType.BuildBusiness);

    static float SumOf(IEnumerable<LCCityBuildingVo> buildings, int levelsMore, Func<TableBuildingLevel, double> output) =>
        (float)buildings.Sum(b => output(CityMapConfig.Instance.GetBuildingLevelTableData(b.pConfigID, b.pLevel + levelsMore)));
}
