namespace Table;

public class TableActivityGuanKaDao : DaoBase<TableActivityGuanKa>;

/// <summary>The sea-chapter pass, one row per step, with a free track and a paid track.</summary>
public class TableActivityGuanKa
{
    public int id, isLandNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string CommonItem;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpcialItem;
    [Refers<TableItems>(KeysIn.Pairs)] public string SpcialItem2;
}
