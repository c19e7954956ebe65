namespace Yunfan.Rules;

/// <summary>The prices that the market's pages show and the server charges.</summary>
public static class MarketPrices
{
    /// <summary>What a count costs when the first <paramref name="halfPriced"/> of it go at half the price.</summary>
    public static long Cost(long unitPrice, long count, int halfPriced = 0)
    {
        long cheap = Math.Clamp(halfPriced, 0, Math.Max(count, 0));
        return cheap * unitPrice / 2 + (count - cheap) * unitPrice;
    }

    /// <summary>How many an amount buys; 0 of what has no price.</summary>
    public static long Affordable(long amount, long unitPrice, int halfPriced = 0)
    {
        if (unitPrice <= 0) return 0;
        long cheapTotal = Cost(unitPrice, halfPriced, halfPriced);
        if (amount >= cheapTotal) return halfPriced + (amount - cheapTotal) / unitPrice;
        return (2 * amount + 1) / unitPrice;
    }

    /// <summary>The diamonds for the day's first, second, ... purchase of a row; empty for a row with a fixed price.</summary>
    public static List<int> DailyPrices(TableMarket row) => ItemList.Parse(row.dailyGoldConsumeList).ConvertAll(step => (int)step.Count);

    /// <summary>The price after so many purchases. The last one holds for all further ones.</summary>
    public static int StepPrice(IReadOnlyList<int> prices, int bought) => prices is { Count: > 0 } ? prices[Math.Min(bought, prices.Count - 1)] : 0;

    /// <summary>The diamonds for a shop's next refresh: 0 while it is free, null when none is left.</summary>
    public static int? RefreshPrice(TableMarketTypeShop shop, int used)
    {
        int paid = used - shop.freeRefreshCount;
        if (paid < 0) return 0;
        return paid < shop.gemRefreshCount ? StepPrice(shop.gemRefreshCostNum, paid) : null;
    }

    /// <summary>The diamonds for ten heroes, for a player who lacks the tickets.</summary>
    public static int TenDrawDiamonds(TableMarket tenDraw) => tenDraw.costNumByTan[1];

    /// <summary>Price and size of the next load of the world map's energy.</summary>
    public static TableNWorldEnergyBuy EnergyOffer(int purchasesLeft)
    {
        var offers = TableDataManager.GetAll<TableNWorldEnergyBuy>();
        return offers[Math.Clamp(TableNWorldBase.EnergyBuyCountMax - purchasesLeft, 0, offers.Count - 1)];
    }
}
