namespace Yunfan.Server;

/// <summary>The trade port: voyages on which heroes are away for hours. Each that is collected makes room for a new one.</summary>
static class TradeCommands
{
    const int Offered = 5, FirstCoins = 400, FirstMaps = 2;

    /// <summary>The client counts down by its own clock.</summary>
    const long Tolerance = 2000;

    static TableTradePortRank Row(this TradeTask task) => TableDataManager.GetById<TableTradePortRank>(task.Rank);
    static TableTradePortRank Prices => TableDataManager.GetAll<TableTradePortRank>()[0];
    static bool HasSailed(this TradeTask task) => task.Crew.Count > 0;
    static long TimeLeft(Player player, TradeTask task) => Math.Max(0, task.End - player.Realm.Clock.Now);
    static TradeTask NamedTask(Player player, int id) => player.State.Trade.Tasks.Find(task => task.Id == id) ?? throw player.Refuse("没有这个贸易任务");

    [HeroBusy]
    public static string WhyAtSea(this Player player, HeroState hero) =>
        player.State.Trade.Tasks.Exists(task => task.Crew.Contains(hero.Id)) ? "该勇士在贸易任务中" : null;

    /// <summary>How many of these trade coins the sea's tax may still bring.</summary>
    public static int TradeCoinsWithinLimit(this Player player, int coins) =>
        (int)Math.Clamp(Prices.tradeItemNum - player.Money(MONEY_TYPE.TradeCoin), 0, coins);

    // ---- What is offered ----

    /// <summary>After the heroes: the client marks those at sea when this comes.</summary>
    [On(Moment.Enter), On(Moment.Restart)]
    static void PushPort(Player player)
    {
        var port = player.State.Trade;
        if (player.IsOpen(TableOpenFuncEnum.SeaTrade) && port.LastTaskId == 0) OpenPort(player);
        player.Push(GAME.G_SMCampTradeInfo, new sm_camp_trade_info
        {
            TradeLevel = port.Level, TradeExp = port.Exp, DayRefreshTaskNum = port.RefreshesToday,
            GoTasks = { Records(player, port.Tasks.Where(HasSailed)) }, FreeTasks = { Records(player, port.Tasks.Where(static t => !t.HasSailed())) },
        });
    }

    /// <summary>For a player whose port opens while he plays; others get theirs at the next login.</summary>
    public static void OpenWhenEarned(Player player)
    {
        if (player.Session == null || player.State.Trade.LastTaskId != 0 || !player.IsOpen(TableOpenFuncEnum.SeaTrade)) return;
        PushPort(player);
        player.PushBonuses();      // from now on the sea's tax brings trade coins
    }

    /// <summary>One of the first voyages is an easy one, which any two heroes bring to a good end.</summary>
    static void OpenPort(Player player)
    {
        player.Give([(TradeRules.TradeCoin, FirstCoins), (Prices.taskRefreshId, FirstMaps)]);
        var port = player.State.Trade;
        port.Tasks.Add(Draw(player, ++port.LastTaskId, TableDataManager.GetAll<RuleVoyage>()[0]));
        FillUp(player);
    }

    static List<TradeTask> FillUp(Player player)
    {
        var port = player.State.Trade;
        List<TradeTask> added = [];
        while (port.Tasks.Count + added.Count < Offered) added.Add(Draw(player, ++port.LastTaskId));
        port.Tasks.AddRange(added);
        return added;
    }

    static TradeTask Draw(Player player, int id, RuleVoyage rule = null)
    {
        // A chance of its own: looking into the port does not change what the realm draws next.
        var port = player.State.Trade;
        var random = new Random(unchecked((int)(player.Realm.Clock.Now + player.State.Id) * 31 + id * 7919 + port.RefreshesToday));
        rule ??= random.PickWeighted(TableDataManager.GetAll<RuleVoyage>(), static row => row.weight);
        var models = TableDataManager.GetAll<TablePerson>().Where(row => row.starNum == rule.star).ToArray();
        random.Shuffle(models);

        // Colours of which the player has a hero with the star come first, so that most voyages can be manned.
        var owned = player.State.Heroes.Where(hero => hero.Star >= rule.star).Select(static hero => hero.Row().personType).ToHashSet();
        var crew = models.OrderByDescending(row => owned.Contains(row.personType)).Take(rule.heroes).ToList();
        return new()
        {
            Id = id, Rank = rule.rank, Exp = rule.exp, Star = rule.star, Types = [.. crew.Select(static row => row.personType).Order()],
            Power = crew.Sum(row => HeroRules.Fighter(row.id, rule.heroLevel + 2 * port.Level, rule.star).TotalPower) / 100 * 100,
            Rewards = AtLevel(rule.rewards, port.Level), Extras = AtLevel(rule.extras, port.Level),
        };
    }

    static Dictionary<int, long> AtLevel(string items, int level) =>
        ItemList.Parse(items).ToDictionary(static item => item.Item, item => item.Count * (9 + level) / 10);

    static IEnumerable<camp_task_item> Records(IEnumerable<KeyValuePair<int, long>> items) =>
        items.Select(static item => new camp_task_item { ItemId = item.Key, Num = int.CreateSaturating(item.Value) });

    static IEnumerable<camp_task_info> Records(Player player, IEnumerable<TradeTask> tasks) => tasks.Select(task => Record(player, task));

