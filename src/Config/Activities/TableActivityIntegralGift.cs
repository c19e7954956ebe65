namespace Table;

public class TableActivityIntegralGiftDao : DaoBase<TableActivityIntegralGift>;

/// <summary>The gift packs of the points activity.</summary>
[SharedKey]
public class TableActivityIntegralGift
{
    public int id, CostMoneyNum, CostDiamondNum, LimitNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
}
