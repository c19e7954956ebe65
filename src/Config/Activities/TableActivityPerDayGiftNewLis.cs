namespace Table;

public class TableActivityPerDayGiftNewLisDao : DaoBase<TableActivityPerDayGiftNewLis>;

/// <summary>The daily gift packs.</summary>
[SharedKey]
public class TableActivityPerDayGiftNewLis
{
    public int id, index;
    public string GiftName;
    public int Price, ValueNum, Rate;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpecialItem;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int Icon;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
