namespace Yunfan.Rules;

/// <summary>The chapters of the sea, as both sides read them from the tables.</summary>
public static class SeaRules
{
    /// <summary>A chapter's islands; the boss is one of them.</summary>
    public static List<TableSeaIslandChapterMainEvent> Islands(int chapter) =>
        TableDataManager.GetAll<TableSeaIslandChapterMainEvent>().FindAll(island => island.chapterID == chapter);

    public static TableSeaIslandFightEvent Fight(this TableSeaIslandChapterMainEvent island) =>
        TableDataManager.GetById<TableSeaIslandFightEvent>(island.eventID);

    /// <summary>A chapter's chests, in the order in which they open.</summary>
    public static List<TableSeaChapterChest> Chests(int chapter) =>
        TableDataManager.GetAll<TableSeaChapterChest>().FindAll(chest => chest.chapter == chapter);

    /// <summary>The player's level that a chapter asks for. It stands in the row of its boss.</summary>
    public static int UnlockLevel(int chapter)
    {
        foreach (var island in TableDataManager.GetAll<TableSeaIslandChapterMainEvent>())
            if (island.chapterID == chapter && island.isBossIsland) return island.unlockLevel;
        return 0;
    }

    /// <summary>The chapter that a player may sail in: a newly opened one waits until he has its level.</summary>
    public static int PlayableChapter(int opened, int level) => opened > 1 && level < UnlockLevel(opened) ? opened - 1 : opened;

    /// <summary>The table tells a chapter's tax for so many seconds.</summary>
    public const int TaxSeconds = 100;

    /// <summary>So many minutes of income come at once with a quick tax.</summary>
    public const int QuickTaxMinutes = 120;

    /// <summary>What the tax brings in a minute.</summary>
    public static IEnumerable<(int Item, double Count)> Tax(int chaptersCleared, float bonusPercent) =>
        ItemList.Parse(TableDataManager.GetById<TableSeaChapter>(chaptersCleared, false)?.revenueAward)
            .Select(item => (item.Item, item.Count * 60d / TaxSeconds * (1 + bonusPercent / 100d)));

    /// <summary>The last island that was beaten, as the sea's ranking counts it: 100 x its chapter and its number. 0 for none.</summary>
    public static int Progress(int chapter, int beaten)
    {
        if (beaten > 0) return chapter * 100 + beaten;
        return chapter > 1 ? (chapter - 1) * 100 + Chests(chapter - 1)[^1].doneTimes : 0;
    }

    public static TableSeaChapterWeather Weather(int chapter) =>
        TableDataManager.GetById<TableSeaChapterWeather>(TableDataManager.GetById<TableSeaChapter>(chapter, false)?.weather ?? 0, false);

    /// <summary>What a chapter lends to the heroes who fight there; null for nothing.</summary>
    public static RuleSeaBuff Buff(int chapter) => TableDataManager.GetById<RuleSeaBuff>(chapter, false);

    /// <summary>The row that holds the gifts of a kind of fog event. Each boss has a row of his own, by his cell of the map.</summary>
    public static TableSCPoint FogPoint(fog_eventType type, int cell)
    {
        const int Islands = 100_000, Bosses = 301_000, Events = 400_000, Kind = 1000;
        if (type == fog_eventType.FogEventBoss) return TableDataManager.GetById<TableSCPoint>(Bosses + cell, false);
        int first = type == fog_eventType.FogEventNpcFight ? Islands : Events + (int)type * Kind;
        return TableDataManager.GetAll<TableSCPoint>().Find(point => point.id >= first && point.id < first + Kind);
    }

    /// <summary>What is left of a flagship's strength, in hundredths of a percent, when these escorts are sunk.</summary>
    public static int FlagshipStrength(IEnumerable<TableSeaRoverShip> sunk) => 10_000 - sunk.Sum(static ship => ship.addtion);
}
