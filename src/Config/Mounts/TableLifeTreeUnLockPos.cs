namespace Table;

public class TableLifeTreeUnLockPosDao : DaoBase<TableLifeTreeUnLockPos>;

/// <summary>The cost of unlocking hero slots of the life tree.</summary>
public class TableLifeTreeUnLockPos
{
    public int id;
    [Needed, Refers<TableItems>(KeysIn.First)] public int[] costItem;
    public int costDiamond;
}
