namespace Table;

public class TableTradePortLevelDao : DaoBase<TableTradePortLevel>;

/// <summary>The experience of each port level.</summary>
public class TableTradePortLevel
{
    public int level, exp;
}
