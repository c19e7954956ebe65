namespace Table;

public class TableCommodityCodeDao : DaoBase<TableCommodityCode>;

/// <summary>Everything that is sold for money, by its code.</summary>
public class TableCommodityCode
{
    public string CommodityCode, Name, desc;
}
