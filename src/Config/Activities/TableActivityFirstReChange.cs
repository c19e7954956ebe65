namespace Table;

public class TableActivityFirstReChangeDao : DaoBase<TableActivityFirstReChange>;

/// <summary>The first-charge offer.</summary>
public class TableActivityFirstReChange
{
    public int id, CostNum;
    public string CarName;
    public int PersonID;
    public string RewardItems, RewardItems2, RewardItems3;
    public string[] CommodityCode;
}
