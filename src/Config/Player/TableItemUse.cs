namespace Table;

public class TableItemUseDao : DaoBase<TableItemUse>;

/// <summary>How an item is used.</summary>
public class TableItemUse
{
    public int id;
    public string itemName;
    public int itemId, useUpNum, rideId;
    public string strTitle, strBtn, willGetItem;
    public int[] SelectSecIDs, ItemNumLis;
    public int JumpID;
    public bool isNotShowBagRedpoint;
}
