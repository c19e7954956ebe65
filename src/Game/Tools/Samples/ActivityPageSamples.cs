using System.Collections;

namespace Yunfan.Game;

public sealed class ActivityPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(HundredDrawGiftUI)] = () => [BagConfig.Instance.GetBagItemListByIndex(0).Find(item => item.config.id == ItemIds.LevelGift)],
        [nameof(ActivityOriSignUI)] = () => [(int)ActivityId.DaySignInOne, 1, 20],
        [nameof(ActivitySignBuyUI)] = () => [(int)ActivityId.DaySignInOne, 1],
        [nameof(ActivityGetLingReturn)] = () => [BuyLingType.IslandLing, 2],
        [nameof(ActivityListOne)] = () => [7],
    };

    public override IEnumerator SetUp() => Own((ItemIds.LevelGift, 1));
}

public sealed class DiamondReturnPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new() { [nameof(ActivityDiamondReturn)] = () => [] };

    public override IEnumerator SetUp() => Unless(ActivityModel.Instance.isOpenActivity(ActivityId.DiamondReturn), "activity day 3");
}

public sealed class PointsFeastPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new() { [nameof(ActivityIntegral)] = () => [] };

    public override IEnumerator SetUp() => Unless(ActivityModel.Instance.isOpenActivity(ActivityId.IntegralTarget3), "activity day 8");
}
