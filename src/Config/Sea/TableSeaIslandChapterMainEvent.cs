namespace Table;

public class TableSeaIslandChapterMainEventDao : DaoBase<TableSeaIslandChapterMainEvent>;

/// <summary>The islands of a chapter, the master's among them.</summary>
[SharedKey]
public class TableSeaIslandChapterMainEvent
{
    [Refers<TableSeaChapter>] public int chapterID;
    public int islandFuncID, eventType;
    [Refers<TableSeaIslandFightEvent>] public int eventID;
    public bool isBossIsland;
    public int unlockLevel;
}
