namespace Table;

public class TablePageDao : DaoBase<TablePage>;

/// <summary>The pages of the game by name, with the layer they stand on and how they come and go.</summary>
public class TablePage
{
    public string id;
    [Refers<TableResource>] public int ResourceID;
    public string ObjectCtrl;
    public bool dontDestroy;
    [Refers<TableUILayer>] public int layer;
    public int pileType, pileMutexed;
    public bool changeStateClose, isCloseAni, isTemporaryPage, dontCloseWhenClear;
    public int showStyle, reportID;
    public float PosZ;
}
