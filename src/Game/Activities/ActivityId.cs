namespace Yunfan.Game;

public enum ActivityId
{
    FirstRechargeSix = 9, FirstRechargeThirty = 54, DiamondReturn = 55, DayTotalCharge = 58, MonthCard = 402, KaifuRankGuanka = 1101,
}
