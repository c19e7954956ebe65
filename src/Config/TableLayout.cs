using System.Globalization;
using System.Reflection;

namespace Table;

/// <summary>Gives an array field a run of columns of its own, one element a column, in place of one "&&" list cell.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ColumnsAttribute(params int[] columns) : Attribute
{
    public readonly int[] Columns = columns;
}

/// <summary>One cell of a table's rows: the field that takes it and, where a field takes several columns, the place in its array.</summary>
public sealed record TableColumn(string Name, FieldInfo Field, Type Kind, int Place)
{
    /// <summary>Writes a cell into a row. An empty cell leaves what the row's constructor set.</summary>
    public void Set(object row, string cell)
    {
        if (cell == "") return;
        if (Place < 0) Field.SetValue(row, Parse(cell, Kind));
        else ((Array)Field.GetValue(row)).SetValue(Parse(cell, Kind), Place);
    }

    /// <summary>Reads a cell as int, long, float, bool, text or an "&&" list of them; throws on anything else.</summary>
    public static object Parse(string cell, Type kind) =>
        kind == typeof(string) ? cell
        : kind == typeof(int) ? int.Parse(cell, CultureInfo.InvariantCulture)
        : kind == typeof(long) ? long.Parse(cell, CultureInfo.InvariantCulture)
        : kind == typeof(float) ? float.Parse(cell, NumberStyles.Float, CultureInfo.InvariantCulture)
        : kind == typeof(bool) ? float.Parse(cell, NumberStyles.Float, CultureInfo.InvariantCulture) >= 1
        : kind == typeof(string[]) ? cell.Split(TableLayout.ListSeparator)
        : kind == typeof(int[]) ? Array.ConvertAll(cell.Split(TableLayout.ListSeparator), s => (int)Parse(s, typeof(int)))
        : kind == typeof(float[]) ? Array.ConvertAll(cell.Split(TableLayout.ListSeparator), s => (float)Parse(s, typeof(float)))
        : throw new NotSupportedException($"no column can hold {kind.Name}");
}

/// <summary>
/// What a table's file looks like. The row class says it all: its public fields are the columns in file order, the first one is
/// the key. A row class with static fields only holds one setting a row, in the row's second cell.
/// </summary>
public sealed class TableLayout
{
    public const int HeaderRows = 5;
    public const string ListSeparator = "&&";

    /// <summary>The columns by position; none in a table of settings.</summary>
    public readonly TableColumn[] Columns;

    /// <summary>The settings by row; none in a table of rows.</summary>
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

    static int[] Group(FieldInfo field) => field.GetCustomAttribute<ColumnsAttribute>()?.Columns ?? [];

    static List<int> Keys(Type row, FieldInfo field) => (List<int>)row.GetField(field.Name + "Index").GetValue(null);
}
