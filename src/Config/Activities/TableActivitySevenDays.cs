namespace Table;

public class TableActivitySevenDaysDao : DaoBase<TableActivitySevenDays>;

/// <summary>Presents for the first seven days.</summary>
public class TableActivitySevenDays
{
    public int id;
    [Refers<TableItems>(KeysIn.Pairs)] public string FirstItem;
}
