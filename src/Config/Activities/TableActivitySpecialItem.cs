namespace Table;

public class TableActivitySpecialItemDao : DaoBase<TableActivitySpecialItem>;

public class TableActivitySpecialItem
{
    public int id, specialId, bigIconId;
    public int[] showItemId, showItemNum, showWorth;
    public int totalCount, showMoney;
}
