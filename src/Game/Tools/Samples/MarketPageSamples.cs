using System.Collections;

namespace Yunfan.Game;

public sealed class MarketPageSamples : PageSamples
{
    const int Tickets = 601;

    static MarketProxy Market => MarketProxy.Instance;
    static List<ItemInfo> Drawn => Market.GetMarketItemBuyInfoVo(MarketIds.HeroDraw).pAwardList[..MarketIds.TenDraws];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(MarketBuyUI)] = () => [Market.GetTypeShopVo(MarketTypeEnum.Items).pShopItemList[^1]],
        [nameof(MarketBatchBuyUI)] = () => [Market.GetMarketItemBuyInfoVo(Tickets), true],
        [nameof(MarketDiscountUI)] = () => [],
        [nameof(MarketBoxXYUI)] = () => [Market.GetMarketItemBuyInfoVo(MarketIds.FavouriteBox).tableData],
        [nameof(MarketOneDrawTwoVersionUI)] = () => [Drawn, (int)DrawPack.LimitedHeroes],
        [nameof(MarketTenDrawTwoVersionUI)] = () => [Drawn, (int)DrawPack.Decorations],
        [nameof(MarketOneLuckyDrawUI)] = () => [Drawn],
        [nameof(MarketTenLuckyDrawUI)] = () => [Drawn],
    };

    public override IEnumerator SetUp()
    {
        yield return Own((GlobalConst.MoneyTypeToItemId(MONEY_TYPE.LuckyValue), 500));
        MarketSystem.Instance.RequestMarketTypeList(MarketTypeEnum.Items);
        yield return GMTools.Ask();
    }
}
