namespace Table;

public class TableActivityPerDayGiftNewLisDao : DaoBase<TableActivityPerDayGiftNewLis>;

/// <summary>The daily gift packs.</summary>
[SharedKey]
public class TableActivityPerDayGiftNewLis
{
    public int id, index;
    public string GiftName;
    public int Price, ValueNum, Rate;
    public string SpecialItem, RewardItems;
    public int Icon;
    public string CommodityCode;
}
