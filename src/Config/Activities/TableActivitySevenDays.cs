namespace Table;

public class TableActivitySevenDaysDao : DaoBase<TableActivitySevenDays>;

/// <summary>The days of the seven-day page.</summary>
public class TableActivitySevenDays
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string FirstItem;
}
