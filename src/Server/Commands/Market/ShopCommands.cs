namespace Yunfan.Server;

/// <summary>
/// All shops of TableMarketTypeShop. Each deals its goods out of RuleShopGoods at midnight and on a refresh; the half-price zone only
/// when the player opens it with his lucky value. A new shop needs rows in the two tables and no code.
/// </summary>
static class ShopCommands
{
    enum Period { Delivery = 0, Week = 1, Month = 2, Ever = 3 }

    const long ZoneDuration = 2 * TimeSpan.MillisecondsPerHour;
    const int ItemPrice = -1;

    static readonly Dictionary<MarketTypeEnum, TableOpenFuncEnum> needs = new()
    {
        [MarketTypeEnum.Discount] = TableOpenFuncEnum.ChouKa_Dec,
        [MarketTypeEnum.Pvp] = TableOpenFuncEnum.PvpShop,
        [MarketTypeEnum.Union] = TableOpenFuncEnum.CampShop,
        [MarketTypeEnum.RLM] = TableOpenFuncEnum.TrialShop,
        [MarketTypeEnum.EquipShop] = TableOpenFuncEnum.EquipShop,
        [MarketTypeEnum.PersonShop] = TableOpenFuncEnum.PersonShop,
    };

    /// <summary>The half-price zone does not answer while it is closed: the client takes any list for its opening.</summary>
    [Command(GAME.G_CMPlayerMarketTypeList)]
    static sm_market_type_list List(Player player, cm_market_type_list request)
    {
        var type = (MarketTypeEnum)request.Type;
        return Current(player, type) is { } shop ? Message(player, type, shop) : null;
    }

    [Command(GAME.G_CmPlayerMarketTypeRefresh)]
    static void Refresh(Player player, cm_market_type_refresh request)
    {
        var type = (MarketTypeEnum)request.Type;
        var shop = Enter(player, type);
        int price = MarketPrices.RefreshPrice(RowOf(type), shop.Refreshes) ?? throw player.Refuse("刷新次数已用完");
        player.Pay(MoneyItems.Diamonds, price);
        shop.Refreshes++;
        Deal(player, type, shop);
        Push(player, type, shop);
    }

    /// <summary>A zone that is open already costs nothing.</summary>
    [Command(GAME.G_CMMarketTypeOpenSuper, Needs = TableOpenFuncEnum.ChouKa_Dec)]
    static void OpenZone(Player player, cm_market_type_open_super request)
    {
        const MarketTypeEnum zone = MarketTypeEnum.Discount;
        if (request.MarketType != (int)zone) throw player.Refuse("没有这家商店");
        if (Current(player, zone) is not { } shop)
        {
            player.Pay(MoneyItems.ItemOf(MONEY_TYPE.LuckyValue), RowOf(zone).openCostValue);
            shop = Restock(player, zone, ZoneDuration);
        }
        Push(player, zone, shop);
    }

    [Command(GAME.G_CMPlayerMarketTypeBuy)]
    static sm_market_type_buy Buy(Player player, cm_market_type_buy request)
    {
        var type = (MarketTypeEnum)request.MarketType;
        var shop = Enter(player, type);
        if (type == MarketTypeEnum.Union) player.RequireAlliance();
        var goods = Shelf(shop).FirstOrDefault(row => row.id == request.MarketId) ?? throw player.Refuse("商品已经下架");
        int count = request.Num, bought = Bought(player, shop, goods);
        if (count < 1) throw player.Refuse("购买数量不正确");
        if (count > goods.limit - bought) throw player.Refuse("购买次数已达上限");
        if (!IsUnlocked(player, goods)) throw player.Refuse("还未达到购买条件");
        var items = Times(goods.goods, count);
        if (items.Exists(item => item.Item == ItemIds.FloorPiece && item.Count > player.CellsLeft())) throw player.Refuse("岛屿已经扩建到最大了");
        player.PayInShop(Times(goods.price, count));
        player.Give(items);
        shop.Bought[goods.id] = new(PeriodNow(player, goods), bought + count);
        player.Report(Fact.GoodsBought, (int)type, count);
        return new()
        {
            MarketType = (int)type, MarketId = goods.id, BuyCount = bought + count, Delete = IsGone(player, shop, goods),
            Items = { items.ToMarketItems() },
        };
    }

    /// <summary>A page that counts down to midnight does not ask again.</summary>
    [On(Moment.NewDay)]
    static void Deliver(Player player)
    {
        foreach (var type in player.State.Market.Shops.Keys.ToList())
            if (Current(player, type) is { } shop) Push(player, type, shop);
    }

    static List<(int Item, long Count)> Times(string items, int count) => ItemList.Parse(items).ConvertAll(item => (item.Item, item.Count * count));

    static bool IsUnlocked(Player player, RuleShopGoods goods)
    {
        bool isRankedHighEnough = ArenaRules.IsAmongFirst(player.ArenaRoom(), goods.arenaPlace);
        return isRankedHighEnough && player.State.Level >= goods.cityLevel && Facts.Count(player, Fact.HeroLevel) >= goods.heroLevel
            && player.BossStage() >= goods.bossStage;
    }

