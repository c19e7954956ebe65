namespace Table;

public class TableActivityVIPChargeDiamondDao : DaoBase<TableActivityVIPChargeDiamond>;

/// <summary>The diamond charge offers of the VIP and recharge pages.</summary>
public class TableActivityVIPChargeDiamond
{
    public int id, itemType;
    public string titleName, CostNum;
    public int Cost, AddExp, BaseDiamondNum, AddDiamondNum, AddRate, iconId, bgId, discount, disOrSuperValue;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
