namespace Table;

public class TableCommodityCodeDao : DaoBase<TableCommodityCode>;

/// <summary>The charge products by product code.</summary>
public class TableCommodityCode
{
    public string CommodityCode, Name, desc;
}
