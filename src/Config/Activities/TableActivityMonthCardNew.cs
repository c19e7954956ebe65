namespace Table;

public class TableActivityMonthCardNewDao : DaoBase<TableActivityMonthCardNew>;

/// <summary>The card offers of the activity lists and the card pages, with the product code of their charge.</summary>
public class TableActivityMonthCardNew
{
    public int id;
    public string Name;
    public int CostNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int Cardtype;
    [Refers<TableItems>(KeysIn.Pairs)] public string OtherItem;
    public int UseDay;
    public string Attribute1, Attribute2;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
