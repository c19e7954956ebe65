namespace Table;

public class TableSoundResDao : DaoBase<TableSoundRes>;

/// <summary>The sounds by number, with their kind and loudness.</summary>
public class TableSoundRes
{
    public int id;
    [Refers<TableResource>] public int resourceID;
    public int type;
    public float volume, enterIn, enterOut, delayTime;
    public int loop;
    public float loopTime;
}
