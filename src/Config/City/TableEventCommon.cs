namespace Table;

public class TableEventCommonDao : DaoBase<TableEventCommon>;

/// <summary>The thresholds of the city carnival.</summary>
public class TableEventCommon
{
    public int id, happyLimit, happyCost;
}
