using System.Globalization;
using System.Reflection;

namespace Table;

/// <summary>Gives an array field a run of columns of its own, one element a column, in place of one cell with a list.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ColumnsAttribute(params int[] columns) : Attribute
{
    public readonly int[] Columns = columns;
}

/// <summary>One cell of a table's rows: the field that takes it and, where a field takes several columns, the place in its array.</summary>
public sealed record TableColumn(string Name, FieldInfo Field, Type Kind, int Place)
{
    /// <summary>Most numbers are small, and a field takes them as objects.</summary>
    static readonly object[] smallNumbers = [.. Enumerable.Range(0, 1024).Select(n => (object)n)];

    /// <summary>Writes a cell into a row. An empty cell leaves what the row's constructor set.</summary>
    public void Set(object row, ReadOnlySpan<char> cell)
    {
        if (cell.IsEmpty) return;
        if (Place < 0) Field.SetValue(row, Parse(cell, Kind));
        else ((Array)Field.GetValue(row)).SetValue(Parse(cell, Kind), Place);
    }

    /// <summary>Reads a cell as int, long, float, bool, text or a list of them; throws on anything else.</summary>
    public static object Parse(ReadOnlySpan<char> cell, Type kind)
    {
        if (kind == typeof(int)) return int.Parse(cell, CultureInfo.InvariantCulture) is var n && (uint)n < smallNumbers.Length ? smallNumbers[n] : n;
        if (kind == typeof(string)) return cell.ToString();
        if (kind == typeof(long)) return long.Parse(cell, CultureInfo.InvariantCulture);
        if (kind == typeof(float)) return Float(cell);
        if (kind == typeof(bool)) return Float(cell) >= 1;

        var pieces = cell.ToString().Split(TableLayout.ListSeparator);
        return kind == typeof(string[]) ? pieces
            : kind == typeof(int[]) ? Array.ConvertAll(pieces, s => int.Parse(s, CultureInfo.InvariantCulture))
            : kind == typeof(float[]) ? Array.ConvertAll(pieces, s => Float(s))
            : throw new NotSupportedException($"no column can hold {kind.Name}");
    }

    /// <summary>A comma is never part of a number here; the framework would pass over it.</summary>
    static float Float(ReadOnlySpan<char> cell) => float.Parse(cell, NumberStyles.Float, CultureInfo.InvariantCulture);
}

/// <summary>
/// What a table's file looks like. The row class says it all: its public fields are the columns in file order, the first one is
/// the key. A row class with static fields only holds one setting a row, in the row's second cell.
/// </summary>
public sealed class TableLayout
{
    public const int HeaderRows = 5;
    public const string ListSeparator = "&&";

    /// <summary>The columns by position; null in a table of settings.</summary>
    public readonly TableColumn[] Columns;

    /// <summary>The settings by row; null in a table of rows.</summary>
    public readonly TableColumn[] Settings;

    public Type KeyKind => Columns[0].Kind;

    public TableLayout(Type row)
    {
        var columns = new SortedDictionary<int, TableColumn>();
        var fields = Fields(row, BindingFlags.Instance);
        var taken = fields.SelectMany(Group).ToHashSet();
        int next = 0;
        foreach (var field in fields)
        {
            var group = Group(field);
            for (int i = 0; i < group.Length; i++)
                columns[group[i]] = new($"{field.Name}.{Keys(row, field)[i]}", field, field.FieldType.GetElementType(), i);
            if (group.Length > 0) continue;
            while (taken.Contains(next)) next++;
            columns[next] = new(field.Name, field, field.FieldType, -1);
            next++;
        }
        Columns = [.. columns.Values];
        Settings = Columns.Length > 0 ? [] : [.. Fields(row, BindingFlags.Static).Select(f => new TableColumn(f.Name, f, f.FieldType, -1))];
    }

    static FieldInfo[] Fields(Type row, BindingFlags kind) =>
        [.. row.GetFields(BindingFlags.Public | kind).Where(f => !f.IsInitOnly).OrderBy(f => f.MetadataToken)];

    static int[] Group(FieldInfo field) => field.FieldType.IsArray ? field.GetCustomAttribute<ColumnsAttribute>()?.Columns ?? [] : [];

    static List<int> Keys(Type row, FieldInfo field) => (List<int>)row.GetField(field.Name + "Index").GetValue(null);
}
