namespace Table;

public class TableSeaIslandFightEventDao : DaoBase<TableSeaIslandFightEvent>;

/// <summary>The dungeon that a fight event starts.</summary>
public class TableSeaIslandFightEvent
{
    public int eventID;
    [Refers<TableMTDungeon>] public int dungeonID;
}
