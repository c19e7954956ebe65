namespace Yunfan.Server;

/// <summary>What progress at sea pays: chests, targets, the first clearing of a chapter, and sweeping a cleared one.</summary>
static class SeaRewardCommands
{
    /// <summary>A chapter's own point of the sea map is this plus its number.</summary>
    const int ChapterPoints = 100_000;
    const int MostSweepCoins = 3;
    const long CoinInterval = 4 * TimeSpan.MillisecondsPerHour;

    [Command(GAME.G_CMIslandGetChapterReward)]
    static sm_island_get_chapter_reward OpenChests(Player player, cm_island_get_chapter_reward request)
    {
        var (chapter, sea) = (request.ChapterId, player.State.Sea);
        int taken = sea.Chests.GetValueOrDefault(chapter);
        var chests = SeaRules.Chests(chapter).FindAll(chest => request.BoxIndexs.Contains(chest.chestIndex));
        if (chests.Exists(chest => chest.doneTimes > player.IslandsBeaten(chapter))) throw player.Refuse("再征服几座岛就能打开");
        var unopened = chests.FindAll(chest => (taken >> chest.chestIndex & 1) == 0);
        if (request.BoxIndexs.Count > 0 && unopened.Count == 0) throw player.Refuse("这个宝箱已经领过了");

        foreach (var chest in unopened) sea.Chests[chapter] = taken |= 1 << chest.chestIndex;
        var items = unopened.SelectMany(static chest => ItemList.Parse(chest.previewAwardList)).ToList();
        player.Give(items);
        return new() { ChapterId = chapter, BoxIndexs = { chests.Select(static chest => chest.chestIndex) }, Items = { items.ToIslandItems() } };
    }

    [Command(GAME.G_CMIslandGetChapterFirstReward)]
    static sm_island_get_chapter_first_reward TakeFirstReward(Player player, cm_island_get_chapter_first_reward request)
    {
        RequireCleared(player, request.ChapterId);
        if (!player.State.Sea.FirstRewards.Add(request.ChapterId)) throw player.Refuse("奖励已领取");
        var items = ItemList.Parse(TableDataManager.GetById<TableSCPoint>(ChapterPoints + request.ChapterId).gifts);
        player.Give(items);
        return new() { ChapterId = request.ChapterId, Items = { items.ToIslandItems() } };
    }

    static void RequireCleared(Player player, int chapter)
    {
        if (!player.HasCleared(chapter)) throw player.Refuse("这里还有岛屿没有征服");
    }

    // ---- Targets ----

    [Command(GAME.G_CMIslandGetGoalReward)]
    static sm_island_get_goal_reward TakeTarget(Player player, cm_island_get_goal_reward request)
    {
        var target = TableDataManager.GetAll<TableSCTarget>().ElementAtOrDefault(request.IslandNumIndex);
        if (target == null || target.targetNed > player.ChaptersCleared()) throw player.Refuse("未占领足够多的海域,无法领取");
        if (!player.State.Sea.Targets.Add(target.id)) throw player.Refuse("奖励已领取");
        var items = ItemList.Parse(target.targetAward);
        player.Give(items);
        return new() { IslandNumIndex = request.IslandNumIndex, IslandNumFlag = { TargetFlags(player) }, Items = { items.ToIslandItems() } };
    }

    /// <summary>Bit n - 1 says that the reward of target n is taken.</summary>
    public static ulong[] TargetFlags(Player player)
    {
        var taken = player.State.Sea.Targets;
        var words = new ulong[(taken.DefaultIfEmpty().Max() + 63) / 64];
        foreach (int id in taken) words[(id - 1) / 64] |= 1UL << (id - 1) % 64;
        return words;
    }

    // ---- Sweeping: a coin buys what the chapter's boss paid. Spent coins come back by themselves. ----

    [SetUp("sea.sweepCoins", Phase.Sea)]
    static void GiveFirstCoins(Player player) => player.Give(MONEY_TYPE.IslandQuick, MostSweepCoins);

    [Command(GAME.G_CMIslandQuickChapterReward)]
    static sm_island_quick_chapter_reward Sweep(Player player, cm_island_quick_chapter_reward request)
    {
        RequireCleared(player, request.ChapterId);
        player.Pay(MoneyItems.ItemOf(MONEY_TYPE.IslandQuick), 1);
        int battle = SeaRules.Islands(request.ChapterId).Find(static island => island.isBossIsland).Fight().dungeonID;
        var items = ItemList.Parse(TableDataManager.GetById<TableMTDungeon>(battle).awardIds);
        player.Give(items);
        if (player.State.Sea.NextSweepCoin == 0) AwaitCoin(player, player.Realm.Clock.Now + CoinInterval);
        return new() { ChapterId = request.ChapterId, Items = { items.ToIslandItems() } };
    }

    static long MissingCoins(Player player) => Math.Max(0, MostSweepCoins - player.Money(MONEY_TYPE.IslandQuick));

    static void AwaitCoin(Player player, long next)
    {
        bool isShort = MissingCoins(player) > 0;
        player.State.Sea.NextSweepCoin = isShort ? next : 0;
        if (isShort) player.After(TimeSpan.FromMilliseconds(next - player.Realm.Clock.Now), CoinComes);
        PushNextCoin(player);
    }

    /// <summary>Counts every interval that has passed, also while the server was down.</summary>
    [Timer("sea.sweepCoin")]
    static void CoinComes(Player player, long _)
    {
        long due = player.State.Sea.NextSweepCoin, coins = 1 + (player.Realm.Clock.Now - due) / CoinInterval;
        player.Give(MONEY_TYPE.IslandQuick, Math.Min(coins, MissingCoins(player)));
        AwaitCoin(player, due + coins * CoinInterval);
    }

    [On(Moment.Enter)]
    static void PushNextCoin(Player player) => player.Push(GAME.G_SMIslandUpdateNextTime,
        new sm_island_update_next_time { NextIslandQuickTime = Math.Max(0, player.State.Sea.NextSweepCoin - player.Realm.Clock.Now) });
}
