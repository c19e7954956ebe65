namespace Table;

public class TableActivitySevenDayConstantChargeDao : DaoBase<TableActivitySevenDayConstantCharge>;

/// <summary>Presents for each day with a payment; the days need not follow each other.</summary>
public class TableActivitySevenDayConstantCharge
{
    public int id, NeedMoney;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpecialItems;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int DiamondNum;
}
