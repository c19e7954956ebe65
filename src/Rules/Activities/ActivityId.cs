namespace Yunfan.Rules;

/// <summary>The main ids of activities.</summary>
public enum ActivityId
{
    None = 0,
    FirstRechargeSix = 9, FirstRechargeThirty = 54, DiamondReturn = 55, DayTotalCharge = 58,
    LimitTimePersonDraw = 15, LimitTimePersonDraw2 = 18, LimitTimePersonDraw3 = 20, LimitTimePersonDraw4 = 22,
    LimitTimeDecDraw = 16, LimitTimeDecDraw2 = 19, LimitTimeDecDraw3 = 21, LimitTimeDecDraw4 = 23,
    ZhanLing3Free = 63, ZhanLing3Money = 64,
    MonthCard = 402,
    PerWeekGift = 715, ResourceSupplyGift = 716, PerMonthGift = 719, PerDayGift1 = 720, PerDayGift2 = 721, PerDayGift3 = 722,
    KaifuRankGuanka = 1101,
}
