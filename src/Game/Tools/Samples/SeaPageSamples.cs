using System.Collections;

namespace Yunfan.Game;

public sealed class SeaPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["SeaMainUI"] = () => [],
        ["SeaWorldMapUI"] = () => [],
        ["SeaBattleUI"] = () => [new SeaBattleUIParam(Boss.pDungeonID, 1234567, 900)],
        ["SeaBossUI"] = () => [new SeaBossUI.SeaBossUIParam(Boss.ShownMonster(), 3, 7, false, 12800, 0)],
        ["SeaBuffTipUI"] = () => [3],
        ["SeaChapterEventUI"] = () => [],
        ["SeaChapterEventOprUI"] = () => [Fog(fog_eventType.FogEventRober)],
        ["SeaChapterBossUI"] = () => [Fog(fog_eventType.FogEventBoss)],
        ["SeaChapterTargetUI"] = () => [],
        ["SeaChapterTargetNewUI"] = () => [],
        ["SeaChapterRevenueUI"] = () => [],
        ["SeaChapterMainUI"] = () => [],
        ["SeaChapterEntryUI"] = () => [5],
        ["SeaChapterPassUI"] = () => [new SeaChapterPassUI.SeaChapterPassUIParam(5)],
        ["SeaChapterWeatherUI"] = () => [SeaRules.Weather(6)],
        ["SeaChapterMarchUI"] = () => [], ["SeaChapterOpenAreaUI"] = () => [], ["SeaChapterPreviewRewardUI"] = () => [],
        ["SeaChestNewKeyUI"] = () => [5],
        ["SeaRoverUI"] = () => [],
        ["SeaRoverShipInfoUI"] = () => [SeaRoverModel.Instance.pClearSeaSideInfoVo.monsters[0]],
        ["SeaRoverRankUI"] = () => [],
        ["SeaRoverSuccessGiftsUI"] = () => [],
    };

    public override IEnumerator SetUp()
    {
        yield return FillTeam(30);
        yield return Unless(SeaModel.Instance.pCurChapter >= 5, "island tochapter 5 3");
        yield return GMTools.Ask("island fog 1", "island fog 0 1");
    }

    static MTDungeonConfigVo Boss => LCMgr.Instance.pCurChapterBossDungeonConfigVo;
    static SeaChapterEventVo Fog(fog_eventType kind) => SeaModel.Instance.pChapterEventDic.Values.First(fog => fog.event_type == kind);
}
