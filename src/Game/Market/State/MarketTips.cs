namespace Yunfan.Game;

/// <summary>The market's entries of the word table, and how it tells the player that he lacks something.</summary>
public static class MarketTips
{
    public const int Free = 10000037, Tenths = 10000066, ShopTimeOver = 10009504, ZoneClosed = 10009505;
    public const int NotEnough = 10200000, NoRefreshLeft = 10200011;
    public const int NotEnoughLuck = 10200018, Bought = 10300008, BuyFailed = 10800002, ProphetHelp = 13500008;
    public const int Renew = 30700001, AllPicked = 30700002, PickThree = 30700003, NotEnoughPoints = 30700004, NotEnoughHearts = 40400110;

    public static void Say(int word) => TipsUIManager.Instance.ShowWordsById(word);

    public static void SayLacking(int itemId) =>
        TipsUIManager.Instance.Show(BagConfig.Instance.GetConfig(itemId).name + WordConfig.GetText(NotEnough));

    public static bool HasSources(int itemId) => BagConfig.Instance.GetConfig(itemId).tableData?.goToAccess is { Length: > 0 };

    /// <summary>True when the player has so many; otherwise they are offered in bulk.</summary>
    public static bool HasOrOfferBulk(int itemId, long count, bool isTen, bool sayLacking = false)
    {
        if (BagConfig.Instance.GetItemNum(itemId) >= count) return true;
        if (sayLacking) SayLacking(itemId);
        MarketProxy.Instance.OpenItemBuyData(itemId, isTen);
        return false;
    }

    /// <summary>How long a shop keeps its goods.</summary>
    public static string TimeLeft(MarketTypeShopVo shop) =>
        shop.pFreshTime.IsOver ? WordConfig.GetText(ShopTimeOver) : TextUtil.timerFormatEn(shop.pFreshTime.Seconds);
}
