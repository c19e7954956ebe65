using System.Text;

namespace Yunfan.Game;

/// <summary>
/// Numbers as the pages show them, in 万, 亿, 兆 and 京. The flag tells what happens to the digits that are not shown: -1 cuts them,
/// 0 rounds, 1 raises the last decimal unless it is 0. The format "f0", "f1" or "f2" tells how many decimals there are; rounded, "f0" keeps
/// them all.
/// </summary>
public static class NumberUtil
{
    /// <summary>An amount as our own texts write it: 9999, 1万, 86.45万. It never shows more than there is.</summary>
    public static string Short(long amount) => NumberToString(amount, -1, "f2");

    public static string NumberToString(long number, int flag, string format, bool bIncludeZero = false)
    {
        var builder = new StringBuilder();
        NumberToString(builder, number, flag, format, bIncludeZero);
        return builder.ToString();
    }

    public static void NumberToString(StringBuilder builder, long number, int flag, string format, bool bIncludeZero = false)
    {
        if (format == "f2") NumberToStringF2(builder, number, flag, bIncludeZero);
        else if (format == "f1") NumberToStringF1(builder, number, flag, bIncludeZero);
        else NumberToStringF0(builder, number, flag);
    }

    public static void NumberToStringF0(StringBuilder builder, long number, int flag) => SetFormat(builder?.Clear(), number, flag, "f0");

    public static void NumberToStringF1(StringBuilder builder, long number, int flag, bool bIncludeZero) =>
        Write(builder, number, flag, "f1", bIncludeZero);

    public static void NumberToStringF2(StringBuilder builder, long number, int flag, bool bIncludeZero) =>
        Write(builder, number, flag, "f2", bIncludeZero);

    /// <summary>One decimal, but plain digits up to 99999.</summary>
    public static void NumberToStringF3(StringBuilder builder, long number, int flag, bool bIncludeZero)
    {
        if (number < 100_000) builder?.Clear().Append(number);
        else Write(builder, number, flag, "f1", bIncludeZero);
    }

    static void Write(StringBuilder builder, long number, int flag, string format, bool bIncludeZero)
    {
        if (builder == null) return;
        SetFormat(builder.Clear(), number, flag, format);
        if (bIncludeZero || !NumberUnit.TryFind(number, out _)) return;
        // Zeros before the unit go, and with the last of them the point: 1.20万 is 1.2万, 3.00亿 is 3亿.
        int unit = builder.Length - 1, end = unit;
        while (end > 0 && builder[end - 1] == '0') end--;
        if (end > 0 && builder[end - 1] == '.') end--;
        if (end >= 0) builder.Remove(end, unit - end);
    }

    /// <summary>Appends the number; a flag or format that does not exist appends nothing from 10,000 on.</summary>
    public static void SetFormat(StringBuilder builder, long number, int flag, string format)
    {
        if (builder == null) return;
        if (!NumberUnit.TryFind(number, out var unit))
        {
            builder.Append(number);
            return;
        }
        int scale = format switch { "f0" => 1, "f1" => 10, "f2" => 100, _ => 0 };
        if (scale == 0 || flag is < -1 or > 1) return;
        if (flag == 0)
        {
            var share = unit.Share(number);
            builder.Append(scale == 1 ? share.ToString("0.######") : share.ToString(format)).Append(unit.Name);
            return;
        }
        long shown = number / (unit.Divisor / scale);
        // A raised 9 carries into the digit before it.
        if (flag == 1 && scale > 1 && shown % 10 != 0) shown++;
        builder.Append(shown / scale);
        if (scale > 1) builder.Append('.').Append((shown % scale).ToString(scale == 10 ? "D1" : "D2"));
        builder.Append(unit.Name);
    }

    /// <summary>"What you have / what it costs", the first part red when it does not suffice. Colours come without "#".</summary>
    public static bool ConsumeToDisplay(
        out string text, long total, long consume, string format, string greenColor, string redColor, string normalColor)
    {
        text = $"<color=#{(total < consume ? redColor : greenColor)}>{NumberToString(total, -1, format)}/</color>" +
            $"<color=#{normalColor}>{NumberToString(consume, -1, format)}</color>";
        return total >= consume;
    }

    /// <summary>Hundredths of a percent: 1234 is 12.34%.</summary>
    public static string PercentToString(int percent) => percent % 100 == 0 ? $"{percent / 100}%" : $"{percent / 100m:f2}%";

    /// <summary>Up to six digits with separators, then three to five of them with a suffix: 1,235K.</summary>
    public static string Numdispose(long value)
    {
        string[] suffixes = ["K", "M", "B", "T", "aa", "ab", "ac", "ad"];
        if (value is > -1_000_000 and < 1_000_000) return value.ToString("N0");
        decimal head = value / 1000m;
        int suffix = 0;
        for (; Math.Abs(head) >= 100_000; head /= 1000) suffix++;
        return decimal.Round(head, MidpointRounding.AwayFromZero).ToString("N0") + suffixes[suffix];
    }
}
