using Yunfan.Game;
using Yunfan.Rules;

namespace Yunfan.Tests;

public sealed class MarketPageSamples : PageSamples
{
    const int Tickets = 601;

    static MarketProxy Market => MarketProxy.Instance;
    static List<ItemInfo> Heroes => Market.GetMarketItemBuyInfoVo(MarketIds.HeroDraw).pAwardList[..MarketIds.TenDraws];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["MarketBuyUI"] = () => [Market.GetTypeShopVo(MarketTypeEnum.Items).pShopItemList[^1]],
        ["MarketBatchBuyUI"] = () => [Market.GetMarketItemBuyInfoVo(Tickets), true],
        ["MarketDiscountUI"] = () => [],
        ["MarketBoxXYUI"] = () => [Market.GetMarketItemBuyInfoVo(MarketIds.FavouriteBox).tableData],
        ["MarketOneDrawTwoVersionUI"] = () => [Heroes, (int)DrawPack.LimitedHeroes],
        ["MarketTenDrawTwoVersionUI"] = () => [Heroes, (int)DrawPack.Decorations],
        ["MarketOneLuckyDrawUI"] = () => [Heroes],
        ["MarketTenLuckyDrawUI"] = () => [Heroes],
    };

    public override void SetUp(GameRun game)
    {
        game.OnServer(player => player.Give(ProtocPacket.MONEY_TYPE.LuckyValue, 500));
        MarketSystem.Instance.RequestMarketTypeList(MarketTypeEnum.Items);
        game.Until(() => Market.GetTypeShopVo(MarketTypeEnum.Items) != null, "the shop has goods");
    }
}
