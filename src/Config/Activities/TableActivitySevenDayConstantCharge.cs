namespace Table;

public class TableActivitySevenDayConstantChargeDao : DaoBase<TableActivitySevenDayConstantCharge>;

/// <summary>The days of the seven-day consecutive charge.</summary>
public class TableActivitySevenDayConstantCharge
{
    public int id, NeedMoney;
    public string SpecialItems, RewardItems;
    public int DiamondNum;
}
