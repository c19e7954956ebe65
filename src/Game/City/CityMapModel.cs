using static Yunfan.Game.CityDefines;

namespace Yunfan.Game;

/// <summary>What the city shows besides its buildings: day or night, flying things, and the open group of the build menu.</summary>
public class CityMapModel : Proxy<CityMapModel>
{
    readonly HashSet<Sequence> effectSequenceSet = [];
    readonly List<Node> effectObjList = [];
    bool dayModeVirgin;

    public E_DayMode pDayMode { get; private set; } = E_DayMode.light;
    /// <summary>What the city turns into as soon as somebody shows how.</summary>
    public E_DayMode pWillDayMode { get; private set; } = E_DayMode.light;

    /// <summary>The type whose buildings the build menu's last tab lists; the others show their headings only.</summary>
    public BuildType? OpenGroup { get; set; }

    /// <summary>What the city has earned while the player was away, until he has been told.</summary>
    public BuildingOffOnlineRewardVo OffOnlineRewardVo { get; set; }

    public override void OnInit() => dayModeVirgin = true;
    public override void OnReset() =>
        (dayModeVirgin, OffOnlineRewardVo, OpenGroup, money, buildCard) = (true, null, null, new(), new());

    // ---- Day and night ----

    /// <summary>Whatever the weather says, the city's time is the day. After a login it is so at once, without a sunrise.</summary>
    public void UpdateWeatherInfo(sm_weather_info data)
    {
        if (data == null) return;
        pWillDayMode = E_DayMode.light;
        if (dayModeVirgin)
        {
            dayModeVirgin = false;
            DayModeSwitchImpl();
            EventManager.TriggerEvent(EventName.EVENT_CITY_DAY_MODE_SWITCH_IMPL);
        }
        if (pDayMode != pWillDayMode) EventManager.TriggerEvent(EventName.EVENT_CITY_DAY_MODE_UPDATE);
    }

    public void DayModeSwitchImpl()
    {
        pDayMode = pWillDayMode;
        PrefsManager.Instance.SaveInt(PrefsType.DayNightMode, (int)pDayMode, bindUID_: true);
    }

    public void TestToggleDayMode()
    {
        if (pDayMode != pWillDayMode) return;
        pWillDayMode = pDayMode == E_DayMode.light ? E_DayMode.night : E_DayMode.light;
        EventManager.TriggerEvent(EventName.EVENT_CITY_DAY_MODE_UPDATE);
    }

    // ---- Countdowns ----

    Countdown money = new(), buildCard = new();

    public long RefreshMoneyTime => money.Seconds;
    public long RefreshBuildCardCd => buildCard.Seconds;

    /// <summary>A countdown that has longer to run stays as it is.</summary>
    public void SetRefreshMoneyTime(long seconds) => money.Milliseconds = Math.Max(money.Milliseconds, seconds * 1000);
    public void SetRefreshBuildCardCd(long milliseconds) => buildCard.Milliseconds = milliseconds;

    // ---- Things that fly; they end with the stage ----

    public void AppendEffectSequence(Sequence sequence) => effectSequenceSet.Add(sequence);
    public void ClearEffectSequence(Sequence sequence) => effectSequenceSet.Remove(sequence);
    public void AddEffectObj(Node node) => effectObjList.Add(node);

    public void KillEffectInSequence()
    {
        foreach (var sequence in effectSequenceSet) sequence.Kill();
        effectSequenceSet.Clear();
        foreach (var node in effectObjList)
            if (node) node.Destroy();
        effectObjList.Clear();
    }

    // ---- Questions about buildings ----

    public static List<TableBuilding> GetBuildingByType(BuildType type) =>
        [.. TableDataManager.GetAll<TableBuilding>().Where(row => row.buildingType == (int)type)];

    public bool BusinessRedPoint(int item) => BagConfig.Instance.GetItemNum(item) > 0;

    /// <summary>How many mounts the garage has still to build, and how many of the kind it takes.</summary>
    public string GetRideBuildMakeData()
    {
        var making = First(BuildingID_206)?.pProduceItemLis.FirstOrDefault();
        var kind = TableDataManager.GetAll<TableRide>().Find(ride => making == null ? ride.IsCanProduce : ride.id == making.item_id);
        return $"{making?.num ?? 0}/{kind?.ProduceNumLimit}";
    }

    public bool GetIsCanGetRewardById(int id) => First(id) is { pHad_reward: true };

    public bool GetIsCanGetRewardByType(BuildType type)
    {
        var buildings = ListPool<LCCityBuildingVo>.Get();
        LCModel.Instance.GetPlayerBuildingListByBuildingType(type, buildings, false);
        bool any = buildings.Exists(static b => b.pHad_reward);
        ListPool<LCCityBuildingVo>.Release(buildings);
        return any;
    }

    static LCCityBuildingVo First(int id) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(id, false);
}
