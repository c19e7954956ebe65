namespace Yunfan.Game;

/// <summary>Where each kind of money flies to: its place in the currency bar, or else the bag.</summary>
static class MoneyDisplays
{
    static readonly Dictionary<MONEY_TYPE, string> tags = new()
    {
        [MONEY_TYPE.Gold] = "Diamond", [MONEY_TYPE.Coin] = "MeiYuan", [MONEY_TYPE.WaiterUpCoin] = "Gold",
    };

    public static Node Of(MONEY_TYPE type) =>
        (tags.TryGetValue(type, out var tag) ? Scene.FindByTag(tag).FirstOrDefault() : null)
        ?? Scene.Roots.Select(r => r.FindDeep("TopMoneyShortCutBar_Item_" + type)).FirstOrDefault(n => n is { ActiveInScene: true })
        ?? Scene.FindByTag("MainUIBag").FirstOrDefault();
}
