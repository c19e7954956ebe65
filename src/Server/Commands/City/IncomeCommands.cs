namespace Yunfan.Server;

/// <summary>What the city earns by itself, whether its player is here or not, until it is fetched.</summary>
static class IncomeCommands
{
    const int SteelWorks = 106;
    static readonly TimeSpan longest = TimeSpan.FromHours(8), least = TimeSpan.FromMinutes(10);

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

    /// <summary>What comes in within a minute: the hall's own, money from shops, steel from the works, the sea's tax.</summary>
    static Dictionary<int, double> Yield(this Player player)
    {
        var row = CityCommands.HallRow(player.HallLevel());
        double shops = player.ShopOutput(), works = player.SteelOutput();
        var income = ItemList.Parse(row?.items).ToDictionary(static i => i.Item, i => HallRules.Output(i.Item, i.Count, shops, works));
        foreach (int item in income.Keys) income[item] *= 1 + player.HallLooksPercent(item) / 100d;
        var rates = player.HallRates();
        foreach (var department in TableDataManager.GetAll<TableMunicipalHallBase>().Where(d => rates.ContainsKey(d.Id)))
            foreach (var (item, _) in ItemList.Parse(department.outPutItem))
                if (income.ContainsKey(item)) income[item] *= 1 + rates[department.Id] / 10_000d;
        foreach (var (item, badge) in new[] { (MoneyItems.SeaCoins, BadgeBonus.Income), (ItemIds.Steel, BadgeBonus.Production) })
            if (income.ContainsKey(item)) income[item] *= 1 + player.BadgePercent(badge) / 100d;
        foreach (var (item, count) in player.SeaTax()) income[item] = income.GetValueOrDefault(item) + count;
        return income;
    }

    /// <summary>The money that the city earns in a minute.</summary>
    public static long Income(this Player player) => MoneyOf(player.Yield());

    static long MoneyOf(Dictionary<int, double> income) => (long)Math.Round(income.GetValueOrDefault(MoneyItems.SeaCoins));

    /// <summary>What city and hall give the player. It is asked for whenever it may have changed.</summary>
    [Bonus]
    static void AddBonuses(Player player, sm_player_fight_data bonuses)
    {
        Accrue(player);
        var (income, high) = (player.State.IncomeRates, bonuses.HighData);
        high.MaxAddWealth += MoneyOf(income);
        foreach (var (item, count) in income)
            high.BoxRewards.Add(new boss_reward_item { ItemId = item, Num = int.CreateSaturating(Math.Round(count)) });
        foreach (var (department, rate) in player.HallRates())
            high.DepeartmentRate.Add(new player_high_pro.Types.DepeartmentRate { DepeartmentId = department, Rate = rate });
    }

    [On(Moment.Progress)]
    static void CityChanged(Player player)
    {
        if (player.Reported.Overlaps([Fact.Buildings, Fact.BuildingLevelsGained, Fact.SeaChapter])) player.PushBonuses();
    }

    // ---- Fetching it ----

    [SetUp("income")]
    static void Begin(Player player) => player.State.IncomeSince = player.Realm.Clock.Now;

    static TimeSpan Waiting(Player player) => TimeSpan.FromMilliseconds(Math.Max(0, player.Realm.Clock.Now - player.State.IncomeSince));

    /// <summary>Books the time since the last call at the rates that held during it, and takes the present rates for what follows.</summary>
    static void Accrue(Player player)
    {
        var state = player.State;
        long until = Math.Min(player.Realm.Clock.Now, state.IncomeSince + (long)longest.TotalMilliseconds);
        double minutes = Math.Max(0, until - Math.Max(state.IncomeAccruedUntil, state.IncomeSince)) / 60_000d;
        foreach (var (item, rate) in state.IncomeRates.Count > 0 ? state.IncomeRates : player.Yield())
            state.IncomeAccrued[item] = state.IncomeAccrued.GetValueOrDefault(item) + rate * minutes;
        state.IncomeAccruedUntil = until;
        state.IncomeRates = player.Yield();
        long income = MoneyOf(state.IncomeRates);
        if (income > Facts.Count(player, Fact.Income)) player.Reach(Fact.Income, 0, income);
    }

    public static IEnumerable<tower_item> Ready(Player player)
    {
        Accrue(player);
        return Whole(player.State.IncomeAccrued, 1);
    }

    static IEnumerable<tower_item> Whole(Dictionary<int, double> amounts, double times) =>
        from item in amounts
        from part in Parts((long)Math.Round(item.Value * times, 6))
        select new tower_item { ItemId = item.Key, Num = part };

    /// <summary>A message's counts have 32 bits, and a great city earns more in eight hours. The client adds up entries of one item.</summary>
    static IEnumerable<int> Parts(long count)
    {
        for (; count > 0; count -= int.MaxValue) yield return (int)Math.Min(count, int.MaxValue);
    }

    /// <summary>Trade coins for which the port has no room are lost.</summary>
    static List<tower_item> WithinLimits(Player player, IEnumerable<tower_item> income)
    {
        var items = income.ToList();
        if (items.Find(static item => item.ItemId == TradeRules.TradeCoin) is { } coins) coins.Num = player.TradeCoinsWithinLimit(coins.Num);
        return items.FindAll(static item => item.Num > 0);
    }

    [On(Moment.Enter)]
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
        if (Waiting(player) < least) throw player.Refuse("收益还太少，过一会儿再来吧");
        var items = WithinLimits(player, Ready(player));
        player.State.IncomeAccrued.Clear();
        player.State.IncomeSince = player.Realm.Clock.Now;
        foreach (var item in items) player.Give(item.ItemId, item.Num);
        player.Report(Fact.IncomeCollected);
        player.Report(Fact.SeaTaxTaken);
        return new() { Items = { items } };
    }

    // ---- Some hours at once ----

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        player.State.QuickIncomes = 0;
        PushIncome(player);
    }

    [Command(GAME.G_CMTowerQuickRevenue)]
    static sm_tower_quick_revenue TakeQuick(Player player, cm_tower_quick_revenue request)
    {
        if (TableDataManager.GetById<TableSeaChapterQuickFightRevenue>(player.State.QuickIncomes + 1, false) is not { } row)
            throw player.Refuse("今日次数已用完");
        bool hasCard = ActivityCommands.Running(player, row.activityLimit) != null && CardActivity.WasBought(player, ActivityId.WeekCard);
        if (row.activityLimit > 0 && !hasCard) throw player.Refuse("激活超值月卡可继续快速征税");
        player.Pay(ItemList.Parse(row.price));
        player.State.QuickIncomes++;
        var items = WithinLimits(player, Whole(player.Yield(), SeaRules.QuickTaxMinutes));
        foreach (var item in items) player.Give(item.ItemId, item.Num);
        player.Report(Fact.IncomeCollected);
        player.Report(Fact.SeaTaxTaken);
        return new()
        {
            GoldQuickCount = player.State.QuickIncomes,
            Data = { items.Select(static i => new tower_quick_revenue_info { Item = i.ItemId, Num = i.Num }) },
        };
    }
}
