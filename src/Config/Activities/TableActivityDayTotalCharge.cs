namespace Table;

public class TableActivityDayTotalChargeDao : DaoBase<TableActivityDayTotalCharge>;

/// <summary>The tiers of the daily cumulative charge.</summary>
public class TableActivityDayTotalCharge
{
    public int id, MoneyNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItem;
    public int IconId;
}
