namespace Table;

public class TableActivityConstantChargeDao : DaoBase<TableActivityConstantCharge>;

/// <summary>The reward tiers of the continuous-charge activity.</summary>
public class TableActivityConstantCharge
{
    public int id;
    public string Name;
    public int NeedMoney;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
}
