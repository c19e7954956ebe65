namespace Yunfan.Game;

/// <summary>
/// Rows of a table that holds one for each level, or each star, of a building. Whoever asks always gets a row: in place of a missing one
/// that of the building's highest step, and for a building without any the table's first.
/// </summary>
sealed class BuildingSteps<TRow>(Func<TRow, (int ID, int Step)> keyOf, string twice, string missing, string unknown) where TRow : class
{
    readonly Dictionary<long, TRow> rows = [];
    readonly Dictionary<int, (int Min, int Max)> ranges = [];
    TRow first;

    public void Load(IEnumerable<TRow> table)
    {
        rows.Clear();
        ranges.Clear();
        first = null;
        foreach (var row in table)
        {
            first ??= row;
            var (id, step) = keyOf(row);
            if (!rows.TryAdd(MiscHelper.CombineInteger(id, step), row))
            {
                ZOLogger.LogWarning(E_ZOLogType.config, twice, id, step);
                continue;
            }
            var (min, max) = ranges.GetValueOrDefault(id, (step, step));
            ranges[id] = (Math.Min(min, step), Math.Max(max, step));
        }
    }

    public TRow Get(int id, int step)
    {
        if (rows.TryGetValue(MiscHelper.CombineInteger(id, step), out var row)) return row;
        if (ranges.TryGetValue(id, out var range)) return rows[MiscHelper.CombineInteger(id, range.Max)];
        ZOLogger.LogWarning(E_ZOLogType.config, missing, id, step);
        return first;
    }

    /// <summary>The lowest and highest step; 0 for a building without rows.</summary>
    public (int Min, int Max) RangeOf(int id)
    {
        if (!ranges.TryGetValue(id, out var range)) ZOLogger.LogWarning(E_ZOLogType.config, unknown, id);
        return range;
    }
}
