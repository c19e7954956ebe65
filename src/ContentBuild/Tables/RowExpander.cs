using System.Globalization;
using System.Text.RegularExpressions;

namespace Yunfan.ContentBuild;

/// <summary>
/// Turns one source row into the rows it stands for.
/// <list type="bullet">
/// <item>a cell "1..60" repeats the row for each number</item>
/// <item>a cell "@TableX" repeats the row for each row of that table: the cell becomes its key, and formulas can name "TableX.column"</item>
/// <item>"{...}" anywhere in a cell is a formula over the row's columns, or just a column's text. "{...:0.0}" sets the decimals,
/// "{...:low|middle|high}" picks a text by number, or a column's text by its name, "{...:low|$high}". "$row" is the row's place in
/// the table, from 1. A number in braces is a place for the game to fill in, and stays</item>
/// </list>
/// </summary>
public sealed partial class RowExpander(Func<string, List<SourceRow>> otherTable)
{
    [GeneratedRegex(@"^(\d+)\.\.(\d+)$")] private static partial Regex Span();
    [GeneratedRegex(@"\{(?!\d+\})([^{}:]+)(?::([^{}]+))?\}")] private static partial Regex Braces();

    /// <summary>The cell under which every finished row keeps its key, whatever its column is called.</summary>
    public const string Key = "$key";

    public void Expand(SourceRow row, string keyColumn, List<SourceRow> rows)
    {
        foreach (var repeated in Repeat(row))
        {
            var numbered = repeated.With("$row", Text(rows.Count + 1, ""));
            var filled = row with { Cells = row.Cells.Keys.ToDictionary(c => c, c => Fill(numbered, c, 0)) };
            rows.Add(filled.With(Key, filled[keyColumn]));
        }
    }

    IEnumerable<SourceRow> Repeat(SourceRow row)
    {
        foreach (var (column, cell) in row.Cells)
        {
            if (Span().Match(cell) is { Success: true } span)
            {
                int first = Int(span.Groups[1].Value), last = Int(span.Groups[2].Value);
                if (last < first) throw new FormatException($"{cell} counts backwards");
                return Enumerable.Range(first, last - first + 1).SelectMany(n => Repeat(row.With(column, Text(n, ""))));
            }
            if (cell.StartsWith('@')) return otherTable(cell[1..]).SelectMany(other => Repeat(Joined(row, column, cell[1..], other)));
        }
        return [row];
    }

    static SourceRow Joined(SourceRow row, string column, string table, SourceRow other)
    {
        var joined = row.With(column, other[Key]);
        foreach (var (name, cell) in other.Cells) joined.Cells[$"{table}.{name}"] = cell;
        return joined;
    }

    static string Fill(SourceRow row, string column, int depth)
    {
        if (depth > 20) throw new FormatException($"{column} is made of itself");
        if (!row.Cells.TryGetValue(column, out var cell)) throw new FormatException($"there is no column {column} here");
        try { return Braces().Replace(cell, Reckon); }
        catch (FormatException e) when (e is not CellException) { throw new CellException(column, e.Message); }

        string Reckon(Match braces)
        {
            var (formula, form) = (braces.Groups[1].Value.Trim(), braces.Groups[2].Value);
            if (form == "" && row.Cells.ContainsKey(formula)) return Fill(row, formula, depth + 1);
            var value = new Formula(formula, name => Number(Fill(row, name, depth + 1))).Value();
            if (!form.Contains('|')) return Text(value, form);
            var text = Pick(form.Split('|'), value);
            return text.StartsWith('$') ? Fill(row, text, depth + 1) : text;
        }
    }

    static string Pick(string[] texts, double number) =>
        number >= 1 && number <= texts.Length ? texts[(int)number - 1] : throw new FormatException($"there is no text {number} of {texts.Length}");

    static double Number(string cell) =>
        cell == "" ? 0
        : double.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : throw new FormatException($"\"{cell}\" is no number to reckon with");
    static int Int(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    static string Text(double value, string decimals) =>
        Math.Round(value, decimals.Contains('.') ? decimals.Length - decimals.IndexOf('.') - 1 : 0, MidpointRounding.AwayFromZero)
            .ToString(decimals == "" ? "0" : decimals, CultureInfo.InvariantCulture);
}

/// <summary>A formula that cannot be reckoned, with the column in which it stands.</summary>
sealed class CellException(string column, string message) : FormatException(message)
{
    public string Column => column;
}
