namespace Table;

public class TableProphetSummonsDao : DaoBase<TableProphetSummons>;

/// <summary>Costs of the prophet draws.</summary>
[SharedKey]
public class TableProphetSummons
{
    public int id, teamId;
    [Refers<TableItems>(KeysIn.Pairs)] public string consume;
}
