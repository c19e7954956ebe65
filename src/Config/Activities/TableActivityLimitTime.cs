namespace Table;

public class TableActivityLimitTimeDao : DaoBase<TableActivityLimitTime>;

/// <summary>The limited-time offers, one row per activity id.</summary>
public class TableActivityLimitTime
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems;
    public int[] SpecialItem;
    public int DiscountNum, GiftValue, BarType, LimitNum, CarID, PersonID;
}
