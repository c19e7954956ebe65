namespace Table;

public class TableActivityDiamondReturnDao : DaoBase<TableActivityDiamondReturn>;

/// <summary>The diamond-return offers, all listed as tabs on one page, sorted by whether they are bought and claimed.</summary>
public class TableActivityDiamondReturn
{
    public int id;
    public string Name;
    public int CostDiamondNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItem;
    public int VipLevelLimit, ReturnDiamondNum, IconId;
}
