using Prizes = System.Collections.Generic.List<(int Item, long Count)>;

namespace Yunfan.Server;

/// <summary>The rows of the market table: goods for diamonds, draws, and the way into a payment.</summary>
static class MarketCommands
{
    const int Success = 1, MostAtOnce = 9999;

    [On(Moment.Enter), On(Moment.Return)]
    static void PushRows(Player player) => player.Push(GAME.G_SMMarketList, List(player, new()));

    /// <summary>Early, so that a card can then grant the new day's half-price tickets.</summary>
    [On(Moment.NewDay, Phase.Player)]
    static void BeginDay(Player player)
    {
        var market = player.State.Market;
        bool hadHalfPrice = market.HalfPriceTickets > 0;
        market.BoughtToday.Clear();
        market.HalfPriceTickets = 0;
        if (hadHalfPrice) player.PushBonuses();
        PushRows(player);
    }

    [Bonus]
    static void AddPrivileges(Player player, sm_player_fight_data bonuses)
    {
        bonuses.HighData.MarketWaiterTen = DrawCommands.MayDrawTenForDiamonds(player) ? 1 : 0;
        bonuses.HighData.DayHalfGoldResumeCount = player.State.Market.HalfPriceTickets;
    }

    /// <summary>Every row: the client takes a row without a limit for sold out until it hears otherwise.</summary>
    [Command(GAME.G_CMMarketList)]
    static sm_market_list List(Player player, cm_market_list request) =>
        new() { Infos = { TableDataManager.GetAll<TableMarket>().Select(row => Info(player, row)) } };

    /// <summary>This server runs no timed discounts.</summary>
    [Command(GAME.G_CMMarketDiscount)]
    static sm_market_discount Discount(Player player, cm_market_discount request) => new();

    static market_info Info(Player player, TableMarket row)
    {
        var market = player.State.Market;
        long waitsUntil = row.id == MarketIds.HeroDraw ? market.FreeDrawAt : market.CardEnds.GetValueOrDefault(row.id);
        return new()
        {
            MarketId = row.id,
            FreeCdTime = Math.Max(0, waitsUntil - player.Realm.Clock.Now),
            CanBuyCount = Left(player, row) ?? -1,
            TotalCount = row.Kind() == MarketCommodityType.gem ? market.PacksBought.GetValueOrDefault(row.id) : row.totalCount,
            DayBuyCount = market.BoughtToday.GetValueOrDefault(row.id),
        };
    }

    /// <summary>Purchases left today; null without a limit.</summary>
    static int? Left(Player player, TableMarket row)
    {
        if (row.totalCount == 0 || row.Kind() == MarketCommodityType.welfareCard) return null;
        return Math.Max(0, row.totalCount - player.State.Market.BoughtToday.GetValueOrDefault(row.id));
    }

    /// <summary>Answers a refusal too: the client's page takes no input until it has an answer.</summary>
    [Command(GAME.G_CMMarketBuy)]
    static sm_market_buy Buy(Player player, cm_market_buy request)
    {
        try { return Sell(player, request); }
        catch (Refusal) { return new() { MarketId = request.MarketId, Num = request.Num }; }
    }

    /// <summary>Null for a row that costs money: its answer follows the payment.</summary>
    static sm_market_buy Sell(Player player, cm_market_buy request)
    {
        var row = TableDataManager.GetById<TableMarket>(request.MarketId, false);
        if (row is not { commodityType: > 0 }) throw player.Refuse("没有这件商品");
        int count = request.Num;
        if (count is < 1 or > MostAtOnce) throw player.Refuse("购买数量不正确");
        if (count > Left(player, row)) throw player.Refuse("购买次数已达上限");
        if (row.Kind() is MarketCommodityType.gem or MarketCommodityType.welfareCard)
        {
            ChargeCommands.Order(player, row, count);
            return null;
        }
        var items = row.Kind() == MarketCommodityType.box ? DrawCommands.Draw(player, row, request) : SellGoods(player, row, count);
        var boughtToday = player.State.Market.BoughtToday;
        boughtToday[row.id] = int.CreateSaturating((long)boughtToday.GetValueOrDefault(row.id) + count);
        return Receipt(player, row, count, items);
    }

    static Prizes SellGoods(Player player, TableMarket row, int count)
    {
        var market = player.State.Market;
        Prizes goods = [.. row.awardIdList.Zip(row.awardNumList, (item, each) => (item, (long)each * count))];
        if (row.Kind() == MarketCommodityType.campPower)
        {
            if (count != 1) throw player.Refuse("购买数量不正确");
            var offer = MarketPrices.EnergyOffer(Left(player, row) ?? 0);
            player.PayInShop([(MoneyItems.Diamonds, offer.costGold)]);
            goods = [(row.awardIdList[0], offer.getEnergy)];
        }
        else if (MarketPrices.DailyPrices(row) is { Count: > 0 } prices)
        {
            var purchases = Enumerable.Range(market.BoughtToday.GetValueOrDefault(row.id), count);
            player.PayInShop([(MoneyItems.Diamonds, purchases.Sum(bought => (long)MarketPrices.StepPrice(prices, bought)))]);
        }
        else
        {
            int halfPriced = row.batchItemId == MarketItemIds.DrawTicket ? Math.Min(market.HalfPriceTickets, count) : 0;
            player.PayInShop([(row.costId[0], MarketPrices.Cost(row.costNum[0], count, halfPriced))]);
            market.HalfPriceTickets -= halfPriced;
            if (halfPriced > 0) player.PushBonuses();
        }
        player.Give(goods);
        player.Report(Fact.GoodsBought, 0, count);
        return goods;
    }

    /// <summary>Diamonds spent on goods come back as lucky value, which opens the half-price zone.</summary>
    public static void PayInShop(this Player player, Prizes price)
    {
        player.Pay(price);
        player.Give(MONEY_TYPE.LuckyValue, price.Where(part => part.Item == MoneyItems.Diamonds).Sum(part => part.Count));
    }

    public static sm_market_buy Receipt(Player player, TableMarket row, int count, Prizes items) =>
        new() { Result = Success, Info = Info(player, row), MarketId = row.id, Num = count, Items = { items.ToMarketItems() } };

    public static IEnumerable<marketItem> ToMarketItems(this Prizes items) =>
        items.Select(item => new marketItem { Itemid = item.Item, Num = int.CreateSaturating(item.Count) });
}
