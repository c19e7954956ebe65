namespace Table;

public class TableActivitySpecialItemDao : DaoBase<TableActivitySpecialItem>;

/// <summary>Not in use.</summary>
public class TableActivitySpecialItem
{
    public int id, specialId, bigIconId;
    public int[] showItemId, showItemNum, showWorth;
    public int totalCount, showMoney;
}
