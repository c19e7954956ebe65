namespace Table;

public class TableActivityDayFirstChargeDao : DaoBase<TableActivityDayFirstCharge>;

/// <summary>Three small packs a day, one row per activity; the page opens on row 801 and then follows the server.</summary>
public class TableActivityDayFirstCharge
{
    public int id, Gift1CostNum, Gift1LimitNum;
    [Refers<TableItems>(KeysIn.First)] public int[] otherItem1;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift1RewardItem;
    public int Gift2CostNum, Gift2LimitNum;
    [Refers<TableItems>(KeysIn.First)] public int[] otherItem2;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift2RewardItem;
    public int Gift3CostNum, Gift3LimitNum;
    [Refers<TableItems>(KeysIn.First)] public int[] otherItem3;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift3RewardItem;
}
