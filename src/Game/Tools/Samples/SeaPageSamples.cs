using System.Collections;

namespace Yunfan.Game;

public sealed class SeaPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(SeaMainUI)] = () => [],
        [nameof(SeaWorldMapUI)] = () => [],
        [nameof(SeaBattleUI)] = () => [new SeaBattleUIParam(Boss.pDungeonID, 1234567, 900)],
        [nameof(SeaBossUI)] = () => [new SeaBossUI.SeaBossUIParam(Boss.ShownMonster(), 3, 7, false, 12800, 0)],
        [nameof(SeaBuffTipUI)] = () => [3],
        [nameof(SeaChapterEventUI)] = () => [],
        [nameof(SeaChapterEventOprUI)] = () => [Fog(fog_eventType.FogEventRober)],
        [nameof(SeaChapterBossUI)] = () => [Fog(fog_eventType.FogEventBoss)],
        [nameof(SeaChapterTargetUI)] = () => [],
        [nameof(SeaChapterTargetNewUI)] = () => [],
        [nameof(SeaChapterRevenueUI)] = () => [],
        [nameof(SeaChapterMainUI)] = () => [],
        [nameof(SeaChapterEntryUI)] = () => [5],
        [nameof(SeaChapterPassUI)] = () => [new SeaChapterPassUI.SeaChapterPassUIParam(5)],
        [nameof(SeaChapterWeatherUI)] = () => [SeaRules.Weather(6)],
        [nameof(SeaChapterMarchUI)] = () => [], [nameof(SeaChapterOpenAreaUI)] = () => [], [nameof(SeaChapterPreviewRewardUI)] = () => [],
        [nameof(SeaChestNewKeyUI)] = () => [5],
        [nameof(SeaRoverUI)] = () => [],
        [nameof(SeaRoverShipInfoUI)] = () => [SeaRoverModel.Instance.pClearSeaSideInfoVo.monsters[0]],
        [nameof(SeaRoverRankUI)] = () => [],
        [nameof(SeaRoverSuccessGiftsUI)] = () => [],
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
