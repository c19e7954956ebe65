namespace Table;

public class TableSeaIslandFightEventDao : DaoBase<TableSeaIslandFightEvent>;

/// <summary>An island as an enemy: its battle, its look, and what it leaves.</summary>
public class TableSeaIslandFightEvent
{
    public int eventID;
    [Refers<TableMTDungeon>] public int dungeonID;
    [Refers<TableSeaIslandImage>] public int facadeID;
    /// <summary>What the island leaves on the water; the first is its special award.</summary>
    [Refers<TableItems>(KeysIn.Pairs)] public string drops;
}
