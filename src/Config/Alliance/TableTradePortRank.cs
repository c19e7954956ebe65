namespace Table;

public class TableTradePortRankDao : DaoBase<TableTradePortRank>;

/// <summary>The voyages of the trade port.</summary>
public class TableTradePortRank
{
    public int Id;
    public string taskName, taskDesc;
    public int taskTime;
    public string taskName1;
    [Refers<TableItems>] public int consumeIcon;
    public int consumeNum;
    [Refers<TableItems>] public int taskRefreshId;
    public int taskRefreshNum;
    [Refers<TableItems>] public int quickIcon;
    public int tradeItemNum;
}
