namespace Table;

public class TableActivityKaifuHappyCheapGiftDao : DaoBase<TableActivityKaifuHappyCheapGift>;

/// <summary>The per-day cheap gifts, one row per activity id, with four gifts.</summary>
public class TableActivityKaifuHappyCheapGift
{
    public int id;
    public string Gift1Name;
    public int Gift1CostNum, Gift1LimitNum, DiamondNum1;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift1RewardItem;
    public string Gift2Name;
    public int Gift2CostNum, Gift2LimitNum, DiamondNum2;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift2RewardItem;
    public string Gift3Name;
    public int Gift3CostNum, Gift3LimitNum, DiamondNum3;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift3RewardItem;
    public string Gift4Name;
    public int Gift4CostNum, Gift4LimitNum, DiamondNum4;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift4RewardItem;
}
