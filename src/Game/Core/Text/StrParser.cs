using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Reads the texts of table cells and XML attributes. In a cell an item list is "id|count,id|count", a number list and a vector are
/// "1|2|3". Nothing here fails on a bad text: it takes the caller's default or drops the piece.
/// </summary>
public static partial class StrParser
{
    const char Comma = ',', Bar = '|';
    const NumberStyles Real = NumberStyles.Float | NumberStyles.AllowThousands;

    static readonly (string Token, string Text)[] spcChars =
        [("#quot#", "\""), ("#lt#", "<"), ("#gt#", ">"), ("#amp#", "&"), ("#apos#", "'"), ("\\n", "\n")];

    // ---- Single values ----

    public static bool ParseBool(string str, bool defVal) => bool.TryParse(str, out bool value) ? value : defVal;

    public static float ParseFloat(string str, float defVal, out bool tf) => Parse(str, Real, defVal, out tf);
    public static float ParseFloat(string str, float defVal) => Parse(str, Real, defVal, out _);
    public static double ParseDouble(string str, double defVal) => Parse(str, Real, defVal, out _);

    /// <summary>A whole number that may be written as a real one, such as "1e3"; halves go to the even neighbour.</summary>
    public static int ParseDecInt(string str, int defVal, out bool tf)
    {
        double value = Math.Round(Parse(str, Real, double.NaN, out _));
        tf = value is >= int.MinValue and <= int.MaxValue;
        return tf ? (int)value : defVal;
    }

    public static int ParseDecInt(string str, int defVal) => ParseDecInt(str, defVal, out _);

    // These take whole numbers only.
    public static int ParseDecIntEx(string str, int defVal, out bool tf) => Parse(str, NumberStyles.Integer, defVal, out tf);
    public static int ParseDecIntEx(string str, int defVal) => Parse(str, NumberStyles.Integer, defVal, out _);
    public static uint ParseDecUInt(string str, uint defVal) => Parse(str, NumberStyles.Integer, defVal, out _);
    public static long ParseDecLong(string str, long defVal) => Parse(str, NumberStyles.Integer, defVal, out _);
    public static ulong ParseDecULong(string str, ulong defVal) => Parse(str, NumberStyles.Integer, defVal, out _);
    public static int ParseHexInt(string str, int defVal) => Parse(str, NumberStyles.HexNumber, defVal, out _);
    public static long ParseHexLong(string str, long defVal) => Parse(str, NumberStyles.HexNumber, defVal, out _);

    static T Parse<T>(ReadOnlySpan<char> text, NumberStyles style, T defVal, out bool ok) where T : INumberBase<T>
    {
        ok = T.TryParse(text, style, CultureInfo.InvariantCulture, out var value) && T.IsFinite(value);
        return ok ? value : defVal;
    }

    public static string ParseStr(string str, string defValue) => string.IsNullOrEmpty(str) ? defValue : str;

    /// <summary>The text as it stands, an empty one included; with <paramref name="prcSpcChar"/> its escapes are resolved.</summary>
    public static string ParseStr(string str, string defValue, bool prcSpcChar)
    {
        if (str == null) return defValue;
        if (prcSpcChar)
            foreach (var (token, text) in spcChars) str = str.Replace(token, text);
        return str;
    }

    public static int ParseEnum(string str, int defVal, string[] enumVals) =>
        str != null && enumVals != null && Array.IndexOf(enumVals, str) is >= 0 and var index ? index : defVal;

    public static string ParseEnumStr(int val, string[] enumVals) => enumVals != null && (uint)val < enumVals.Length ? enumVals[val] : "";
    public static string ParseEnumFullStr(int val, string[] enumVals, string enumName) => $"{enumName}.{ParseEnumStr(val, enumVals)}";

    // ---- Lists in which a bad piece takes the default, so that each piece keeps its place ----

    public static List<int> ParseDecIntList(string str, int defVal) => parseIntListWithToken(str, Comma, defVal);
    public static List<int> ParseHexIntList(string str, int defVal) => Pieces(str, Comma, s => ParseHexInt(s, defVal));
    public static List<float> ParseFloatList(string str, float defVal) => Pieces(str, Comma, s => ParseFloat(s, defVal));
    public static List<string> ParseStrList(string str, string defVal) => Pieces(str, Comma, s => ParseStr(s, defVal));
    public static List<int> ParseEnumList(string str, int defVal, string[] enumVals) => Pieces(str, Comma, s => ParseEnum(s, defVal, enumVals));

    public static List<int> parseIntListWithToken(string str, char token, int defVal) =>
        Pieces(Null2None(str), token, s => ParseDecInt(s, defVal));

    public static List<long> parseLongListWithToken(string str, char token, int defVal) =>
        Pieces(Null2None(str), token, s => ParseDecLong(s, defVal));

    public static List<List<int>> parseIntListListWithTokenToken(string str, char token1, char token2, int defVal) =>
        Pieces(Null2None(str), token1, group => Pieces(group, token2, s => ParseDecInt(s, defVal)));

    public static List<string> ParseStrListWithToken(string str, char token, string defVal) =>
        Pieces(Null2None(str), token, s => ParseStr(s, defVal));

    public static List<List<string>> ParseStrListListWithTokenToken(string str, char token1, char token2) =>
        Pieces(Null2None(str), token1, group => Pieces(group, token2, s => s));

    static string Null2None(string str) => string.IsNullOrEmpty(str) ? null : str;

    static List<T> Pieces<T>(string str, char separator, Func<string, T> read) => str == null ? [] : [.. str.Split(separator).Select(read)];

    // ---- Texts ----

    /// <summary>Decodes UTF-8, or whatever a leading byte-order mark asks for.</summary>
    public static string GetTextWithoutBOM(byte[] bytes) => new StreamReader(new MemoryStream(bytes)).ReadToEnd();

    /// <summary>Keeps the common Chinese ideographs, ASCII letters and digits: what a player's name may hold.</summary>
    public static string FilterChar(string input) =>
        string.Concat(input.Where(c => c is >= '\u4E00' and <= '\u9FA5' || char.IsAsciiLetterOrDigit(c)));
}
