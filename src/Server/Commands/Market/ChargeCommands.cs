using Prizes = System.Collections.Generic.List<(int Item, long Count)>;

namespace Yunfan.Server;

/// <summary>The rows of the market table that cost money: packs of diamonds, and cards with a gift for every day.</summary>
static class ChargeCommands
{
    public static void Order(Player player, TableMarket row, int count)
    {
        if (count != 1) throw player.Refuse("购买数量不正确");
        player.AskToPay(row.costNum[0], row.name, row.Kind() == MarketCommodityType.gem ? DeliverDiamonds : DeliverCard, row.id);
    }

    /// <summary>The first purchase of each pack brings a bonus.</summary>
    [Goods("market.diamonds")]
    static void DeliverDiamonds(Player player, int id, int position)
    {
        var row = TableDataManager.GetById<TableMarket>(id);
        var packs = player.State.Market.PacksBought;
        int before = packs.GetValueOrDefault(id);
        packs[id] = before + 1;
        Hand(player, row, before == 0 ? [.. Awards(row), .. FirstAwards(row)] : Awards(row));
    }

    /// <summary>A card that still runs is made longer.</summary>
    [Goods("market.card")]
    static void DeliverCard(Player player, int id, int position)
    {
        var row = TableDataManager.GetById<TableMarket>(id);
        var ends = player.State.Market.CardEnds;
        long todayBegan = TimeWindow.Day(player.Realm.Clock).Start;
        ends[id] = Math.Max(ends.GetValueOrDefault(id), todayBegan) + row.totalCount * TimeSpan.MillisecondsPerDay;
        Hand(player, row, FirstAwards(row));
    }

    [Command(GAME.G_CMMarketGetReward)]
    static void TakeCardGift(Player player, cm_market_get_reward request)
    {
        var market = player.State.Market;
        if (market.CardEnds.GetValueOrDefault(request.MarketId) <= player.Realm.Clock.Now) throw player.Refuse("还没有这张卡");
        if (!market.BoughtToday.TryAdd(request.MarketId, 1)) throw player.Refuse("今天已经领取过了");
        var row = TableDataManager.GetById<TableMarket>(request.MarketId);
        Hand(player, row, Awards(row));
    }

    static void Hand(Player player, TableMarket row, Prizes items)
    {
        player.Give(items);
        player.Push(GAME.G_SMMarketBuy, MarketCommands.Receipt(player, row, 1, items));
    }

    static Prizes Awards(TableMarket row) => [.. row.awardIdList.Zip(row.awardNumList, (item, count) => (item, (long)count))];
    static Prizes FirstAwards(TableMarket row) => [.. row.firstAwardIdList.Zip(row.firstAwardNumList, (item, count) => (item, (long)count))];
}
