namespace Table;

public class TableMTBuffEffectDao : DaoBase<TableMTBuffEffect>;

/// <summary>One row per effect that a passive skill's buff puts on stones and units.</summary>
public class TableMTBuffEffect
{
    public int id;
    public bool waitTargetActive;
    public static readonly List<int> StatMagicIDIndex = [1, 2, 3, 4];
    [Columns(2, 3, 4, 5), Refers<TableMTMagic>] public int[] StatMagicID = new int[4];
    public int GetStatMagicID(int key) => StatMagicIDIndex.Pick(StatMagicID, key);
    public int bulletBeginType;
    public string bulletBeginParam;
    [Refers<TableMTBullet>] public int bulletID;
    public bool newSpItemFlyEffect;
}
