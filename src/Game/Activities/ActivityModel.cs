using static Yunfan.Rules.ActivityId;

namespace Yunfan.Game;

/// <summary>The activities that run now, and the latest record of each.</summary>
public partial class ActivityModel : Singleton_Object<ActivityModel>
{
    const int FirstChargeFromLevel = 3, FirstChargeToLevel = 9, NothingToTake = 30500101;

    /// <summary>Our count of the server's seconds is up to so many milliseconds behind, but a round that comes at midnight is open.</summary>
    const long ClockSlack = 2000;

    readonly Dictionary<ActivityId, activity_simple_info> _ActicityOpenDic = [];

    /// <summary>Activities that take turns share the place of the first of them: the sign-in calendars, for instance.</summary>
    readonly Dictionary<ActivityId, ActivityRecord> records = [];

    readonly Dictionary<ActivityId, ActivityRanking> _rankListData = [];

    /// <summary>The single packs that the player has heard of; <see cref="isTanGiftList2"/> says that a new one wants to be shown.</summary>
    public readonly HashSet<ActivityId> GiftList2IdLis = [];
    public bool isTanGiftList2;

    /// <summary>The first lost battle may bring up the first charge.</summary>
    public bool isOpenBattleFailFirstCharge = true;

    /// <summary>A new role's login brings it up too, once the main screen stands.</summary>
    public bool isFirstChargeDue;

    /// <summary>The boss who was challenged last.</summary>
    public int pActivityBossChallengeSelectIndex;

    public DiamondIsLandVo _DiamondIsLandVo;

    /// <summary>Where the island's diamonds begin their flight.</summary>
    public System.Numerics.Vector3 _DiamondIslandPaioqianInitPos;

    public readonly ActivityBasicConfigVo pBasicConfigVo = new();

    public void InitConfig() => XmlConfigHelper.LoadXml(GameDefines.RES_ID_ACTIVITY_BASIC_CONFIG, pBasicConfigVo);

    /// <summary>Forgets the account that has logged out.</summary>
    public void Reset()
    {
        _ActicityOpenDic.Clear();
        records.Clear();
        _rankListData.Clear();
        GiftList2IdLis.Clear();
        _DiamondIsLandVo?.Stop();
        (_DiamondIsLandVo, selectProphetConvertVo) = (null, null);
        (isTanGiftList2, isFirstChargeDue, isOpenBattleFailFirstCharge) = (false, false, true);
        pActivityBossChallengeSelectIndex = activityProphetMaxId = 0;
    }

    // ---- What is open ----

    /// <summary>Asks for the record of an activity that is new.</summary>
    public void UpdateActicityOpenDic(activity_simple_info info)
    {
        if (!_ActicityOpenDic.ContainsKey((ActivityId)info.MainId)) ActivitySystem.Instance.SendActivityInfo(info.MainId);
        _ActicityOpenDic[(ActivityId)info.MainId] = info;
    }

    public bool isOpenActivity(ActivityId id)
    {
        long now = GlobalModel.Instance.CurrentTimeSec * 1000;
        return _ActicityOpenDic.TryGetValue(id, out var info) && info.StartTime - ClockSlack <= now && now <= info.EndTime;
    }

    public bool IsAnyOpen(params ActivityId[] ids) => Array.Exists(ids, isOpenActivity);

    /// <summary>0 for an activity that does not run.</summary>
    public long SecondsLeft(ActivityId id) => isOpenActivity(id) ? _ActicityOpenDic[id].EndTime / 1000 - GlobalModel.Instance.CurrentTimeSec : 0;

    public bool IsInCalendar(ActivityId id) => _ActicityOpenDic.ContainsKey(id);

    /// <summary>An activity's first and last day in the device's time zone; empty for one that is unknown.</summary>
    public string Dates(ActivityId id, string format)
    {
        string Date(long time) => StrParser.ToLocalDataTime(time).ToString(format, System.Globalization.CultureInfo.InvariantCulture);
        return _ActicityOpenDic.TryGetValue(id, out var info) ? $"{Date(info.StartTime)}-{Date(info.EndTime)}" : "";
    }

    /// <summary>The day of an activity's round on which the player's role was made, from 1; below that for an older role.</summary>
    public int RoleBirthDay(ActivityId id) => _ActicityOpenDic.TryGetValue(id, out var info)
        ? 1 + (int)((UserDataModel.Instance.playerOnlineVo.createTime - info.StartTime) / TimeSpan.MillisecondsPerDay) : 1;

    /// <summary>Some offers wait for a level and for a task of the main line.</summary>
    public bool isOpenActivityByLevelLimit(int type) => TableDataManager.GetById<TableActivityIconShow>(type, false) is not { } row
        || UserDataModel.Instance.Level >= row.StartLevel && LCModel.Instance.IsTaskIDUnLock(row.UnLockTaskID);

    // ---- Records: null until the server has sent them ----

    public void Keep(ActivityId place, ActivityRecord record) => records[place] = record;

    public T Find<T>(ActivityId place) where T : ActivityRecord => records.GetValueOrDefault(place) as T;

