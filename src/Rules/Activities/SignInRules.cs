namespace Yunfan.Rules;

/// <summary>The sign-in calendar. A claim names one of the three positions below, or the days of a box.</summary>
public static class SignInRules
{
    public const int Today = 0, MakeUp = -1, Second = -2;

    public static readonly ActivityId[] Calendars = [ActivityId.DaySignInOne, ActivityId.DaySignInTwo, ActivityId.DaySignInThree];

    /// <summary>Day 1 first.</summary>
    public static List<TableActivitySignIn> Days(ActivityId id) => TableDataManager.GetAll<TableActivitySignIn>().FindAll(day => day.id == (int)id);

    /// <summary>What so many signed days bring. A box's bit is its position less 1.</summary>
    public static List<RewardStep> Boxes(ActivityId id) => TableDataManager.GetAll<TableActivitySignInProgress>().ConvertAll(box =>
    {
        int[] item = id switch { ActivityId.DaySignInTwo => box.Item2, ActivityId.DaySignInThree => box.Item3, _ => box.Item1 };
        return new RewardStep(box.id, box.id, ItemList.Text(item), box.Des, Tag: box.DoubleTip);
    });

    /// <summary>Diamonds for the next make-up; null when none is left.</summary>
    public static int? MakeUpPrice(int used) => TableDataManager.GetById<TableActivityOriSignConsume>(used + 1, false)?.CostDioamondNum;

    /// <summary>The day that a make-up would fill: the earliest missed one on which the player's role existed. 0 for none.</summary>
    public static int MakeUpDay(int signedDays, int today, int used, int roleBirthDay) => MakeUpPrice(used) == null ? 0
        : Enumerable.Range(1, Math.Max(0, today - 1)).FirstOrDefault(day => !signedDays.HasBit(day - 1) && day >= roleBirthDay);
}
