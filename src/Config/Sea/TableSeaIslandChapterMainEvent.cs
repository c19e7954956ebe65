namespace Table;

public class TableSeaIslandChapterMainEventDao : DaoBase<TableSeaIslandChapterMainEvent>;

/// <summary>One row per island event of a chapter, so several rows share a chapterID.</summary>
public class TableSeaIslandChapterMainEvent
{
    public int chapterID, islandFuncID, eventType, eventID;
    public bool isBossIsland;
    public int unlockLevel;
}
