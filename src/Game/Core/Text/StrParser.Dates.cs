using System.Globalization;

namespace Yunfan.Game;

/// <summary>Dates and times as milliseconds.</summary>
public static partial class StrParser
{
    /// <summary>Milliseconds since the year 1; 0 for a text that is no date. A text with a zone is brought to UTC first.</summary>
    public static long ParseDateTime(string str) => ReadDate(str, out var date) ? date.Ticks / TimeSpan.TicksPerMillisecond : 0;

    /// <summary>Milliseconds since midnight UTC. A text without a zone is local time.</summary>
    public static long ParseDateTimeOfDay(string str, long defVal) =>
        ReadDate(str, out var date) ? (long)date.ToUniversalTime().TimeOfDay.TotalMilliseconds : defVal;

    static bool ReadDate(string str, out DateTime date) =>
        DateTime.TryParse(str, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out date);

    public static DateTime ToUTCDateTime(long time) => DateTime.UnixEpoch.AddMilliseconds(time);
    public static DateTime ToLocalDataTime(long time) => ToUTCDateTime(time).ToLocalTime();

    /// <summary>Milliseconds from 1970 to what the clock shows, whatever its zone.</summary>
    public static long DateTimeToInt64(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;
}
