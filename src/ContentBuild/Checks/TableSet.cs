namespace Yunfan.ContentBuild;

/// <summary>The built tables as checks see them: typed rows, and a way to complain about one.</summary>
public sealed class TableSet(List<BuiltTable> tables, List<Problem> problems)
{
    readonly Dictionary<Type, BuiltTable> byRow = tables.ToDictionary(t => t.Row);
    readonly Dictionary<Type, HashSet<string>> keys = [];

    public IReadOnlyList<BuiltTable> Tables => tables;

    public List<T> Rows<T>() => byRow[typeof(T)].Models.ConvertAll(m => (T)m);

    public bool Has(Type row, string key)
    {
        if (!keys.TryGetValue(row, out var known)) keys[row] = known = [.. byRow[row].Keys];
        return known.Contains(key);
    }

    public bool Has<T>(int key) => Has(typeof(T), Text(key));

    /// <summary>Names the source line of a row that <see cref="Rows"/> gave.</summary>
    public void Report(object row, string text)
    {
        var table = byRow[row.GetType()];
        Report(table, table.Models.IndexOf(row), text);
    }

    public void Report(BuiltTable table, int place, string text, string column = "") => problems.Add(table.Mistake(place, text, column));

    /// <summary>For what is missing and so has no line.</summary>
    public void Report<T>(string text) => problems.Add(new(byRow[typeof(T)].File, 1, text));

    /// <summary>Complains about every row of which this is true, or whose lists are cut short or malformed.</summary>
    public void Refuse<T>(Func<T, bool> wrong, string text)
    {
        foreach (var row in Rows<T>())
        {
            string problem = text;
            try { if (!wrong(row)) continue; }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
            {
                problem = $"a list in this row cannot be read: {e.Message}";
            }
            Report(row, problem);
        }
    }

    /// <summary>Numbers must run on by one in file order; the game finds rows by their place, or takes their count for the highest one.</summary>
    public void RunsOn<T>(Func<T, int> number, int first = 1)
    {
        foreach (var row in Rows<T>())
            if (number(row) is var n && n != first++)
            {
                Report(row, $"{n} stands where {first - 1} has to");
                return;
            }
    }

    static string Text(int key) => key.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