    static camp_task_info Record(Player player, TradeTask task) => new()
    {
        TaskId = task.Id, Rank = task.Rank, EndTime = TimeLeft(player, task),
        TaskCondition = new()
        {
            WaiterTypes = { task.Types }, Star = task.Star, NeedPower = task.Power, GoWaiterids = { task.Crew }, TradeExp = task.Exp,
            RewardItems = { Records(task.Rewards) }, FullItems = { Records(task.Extras) }, IsFullReward = task.HasSailed() && task.Extras.Count > 0,
        },
    };

    [Command(GAME.G_CMCampTradeRefresh, Needs = TableOpenFuncEnum.SeaTrade)]
    static sm_camp_trade_refresh Refresh(Player player, cm_camp_trade_refresh request)
    {
        var port = player.State.Trade;
        if (port.Tasks.TrueForAll(HasSailed)) throw player.Refuse("没有可以刷新的任务");
        player.Pay(Prices.taskRefreshId, Prices.taskRefreshNum);
        port.RefreshesToday++;
        port.Tasks = port.Tasks.ConvertAll(task => task.HasSailed() ? task : Draw(player, task.Id));
        return new() { TaskInfos = { Records(player, port.Tasks.Where(static task => !task.HasSailed())) } };
    }

    [On(Moment.NewDay)]
    static void BeginDay(Player player) => player.State.Trade.RefreshesToday = 0;

    // ---- Voyages ----

    [Command(GAME.G_CMCampTradeGo, Needs = TableOpenFuncEnum.SeaTrade)]
    static sm_camp_trade_go Sail(Player player, cm_camp_trade_go request)
    {
        var task = NamedTask(player, request.TradeId);
        if (task.HasSailed()) throw player.Refuse("船队已经出发了");
        var crew = NamedCrew(player, task, request.WaiterIds);
        player.Pay(task.Row().consumeIcon, task.Row().consumeNum);

        bool hasEveryType = crew.Select(static hero => hero.Row().personType).Order().SequenceEqual(task.Types);
        if (!hasEveryType || player.PowerOf(crew) < task.Power) task.Extras.Clear();
        task.Crew = [.. request.WaiterIds];
        task.End = player.Realm.Clock.Now + task.Row().taskTime * TimeSpan.MillisecondsPerMinute;
        player.Report(Fact.TradeVoyages);
        return new() { TaskInfo = Record(player, task) };
    }

    static List<HeroState> NamedCrew(Player player, TradeTask task, IList<int> ids)
    {
        if (ids.Count == 0 || ids.Count > task.Types.Count || ids.Distinct().Count() < ids.Count) throw player.Refuse("派遣条件不足，无法派遣");
        List<HeroState> crew = [.. ids.Select(player.NamedHero)];
        foreach (var hero in crew)
        {
            if (player.WhyAtSea(hero) is { } why) throw player.Refuse(why);
            if (hero.Star < task.Star || !task.Types.Contains(hero.Row().personType)) throw player.Refuse("该勇士不满足上阵条件");
        }
        return crew;
    }

    [Command(GAME.G_CMCampTradeQuick)]
    static sm_camp_trade_quick Hurry(Player player, cm_camp_trade_quick request)
    {
        var task = NamedTask(player, request.TradeId);
        if (!task.HasSailed()) throw player.Refuse("船队还没有出发");
        player.Pay(task.Row().quickIcon, TradeRules.QuickPrice(TimeLeft(player, task) / 1000d));
        task.End = player.Realm.Clock.Now;
        return new() { TaskInfo = Record(player, task) };
    }

    /// <summary>Silent when none of the named voyages is back: a second tap on the button comes after the first was paid.</summary>
    [Command(GAME.G_CMCampTradeReward)]
    static void Collect(Player player, cm_camp_trade_reward request)
    {
        var port = player.State.Trade;
        var back = port.Tasks.FindAll(task => request.TradeIds.Contains(task.Id) && task.HasSailed() && TimeLeft(player, task) <= Tolerance);
        if (back.Count == 0) return;
        port.Tasks.RemoveAll(back.Contains);
        var items = ItemList.Sum(back.SelectMany(static task => task.Rewards.Concat(task.Extras)).Select(static item => (item.Key, item.Value)));
        int exp = back.Sum(static task => task.Exp);
        player.Give(items);
        Grow(port, exp);
        player.Push(GAME.G_SMCampTradeReward, new sm_camp_trade_reward
        {
            TradeIds = { back.Select(static task => task.Id) }, RewardItems = { Records(items.ToDictionary()) },
            AddTradeExp = exp, TradeLevel = port.Level, TradeExp = port.Exp,
        });
        player.Push(GAME.G_SMCampTradeUpdate, new sm_camp_trade_update { TaskInfos = { Records(player, FillUp(player)) } });
    }

    static void Grow(TradeState port, int exp)
    {
        var levels = TableDataManager.GetAll<TableTradePortLevel>();
        port.Exp += exp;
        while (port.Level < levels.Count && port.Exp >= levels[port.Level - 1].exp)
        {
            port.Exp -= levels[port.Level - 1].exp;
            port.Level++;
        }
        port.Exp = Math.Min(port.Exp, levels[port.Level - 1].exp);
    }

    /// <summary>The first team's last hero sails on a free voyage, whatever colours it asks for.</summary>
    [Gm("trade sail")]
    static void SendOff(Player player, GmText text)
    {
        var task = player.State.Trade.Tasks.Find(static task => !task.HasSailed()) ?? throw player.Refuse("没有这个贸易任务");
        var hero = player.Team(0).LastOrDefault() ?? throw player.Refuse("派遣条件不足，无法派遣");
        (task.Types, task.Star) = ([hero.Row().personType], 0);
        Sail(player, new() { TradeId = task.Id, WaiterIds = { hero.Id } });
        PushPort(player);
    }
}
