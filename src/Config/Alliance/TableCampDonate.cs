namespace Table;

public class TableCampDonateDao : DaoBase<TableCampDonate>;

/// <summary>The donation kinds.</summary>
public class TableCampDonate
{
    public int id;
    public string name;
    public int quality, iconId, devoteValue, unionFund;
    public int[] cost;
    public int count;
}
