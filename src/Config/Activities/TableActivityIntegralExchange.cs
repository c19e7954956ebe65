namespace Table;

public class TableActivityIntegralExchangeDao : DaoBase<TableActivityIntegralExchange>;

/// <summary>The score shop of the points activity.</summary>
[SharedKey]
public class TableActivityIntegralExchange
{
    public int id, CostScoreNum, LimitNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
}
