namespace Table;

public class TableActivityLimitTimeDao : DaoBase<TableActivityLimitTime>;

/// <summary>The limited-time offers, one row per activity id.</summary>
public class TableActivityLimitTime
{
    public int id;
    public string Name;
    public int CostNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Refers<TableItems>(KeysIn.First)] public int[] SpecialItem;
    public int DiscountNum, GiftValue, BarType, LimitNum;
    [Refers<TableRide>] public int CarID;
    [Refers<TablePerson>] public int PersonID;
}
