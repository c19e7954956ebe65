namespace Yunfan.Game;

/// <summary>Builds a record from a table row when its id is first asked for, and remembers ids without a row as well.</summary>
sealed class RowCache<TRow, TRecord>(Func<TRow, TRecord> build, string missingWarning) where TRow : class where TRecord : class
{
    readonly Dictionary<int, TRecord> records = [];

    public TRecord Get(int id, bool ignoreError)
    {
        if (!records.TryGetValue(id, out var record))
            records[id] = record = TableDataManager.GetById<TRow>(id, false) is { } row ? build(row) : null;
        if (record == null && !ignoreError) BattleLog.Warn(missingWarning, id);
        return record;
    }

    public void Clear() => records.Clear();
}

/// <summary>What <see cref="ListText"/> does not read from a table cell: real numbers and pairs.</summary>
static class CellLists
{
    public static List<float> Floats(string cell)
    {
        List<float> numbers = [];
        StrParser.ParseStrToFloatList(cell, '|', numbers);
        return numbers;
    }

    public static List<List<float>> FloatGroups(string cell)
    {
        List<List<float>> groups = [];
        StrParser.ParseStrToFloatListList(cell, ',', '|', groups);
        return groups;
    }

    /// <summary>The numbers two by two; an odd last one is dropped.</summary>
    public static List<(int, int)> Pairs(IEnumerable<int> numbers) => [.. numbers.Chunk(2).Where(p => p.Length == 2).Select(p => (p[0], p[1]))];

    /// <summary>The entry nearest to the index, or the fallback for an empty list.</summary>
    public static T Clamped<T>(this List<T> list, int index, T fallback = default) =>
        list.Count == 0 ? fallback : list[Math.Clamp(index, 0, list.Count - 1)];
}
