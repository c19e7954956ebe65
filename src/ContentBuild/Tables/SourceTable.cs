namespace Yunfan.ContentBuild;

/// <summary>
/// A table as people edit it: tab-separated text whose first line names the columns that are used, in any order. Blank lines and
/// lines that begin with # are for the reader's eye. A column whose name begins with $ is a helper for formulas only.
/// A row that begins with * is no row: its cells stand in for the empty cells of the rows below it, up to the next such line.
/// </summary>
public sealed class SourceTable
{
    public readonly string File;
    public readonly string[] Columns = [];
    public readonly List<SourceRow> Rows = [];

    public SourceTable(string file, string text, List<Problem> problems)
    {
        File = file;
        string[] standIns = [];
        int number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            if (line.Trim() == "" || line[0] == '#') continue;
            var cells = Array.ConvertAll(line.Split('\t'), c => c.Trim());
            if (Columns.Length == 0)
            {
                Columns = cells;
                continue;
            }
            if (cells.Length > Columns.Length) problems.Add(new(file, number, $"{cells.Length} cells under {Columns.Length} columns"));
            else if (cells[0] == "*") standIns = cells;
            else Rows.Add(new(number, Enumerable.Range(0, Columns.Length).ToDictionary(i => Columns[i], i => Cell(i))));

            string Cell(int i) => i < cells.Length && cells[i] != "" ? cells[i] : i > 0 && i < standIns.Length ? standIns[i] : "";
        }
    }
}

/// <summary>A row's cells by column name, and the line that they came from.</summary>
public sealed record SourceRow(int Line, Dictionary<string, string> Cells)
{
    public string this[string column] => Cells.GetValueOrDefault(column, "");
    public SourceRow With(string column, string cell) => new(Line, new(Cells) { [column] = cell });
}
