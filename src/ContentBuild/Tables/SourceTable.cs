using System.Text.RegularExpressions;

namespace Yunfan.ContentBuild;

/// <summary>
/// A table as people edit it: tab-separated text whose first line names the columns that are used, in any order. A later line that
/// begins with the same column names them anew, so that each group of rows shows only what it needs.
/// "rank=3", among the names or on lines below them, gives the cell for rows that have none of their own; where even the first
/// column has one, no row needs to be written at all.
/// Blank lines and lines that begin with # are for the reader's eye. A column whose name begins with $ is a helper for formulas only.
/// </summary>
public sealed partial class SourceTable
{
    [GeneratedRegex(@"^(\$?\w+(?:\.\d+)?)(?:=(.*))?$")] private static partial Regex Head();

    public readonly string File;
    public readonly List<SourceRow> Rows = [];

    /// <summary>Every column that is named, with the line that names it.</summary>
    public readonly List<(string Name, int Line)> Columns = [];

    public SourceTable(string file, string text, List<Problem> problems)
    {
        File = file;
        List<(string Name, string StandIn, int Line)> columns = [];
        int number = 0, head = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            if (line.Trim() == "" || line[0] == '#') continue;
            var cells = Array.ConvertAll(line.Split('\t'), c => c.Trim());
            var first = Head().Match(cells[0]);
            bool namesAnew = columns.Count == 0 || first.Groups[1].Value == columns[0].Name;
            if (namesAnew) EndGroup();
            if (namesAnew || first.Groups[2].Success)
            {
                if (namesAnew) (head, columns) = (number, []);
                foreach (var column in cells.Select(cell => Column(cell, number)))
                {
                    if (columns.Exists(c => c.Name == column.Name)) problems.Add(new(file, number, $"{column.Name} is named twice"));
                    columns.Add(column);
                    Columns.Add((column.Name, number));
                }
            }
            else if (cells.Length > columns.Count) problems.Add(new(file, number, $"{cells.Length} cells under {columns.Count} columns"));
            else Add(number, cells);
        }
        EndGroup();

        void EndGroup()
        {
            if (columns.Count > 0 && columns[0].StandIn != "" && !Rows.Any(r => r.Line > head)) Add(head, []);
        }

        void Add(int line, string[] cells)
        {
            var row = new SourceRow(line, [], []);
            foreach (var (i, column) in columns.Index())
            {
                bool own = i < cells.Length && cells[i] != "";
                row.Cells[column.Name] = own ? cells[i] : column.StandIn;
                if (!own && column.StandIn != "") row.SharedLines[column.Name] = column.Line;
            }
            Rows.Add(row);
        }
    }

    static (string Name, string StandIn, int Line) Column(string cell, int line) =>
        Head().Match(cell) is { Success: true } head ? (head.Groups[1].Value, head.Groups[2].Value, line) : (cell, "", line);
}

/// <summary>A row's cells by column name, the line that they came from, and the lines of those cells that serve other rows, too.</summary>
public sealed record SourceRow(int Line, Dictionary<string, string> Cells, Dictionary<string, int> SharedLines)
{
    public string this[string column] => Cells.GetValueOrDefault(column, "");
    public SourceRow With(string column, string cell) => this with { Cells = new(Cells) { [column] = cell } };
}
