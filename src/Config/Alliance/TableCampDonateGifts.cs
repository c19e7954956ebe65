namespace Table;

public class TableCampDonateGiftsDao : DaoBase<TableCampDonateGifts>;

/// <summary>The donation chests opened by total donation.</summary>
public class TableCampDonateGifts
{
    public int id, needDonateValue;
    [Refers<TableItems>(KeysIn.Pairs)] public string gifts;
}
