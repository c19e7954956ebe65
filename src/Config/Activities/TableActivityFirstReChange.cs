namespace Table;

public class TableActivityFirstReChangeDao : DaoBase<TableActivityFirstReChange>;

/// <summary>What the first purchase brings, over three days.</summary>
public class TableActivityFirstReChange
{
    public int id, CostNum;
    public string CarName;
    [Refers<TablePerson>] public int PersonID;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems2;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems3;
    [Refers<TableCommodityCode>("[^&]+")] public string[] CommodityCode;
}
