namespace Yunfan.Game;

// The player's mounts. Red points ask here often, so riders and suggestions are cached until mounts, riders or the bag change.
public partial class RideConfig
{
    readonly Dictionary<long, RideVo> _rideDic = [];
    readonly Dictionary<long, long> _ridePeopleEquipedDicCache = [];
    readonly Dictionary<RideRank, bool> _redPointBuildRankDicCache = [];
    bool? _bIsHaveNotEquipRideCache;

    public override void OnReset()
    {
        _rideDic.Clear();
        ClearRidePeopleCache();
    }

    /// <summary>A mount that is held already stays as it is; one of an unknown kind is dropped.</summary>
    public void AddRide(rideData data)
    {
        if (!_rideDic.ContainsKey(data.Id) && GetRideConfigVoByTempId(data.CarId) is { } kind)
        {
            var ride = new RideVo(kind);
            ride.FullData(data);
            _rideDic[ride.id] = ride;
        }
        Changed();
    }

    public void RemoveRide(int id)
    {
        _rideDic.Remove(id);
        Changed();
    }

    void Changed()
    {
        ClearRidePeopleCache();
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.RideUI);
    }

    // ---- Mounts ----

    public RideVo GetRideVoById(long id) => _rideDic.GetValueOrDefault(id);

    public int GetRideCount() => _rideDic.Count;

    /// <summary>The best first.</summary>
    public List<RideVo> GetRideList(Func<RideVo, bool> filter = null) =>
    [
        .. from ride in _rideDic.Values
           where filter == null || filter(ride)
           orderby ride.level descending, ride.combatPower descending, ride.Config.quality descending
           select ride,
    ];

    /// <summary>The mounts of a kind; with <paramref name="bEmpty"/> only those without a rider.</summary>
    public int GetRideNumByTempId(long rideId, bool bEmpty) => OfKind(rideId, bEmpty).Count();

    /// <summary>A mount's item never lies in the bag: it turns into the mount.</summary>
    public int GetRideNumByItemId(long itemId) => _rideDic.Values.Count(ride => ride.Config.tableData.ItemId == itemId);

    /// <summary>The mounts to give up for a better one: refitted ones only when the others don't suffice. There may be too few.</summary>
    public List<RideVo> GetMergeListRide(long rideId, long needNum, bool bEmpty) =>
        [.. OfKind(rideId, bEmpty).OrderBy(static ride => ride.GetIsRefited()).Take((int)needNum)];

    IEnumerable<RideVo> OfKind(long templateId, bool onlyFree) =>
        _rideDic.Values.Where(ride => ride.Config.id == templateId && !(onlyFree && ride.IsHavePerson()));

    // ---- Riders: only the heroes know who rides what ----

    /// <summary>The object id of the hero who rides a mount; 0 for none.</summary>
    public long GetRidePeopleIdByRideId(long id)
    {
        if (_ridePeopleEquipedDicCache.TryGetValue(id, out long rider)) return rider;
        return _ridePeopleEquipedDicCache[id] = PersonModel.Instance.personInfoDic.Values.FirstOrDefault(hero => hero.rideId == id)?.id ?? 0;
    }

    public bool IsHaveNotEquipRide() => _bIsHaveNotEquipRideCache ??= _rideDic.Values.Any(static ride => !ride.IsHavePerson());

    public void ClearRidePeopleCache()
    {
        _ridePeopleEquipedDicCache.Clear();
        ClearRedPointCache();
    }

    // ---- Red points ----

    public void ClearRedPointCache()
    {
        _redPointBuildRankDicCache.Clear();
        _bIsHaveNotEquipRideCache = null;
    }

    /// <summary>Whether the player has all that it takes to put this mount together.</summary>
    public bool SuggestRide(RideConfigVo kind) =>
        kind.activeConsume.Concat(kind.activeConsumeCurrency).All(static cost => BagConfig.Instance.GetItemNum(cost.Id) >= cost.Num)
        && kind.activeConsumeRide.TrueForAll(cost => GetRideNumByTempId(cost.Id, bEmpty: true) >= cost.Num);

    public bool SuggestRideBuild(RideRank rank)
    {
        if (_redPointBuildRankDicCache.TryGetValue(rank, out bool isSuggested)) return isSuggested;
        return _redPointBuildRankDicCache[rank] = _rideConfigDic.Values.Any(kind => kind.quality == rank && SuggestRide(kind));
    }

    /// <summary>Some mount can be put together.</summary>
    public bool GetRedPointBuild() =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.Carbarn) && Enum.GetValues<RideRank>().Any(SuggestRideBuild);

    /// <summary>The garage has finished something.</summary>
    public bool GetRedPointReward() => CityMapModel.Instance.GetIsCanGetRewardById(BuildingID_206);
}
