namespace Table;

public class TableItemUseDao : DaoBase<TableItemUse>;

/// <summary>What using an item gives, and on which page it is used.</summary>
public class TableItemUse
{
    public int id;
    public string itemName;
    [Refers<TableItems>] public int itemId;
    public int useUpNum;
    [Refers<TableRide>] public int rideId;
    public string strTitle, strBtn;
    [Refers<TableItems>(KeysIn.Pairs)] public string willGetItem;
    [Refers<TableItems>] public int[] SelectSecIDs;
    public int[] ItemNumLis;
    [Jump] public int JumpID;
    public bool isNotShowBagRedpoint;
}
