namespace Yunfan.Rules;

/// <summary>The main ids of activities. Where several are alike, the first and the last one have a name.</summary>
public enum ActivityId
{
    None = 0,
    SevenDaya = 1, DaySignInOne = 51, DaySignInTwo = 52, DaySignInThree = 53, KaifuBossSL = 61, DiamondReturn = 55,
    FirstRechargeSix = 9, FirstRechargeThirty = 54, KaifuTotalCharge = 10, CycleTotalCharge = 11, DayTotalCharge = 58,
    SevenDayConstantCharge = 62, CycleConstantCharge = 99999, GrowthFund = 14, OneYuanGift = 17,
    LimitTimePersonDraw = 15, LimitTimePersonDraw2 = 18, LimitTimePersonDraw3 = 20, LimitTimePersonDraw4 = 22,
    LimitTimeDecDraw = 16, LimitTimeDecDraw2 = 19, LimitTimeDecDraw3 = 21, LimitTimeDecDraw4 = 23,
    HaveFunGift1 = 56, HaveFunGift2 = 57, GuanKaLingFree = 59, GuanKaLingMoney = 60, ZhanLing3Free = 63, ZhanLing3Money = 64,
    IntegralCheap2 = 65, IntegralExchange2 = 66, IntegralTarget3 = 67, IntegralCheap3 = 68, IntegralExchange3 = 69,
    LimitTimeGift1 = 301, LastLimitTimeGift = 400, FirstSinglePack = 901, LastSinglePack = 1000,
    WeekCard = 401, MonthCard = 402, FreeCard = 403, OverValueCard = 404, CityConstructCard = 405, PersonDevelopCard = 406,
    RankMakeMoneyActivity = 501, RankGuanKaActivity = 502,
    KaifuOneDay = 601, KaifuSevenDay = 607, CollectReward = 615,
    FirstBargain = 701, LastBargain = 707, FirstLuckyBag = 708, LastLuckyBag = 714, FirstCheapGift = 1415, LastCheapGift = 1421,
    PerWeekGift = 715, ResourceSupplyGift = 716, PerMonthGift = 719, PerDayGift1 = 720, PerDayGift2 = 721, PerDayGift3 = 722,
    PerDayFirstCharge1 = 801, PerDayFirstCharge7 = 807,
    KaifuRankGuanka = 1101, KaifuRankZhanLi = 1102, KaifuRankMoney = 1103, FirstRankTask = 1201, LastRankTask = 1212,
}

public static class ActivityIds
{
    public static bool IsLimitedGift(this ActivityId id) => id is >= ActivityId.LimitTimeGift1 and <= ActivityId.LastLimitTimeGift;
    public static bool IsSinglePack(this ActivityId id) => id is >= ActivityId.FirstSinglePack and <= ActivityId.LastSinglePack;
    public static bool IsDayFirstCharge(this ActivityId id) => id is >= ActivityId.PerDayFirstCharge1 and <= ActivityId.PerDayFirstCharge7;
    public static bool IsBargain(this ActivityId id) => id is >= ActivityId.FirstBargain and <= ActivityId.LastBargain;
    public static bool IsLuckyBag(this ActivityId id) => id is >= ActivityId.FirstLuckyBag and <= ActivityId.LastLuckyBag;
    public static bool IsCheapGift(this ActivityId id) => id is >= ActivityId.FirstCheapGift and <= ActivityId.LastCheapGift;
    public static bool IsCard(this ActivityId id) => id is >= ActivityId.WeekCard and <= ActivityId.PersonDevelopCard;
    public static bool IsFeastDay(this ActivityId id) => id is >= ActivityId.KaifuOneDay and <= ActivityId.KaifuSevenDay;
    public static bool IsRankTask(this ActivityId id) => id is >= ActivityId.FirstRankTask and <= ActivityId.LastRankTask;

    /// <summary>Rewards that were taken travel as the bits of a number. The sign bit never counts.</summary>
    public static bool HasBit(this int flags, int bit) => (flags & 1 << bit) > 0;
}
