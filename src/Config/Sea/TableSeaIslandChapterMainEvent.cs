namespace Table;

public class TableSeaIslandChapterMainEventDao : DaoBase<TableSeaIslandChapterMainEvent>;

/// <summary>One row per island event of a chapter, so several rows share a chapterID.</summary>
[SharedKey]
public class TableSeaIslandChapterMainEvent
{
    [Refers<TableSeaChapter>] public int chapterID;
    public int islandFuncID, eventType;
    [Refers<TableSeaIslandFightEvent>] public int eventID;
    public bool isBossIsland;
    public int unlockLevel;
}
