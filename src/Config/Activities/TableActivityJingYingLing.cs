namespace Table;

public class TableActivityJingYingLingDao : DaoBase<TableActivityJingYingLing>;

/// <summary>The elite pass, one row per step, with a free and a paid track.</summary>
public class TableActivityJingYingLing
{
    public int id, HuoYueDu;
    [Refers<TableItems>(KeysIn.Pairs)] public string CommonItem;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpcialItem;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpcialItem2;
}
