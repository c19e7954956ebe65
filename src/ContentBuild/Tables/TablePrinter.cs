namespace Yunfan.ContentBuild;

/// <summary>Shows built tables to people who write their sources.</summary>
static class TablePrinter
{
    /// <summary>Prints the named tables whole, or how many rows each table has.</summary>
    public static int Print(string sourceFolder, string[] names)
    {
        var problems = new List<Problem>();
        var tables = TableBuilder.Tables(sourceFolder, problems);
        ContentCheck.Run(sourceFolder, tables, problems);
        foreach (var table in tables)
        {
            if (names.Contains(table.Row.Name)) Console.Write(table.Text());
            else if (names.Length == 0) Console.WriteLine($"{table.Count,6} {table.Row.Name}");
        }
        foreach (var name in names.Except(tables.Select(t => t.Row.Name))) Console.Error.WriteLine($"There is no table {name}");
        foreach (var problem in problems) Console.Error.WriteLine(problem);
        if (names.Length == 0) Console.WriteLine($"{tables.Sum(t => t.Count),6} rows in {tables.Count} tables");
        return problems.Count == 0 ? 0 : 1;
    }
}
