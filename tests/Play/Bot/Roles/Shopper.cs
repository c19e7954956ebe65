namespace Yunfan.Tests.Bot;

/// <summary>Buys when a task asks: for gold if it can, else the first thing that it can pay.</summary>
sealed class Shopper(Seat seat) : Role(seat)
{
    public override void Pursue(Goal task)
    {
        if (task.Fact != Fact.GoodsBought) return;
        int shop = task.Argument > 0 ? task.Argument : (int)MarketTypeEnum.Items;
        var wares = Rows<RuleShopGoods>().Where(row => row.shop == shop && row.place == 0 && CanPay(ItemList.Parse(row.price)));
        if (wares.OrderBy(row => ItemList.Parse(row.price)[0].Item == Diamonds).FirstOrDefault() is { } ware)
            Seat.Try(new cm_market_type_buy { MarketType = shop, MarketId = ware.id, Num = 1 }, 4 * Seat.Tap);
    }
}
