namespace Yunfan.Rules;

/// <summary>The world boss and the personal bosses.</summary>
public static class BossRules
{
    /// <summary>The item that pays for a fight with a personal boss when the free ones are used up.</summary>
    public const int Ticket = 150;

    /// <summary>The steps of damage in a period of the world boss, the lowest first.</summary>
    public static List<TableWorldBossReward> StepsOf(int period) =>
        TableDataManager.GetAll<TableWorldBossReward>().FindAll(row => row.periodical == period);

    /// <summary>What a place in the world boss's ranking earns; nothing for place 0, which is outside it.</summary>
    public static string RewardOfPlace(int place) =>
        place < 1 ? "" : TableDataManager.GetAll<TableWorldBossRankReward>().Find(row => row.rank >= place)?.rewards ?? "";

    /// <param name="weekday">From 1 for Monday to 7 for Sunday.</param>
    public static bool IsOpenOn(this TableBossPersonCamp camp, int weekday) => camp.OpenWeekNum is null or [] || camp.OpenWeekNum.Contains(weekday);

    /// <summary>The rows of a stage, one for each grade, the best first. Empty when there is no such stage.</summary>
    public static List<TablePersonalBoss> GradesOf(int camp, int stage) =>
        TableDataManager.GetAll<TablePersonalBoss>().FindAll(row => row.campId == camp && row.Id == stage);

    /// <param name="gradeBefore">The player's grade at the stage before; 0 without a win. A smaller grade is a better one.</param>
    public static StageLock LockOf(this TablePersonalBoss stage, int cityLevel, long towerFloors, int gradeBefore)
    {
        if (cityLevel < stage.needCityLevel) return StageLock.CityLevel;
        if (towerFloors < stage.needClimbNum) return StageLock.Tower;
        return stage.Id == 1 || (gradeBefore > 0 && gradeBefore <= stage.needGrade) ? StageLock.None : StageLock.Grade;
    }

    /// <summary>What a stage says to a challenge while it is locked.</summary>
    public static string Refusal(this StageLock locked) => locked switch
    {
        StageLock.CityLevel => "城市等级不足",
        StageLock.Tower => "摩天大楼通关层数不足",
        _ => "条件不满足",
    };

    /// <summary>The diamonds that the next ticket costs; null when no more are sold today.</summary>
    public static int? TicketPrice(int bought)
    {
        var prices = TableDataManager.GetAll<TablePersonalBossBuyChallengeTimes>();
        return bought >= prices.Count ? null : prices.Find(row => row.times > bought)?.costNum ?? 0;
    }
}

/// <summary>The first thing that the player lacks for a stage of a personal boss.</summary>
public enum StageLock { None, CityLevel, Tower, Grade }
