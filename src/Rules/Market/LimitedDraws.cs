namespace Yunfan.Rules;

/// <summary>The draws that are activities: a claim at a position is a draw.</summary>
public static class LimitedDraws
{
    public const int One = 0, Ten = 1;

    /// <summary>The row of TableMarketCardPoolDetails that states the odds of the hero draws.</summary>
    public const int HeroPool = 1;

    public static readonly ActivityId[] Heroes =
        [ActivityId.LimitTimePersonDraw, ActivityId.LimitTimePersonDraw2, ActivityId.LimitTimePersonDraw3, ActivityId.LimitTimePersonDraw4];

    public static readonly ActivityId[] Decorations =
        [ActivityId.LimitTimeDecDraw, ActivityId.LimitTimeDecDraw2, ActivityId.LimitTimeDecDraw3, ActivityId.LimitTimeDecDraw4];

    public static (int Item, int Count) HeroPrice(bool ten) =>
        (MoneyItems.Diamonds, ten ? TableActivityPrice.LimitTimePersonPriceTen : TableActivityPrice.LimitTimePersonPriceOne);

    public static (int Item, int Count) DecorationPrice(bool ten)
    {
        int[] price = ten ? TableActivityPrice.LimitTimeItemListDecPriceTen : TableActivityPrice.LimitTimeItemListDecPriceOne;
        return (price[0], price[1]);
    }
}

/// <summary>The prophet's draws: one activity for each of his gems. A position is also the <c>teamId</c> of its price.</summary>
public static class ProphetDraws
{
    public const int Gems = 5, Once = 1, FiveTimes = 2;

    /// <summary>The <c>id</c> of the prices in TableProphetSummons.</summary>
    public const int Pool = 1;
}
