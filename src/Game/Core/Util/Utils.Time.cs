namespace Yunfan.Game;

/// <summary>Durations and dates. Stamps are shown in UTC+8 on every device.</summary>
public static partial class Utils
{
    const long Day = 86400, Hour = 3600, Minute = 60;
    static readonly DateTime dtStart = new(1970, 1, 1, 8, 0, 0);

    /// <summary>The duration in words. Above a day only days and hours are shown, above a minute the seconds only when asked for.</summary>
    public static string GetSecondText(long second, bool bSecond)
    {
        if (second > Day) return $"{second / Day}天" + Part(second % Day / Hour, "小时");
        return Part(second / Hour, "小时") + Part(second % Hour / Minute, "分钟") + (second < Minute || bSecond ? Part(second % Minute, "秒") : "");
    }

    /// <summary>The largest unit only; above a day also the hours.</summary>
    public static string GetSecond4String(long second, bool bSecond) => second switch
    {
        > Day => GetSecondText(second, bSecond),
        >= Hour => $"{second / Hour}小时",
        >= Minute => $"{second / Minute}分钟",
        _ => Part(second, "秒"),
    };

    public static string GetSecond5String(long second) => second > Day
        ? $"{second / Day}天{second % Day / Hour}小时"
        : TextUtil.TotalHours(second);

    static string Part(long number, string unit) => number > 0 ? $"{number}{unit}" : "";

    /// <summary>A Unix time in seconds, written with a pattern such as "yyyy-M-d HH:mm:ss".</summary>
    public static string NormalizeTimpstamp0(long timpStamp, string format) => dtStart.AddSeconds(timpStamp).ToString(format);
    public static string NormalizeTimpstamp1(long timpStamp) => NormalizeTimpstamp0(timpStamp, "yyyy-M-d HH:mm:ss");

    public static int GetTimeStamp() => (int)Math.Round((Clock.WallClock() - DateTime.UnixEpoch).TotalSeconds);
}
