using System.Collections;

namespace Yunfan.Game;

public sealed class AlliancePageSamples : PageSamples
{
    static TradePortVo Voyage => TradePortModel.Instance.GetListVo()[0];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["CampUI"] = () => [], ["CampInfoUI"] = () => [], ["CampMemberUI"] = () => [], ["CampRankListUI"] = () => [],
        ["CampDevoteRankUI"] = () => [], ["CampDonateUI"] = () => [], ["CampSupportUI"] = () => [], ["CampGiftsUI"] = () => [],
        ["CampScienceUI"] = () => [], ["CampShopUI"] = () => [],
        ["TradePortSelectUI"] = () => [Voyage.taskId],
        ["TradePortRefeshUI"] = () => [Voyage],
        ["TradePortQuickUI"] = () => [Voyage, 30],
    };

    public override IEnumerator SetUp()
    {
        yield return JoinAlliance(2);
        yield return GMTools.Ask("alliance merit 1200", "alliance gift 1");
    }
}
