using System.Collections;

namespace Yunfan.Game;

public sealed class MarketPageSamples : PageSamples
{
    const int Tickets = 601;

    static MarketProxy Market => MarketProxy.Instance;
    static List<ItemInfo> Drawn => Market.GetMarketItemBuyInfoVo(MarketIds.HeroDraw).pAwardList[..MarketIds.TenDraws];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["MarketBuyUI"] = () => [Market.GetTypeShopVo(MarketTypeEnum.Items).pShopItemList[^1]],
        ["MarketBatchBuyUI"] = () => [Market.GetMarketItemBuyInfoVo(Tickets), true],
        ["MarketDiscountUI"] = () => [],
        ["MarketBoxXYUI"] = () => [Market.GetMarketItemBuyInfoVo(MarketIds.FavouriteBox).tableData],
        ["MarketOneDrawTwoVersionUI"] = () => [Drawn, (int)DrawPack.LimitedHeroes],
        ["MarketTenDrawTwoVersionUI"] = () => [Drawn, (int)DrawPack.Decorations],
        ["MarketOneLuckyDrawUI"] = () => [Drawn],
        ["MarketTenLuckyDrawUI"] = () => [Drawn],
    };

    public override IEnumerator SetUp()
    {
        yield return Own((GlobalConst.MoneyTypeToItemId(MONEY_TYPE.LuckyValue), 500));
        MarketSystem.Instance.RequestMarketTypeList(MarketTypeEnum.Items);
        yield return GMTools.Ask();
    }
}
