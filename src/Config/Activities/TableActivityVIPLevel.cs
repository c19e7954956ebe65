namespace Table;

public class TableActivityVIPLevelDao : DaoBase<TableActivityVIPLevel>;

/// <summary>The VIP levels with the experience they need, their gift and their attribute text.</summary>
public class TableActivityVIPLevel
{
    public int id, NeedExp;
    [Refers<TableItems>(KeysIn.Pairs)] public string LimitGift;
    public string ItemName;
    public int ItemType, ItemId;
    public float[] ItemScale, ItemPos;
    public int BgIndex;
    public string Attributes;
}
