namespace Yunfan.Rules;

/// <summary>The items that the market knows by number.</summary>
public static class MarketItemIds
{
    public const int DrawTicket = 112, Hearts = 122, EggCoins = 143;

    /// <summary>Nothing says where these come from, so a player who lacks them is not sent anywhere.</summary>
    public const int GoldHeroShards = 101094, RedHeroShards = 101095;
}
