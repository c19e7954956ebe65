namespace Table;

public class TableSoundResDao : DaoBase<TableSoundRes>;

/// <summary>One row per sound.</summary>
public class TableSoundRes
{
    public int id;
    [Refers<TableResource>] public int resourceID;
    public int type;
    public float volume, enterIn, enterOut, delayTime;
    public int loop;
    public float loopTime;
}
