namespace Table;

public class TableActivityIntegralTargetDao : DaoBase<TableActivityIntegralTarget>;

/// <summary>The targets of the points activity.</summary>
[SharedKey]
public class TableActivityIntegralTarget
{
    public int id;
    public string Name;
    public int index;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Jump] public int jumpId;
    public int doneConditionType;
    public bool isShowProgressWhenZero;
}
