namespace Table;

public class TableHundredDrawGiftDao : DaoBase<TableHundredDrawGift>;

/// <summary>What the hundred-draw gift holds, by level and rising.</summary>
public class TableHundredDrawGift
{
    public int id, level;
    [Refers<TableItems>(KeysIn.Pairs)] public string itemList;
}
