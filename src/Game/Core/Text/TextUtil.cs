namespace Yunfan.Game;

/// <summary>Amounts against needs, count-downs, and a second way to write large numbers: rounded, with the unit apart.</summary>
public static class TextUtil
{
    public static void numberToString(long number, string format, out string numberStr, out string unitStr)
    {
        (numberStr, unitStr) = (number.ToString(), "");
        if (!NumberUnit.TryFind(number, out var unit)) return;
        (numberStr, unitStr) = (unit.Share(number).ToString(format), unit.Name);
        if (format != "f0" && numberStr.Contains('.')) numberStr = numberStr.TrimEnd('0').TrimEnd('.');
    }

    public static string numberToString(long number, string format)
    {
        numberToString(number, format, out var text, out var unit);
        return text + unit;
    }

    /// <summary>"What you have / what it costs", the first part red when it does not suffice. Colours come without "#".</summary>
    public static bool consumeToDisplay(
        out string text, long total, long consume, string format, string greenColor, string redColor, string normalColor)
    {
        text = $"<color=#{(total < consume ? redColor : greenColor)}>{numberToString(total, format)}</color>/" +
            $"<color=#{normalColor}>{numberToString(consume, format)}</color>";
        return total >= consume;
    }

    public static string TextCommonHaveNeed(long haveNum, long needNum) =>
        $"<color={(haveNum < needNum ? "#BD3F49" : "#58bd3f")}>{haveNum}</color>/{needNum}";

    // ---- Count-downs. Times are seconds; with a colour they all read the same. ----

    static (long Days, long Hours, long Minutes, long Seconds) Split(long time) =>
        (time / 86400, time % 86400 / 3600, time % 3600 / 60, time % 60);

    static string Coloured(long time, string color)
    {
        var (days, hours, minutes, seconds) = Split(time);
        return Part(days, "天", days >= 1) + Part(hours, "时", hours >= 1) + Part(minutes, "分") + Part(seconds, "秒");

        string Part(long number, string unit, bool shown = true) => shown ? $"<color={color}>{number}</color>{unit}" : "";
    }

    public static string timerFormat(long time, string color = null)
    {
        if (color != null) return Coloured(time, color);
        var (days, hours, minutes, _) = Split(time);
        return (days >= 1 ? $"{days}天" : "") + (hours >= 1 ? $"{hours}时" : "") + $"{minutes}分";
    }

    /// <summary>Hours, minutes and seconds; whole days are not shown.</summary>
    public static string timerFormatEn(long time, string color = null)
    {
        if (color != null) return Coloured(time, color);
        var (_, hours, minutes, seconds) = Split(time);
        return $"{hours:D2}:{minutes:D2}:{seconds:D2}";
    }

    /// <summary>Hours, minutes and seconds; the hours go on past 24.</summary>
    public static string TotalHours(long time) => $"{time / 3600:D2}:{timerFormatEn2(time)}";

    /// <summary>Minutes and seconds only.</summary>
    public static string timerFormatEn2(long time, string color = null)
    {
        if (color != null) return Coloured(time, color);
        var (_, _, minutes, seconds) = Split(time);
        return $"{minutes:D2}:{seconds:D2}";
    }

    public static string timerFormatEnWithHMS(long time, string color = null)
    {
        if (color != null) return Coloured(time, color);
        var (_, hours, minutes, seconds) = Split(time);
        return (hours < 1 ? "" : $"{hours:D2}h ") + $"{minutes:D2}m {seconds:D2}s";
    }

    /// <summary>The largest unit only; nothing when the time is over.</summary>
    public static string timerFormatTest(long time, string color = null) => color != null ? Coloured(time, color) : Split(time) switch
    {
        ( > 0 and var days, _, _, _) => $"{days}天",
        (_, > 0 and var hours, _, _) => $"{hours}时",
        (_, _, > 0 and var minutes, _) => $"{minutes}分",
        (_, _, _, > 0 and var seconds) => $"{seconds}秒",
        _ => "",
    };

    /// <summary>For idle rewards, which are full after eight hours.</summary>
    public static string timerFormatEnHangup(long time, string color = null) =>
        color == null && time % 86400 >= 8 * 3600 ? "08:00:00" : timerFormatEn(time, color);

    /// <summary>Begins with the largest unit that is not zero.</summary>
    public static string timerFormatNoZero(long time)
    {
        var (days, hours, minutes, seconds) = Split(time);
        return (days > 0 ? $"{days:D2}:" : "") + (days > 0 || hours > 0 ? $"{hours:D2}:" : "") +
            (time >= 60 ? $"{minutes:D2}:" : "") + $"{seconds:D2}";
    }

    /// <summary>How long something is still valid. This time is in milliseconds.</summary>
    public static string timerFormatPastDue(long time) => time switch
    {
        >= 86_400_000 => $"{time / 86_400_000}天后过期",
        >= 3_600_000 => $"{time / 3_600_000}小时后过期",
        >= 60_000 => $"{time / 60_000}分钟后过期",
        _ => "即将过期",
    };

    // ---- Small maps as text. Keys and values must hold none of ";", "," and ":". ----

    public static string DicToString(Dictionary<string, string> dic) => string.Concat(dic.Select(e => $"Key:{e.Key},Value:{e.Value};"));

    public static Dictionary<string, string> StringToDic(string text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        var dic = new Dictionary<string, string>();
        foreach (var entry in text.Split(';'))
            if (entry.Split(',') is [var key, var value]) dic[AfterColon(key)] = AfterColon(value);
        return dic;

        static string AfterColon(string part) => part[(part.IndexOf(':') + 1)..];
    }
}
