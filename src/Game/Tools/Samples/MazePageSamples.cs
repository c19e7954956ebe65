using System.Collections;
using static ProtocPacket.DUNGEON_EVENT;

namespace Yunfan.Game;

public sealed class MazePageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(RLM_MainUI)] = () => [],
        [nameof(RLM_PersonBagUI)] = () => [],
        [nameof(RLM_BossUI)] = () => [Plot(DungeonRndMonster)],
        [nameof(RLM_FormationUI)] = () => [Plot(DungeonRndMonster)],
        [nameof(RLM_TalentUI)] = () => [new DungeonPlotVo(new() { PlotId = 1, FinishTalentIds = { 1, 8, 18 } })],
        [nameof(RLM_TavernUI)] = () => [Plot(DungeonWaiterInvite), true],
        [nameof(RLM_HotSpringUI)] = () => [Plot(DungeonDoctor), false],
        [nameof(RLM_ReliveUI)] = () => [Plot(DungeonRelife), true],
        [nameof(RLM_ShopUI)] = () => [Plot(DungeonBusniss), true],
        [nameof(RLM_ShopBuyUI)] = () => [RLM_ShopVo.AllOf(Plot(DungeonBusniss))[0], Plot(DungeonBusniss), 0],
    };

    public override IEnumerator SetUp()
    {
        yield return FillTeam(30);
        RLM_System.Instance.cm_dungeon_info();
        yield return GMTools.Ask();
        if (RLM_Model.Instance.Run?.floor_plots.Count > 0) yield break;
        yield return GMTools.Ask("maze start");
    }

    static DungeonPlotVo Plot(DUNGEON_EVENT kind) =>
        RLM_Model.Instance.Run.floor_plots.SelectMany(floor => floor.plots).First(p => p.event_type == kind);
}
