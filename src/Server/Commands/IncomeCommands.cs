namespace Yunfan.Server;

/// <summary>What the city earns by itself, whether its player is here or not, until it is fetched.</summary>
static class IncomeCommands
{
    public const int SeaCoins = 101;
    const int Steel = 101035, SteelWorks = 106;
    static readonly TimeSpan longest = TimeSpan.FromHours(8), least = TimeSpan.FromMinutes(10), quick = TimeSpan.FromHours(2);

    // ---- A minute's income ----

    static IEnumerable<TableBuildingLevel> Standing(Player player, Func<TableBuilding, bool> which) =>
        from building in player.State.City.Buildings
        where building.Done == 0 && building.Row() is { } row && which(row)
        select CityCommands.LevelRow(building.Template, building.Level) into level
        where level != null
        select level;

    static double ShopOutput(this Player player) =>
        Standing(player, static b => b.buildingType == (int)BuildType.BuildBusiness).Sum(static l => (double)l.secondMoney);
    public static double SteelOutput(this Player player) => Standing(player, static b => b.id == SteelWorks).Sum(static l => l.BaseProduce);

    /// <summary>What comes in within a minute: the hall's own, money from shops, steel from the works. Departments add to theirs.</summary>
    static Dictionary<int, double> Yield(this Player player)
    {
        var row = TableDataManager.GetAll<TableMunicipalHallLevel>().Find(r => r.level == player.HallLevel());
        var income = ItemList.Parse(row?.items).ToDictionary(static i => i.Item, i => i.Count + i.Item switch
        {
            SeaCoins => player.ShopOutput(),
            Steel => player.SteelOutput(),
            _ => 0,
        });
        var rates = player.HallRates();
        foreach (var department in TableDataManager.GetAll<TableMunicipalHallBase>().Where(d => rates.ContainsKey(d.Id)))
            foreach (var (item, _) in ItemList.Parse(department.outPutItem))
                if (income.ContainsKey(item)) income[item] *= 1 + rates[department.Id] / 10_000d;
        return income;
    }

    /// <summary>The money that the city earns in a minute.</summary>
    public static long Income(this Player player) => (long)player.Yield().GetValueOrDefault(SeaCoins);

    /// <summary>All that city and hall give the player, sent whenever some of it may have changed.</summary>
    public static void PushBonuses(this Player player)
    {
        var income = player.Yield();
        player.Push(GAME.G_SMPlayerFightData, new sm_player_fight_data
        {
            BaseData = new(),
            HighData = new()
            {
                AutoFight = 1, FightSpeed = 1, MaxAddWealth = (long)income.GetValueOrDefault(SeaCoins),
                BoxRewards =
                {
                    from item in income select new boss_reward_item { ItemId = item.Key, Num = (int)Math.Min(item.Value, int.MaxValue) },
                },
                DepeartmentRate =
                {
                    from rate in player.HallRates()
                    select new player_high_pro.Types.DepeartmentRate { DepeartmentId = rate.Key, Rate = rate.Value },
                },
            },
        });
    }

    [On(Moment.Progress)]
    static void CityChanged(Player player)
    {
        if (player.Reported.Overlaps([Fact.Buildings, Fact.BuildingLevelsGained])) player.PushBonuses();
    }

    // ---- Fetching it ----

    [On(Moment.Create)]
    static void Begin(Player player) => player.State.IncomeSince = player.Realm.Clock.Now;

    static TimeSpan Waiting(Player player) => TimeSpan.FromMilliseconds(Math.Max(0, player.Realm.Clock.Now - player.State.IncomeSince));

    public static IEnumerable<tower_item> Ready(Player player) => Within(player, Waiting(player) < longest ? Waiting(player) : longest);

    static IEnumerable<tower_item> Within(Player player, TimeSpan time) =>
        from item in player.Yield()
        let count = (int)Math.Min(item.Value * time.TotalMinutes, int.MaxValue)
        where count > 0
        select new tower_item { ItemId = item.Key, Num = count };

    [On(Moment.Enter, order: 75)]
    static void PushIncome(Player player) => player.Push(GAME.G_SMTowerInfo, new sm_tower_info
    {
        GetRewardOverTime = (long)Waiting(player).TotalMilliseconds, TotalOverTime = (long)longest.TotalMilliseconds,
        QuickCount = (uint)player.State.QuickIncomes, EndTime = player.Realm.Clock.UntilMidnight,
    });

    [Command(GAME.G_CMTowerSeekBoxReward)]
    static sm_tower_seek_box_reward Look(Player player, cm_tower_seek_box_reward request) =>
        new() { Items = { Ready(player) }, GetRewardOverTime = (long)Waiting(player).TotalMilliseconds };

    [Command(GAME.G_CMTowerBoxReward)]
    static sm_tower_box_reward Collect(Player player, cm_tower_box_reward request)
    {
        if (Waiting(player) < least) return null;
        var items = Ready(player).ToList();
        player.State.IncomeSince = player.Realm.Clock.Now;
        foreach (var item in items) player.Give(item.ItemId, item.Num);
        player.Report(Fact.IncomeCollected);
        return new() { Items = { items } };
    }

    // ---- Some hours at once ----

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        player.State.QuickIncomes = 0;
        if (player.Session != null) PushIncome(player);
    }

    [Command(GAME.G_CMTowerQuickRevenue)]
    static sm_tower_quick_revenue TakeQuick(Player player, cm_tower_quick_revenue request)
    {
        if (TableDataManager.GetById<TableSeaChapterQuickFightRevenue>(player.State.QuickIncomes + 1, false) is not { } row) return null;
        if (ItemList.Parse(row.price) is { Count: > 0 } price && !player.TryTake(price)) return null;
        player.State.QuickIncomes++;
        var items = Within(player, quick).ToList();
        foreach (var item in items) player.Give(item.ItemId, item.Num);
        player.Report(Fact.IncomeCollected);
        return new()
        {
            GoldQuickCount = player.State.QuickIncomes,
            Data = { items.Select(static i => new tower_quick_revenue_info { Item = i.ItemId, Num = i.Num }) },
        };
    }
}
