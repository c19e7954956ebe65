namespace Yunfan.Server;

/// <summary>Striking islands. An island falls only at the end of a battle that the server has run, and the last one opens the next chapter.</summary>
static class IslandCommands
{
    /// <summary>Rows of RuleBuff: a weather's buff is this plus its number; the richer side strikes harder.</summary>
    const int WeatherBuffs = 30, RicherPlayer = 35, RicherIsland = 36;

    [Command(GAME.G_CMIslandShowChapterInfo)]
    static sm_island_show_chapter_event ShowChapter(Player player, cm_island_show_chapter_event request)
    {
        if (request.ChapterId < 1 || request.ChapterId > player.State.Sea.Chapter) throw player.Refuse("还没有航行到这片海域");
        return new() { ChapterData = player.ChapterRecord(request.ChapterId) };
    }

    [Command(GAME.G_CMIslandEventOpr, Needs = TableOpenFuncEnum.MainLine)]
    static void Strike(Player player, cm_island_event_data_opr request)
    {
        var islands = SeaRules.Islands(player.SeaChapter());
        var island = islands.Find(row => row.eventID == request.IslandEventId) ?? throw player.Refuse("这片海域没有这座岛");
        bool isGuarded = island.isBossIsland && !islands.TrueForAll(row => row.isBossIsland || player.HasBeaten(row));
        if (isGuarded) throw player.Refuse("征服其余岛屿后首领才会现身");

        player.Push(GAME.G_SMIslandEventOpr,
            new sm_island_event_data_opr { IslandEventId = island.eventID, EventDatas = player.IslandRecord(island) });
        if (!player.HasBeaten(island)) OfferBattle(player, island);
    }

    static void OfferBattle(Player player, TableSeaIslandChapterMainEvent island)
    {
        var dungeon = TableDataManager.GetById<TableMTDungeon>(island.Fight().dungeonID);
        long wealth = player.Income();
        List<int> buffs = [.. (SeaRules.Weather(island.chapterID)?.weatherBuff ?? []).Select(static buff => WeatherBuffs + buff)];
        if (wealth != dungeon.earnMoneyValue) buffs.Add(wealth > dungeon.earnMoneyValue ? RicherPlayer : RicherIsland);
        var fight = new Fight(E_Fight_Type.FightFightIsland, dungeon.id)
        {
            About = island, SceneBuffs = buffs, Change = setup => FullPowerCommands.Apply(player, WithChapterBuff(setup, island.chapterID)),
        };
        player.OfferFight(fight, wealth, dungeon.earnMoneyValue);
    }

    /// <summary>It helps all heroes, or those of a colour.</summary>
    static BattleSetup WithChapterBuff(BattleSetup setup, int chapter)
    {
        if (SeaRules.Buff(chapter) is not { } buff) return setup;
        int color = TableDataManager.GetById<TableCityBuff>(buff.cityBuff).personType;
        var gain = Rates.Of((TablePersonPropTypeEnum)buff.attribute, buff.power / 100d);
        return setup with
        {
            Owner = setup.Owner.WithEach(hero => color == 0 || color == hero.Element ? hero with { Rates = hero.Rates.Plus(gain) } : hero),
        };
    }

    [FightOver(E_Fight_Type.FightFightIsland)]
    static void Fought(Player player, FightEnd end)
    {
        // A tester's battle is about no island.
        if (end.Fight.About is not TableSeaIslandChapterMainEvent island || player.HasBeaten(island)) return;
        if (!end.IsWon)
        {
            FullPowerCommands.Offer(player);
            return;
        }
        end.Reward(ItemList.Parse(TableDataManager.GetById<TableMTDungeon>(end.Fight.BattleId).awardIds));
        MarkBeaten(player, island);
        player.Push(GAME.G_SMIslandEventUpdata, new sm_island_event_update_data { EventData = { player.IslandRecord(island) } });
        DropCommands.Leave(player, island);
        FogCommands.IslandBeaten(player, island.chapterID);
        if (OpenNextChapter(player)) player.PushChapter(player.State.Sea.Chapter);
        else if (player.HasCleared(island.chapterID)) FullPowerCommands.Withdraw(player);
    }

    static void MarkBeaten(Player player, TableSeaIslandChapterMainEvent island)
    {
        if (player.State.Sea.Beaten.Add(island.eventID)) player.Report(Fact.IslandsCleared, island.chapterID);
        if (player.HasCleared(island.chapterID)) player.Reach(Fact.SeaChapter, 0, island.chapterID + 1);
    }

    // ---- The next chapter ----

    [SetUp("sea", Phase.Sea)]
    static void Begin(Player player) => player.Reach(Fact.SeaChapter, 0, player.State.Sea.Chapter);

    /// <summary>Null while the last open chapter has islands left, and after the last of all.</summary>
    static TableSeaChapter NextChapter(Player player) =>
        player.HasCleared(player.State.Sea.Chapter) ? TableDataManager.GetById<TableSeaChapter>(player.State.Sea.Chapter + 1, false) : null;

    static bool OpenNextChapter(Player player)
    {
        if (NextChapter(player) is not { } next) return false;
        player.State.Sea.Chapter = next.id;
        return true;
    }

    /// <summary>For a chapter that was added to the game after the player's last victory, in an area that he has already.</summary>
    public static void OpenAddedChapter(Player player)
    {
        int area = TableDataManager.GetById<TableSeaChapter>(player.State.Sea.Chapter).bigChapterID;
        if (NextChapter(player)?.bigChapterID == area) OpenNextChapter(player);
    }

    /// <summary>A beaten boss opens the next chapter by himself. Only an area that was added to the game later is left to be bought.</summary>
    [Command(GAME.G_CMIslandOpenChapter, Needs = TableOpenFuncEnum.MainLine)]
    static void BuyChapter(Player player, cm_island_open_chapter request)
    {
        var next = NextChapter(player) ?? throw player.Refuse("没有可以开启的海域");
        var area = TableDataManager.GetById<TableSCArea>(next.bigChapterID);
        var (money, price) = request.IsCostGold ? (MONEY_TYPE.Gold, area.costZS) : (MONEY_TYPE.Coin, area.costMY);
        if (price > 0) player.Pay(MoneyItems.ItemOf(money), price);
        OpenNextChapter(player);
        player.Push(GAME.G_SMIslandOpenChapter, new sm_island_open_chapter());
        player.PushChapter(next.id);
    }

    /// <summary>
    /// "island tochapter 3 5": all before chapter 3 is beaten, and five of its islands, without their rewards; the player gets the level
    /// that it needs. The sea shows it after the next login.
    /// </summary>
    [Gm("island tochapter", Needs = 1)]
    static void SkipTo(Player player, GmText text)
    {
        // An island's id names its chapter and the islands before it.
        var named = TableDataManager.GetAll<TableSeaIslandChapterMainEvent>().Find(island => island.eventID == text.Number(2));
        var (goal, beaten) = named == null ? (text.Number(2), (int)text.Number(3)) : (named.chapterID, named.islandFuncID - 1);
        do
        {
            int chapter = player.State.Sea.Chapter;
            var islands = SeaRules.Islands(chapter).OrderBy(static island => island.isBossIsland);
            if (chapter > goal) break;
            foreach (var island in chapter < goal ? islands : islands.Take(beaten)) MarkBeaten(player, island);
            player.State.Level = Math.Max(player.State.Level, SeaRules.UnlockLevel(chapter));
        }
        while (OpenNextChapter(player));
        player.Push(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = player.State.Level, Exp = player.State.Exp });
        player.PushSea();
    }
}
