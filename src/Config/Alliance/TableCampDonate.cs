namespace Table;

public class TableCampDonateDao : DaoBase<TableCampDonate>;

/// <summary>The ways to give to the alliance.</summary>
public class TableCampDonate
{
    public int id;
    public string name;
    public int quality;
    [Refers<TableItems>] public int iconId;
    public int devoteValue, unionFund;
    [Refers<TableItems>(KeysIn.First)] public int[] cost;
    public int count;
}
