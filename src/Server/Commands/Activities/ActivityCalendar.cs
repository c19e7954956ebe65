namespace Yunfan.Server;

/// <summary>Reads RuleActivity: which round of an activity runs today. All rounds begin and end at midnight.</summary>
public static class ActivityCalendar
{
    const int ForEver = 36_500;

    /// <summary>The activities of the calendar that are of one kind.</summary>
    public static IEnumerable<ActivityId> Ids(Func<ActivityId, bool> isOfKind) =>
        TableDataManager.GetAll<RuleActivity>().Select(row => (ActivityId)row.id).Where(isOfKind);

    /// <summary>Null on a day on which none runs.</summary>
    public static TimeWindow? Round(Realm realm, ActivityId id)
    {
        var row = RowOf(id);
        int start = FirstDay(realm, row) + RoundNumber(realm, id) * row.period;
        int end = start + (row.days > 0 ? row.days : ForEver), today = realm.Clock.Today;
        return start <= today && today < end ? new(ServerClock.StartOf(start), ServerClock.StartOf(end)) : null;
    }

    /// <summary>The latest round that has begun, counted from 0.</summary>
    public static int RoundNumber(Realm realm, ActivityId id)
    {
        var row = RowOf(id);
        return row.period > 0 ? Math.Max(0, realm.Clock.Today - FirstDay(realm, row)) / row.period : 0;
    }

    /// <summary>When the contest or the sale of a round ends.</summary>
    public static long MainEnd(ActivityId id, TimeWindow round) =>
        RowOf(id).mainDays is > 0 and var days ? round.Start + days * TimeSpan.MillisecondsPerDay : round.End;

    static RuleActivity RowOf(ActivityId id) => TableDataManager.GetById<RuleActivity>((int)id);

    static int FirstDay(Realm realm, RuleActivity row) => ServerClock.DayOf(realm.State.Opened) + row.firstDay - 1;
}
