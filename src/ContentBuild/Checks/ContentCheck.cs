namespace Yunfan.ContentBuild;

/// <summary>All rules between rows and tables that the game relies on and no type can express.</summary>
public static class ContentCheck
{
    public static void Run(string sourceFolder, List<BuiltTable> tables, List<Problem> problems)
    {
        // A row that could not be read is missed by every rule that needs it: its own line would be lost among theirs.
        if (problems.Count == 0)
        {
            var set = new TableSet(tables, problems);
            Check.Run(set, problems);
            ConfigCheck.Run(sourceFolder, set, problems);
        }
        WordCheck.Run(sourceFolder, problems);

        // Rows that came from one line have its mistakes in common, and so have those that share a cell.
        var told = problems.Distinct().GroupBy(static p => p.SharedLine > 0 ? p with { Line = p.SharedLine } : p)
            .Select(static same => same.Count() > 1 ? same.Key : same.First()).ToList();
        problems.Clear();
        problems.AddRange(told);
    }
}
