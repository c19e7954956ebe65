namespace Table;

public class TableActivityMonthCardDao : DaoBase<TableActivityMonthCard>;

/// <summary>The month-card offers of the card panel, one row per card.</summary>
public class TableActivityMonthCard
{
    public int id;
    public string Name;
    public int CostNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int Cardtype;
    public string OtherItem;
    public int UseDay;
    public string Attribute1, Attribute2, Attribute3;
}
