using Table;
using Yunfan.Rules;

namespace Yunfan.ContentBuild;

/// <summary>What shops and draws rely on.</summary>
static class MarketCheck
{
    const int Draws = 2, Diamonds = 3, One = 203, Ten = 204, Ticket = 112, Egg = 206, LuckBox = 208, CommonPrizes = 8;

    /// <summary>Their pages lead to a purchase when they run short.</summary>
    static readonly int[] drawItems = [Ticket, 130, 132, 142, 143];

    static readonly int[] shops = [2, 3, 8, 9, 10, 14, 15, 16, 17];

    [Rule]
    public static void Run(TableSet set)
    {
        var goods = set.Rows<TableMarket>();
        if (goods.Where(r => r.commodityType == Draws).Select(r => r.id).ToList() is not [_, _, One, Ten, _, Egg, LuckBox])
            set.Report<TableMarket>($"the page takes draws by their place: two single ones, {One}, {Ten}, the box of favourites, {Egg}, {LuckBox}");
        foreach (var draw in goods.Where(r => r.id == One && !r.costId.Contains(Ticket))) set.Report(draw, $"costs item {Ticket}");
        foreach (var pack in goods.Where(r => r.commodityType == Diamonds && r.totalCount > 0))
            set.Report(pack, "with a totalCount it reads as bought");
        set.Refuse<TableMarket>(r => r.awardIdList?.Length != r.awardNumList?.Length || r.firstAwardIdList?.Length != r.firstAwardNumList?.Length,
            "needs a number for each award: one without it is neither shown nor given");
        set.Refuse<TableActivityVIPChargeDiamond>(
            r => r.Cost > 0 && !goods.Any(g => g.id == r.id && g.commodityType == Diamonds), "needs its row in TableMarket");
        foreach (var item in drawItems.Where(i => !goods.Any(g => g.batchItemId == i))) set.Report<TableMarket>($"nothing sells item {item} in bulk");
        foreach (var same in goods.Where(r => r.batchItemId > 0).GroupBy(r => r.batchItemId).Where(g => g.Count() > 1))
            set.Report(same.Last(), $"item {same.Key} is sold in bulk already");

        foreach (int shop in shops.Where(s => !set.Has<TableMarketTypeShop>(s))) set.Report<TableMarketTypeShop>($"shop {shop} is missing");
        set.Refuse<TableMarketTypeShop>(r => (r.gemRefreshCostNum?.Length ?? 0) < Math.Max(1, r.gemRefreshCount), "needs a price for each refresh");
        if (set.Rows<TableMarketZhanBuPersonPool>().Count(r => r.type == 1 && r.IsShow) < CommonPrizes)
            set.Report<TableMarketZhanBuPersonPool>($"the page shows {CommonPrizes} prizes");
    }

    [Rule]
    public static void CheckShelves(TableSet set)
    {
        var goods = set.Rows<RuleShopGoods>();
        set.Refuse<RuleShopGoods>(r => r.limit < 1 || r.weight < 1, "needs a limit and a weight: without a limit it shows as sold out");
        set.Refuse<RuleShopGoods>(r => ItemList.Parse(r.goods).Count == 0 || ItemList.Parse(r.price).Count == 0, "needs goods and a price");
        set.Refuse<TableMarketTypeShop>(shop => !goods.Any(r => r.shop == shop.id), "has nothing to sell");
    }

    /// <summary>What the pages say of a draw is what the server rolls.</summary>
    [Rule]
    public static void CheckOdds(TableSet set)
    {
        var pools = set.Rows<RuleDraw>().ToLookup(r => r.pool);
        foreach (var pool in pools.Where(p => !IsWhole(p.Select(r => r.percent)))) set.Report(pool.First(), "its pool does not add up to 100");
        foreach (var draw in set.Rows<TableMarket>().Where(r => pools.Contains(r.id)))
        {
            var prizes = pools[draw.id].SelectMany(r => ItemList.Parse(r.prizes)).Select(prize => prize.Item).ToHashSet();
            if (!prizes.SetEquals(draw.awardIdList)) set.Report(draw, "lists other awards than RuleDraw rolls");
        }
        set.Refuse<TableMarketCardPoolDetails>(r => !IsWhole(r.probably), "does not add up to 100");
        var divination = set.Rows<TableMarketZhanBuPersonPool>();
        var common = divination.Where(r => r.type == MarketIds.CommonPrize).Select(r => r.Rate);
        set.Refuse<TableMarketZhanBuPersonPool>(r => r.type == MarketIds.WishPrize && !IsWhole(common.Append(r.Rate)), "with it the pool is not 100");
    }

    static bool IsWhole(IEnumerable<float> percents) => Math.Abs(percents.Sum() - 100) < .001;
}
