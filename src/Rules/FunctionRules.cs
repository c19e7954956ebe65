namespace Yunfan.Rules;

/// <summary>Functions of the game that open on the way.</summary>
public static class FunctionRules
{
    /// <summary>What opens a function, in the words that refuse it until then; null for one that no table knows.</summary>
    public static string TextOfOpener(int function) =>
        TableDataManager.GetById<TableOpenFunc>(function, false) is { } row ? string.Format(row.tips, OpenerOf(function)?.desc) : null;

    /// <summary>The main task that opens a function, or the one that it comes with.</summary>
    static TableTaskMain OpenerOf(int function) =>
        TableDataManager.GetAll<TableTaskMain>().Find(task => task.openFuncID == function)
        ?? (TableDataManager.GetById<RuleFunction>(function, false) is { with: > 0 } rule ? OpenerOf(rule.with) : null);
}
