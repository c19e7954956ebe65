namespace Yunfan.Server;

/// <summary>Where a player stands at sea, and how the client is told of it.</summary>
static class Voyage
{
    /// <summary>The chapter in which the player may strike islands.</summary>
    public static int SeaChapter(this Player player) => SeaRules.PlayableChapter(player.State.Sea.Chapter, player.State.Level);

    public static bool HasBeaten(this Player player, TableSeaIslandChapterMainEvent island) => player.State.Sea.Beaten.Contains(island.eventID);
    public static int IslandsBeaten(this Player player, int chapter) => SeaRules.Islands(chapter).Count(player.HasBeaten);

    public static bool HasCleared(this Player player, int chapter) =>
        SeaRules.Islands(chapter) is { Count: > 0 } islands && islands.TrueForAll(player.HasBeaten);

    /// <summary>How many chapters lie behind the player.</summary>
    public static int ChaptersCleared(this Player player) => player.State.Sea.Chapter - (player.HasCleared(player.State.Sea.Chapter) ? 0 : 1);

    /// <summary>What the sea pays in a minute.</summary>
    public static IEnumerable<(int Item, double Count)> SeaTax(this Player player)
    {
        bool hasPort = player.IsOpen(TableOpenFuncEnum.SeaTrade);
        float bonus = player.BadgePercent(BadgeBonus.SeaTax) + HallRules.TaxPercent(player.State.Looks.GetValueOrDefault(E_FASHION.TypeBuildgov, []));
        return SeaRules.Tax(player.ChaptersCleared(), bonus)
            .Where(item => hasPort || item.Item != TradeRules.TradeCoin);
    }

    /// <summary>A quarter of the gold that an island's battle pays. The client knows it beforehand, and presents it by itself.</summary>
    static (int Item, long Count) SpecialAward(TableSeaIslandChapterMainEvent island)
    {
        var pay = ItemList.Parse(TableDataManager.GetById<TableMTDungeon>(island.Fight().dungeonID).awardIds);
        return (MoneyItems.Gold, pay.Find(static item => item.Item == MoneyItems.Gold).Count / 4);
    }

    /// <summary>Counts of the sea's messages have 32 bits.</summary>
    public static IEnumerable<island_item> ToIslandItems(this IEnumerable<(int Item, long Count)> items) =>
        items.Select(static item => new island_item { ItemId = item.Item, ItemNum = int.CreateSaturating(item.Count) });

    public static island_event_data IslandRecord(this Player player, TableSeaIslandChapterMainEvent island) => new()
    {
        IslandEventId = island.eventID, EventType = (IslandEventType)island.eventType, EventData = { island.eventID },
        FacadeId = island.Fight().facadeID, BattleId = island.Fight().dungeonID, IsBossIsland = island.isBossIsland,
        IsFinish = player.HasBeaten(island),
        ShowItems = { ItemList.Parse(island.Fight().drops).Prepend(SpecialAward(island)).ToIslandItems() },
    };

    public static island_chapter_data ChapterRecord(this Player player, int chapter) => new()
    {
        ChapterId = chapter, BoxReward = player.State.Sea.Chests.GetValueOrDefault(chapter),
        IsFristReward = player.State.Sea.FirstRewards.Contains(chapter), IslandBuffId = { SeaRules.Buff(chapter)?.cityBuff ?? 0 },
        EventDatas = { SeaRules.Islands(chapter).OrderBy(static island => island.isBossIsland).Select(player.IslandRecord) },
    };

    [SaveCheck]
    static bool SailsInAChapter(PlayerState state) => TableDataManager.GetById<TableSeaChapter>(state.Sea.Chapter, false) != null;

    public static void PushChapter(this Player player, int chapter) =>
        player.Push(GAME.G_SMIslandChapterUpdata, new sm_island_chapter_update_data { ChapterData = player.ChapterRecord(chapter) });

    [On(Moment.Enter, Phase.Sea)]
    public static void PushSea(this Player player)
    {
        IslandCommands.OpenAddedChapter(player);
        var sea = player.State.Sea;
        player.Push(GAME.G_SMIslandChapterBaseInfoList, new sm_island_base_info_list
        {
            InfoList = { Enumerable.Range(1, sea.Chapter).Select(chapter => Overview(player, chapter)) },
            IslandNumFlag = { SeaRewardCommands.TargetFlags(player) }, IsFightFullPower = sea.FullPower == FullPower.Offered ? 1 : 0,
        });
        // A player who lacks the level for his newest chapter stays in the one before, and the client does not ask for that.
        if (player.SeaChapter() < sea.Chapter) player.PushChapter(player.SeaChapter());
        player.Push(GAME.G_SMIslandInfoList, new sm_island_data
        {
            ChapterData = player.ChapterRecord(sea.Chapter), FogDatas = { sea.FogEvents.Select(static fog => fog.ToMessage()) },
            ChapterDrops = { DropCommands.Waiting(player) },
        });
    }

    static island_base_info Overview(Player player, int chapter) => new()
    {
        ChapterId = chapter, HadEvent = !player.HasCleared(chapter), BoxReward = player.State.Sea.Chests.GetValueOrDefault(chapter),
        IsFristReward = player.State.Sea.FirstRewards.Contains(chapter),
    };
}
