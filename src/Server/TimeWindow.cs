namespace Yunfan.Server;

/// <summary>A stretch of the game's calendar, in milliseconds since 1970. Its end is the start of the next one.</summary>
public readonly record struct TimeWindow(long Start, long End)
{
    public static TimeWindow Day(ServerClock clock) => Days(clock, since: 0, length: 1);

    /// <summary>From Monday on.</summary>
    public static TimeWindow Week(ServerClock clock) => Days(clock, since: ((int)DateOf(clock).DayOfWeek + 6) % 7, length: 7);

    public static TimeWindow Month(ServerClock clock)
    {
        var date = DateOf(clock);
        return Days(clock, since: date.Day - 1, length: DateTime.DaysInMonth(date.Year, date.Month));
    }

    static DateTime DateOf(ServerClock clock) => DateTime.UnixEpoch.AddDays(clock.Today);

    static TimeWindow Days(ServerClock clock, int since, int length) =>
        new(ServerClock.StartOf(clock.Today - since), ServerClock.StartOf(clock.Today - since + length));
}
