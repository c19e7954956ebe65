namespace Table;

public class TableCampDonateGiftsDao : DaoBase<TableCampDonateGifts>;

/// <summary>Chests that open by all that members gave in a day.</summary>
public class TableCampDonateGifts
{
    public int id, needDonateValue;
    [Refers<TableItems>(KeysIn.Pairs)] public string gifts;
}
