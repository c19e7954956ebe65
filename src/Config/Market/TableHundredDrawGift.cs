namespace Table;

public class TableHundredDrawGiftDao : DaoBase<TableHundredDrawGift>;

/// <summary>The levels of the hundred-draw gift item (item 101203), in ascending order of level.</summary>
public class TableHundredDrawGift
{
    public int id, level;
    [Refers<TableItems>(KeysIn.Pairs)] public string itemList;
}
