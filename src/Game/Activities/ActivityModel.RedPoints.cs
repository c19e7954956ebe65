using static Yunfan.Rules.ActivityId;

namespace Yunfan.Game;

// What waits to be collected. An activity that has ended has nothing, whatever its last record says.
public partial class ActivityModel
{
    public bool HasRedPoint(params ActivityId[] places) =>
        Array.Exists(places, place => Find<ActivityRecord>(place) is { } record && isOpenActivity(record.Id) && record.HasRedPoint);

    public bool isHavaRecive() => HasRedPoint(SevenDaya);
    public bool isHaveSignInRedPoint() => HasRedPoint(DaySignInOne);
    public bool isMonthCardRedPoint() => HasRedPoint(WeekCard, MonthCard) || _DiamondIsLandVo is { HasRedPoint: true };
    public bool IsHaveSpecialCardRedPoint() => HasRedPoint(FreeCard, OverValueCard, CityConstructCard, PersonDevelopCard);
    public bool IsHaveDayChargeRedPoint() => HasRedPoint(DayTotalCharge);
    public bool IsHaveSevenDayConstantChargeRedPoint() => HasRedPoint(ActivityId.SevenDayConstantCharge);
    public bool isTotalChargeRedPoint() => HasRedPoint(KaifuTotalCharge, CycleTotalCharge);
    public bool isGrowthFundRedPoint() => HasRedPoint(GrowthFund);
    public bool isOneYuanRedPoint() => HasRedPoint(OneYuanGift);
    public bool IsHaveHaveFunRedPoint() => HasRedPoint(HaveFunGift1, HaveFunGift2);
    public bool IsHaveIslandLingRedPoint() => HasRedPoint(GuanKaLingFree, GuanKaLingMoney);
    public bool IsHaveLing3RedPoint() => HasRedPoint(ZhanLing3Free, ZhanLing3Money);
    public bool isHave2022WeekGiftRedPoint() => HasRedPoint(PerWeekGift);
    public bool isHave2022MonthGiftRedPoint() => HasRedPoint(PerMonthGift);
    public bool IsHaveLevelGiftRedPoint() => HasRedPoint(LimitTimeGift1);
    public bool IsHaveDiamondReturnRedPoint() => HasRedPoint(DiamondReturn);
    public bool IsHaveIntegralTargetRedPoint() => HasRedPoint(IntegralTarget3);
    public bool IsHaveKaifuRankRedPoint() => RankTasks.Exists(chain => chain.HasRedPoint);
    public bool isHaveDayRedPoint(int day) => HasRedPoint(KaifuOneDay + day - 1);
    public bool isHaveKaiFuHappyRedPoint() => Enumerable.Range(1, curDay).Any(isHaveDayRedPoint) || HasRedPoint(CollectReward);
}
