namespace Table;

public class TableActivityDiamondReturnDao : DaoBase<TableActivityDiamondReturn>;

/// <summary>Diamonds spent now and returned later.</summary>
public class TableActivityDiamondReturn
{
    public int id;
    public string Name;
    public int CostDiamondNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItem;
    public int VipLevelLimit, ReturnDiamondNum, IconId;
}
