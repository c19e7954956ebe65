namespace Table;

public class TablePersonResolveDao : DaoBase<TablePersonResolve>;

/// <summary>What letting a hero go gives, by first star.</summary>
public class TablePersonResolve
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewardList;
}
