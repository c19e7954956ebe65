namespace Table;

public class TableTradePortRankDao : DaoBase<TableTradePortRank>;

/// <summary>One row per voyage task.</summary>
public class TableTradePortRank
{
    public int Id;
    public string taskName, taskDesc;
    public int taskTime;
    public string taskName1;
    public int consumeIcon, consumeNum, taskRefreshId, taskRefreshNum, quickIcon, tradeItemNum;
}
