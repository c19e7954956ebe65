using System.Globalization;
using System.Reflection;
using System.Text;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>A table with every row written out: its cells in the order of the row class's columns.</summary>
public sealed class BuiltTable(Type row)
{
    const string SettingName = "name", SettingValue = "value";

    public readonly Type Row = row;
    public readonly string File = $"tables/{row.Name}.tsv";
    public readonly TableLayout Layout = new(row);

    readonly List<string[]> cells = [];
    readonly List<int> lines = [];
    readonly List<Dictionary<string, int>> sharedLines = [];

    /// <summary>The rows as the game will see them.</summary>
    public readonly List<object> Models = [];

    public bool IsSettings => Layout.Settings.Length > 0;
    public string KeyColumn => IsSettings ? SettingName : Layout.Columns[0].Name;
    IEnumerable<string> ColumnNames => IsSettings ? [SettingName, SettingValue] : Layout.Columns.Select(c => c.Name);

    public int Count => cells.Count;
    public string Cell(int place, int column) => cells[place][column];

    /// <summary>The keys in file order; an empty key cell of a number counts as 0.</summary>
    public IEnumerable<string> Keys => cells.Select(c => c[0] == "" && Layout.KeyKind == typeof(int) ? "0" : c[0]);

    /// <summary>The source line of the row at this place.</summary>
    public int Line(int place) => lines[place];

    /// <summary>A mistake in the row at this place, or in its cell of this column.</summary>
    public Problem Mistake(int place, string text, string column = "") =>
        new(File, lines[place], text) { SharedLine = sharedLines[place].GetValueOrDefault(column) };

    public void CheckColumns(SourceTable source, List<Problem> problems)
    {
        foreach (var (name, line) in source.Columns.Where(c => !c.Name.StartsWith('$') && !ColumnNames.Contains(c.Name)))
            problems.Add(new(File, line, $"{Row.Name} has no column {name}"));
    }

    public void Add(List<SourceRow> rows, List<Problem> problems)
    {
        if (IsSettings) AddSettings(rows, problems);
        else foreach (var source in rows) Add(source, problems);
    }

    void Add(SourceRow source, List<Problem> problems)
    {
        var model = Activator.CreateInstance(Row);
        cells.Add(Array.ConvertAll(Layout.Columns, c => source[c.Name]));
        lines.Add(source.Line);
        sharedLines.Add(source.SharedLines);
        Models.Add(model);
        foreach (var column in Layout.Columns)
            if (source[column.Name] is not "" and var text) Try(text, column, problems, cell => column.Set(model, cell));
            else if (column.Field.IsDefined(typeof(NeededAttribute))) problems.Add(Mistake(Count - 1, $"{column.Name} is empty", column.Name));
    }

    /// <summary>Settings that the source does not name are written with the value that they have in code.</summary>
    void AddSettings(List<SourceRow> rows, List<Problem> problems)
    {
        foreach (var setting in Layout.Settings)
        {
            var source = rows.FindLast(r => r[SettingName] == setting.Name);
            var value = source?[SettingValue] ?? Text(setting.Field.GetValue(null));
            cells.Add([setting.Name, value]);
            lines.Add(source?.Line ?? 0);
            sharedLines.Add([]);
            Try(value, setting, problems, cell => TableColumn.Parse(cell, setting.Kind));
        }
        foreach (var row in rows.Where(r => !Layout.Settings.Any(s => s.Name == r[SettingName])))
            problems.Add(new(File, row.Line, $"{Row.Name} has no setting {row[SettingName]}"));
    }

    /// <summary>For a cell of the row that was added last.</summary>
    void Try(string cell, TableColumn column, List<Problem> problems, Action<string> read)
    {
        try { read(cell); }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            problems.Add(Mistake(Count - 1, $"{column.Name} holds \"{cell}\", which is no {column.Kind.Name}", column.Name));
        }
    }

    static string Text(object value) => value is Array list
        ? string.Join(TableLayout.ListSeparator, list.Cast<object>().Select(Text))
        : Convert.ToString(value, CultureInfo.InvariantCulture);

    /// <summary>The shipped text. Above the rows stand their names and kinds, and three lines that are free.</summary>
    public string Text()
    {
        var text = new StringBuilder();
        text.AppendJoin('\t', ColumnNames).Append('\n');
        text.AppendJoin('\t', Layout.Columns.Select(c => c.Kind.Name)).Append('\n');
        text.Append('\n', TableLayout.HeaderRows - 2);
        foreach (var row in cells) text.AppendJoin('\t', row).Append('\n');
        return text.ToString();
    }
}
