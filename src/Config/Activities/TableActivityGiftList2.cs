namespace Table;

public class TableActivityGiftList2Dao : DaoBase<TableActivityGiftList2>;

/// <summary>The gift packs of the gift-list activity, one row per activity id.</summary>
public class TableActivityGiftList2
{
    public int id;
    public string GiftName;
    public int CostNum, GiftLimitNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string GiftRewardItem;
    public float[] TimeAreaPos;
    public string BgName;
    public bool isHaveOtherReward;
    public string TipColor;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
