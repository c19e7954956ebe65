using System.Collections;

namespace Yunfan.Game;

public sealed class AlliancePageSamples : PageSamples
{
    static TradePortVo Voyage => TradePortModel.Instance.GetListVo()[0];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(CampUI)] = () => [], [nameof(CampInfoUI)] = () => [], [nameof(CampMemberUI)] = () => [], [nameof(CampRankListUI)] = () => [],
        [nameof(CampDevoteRankUI)] = () => [], [nameof(CampDonateUI)] = () => [], [nameof(CampSupportUI)] = () => [],
        [nameof(CampGiftsUI)] = () => [],
        [nameof(CampScienceUI)] = () => [], [nameof(CampShopUI)] = () => [],
        [nameof(TradePortSelectUI)] = () => [Voyage.taskId],
        [nameof(TradePortRefeshUI)] = () => [Voyage],
        [nameof(TradePortQuickUI)] = () => [Voyage, 30],
    };

    public override IEnumerator SetUp()
    {
        yield return JoinAlliance(2);
        yield return GMTools.Ask("alliance merit 1200", "alliance gift 1");
    }
}
