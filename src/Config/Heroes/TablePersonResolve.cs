namespace Table;

public class TablePersonResolveDao : DaoBase<TablePersonResolve>;

/// <summary>Recycling returns by the hero's initial star.</summary>
public class TablePersonResolve
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewardList;
}
