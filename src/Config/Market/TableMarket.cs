namespace Table;

public class TableMarketDao : DaoBase<TableMarket>;

/// <summary>The goods of the market, draws and boxes, one row per good.</summary>
public class TableMarket
{
    public int id;
    public string name, desc;
    public int commodityType;
    [Refers<TableItems>] public int batchItemId;
    public int totalCount;
    [Refers<TableItems>] public int[] costId;
    public int[] costNum, costNumByTan;
    [Refers<TableItems>] public int[] awardIdList;
    public int[] awardNumList;
    [Refers<TableItems>] public int[] firstAwardIdList;
    public int[] firstAwardNumList;
    public string dailyGoldConsumeList;
}
