namespace Yunfan.Server;

/// <summary>An island that grows with all that the player has paid, and yields diamonds with every full hour, for eight hours.</summary>
static class DiamondIsland
{
    const int MostHours = 8;
    const long Hour = TimeSpan.MillisecondsPerHour;

    static long Charged(Player player) => Facts.Count(player, Fact.Charged);

    static TableActivityDiamondIsland LevelOf(Player player)
    {
        var levels = TableDataManager.GetAll<TableActivityDiamondIsland>();
        return levels.Find(level => Charged(player) < level.MaxChargeNum) ?? levels[^1];
    }

    /// <summary>In tenths of a diamond.</summary>
    static int HourlyYield(Player player)
    {
        int percent = 100;
        if (CardActivity.Owns(player, ActivityId.WeekCard)) percent += TableActivityPrice.WeekCardAddRate;
        if (CardActivity.Owns(player, ActivityId.MonthCard)) percent += TableActivityPrice.MonthCardAddRate;
        return LevelOf(player).BaseProduce * percent / 100;
    }

    static long PiledTime(Player player) =>
        player.State.DiamondIslandSince is > 0 and var since ? Math.Min(player.Realm.Clock.Now - since, MostHours * Hour) : 0;

    static gold_island_item Pile(Player player) =>
        new() { ItemId = MoneyItems.Diamonds, Num = (int)(PiledTime(player) / Hour) * player.State.DiamondIslandYield / 10 };

    [Command(GAME.G_CMGoldIslandInfo)]
    static sm_gold_island_info Info(Player player, cm_gold_island_info request) => new()
    {
        Level = LevelOf(player).level, TotalCharge = int.CreateSaturating(Charged(player)), HourReward = HourlyYield(player),
        RewardTime = PiledTime(player), Item = { Pile(player) },
    };

    /// <summary>The client does not count the diamonds itself, so it hears of them again with every hour.</summary>
    [On(Moment.Enter), On(Moment.Return), On(Moment.NewDay)]
    public static void PushIsland(Player player)
    {
        var state = player.State;
        if (state.DiamondIslandSince == 0 && LevelOf(player).level > 0) state.DiamondIslandSince = player.Realm.Clock.Now;
        // What lies there does not become less when a card runs out.
        state.DiamondIslandYield = Math.Max(state.DiamondIslandYield, HourlyYield(player));
        player.Push(GAME.G_SMGoldIslandInfo, Info(player, new()));
        player.CancelTimer(PassHour);
        long piled = PiledTime(player);
        if (state.DiamondIslandSince > 0 && piled < MostHours * Hour) player.After(TimeSpan.FromMilliseconds(Hour - piled % Hour), PassHour);
    }

    [Timer("diamondIsland.hour")]
    static void PassHour(Player player, long unused) => PushIsland(player);

    [On(Moment.Progress)]
    static void FollowCharges(Player player)
    {
        if (player.Reported.Contains(Fact.Charged)) PushIsland(player);
    }

    /// <summary>The hour that has begun is kept.</summary>
    [Command(GAME.G_CMGoldIslandGetReward)]
    static void Collect(Player player, cm_gold_island_get_reward request)
    {
        var pile = Pile(player);
        if (pile.Num == 0) throw player.Refuse("没有可领取的钻石");
        player.State.DiamondIslandSince = player.Realm.Clock.Now - PiledTime(player) % Hour;
        player.State.DiamondIslandYield = 0;
        player.Give(pile.ItemId, pile.Num);
        player.Push(GAME.G_SMGoldIslandGetReward, new sm_gold_island_get_reward { Item = { pile } });
        PushIsland(player);
    }
}
