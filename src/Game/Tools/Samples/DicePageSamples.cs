using System.Collections;
using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

public sealed class DicePageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(RichManUI)] = () => [],
        [nameof(RichManBossUI)] = () => [7101],
        [nameof(RichManBoxUI)] = Sample(EventTypeFinishBox),
        [nameof(RichManBuyBuildUI)] = Sample(EventTypeBuyBuild),
        [nameof(RichManCardUI)] = Sample(EventTypeReward),
        [nameof(RichManFragmentUI)] = Sample(EventTypeGetFixItem),
        [nameof(RichManGodUI)] = Sample(EventTypeRichGod),
        [nameof(OrderFormUI)] = Sample(EventTypeSuperOrder),
        [nameof(DiscountUI)] = Sample(EventTypeDiscount),
        [nameof(SearsayUI)] = Sample(EventTypeInvest),
        [nameof(DispatchUI)] = Sample(EventTypeWaiterDispatch),
        [nameof(Dispatch_PersonChooseUI)] = Sample(EventTypeWaiterDispatch),
        [nameof(RichManWipeUI)] = () => [1],
        [nameof(RichManWipeResultUI)] = Swept,
    };

    public override IEnumerator SetUp()
    {
        yield return Unless(RichManModel.Instance.info?.chapter_id > 0, "rich board 1");
        if (!Scene.IsLoaded(BoardScene)) Scene.Load(BoardScene, additive: true);
        yield return new Until(static () => RichManChapterBase.Instance);
    }

    static object[] Swept()
    {
        RichManModel.Instance.RichManWipeBackVo = new(1, [.. Enumerable.Repeat(StrParser.ItemsOf("103|3600,136|1400,102|13"), 5)]);
        return [];
    }

    static string BoardScene => RichManModel.Instance.TableRichManScene.scene;

    static Func<object[]> Sample(E_RichManEventType kind) => () => [RichManTestPanel.Sample(kind)];
}
