namespace Table;

public class TableActivitySevenDayConstantChargeDao : DaoBase<TableActivitySevenDayConstantCharge>;

/// <summary>The days of the seven-day consecutive charge.</summary>
public class TableActivitySevenDayConstantCharge
{
    public int id, NeedMoney;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpecialItems;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int DiamondNum;
}
