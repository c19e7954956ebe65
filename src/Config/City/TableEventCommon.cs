namespace Table;

public class TableEventCommonDao : DaoBase<TableEventCommon>;

/// <summary>From when on the city feasts.</summary>
public class TableEventCommon
{
    public int id, happyLimit, happyCost;
}
