using System.Collections;

namespace Yunfan.Game;

public sealed class ActivityPageSamples : PageSamples
{
    const int LevelGift = 101203;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["HundredDrawGiftUI"] = () => [BagConfig.Instance.GetBagItemListByIndex(0).Find(item => item.config.id == LevelGift)],
        ["ActivityOriSignUI"] = () => [(int)ActivityId.DaySignInOne, 1, 20],
        ["ActivitySignBuyUI"] = () => [(int)ActivityId.DaySignInOne, 1],
        ["ActivityGetLingReturn"] = () => [BuyLingType.IslandLing, 2],
        ["ActivityListOne"] = () => [7],
    };

    public override IEnumerator SetUp() => Own((LevelGift, 1));
}

public sealed class DiamondReturnPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new() { ["ActivityDiamondReturn"] = () => [] };

    public override IEnumerator SetUp() => Unless(ActivityModel.Instance.SecondsLeft(ActivityId.DiamondReturn) > 0, "activity day 3");
}

public sealed class PointsFeastPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new() { ["ActivityIntegral"] = () => [] };

    public override IEnumerator SetUp() => Unless(ActivityModel.Instance.SecondsLeft(ActivityId.IntegralTarget3) > 0, "activity day 8");
}
