namespace Yunfan.Game;

/// <summary>
/// The activities that run now, and a record of each. So far the server runs the gift packs and the market's draws; the other records
/// stay null, and nothing of theirs waits to be collected.
/// </summary>
public partial class ActivityModel : Singleton_Object<ActivityModel>
{
    readonly Dictionary<int, activity_simple_info> _ActicityOpenDic = [];

    /// <summary>The second of <see cref="TimeHelper.GetTime"/> at which each activity is over.</summary>
    readonly Dictionary<int, long> _ActivityTimeDic = [];

    readonly HashSet<int> missedTimes = [];

    /// <summary>The records of the activities that sell packs.</summary>
    public readonly Dictionary<ActivityId, PreferentialVo> Packs = [];

    /// <summary>The elite pass: its free and its paid track.</summary>
    public ZhanLing3Vo _ZhanLing3Vo1, _ZhanLing3Vo2;

    /// <summary>A new limited gift wants to be shown.</summary>
    public bool isTanGiftList2;

    public FirstChargeVo _FirstChargeVo;
    public readonly Dictionary<int, object> _GiftLis2Dic = [], _KaifuRankTaskDic = [];
    public object _DiamondReturnVo, _DayTotalCharge, _MonthCard, _WeekCard;

    /// <summary>Forgets the account that has logged out.</summary>
    public void Reset()
    {
        _ActicityOpenDic.Clear();
        _ActivityTimeDic.Clear();
        Packs.Clear();
        _ZhanLing3Vo1 = _ZhanLing3Vo2 = null;
        activityProphetMaxId = 0;
        selectProphetConvertVo = null;
    }

    // ---- What is open ----

    /// <summary>Asks for the record of an activity that is new.</summary>
    public void UpdateActicityOpenDic(activity_simple_info info)
    {
        if (!_ActicityOpenDic.ContainsKey(info.MainId)) ActivitySystem.Instance.SendActivityInfo(info.MainId);
        _ActicityOpenDic[info.MainId] = info;
        _ActivityTimeDic[info.MainId] = (long)TimeHelper.Instance.GetTime() + info.OverTime / 1000;
    }

    public bool isOpenActivity(ActivityId id)
    {
        long now = GlobalModel.Instance.CurrentTimeSec * 1000;
        return _ActicityOpenDic.TryGetValue((int)id, out var info) && info.StartTime <= now && now <= info.EndTime;
    }

    public long GetActivityTime(int id)
    {
        if (_ActivityTimeDic.TryGetValue(id, out long end)) return end;
        // Pages ask in every frame.
        if (missedTimes.Add(id)) ZOLogger.LogError(E_ZOLogType.Activity, "id: {0}, 未找到活动时间", id);
        return 0;
    }

    /// <summary>0 for an activity that does not run.</summary>
    public long SecondsLeft(ActivityId id) => isOpenActivity(id) ? _ActicityOpenDic[(int)id].EndTime / 1000 - GlobalModel.Instance.CurrentTimeSec : 0;

    public bool IsSevenDayValid() => false;
    public void OpenFirstCharge() { }

    /// <summary>Some offers wait for a level and for a task of the main line.</summary>
    public bool isOpenActivityByLevelLimit(int type) => TableDataManager.GetById<TableActivityIconShow>(type, false) is not { } row
        || UserDataModel.Instance.Level >= row.StartLevel && LCModel.Instance.IsTaskIDUnLock(row.UnLockTaskID);

    // ---- What waits to be collected ----

    public bool isHavaRecive() => false;
    public bool isHaveSignInRedPoint() => false;
    public bool isMonthCardRedPoint() => false;
    public bool IsHaveDayChargeRedPoint() => false;
    public bool IsHaveSevenDayConstantChargeRedPoint() => false;
    public bool IsHaveSpecialCardRedPoint() => false;
    public bool isGrowthFundRedPoint() => false;
    public bool IsHaveIslandLingRedPoint() => false;
    public bool IsHaveHaveFunRedPoint() => false;
    public bool isTotalChargeRedPoint() => false;
    public bool IsHaveLing3RedPoint() => false;
    public bool isHave2022WeekGiftRedPoint() => HasFreePack(ActivityId.PerWeekGift);
    public bool isHave2022MonthGiftRedPoint() => HasFreePack(ActivityId.PerMonthGift);
    public bool IsHaveKaifuRankRedPoint() => false;
    public bool IsHaveDiamondReturnRedPoint() => false;

    bool HasFreePack(ActivityId id) =>
        Packs.TryGetValue(id, out var record) && GiftPacks.Of(id).Exists(pack => pack.Yuan == 0 && record.CountAt(pack.Position) == 0);
}

/// <summary>The offer for a first payment.</summary>
public class FirstChargeVo
{
    public int main_id;
    public bool isComplete, isGetReward;
    public bool IsHaveRedPoint() => false;
}
