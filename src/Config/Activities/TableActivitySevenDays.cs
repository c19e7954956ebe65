namespace Table;

public class TableActivitySevenDaysDao : DaoBase<TableActivitySevenDays>;

/// <summary>The days of the seven-day page.</summary>
public class TableActivitySevenDays
{
    public int id;
    public string FirstItem;
}