    // ---- Shelves ----

    static TableMarketTypeShop RowOf(MarketTypeEnum type) => TableDataManager.GetById<TableMarketTypeShop>((int)type, false);

    /// <summary>The shop as it is now; null for one that does not exist or is closed.</summary>
    static ShopState Current(Player player, MarketTypeEnum type)
    {
        var clock = player.Realm.Clock;
        if (player.State.Market.Shops.TryGetValue(type, out var shop) && shop.Ends > clock.Now) return shop;
        return RowOf(type) == null || type == MarketTypeEnum.Discount ? null : Restock(player, type, clock.UntilMidnight);
    }

    /// <summary>Anybody may look at a shelf; buying and refreshing need the shop's function.</summary>
    static ShopState Enter(Player player, MarketTypeEnum type)
    {
        if (needs.TryGetValue(type, out var function)) player.Require(function);
        return Current(player, type) ?? throw player.Refuse("商店没有开门");
    }

    static ShopState Restock(Player player, MarketTypeEnum type, long duration)
    {
        var shops = player.State.Market.Shops;
        shops.TryAdd(type, new());
        var shop = shops[type];
        shop.Ends = player.Realm.Clock.Now + duration;
        shop.Refreshes = 0;
        Deal(player, type, shop);
        return shop;
    }

    static void Deal(Player player, MarketTypeEnum type, ShopState shop)
    {
        var all = TableDataManager.GetAll<RuleShopGoods>().FindAll(row => row.shop == (int)type);
        shop.Goods.Clear();
        foreach (var place in all.GroupBy(row => row.place))
        {
            if (place.Key == 0) shop.Goods.AddRange(place.Select(row => row.id));
            else shop.Goods.Add(player.Realm.Random.PickWeighted([.. place], row => row.weight).id);
        }
        foreach (var row in all.Where(row => (Period)row.period == Period.Delivery)) shop.Bought.Remove(row.id);
    }

    /// <summary>Goods that a content update has removed are left out.</summary>
    static IEnumerable<RuleShopGoods> Shelf(ShopState shop) =>
        shop.Goods.Select(id => TableDataManager.GetById<RuleShopGoods>(id, false)).OfType<RuleShopGoods>();

    static int Bought(Player player, ShopState shop, RuleShopGoods goods) =>
        shop.Bought.TryGetValue(goods.id, out var bought) && bought.Period == PeriodNow(player, goods) ? bought.Count : 0;

    /// <summary>What can never be bought again leaves the shelf.</summary>
    static bool IsGone(Player player, ShopState shop, RuleShopGoods goods) =>
        (Period)goods.period == Period.Ever && Bought(player, shop, goods) >= goods.limit;

    static long PeriodNow(Player player, RuleShopGoods goods) => (Period)goods.period switch
    {
        Period.Week => TimeWindow.Week(player.Realm.Clock).Start,
        Period.Month => TimeWindow.Month(player.Realm.Clock).Start,
        _ => 0,
    };

    // ---- Messages ----

    static void Push(Player player, MarketTypeEnum type, ShopState shop) => player.Push(GAME.G_SMPlayerMarketTypeList, Message(player, type, shop));

    static sm_market_type_list Message(Player player, MarketTypeEnum type, ShopState shop) => new()
    {
        Type = (int)type,
        NextAutoRefreshTime = shop.Ends - player.Realm.Clock.Now,
        RefreshCount = shop.Refreshes,
        Items = { Shelf(shop).Where(goods => !IsGone(player, shop, goods)).Select(goods => Message(goods, Bought(player, shop, goods))) },
    };

    static market_rnd_info Message(RuleShopGoods goods, int bought)
    {
        var items = ItemList.Parse(goods.goods);
        var period = (Period)goods.period;
        var info = new market_rnd_info
        {
            MarketId = goods.id,
            Itemid = items[0].Item,
            Num = (int)items[0].Count,
            BuyItems = { items.ToMarketItems() },
            ShowName = goods.name ?? "",
            // The hot sale's page writes its discount in tenths, as it comes.
            Discount = goods.shop == (int)MarketTypeEnum.HypeMarket ? goods.discount / 1000 : goods.discount,
            BuyCount = bought,
            MaxBuyCount = goods.limit,
            MaxWeekCount = period == Period.Week ? goods.limit : 0,
            MaxMorthCount = period == Period.Month ? goods.limit : 0,
            MaxForeveCount = period == Period.Ever ? goods.limit : 0,
            CityLevel = goods.cityLevel,
            WaiterMaxLv = goods.heroLevel,
            AreanLevel = goods.arenaPlace,
            PersonalBossHard = goods.bossStage,
        };
        var price = ItemList.Parse(goods.price);
        if (price is [var (item, count)] && MoneyItems.KindOf(item) is { } money) (info.PriceType, info.Price) = ((int)money, (int)count);
        else
        {
            info.PriceType = ItemPrice;
            info.CostItems.AddRange(price.ToMarketItems());
        }
        return info;
    }
}
