namespace Table;

public class TableActivityTotalChargeDao : DaoBase<TableActivityTotalCharge>;

/// <summary>Presents for all money spent, by cycle.</summary>
public class TableActivityTotalCharge
{
    public int id;
    public string Name;
    public int NeedMoney;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int Type, IconId;
}
