using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The parsers that fill a list of the caller's and drop every piece that is no number. A missing or empty text changes nothing: clear a
/// list that is used again.
/// </summary>
public static partial class StrParser
{
    static readonly List<int> _tempIntList = [];
    static readonly List<float> _tempFloatList = [];

    public static void ParseStrToIntList(string inStr_, char separator_, List<int> listRet_) => Fill(inStr_, separator_, listRet_);
    public static void ParseStrToIntHashSet(string inStr_, char separator_, HashSet<int> hashSetRet_) => Fill(inStr_, separator_, hashSetRet_);
    public static void ParseStrToFloatList(string inStr_, char separator_, List<float> listRet_) => Fill(inStr_, separator_, listRet_);

    public static void ParseStrToIntListList(string inStr_, char separator1_, char separator2_, List<List<int>> listlistRet_) =>
        FillGroups(inStr_, separator1_, separator2_, listlistRet_);

    public static void ParseStrToFloatListList(string inStr_, char separator1_, char separator2_, List<List<float>> listlistRet_) =>
        FillGroups(inStr_, separator1_, separator2_, listlistRet_);

    public static void ParseStrToIntListListList(
        string inStr_, char separator1_, char separator2_, char separator3_, List<List<List<int>>> listlistlistRet_)
    {
        if (string.IsNullOrEmpty(inStr_) || listlistlistRet_ == null) return;
        listlistlistRet_.Clear();
        foreach (var range in inStr_.AsSpan().Split(separator1_))
        {
            var groups = new List<List<int>>();
            FillGroups(inStr_.AsSpan(range), separator2_, separator3_, groups);
            if (groups.Count > 0) listlistlistRet_.Add(groups);
        }
    }

    static void FillGroups<T>(ReadOnlySpan<char> text, char separator1, char separator2, List<List<T>> target) where T : INumberBase<T>
    {
        if (text.IsEmpty || target == null) return;
        target.Clear();
        foreach (var range in text.Split(separator1))
        {
            var group = new List<T>();
            Fill(text[range], separator2, group);
            if (group.Count > 0) target.Add(group);
        }
    }

    static void Fill<T>(ReadOnlySpan<char> text, char separator, ICollection<T> target) where T : INumberBase<T>
    {
        if (text.IsEmpty || target == null) return;
        target.Clear();
        var style = typeof(T) == typeof(float) ? Real : NumberStyles.Integer;
        foreach (var range in text.Split(separator))
        {
            var value = Parse(text[range], style, T.Zero, out bool ok);
            if (ok) target.Add(value);
        }
    }

    // ---- Item pairs, "id|count" ----

    /// <summary>One record for each pair. Groups that do not hold exactly two whole numbers are skipped.</summary>
    public static void ParseStrToItemInfoList(string inStr_, List<ItemInfo> listRet_)
    {
        if (string.IsNullOrEmpty(inStr_) || listRet_ == null) return;
        listRet_.Clear();
        // Counts may exceed an int, so both are read as long.
        var pairs = new List<List<long>>();
        FillGroups(inStr_, Comma, Bar, pairs);
        foreach (var pair in pairs)
            if (pair is [>= int.MinValue and <= int.MaxValue and var id, var num]) listRet_.Add(new ItemInfo((int)id, num));
    }

    public static List<ItemInfo> ItemsOf(string text)
    {
        List<ItemInfo> items = [];
        ParseStrToItemInfoList(text, items);
        return items;
    }

    public static (int Id, long Num) ParseItemNum(string elementStr) =>
        elementStr?.Split(Bar) is [var id, var num] ? (ParseDecInt(id, 0), ParseDecLong(num, 0)) : default;

    public static List<(int Id, long Num)> ParseItemNumList(string elementStr) =>
        string.IsNullOrEmpty(elementStr) ? [] : [.. elementStr.Split(Comma).Where(IsPair).Select(ParseItemNum)];

    public static List<(int, int)> ParseListToIntInt(string elementStr) => string.IsNullOrEmpty(elementStr) ? []
        : [.. elementStr.Split(Comma).Where(IsPair).Select(s => s.Split(Bar)).Select(p => (ParseDecInt(p[0], 0), ParseDecInt(p[1], 0)))];

    static bool IsPair(string group) => group.AsSpan().Count(Bar) == 1;

    /// <summary>
    /// Adds the second list to the first. Items that the first list lacks are moved over as they are: afterwards both lists hold the same
    /// records, so release only the first.
    /// </summary>
    public static void MergeItemList(List<ItemInfo> listRet_1, List<ItemInfo> listRet_2)
    {
        foreach (var item in listRet_2)
        {
            if (listRet_1.Find(i => i.id == item.id) is { } known) known.num += item.num;
            else listRet_1.Add(item);
        }
    }

    // ---- Vectors; more numbers than needed do no harm ----

    public static void ParseStrToVector2(string inStr_, char separator1_, out Vector2 outV2_) =>
        outV2_ = Numbers(inStr_, separator1_, _tempFloatList) is [var x, var y, ..] ? new(x, y) : default;

    public static void ParseStrToVector2Int(string inStr_, char separator1_, out Vector2Int outV2_) =>
        outV2_ = Numbers(inStr_, separator1_, _tempIntList) is [var x, var y, ..] ? new(x, y) : default;

    public static bool ParseStrToVector3(string inStr_, char separator1_, out Vector3 outV3_)
    {
        outV3_ = Numbers(inStr_, separator1_, _tempFloatList) is [var x, var y, var z, ..] ? new(x, y, z) : default;
        return _tempFloatList.Count >= 3;
    }

    public static bool ParseStrToVector3Int(string inStr_, char separator1_, out Vector3Int outV3_)
    {
        outV3_ = Numbers(inStr_, separator1_, _tempIntList) is [var x, var y, var z, ..] ? new(x, y, z) : default;
        return _tempIntList.Count >= 3;
    }

    public static bool ParseStrToVector4(string inStr_, char separator1_, out Vector4 outV4_)
    {
        outV4_ = Numbers(inStr_, separator1_, _tempFloatList) is [var x, var y, var z, var w, ..] ? new(x, y, z, w) : default;
        return _tempFloatList.Count >= 4;
    }

    static List<T> Numbers<T>(string text, char separator, List<T> scratch) where T : INumberBase<T>
    {
        scratch.Clear();
        Fill(text, separator, scratch);
        return scratch;
    }
}
