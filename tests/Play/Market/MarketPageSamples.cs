using Yunfan.Game;
using Yunfan.Rules;

namespace Yunfan.Tests;

public sealed class MarketPageSamples : PageSamples
{
    const int Tickets = 601;

    static MarketProxy Market => MarketProxy.Instance;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["MarketBuyUI"] = () => [Market.GetTypeShopVo(MarketTypeEnum.Items).pShopItemList[^1]],
        ["MarketBatchBuyUI"] = () => [Market.GetMarketItemBuyInfoVo(Tickets), true],
    };

    public override void SetUp(GameRun game)
    {
        MarketSystem.Instance.RequestMarketTypeList(MarketTypeEnum.Items);
        game.Until(() => Market.GetTypeShopVo(MarketTypeEnum.Items) != null, "the shop has goods");
    }
}