    public SevenDayVo _sevenDayVo => Find<SevenDayVo>(SevenDaya);
    public FirstChargeVo _FirstChargeVo => Find<FirstChargeVo>(FirstRechargeSix);
    public SignInVo _SignInVo => Find<SignInVo>(DaySignInOne);
    public MonthCardVo _WeekCard => Find<MonthCardVo>(WeekCard);
    public MonthCardVo _MonthCard => Find<MonthCardVo>(MonthCard);
    public DayTotalChargeVo _DayTotalCharge => Find<DayTotalChargeVo>(DayTotalCharge);
    public SevenDayCostantChargeVo _SevenDayConstantChargeVo => Find<SevenDayCostantChargeVo>(ActivityId.SevenDayConstantCharge);
    public GrowthFundVo _GrowthFundVo => Find<GrowthFundVo>(GrowthFund);
    public DiamondReturnVo _DiamondReturnVo => Find<DiamondReturnVo>(DiamondReturn);
    public ActivityBossChallengeVo _ActivityBossChallengeVo => Find<ActivityBossChallengeVo>(KaifuBossSL);
    public PreferentialVo _PerDayFirstCharge => Find<PreferentialVo>(PerDayFirstCharge1);
    public PreferentialVo _PerDayGift => Find<PreferentialVo>(FirstLuckyBag);
    public CollectRewardVo _CollectRewardVo => Find<CollectRewardVo>(CollectReward);
    public ActivityCollectVo _IntegralTargetVo => Find<ActivityCollectVo>(IntegralTarget3);
    public PreferentialVo _IntegralCheap => Find<PreferentialVo>(IntegralCheap3);
    public CollectRewardVo _IntegralExchange => Find<CollectRewardVo>(IntegralExchange3);

    /// <summary>The cycle's charge total goes before that of the opening week.</summary>
    public TotalChargeVo TotalCharge => Find<TotalChargeVo>(isOpenActivity(CycleTotalCharge) ? CycleTotalCharge : KaifuTotalCharge);

    /// <summary>The last day of the opening week that the server has sent; 0 for none.</summary>
    public int curDay => records.Keys.Where(ActivityIds.IsFeastDay).Select(id => id - KaifuOneDay + 1).DefaultIfEmpty().Max();

    public List<PreferentialVo> GetNewLimitActivityLis() => Running<PreferentialVo>(ActivityIds.IsLimitedGift);
    public List<PreferentialVo> GetGiftLis2Lis() => Running<PreferentialVo>(ActivityIds.IsSinglePack);
    public List<ActivityCollectVo> RankTasks => Running<ActivityCollectVo>(ActivityIds.IsRankTask);

    List<T> Running<T>(Func<ActivityId, bool> isOfKind) where T : ActivityRecord =>
        [.. records.Values.OfType<T>().Where(record => isOfKind(record.Id) && isOpenActivity(record.Id)).OrderBy(record => record.Id)];

    public bool IsSevenDayValid() => _sevenDayVo != null && isOpenActivity(SevenDaya);

    public bool IsFirstChargeOffered => _FirstChargeVo is { isGetReward: false } && IsAnyOpen(FirstRechargeSix, FirstRechargeThirty);

    // ---- Rankings ----

    public void UpdateRankListData(sm_activity_data data) => _rankListData[(ActivityId)data.MainId] =
        new(data.Data?.SortType ?? default, [.. (data.Data?.Datas ?? []).Select(row => new RankListDataVo(row))], data.IsRewarded);

    /// <summary>Null until it was asked for.</summary>
    public ActivityRanking GetRankListDataByMainId(ActivityId id) => _rankListData.GetValueOrDefault(id);

    // ---- Actions ----

    /// <summary>Takes the first of the seven days that is due.</summary>
    public void MainRecive()
    {
        if (isHavaRecive()) ActivitySystem.Instance.SendReceive(SevenDaya, 1);
        else TipsUIManager.Instance.ShowWordsById(NothingToTake);
    }

    /// <summary>Offers the first charge to a young city that has not made it. One showing serves all who want it now.</summary>
    public void OpenFirstCharge()
    {
        isFirstChargeDue = false;
        if (UserDataModel.Instance.Level == GameDefines.FIRST_CHARGE_POP_LEVEL)
            PrefsManager.Instance.SaveInt(PrefsType.IsShowedFirstChargeUI, 1, "", true);
        if (UserDataModel.Instance.Level is < FirstChargeFromLevel or > FirstChargeToLevel) return;
        if (!IsFirstChargeOffered || _FirstChargeVo.isComplete || TaskModel.Instance.GetTaskCityStage() is not { canOpenFirstCharge: true }) return;
        UIManager.Instance.OpenPage(nameof(FirstChargeActivity));
    }
}

/// <summary>The list of a ranking activity. Once it is settled, its rewards have been sent.</summary>
public record ActivityRanking(SORT_TYPE Type, List<RankListDataVo> Rows, bool IsSettled)
{
    /// <summary>From 1; 0 when the player is not listed.</summary>
    public int OwnPlace => Rows.FindIndex(row => row.IsPlayer) + 1;
}
