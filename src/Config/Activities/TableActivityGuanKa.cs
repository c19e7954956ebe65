namespace Table;

public class TableActivityGuanKaDao : DaoBase<TableActivityGuanKa>;

/// <summary>The sea-chapter pass, one row per step, with a free track and a paid track.</summary>
public class TableActivityGuanKa
{
    public int id, isLandNum;
    public string CommonItem, SpcialItem, SpcialItem2;
}
