using System.Reflection;
using System.Text.RegularExpressions;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>Follows every column that names rows of another table.</summary>
static class ReferenceCheck
{
    [Rule]
    public static void Run(TableSet set)
    {
        foreach (var table in set.Tables)
            for (int column = 0; column < table.Layout.Columns.Length; column++)
                foreach (var refers in table.Layout.Columns[column].Field.GetCustomAttributes().OfType<IRefers>())
                    Follow(set, table, column, refers);
    }

    static void Follow(TableSet set, BuiltTable table, int column, IRefers refers)
    {
        var (key, name) = (new Regex(refers.Pattern), table.Layout.Columns[column].Name);
        for (int row = 0; row < table.Count; row++)
            foreach (Match match in key.Matches(table.Cell(row, column)))
                if (match.Value != "0" && !set.Has(refers.Table, match.Value))
                    set.Report(table, row, $"{name} names {match.Value}, which {refers.Table.Name} has not", name);
    }
}
