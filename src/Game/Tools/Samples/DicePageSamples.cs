using System.Collections;
using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

public sealed class DicePageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["RichManUI"] = () => [],
        ["RichManBossUI"] = () => [7101],
        ["RichManBoxUI"] = Sample(EventTypeFinishBox),
        ["RichManBuyBuildUI"] = Sample(EventTypeBuyBuild),
        ["RichManCardUI"] = Sample(EventTypeReward),
        ["RichManFragmentUI"] = Sample(EventTypeGetFixItem),
        ["RichManGodUI"] = Sample(EventTypeRichGod),
        ["OrderFormUI"] = Sample(EventTypeSuperOrder),
        ["DiscountUI"] = Sample(EventTypeDiscount),
        ["SearsayUI"] = Sample(EventTypeInvest),
        ["DispatchUI"] = Sample(EventTypeWaiterDispatch),
        ["Dispatch_PersonChooseUI"] = Sample(EventTypeWaiterDispatch),
        ["RichManWipeUI"] = () => [1],
        ["RichManWipeResultUI"] = Swept,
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
