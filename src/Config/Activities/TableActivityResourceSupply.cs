namespace Table;

public class TableActivityResourceSupplyDao : DaoBase<TableActivityResourceSupply>;

/// <summary>The resource supply packs.</summary>
public class TableActivityResourceSupply
{
    public int id;
    public string Name;
    public int CostNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int LimitNum;
    public string Des;
    public int BgTag, Rate;
    [Refers<TableCommodityCode>(".+")] public string CommodityCode;
}
