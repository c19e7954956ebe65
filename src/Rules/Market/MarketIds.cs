namespace Yunfan.Rules;

/// <summary>The <c>commodityType</c> of a row of the market table.</summary>
public enum MarketCommodityType { welfareCard = 1, box = 2, gem = 3, physicalPower = 4, materials = 5, items = 6, campPower = 7 }

/// <summary>The shops whose goods the server deals out; also the ids of TableMarketTypeShop.</summary>
public enum MarketTypeEnum
{
    Null = 0, HangUp = 1, Mystica = 2, Discount = 3, OilShop = 6, Ride = 7, Pvp = 8, Union = 9, Items = 10, DisGiftCount = 11,
    SeaFarmShop = 12, HypeMarket = 13, RLM = 14, SeaRover = 15, EquipShop = 16, PersonShop = 17,
}

/// <summary>The rows of the market table that have rules of their own.</summary>
public static class MarketIds
{
    public const int LimitedCountDraw = 202, HeroDraw = 203, TenHeroDraw = 204, FavouriteBox = 205, EggDraw = 206, LuckBox = 208;
    public const int OneDivination = 901, TenDivinations = 902;

    /// <summary>How many prizes the player picks before a box of favourites is opened.</summary>
    public const int BoxPicks = 3;

    /// <summary>How many draws the large button of every draw makes.</summary>
    public const int TenDraws = 10;

    /// <summary>The <c>type</c> of a row of the divination pool.</summary>
    public const int CommonPrize = 1, WishPrize = 2;

    public static MarketCommodityType Kind(this TableMarket row) => (MarketCommodityType)row.commodityType;

    /// <summary>These draws earn points for the box of favourite heroes.</summary>
    public static bool EarnsFavouritePoints(int marketId) => marketId is HeroDraw or TenHeroDraw;
}
