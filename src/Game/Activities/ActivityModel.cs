namespace Yunfan.Game;

/// <summary>The offers and activities that run now. None do yet.</summary>
public class ActivityModel : Singleton_Object<ActivityModel>
{
    public readonly HashSet<ActivityId> OpenActivities = [];
    /// <summary>A new limited gift wants to be shown.</summary>
    public bool isTanGiftList2;

    public FirstChargeVo _FirstChargeVo;
    public readonly Dictionary<int, object> _GiftLis2Dic = [], _KaifuRankTaskDic = [];
    public object _DiamondReturnVo, _DayTotalCharge, _MonthCard, _WeekCard;

    public bool isOpenActivity(ActivityId id) => OpenActivities.Contains(id);
    public long GetActivityTime(int id) => 0;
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
    public bool isHave2022WeekGiftRedPoint() => false;
    public bool isHave2022MonthGiftRedPoint() => false;
    public bool IsHaveKaifuRankRedPoint() => false;
    public bool IsHaveDiamondReturnRedPoint() => false;
}

/// <summary>The offer for a first payment.</summary>
public class FirstChargeVo
{
    public int main_id;
    public bool isComplete, isGetReward;
    public bool IsHaveRedPoint() => false;
}
