namespace Table;

public class TableProphetSummonsDao : DaoBase<TableProphetSummons>;

/// <summary>What the prophet's draws cost, by pool and size.</summary>
[SharedKey]
public class TableProphetSummons
{
    public int id, teamId;
    [Refers<TableItems>(KeysIn.Pairs)] public string consume;
}
