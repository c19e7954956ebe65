namespace Yunfan.Game;

/// <summary>One shop whose goods the server deals out. Later lists refill the same object.</summary>
public class MarketTypeShopVo
{
    public MarketTypeEnum pMarketType;

    /// <summary>In the server's order.</summary>
    public readonly List<MarketItemVo> pShopItemList = [];

    /// <summary>Milliseconds until the shop refreshes by itself, as the last list said; below 1 it never does.</summary>
    public long pAutoRefreshTime;

    /// <summary>What is left of that time now.</summary>
    public readonly Countdown pFreshTime = new();

    public int pRefreshCount, pFreeRefeshCount;

    public void FullData(sm_market_type_list list)
    {
        pMarketType = (MarketTypeEnum)list.Type;
        pShopItemList.Clear();
        pShopItemList.AddRange(list.Items.Select(info => new MarketItemVo(pMarketType, info)).Where(IsListed));
        pFreshTime.Milliseconds = pAutoRefreshTime = list.NextAutoRefreshTime;
        pRefreshCount = list.RefreshCount;
        pFreeRefeshCount = list.PowerVipFreeCount;
    }

    /// <summary>The half-price zone hides what the player cannot buy yet; other shops show it and say why.</summary>
    bool IsListed(MarketItemVo goods) => pMarketType != MarketTypeEnum.Discount || (goods.IsBossStageReached && goods.IsHeroLevelReached);

    public MarketItemVo GetMarketItemVo(int marketId) => pShopItemList.Find(goods => goods.pMarketID == marketId);
    public MarketItemVo GetMarkdtItemVoByItemId(int itemId) => pShopItemList.Find(goods => goods.itemid == itemId);
    public void RemoveItem(int marketId) => pShopItemList.Remove(GetMarketItemVo(marketId));
}
