using System.Text;

namespace Yunfan.Game;

/// <summary>
/// The clocks and dates of the client. <see cref="GetTime"/> is the one for end times and count-downs. Dates are those of the
/// player's own zone.
/// </summary>
public class TimeHelper
{
    const int ServerZone = 8 * 3600;

    static TimeHelper _instance;
    static double? now;
    static (int Frame, Func<DateTime> Clock) sourceOfNow;
    static double s_timeScaleTime;      // in a float it would stand still after some days

    readonly double _beginTimeStamp = GetTimeStampDouble();
    readonly long _timeStampOffset = (long)TimeZoneInfo.Local.GetUtcOffset(Clock.WallClock()).TotalSeconds;

    public static TimeHelper Instance => _instance ??= new();

    /// <summary>Frames since the start.</summary>
    public static long pTick { get; set; }

    /// <summary>Once a frame, after everybody else.</summary>
    public static void Tick(float dt)
    {
        now = null;
        s_timeScaleTime += dt;
        pTick++;
    }

    /// <summary>UTC seconds since 1970. Everybody in a frame sees the same moment.</summary>
    public static double GetTimeStampDouble()
    {
        // Components ask after Tick. Their moment must not reach the next frame's messages: the machine may have slept in between.
        var source = (Clock.Frame, Clock.WallClock);
        if (sourceOfNow != source) (now, sourceOfNow) = (null, source);
        return now ??= (Clock.WallClock() - DateTime.UnixEpoch).TotalSeconds;
    }

    /// <summary>Seconds since the start, by the machine's clock: they go on while the game is paused.</summary>
    public float GetTime() => (float)(GetTimeStampDouble() - _beginTimeStamp);

    /// <summary>The sum of the frame times: it stands still while the game is paused.</summary>
    public static double GetTimeWithTimeScale() => s_timeScaleTime;

    // ---- Stamps and dates ----

    public void TimeStampUTCToDateTime(long timeStamp, out DateTime dateTime) =>
        TimeStampLocalToDateTime(timeStamp + _timeStampOffset, out dateTime);

    public static void TimeStampLocalToDateTime(long timeStamp, out DateTime dateTime) =>
        dateTime = DateTime.SpecifyKind(DateTime.UnixEpoch, DateTimeKind.Unspecified).AddSeconds(timeStamp);

    /// <summary>The server counts milliseconds in its own zone.</summary>
    public static long ServerTimeStampToUTCTimeStamp(long serverTimeStamp) => serverTimeStamp / 1000 - ServerZone;

    public static string ConvertLongToDateTime(long timeStamp, string format) =>
        timeStamp == 0 ? "" : DateTime.UnixEpoch.AddMilliseconds(timeStamp).ToLocalTime().ToString(format);

    public bool IsSameDay(long timeStampA, long timeStampB)
    {
        TimeStampUTCToDateTime(timeStampA, out var a);
        TimeStampUTCToDateTime(timeStampB, out var b);
        return a.Date == b.Date;
    }

    public bool IsToday(long timeStamp) => IsSameDay(timeStamp, (long)GetTimeStampDouble());

    /// <summary>The server's day of the week, from 1 for Monday to 7 for Sunday.</summary>
    public int GetWeekNum()
    {
        // In the server's zone, not the player's: it decides what is open today.
        TimeStampLocalToDateTime(GlobalModel.Instance.CurrentTimeSec + ServerZone, out var date);
        return date.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)date.DayOfWeek;
    }

    // ---- Texts. The forms with a builder overwrite it; labels that change every second use them. ----

    /// <summary>Fills %Y, %m, %d, %H, %M and %S with plain numbers.</summary>
    public void FormatTimestamp(StringBuilder sb, long timeStamp, string format)
    {
        TimeStampUTCToDateTime(timeStamp, out var t);
        sb?.Clear().Append(format).Replace("%Y", $"{t.Year}").Replace("%m", $"{t.Month}").Replace("%d", $"{t.Day}")
            .Replace("%H", $"{t.Hour}").Replace("%M", $"{t.Minute}").Replace("%S", $"{t.Second}");
    }

    public string FormatTimestamp(long timeStamp, string format)
    {
        var sb = new StringBuilder();
        FormatTimestamp(sb, timeStamp, format);
        return sb.ToString();
    }

    public static string FormatTimeDurationBySecond(long second) => Utils.GetSecond5String(second);
    public static void FormatTimeDurationBySecond(StringBuilder sb, long second) => sb?.Clear().Append(Utils.GetSecond5String(second));

    /// <summary>What is left until an end time on the clock of <see cref="GetTime"/>.</summary>
    public string GetRemainDurTimeByTime(float endTime) => FormatTimeDurationBySecond((long)MathF.Max(endTime - GetTime(), 0));

    /// <summary>False once the end time has passed.</summary>
    public bool GetRemainDurTimeByTime(StringBuilder sb, float endTime)
    {
        sb?.Clear().Append(GetRemainDurTimeByTime(endTime));
        return endTime - GetTime() >= 0;
    }

    internal static void Reset() => (_instance, now, s_timeScaleTime, pTick) = (null, null, 0, 0);
}
