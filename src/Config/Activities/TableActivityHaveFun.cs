namespace Table;

public class TableActivityHaveFunDao : DaoBase<TableActivityHaveFun>;

/// <summary>The daily login pass, one row per day, with a free and a paid track.</summary>
public class TableActivityHaveFun
{
    public int id;
    public string DayNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string CommonItem;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpcialItem;
}
