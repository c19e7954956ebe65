namespace Table;

public class TableMarketDao : DaoBase<TableMarket>;

/// <summary>The goods of the market, draws and boxes, one row per good.</summary>
public class TableMarket
{
    public int id;
    public string name, desc;
    public int commodityType, batchItemId, totalCount;
    public int[] costId, costNum, costNumByTan, awardIdList, awardNumList, firstAwardIdList, firstAwardNumList;
    public string dailyGoldConsumeList;
}
