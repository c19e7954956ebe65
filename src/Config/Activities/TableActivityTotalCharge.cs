namespace Table;

public class TableActivityTotalChargeDao : DaoBase<TableActivityTotalCharge>;

/// <summary>The accumulated-charge rewards, grouped by Type.</summary>
public class TableActivityTotalCharge
{
    public int id;
    public string Name;
    public int NeedMoney;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int Type, IconId;
}
