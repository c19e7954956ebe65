using ProtocPacket;
using Table;
using Yunfan.Game;
using Yunfan.Rules;
using Yunfan.Server;

namespace Yunfan.Tests;

public sealed class WorldPageSamples : PageSamples
{
    static TableNWResPointInfo ownMine, heldMine, freeMine;

    static CampLineVo Fleet => NWorldModel.Instance.MeCampQueuePosDataList[0].line_data;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["NWorldSearchUI"] = () => [], ["NWorldBossInfoUI"] = () => [], ["NWorldBossHurtRankUI"] = () => [],
        ["NWorldResUI"] = () => [1, WorldRules.Oil],
        ["NWorldResInfoUI"] = () => [freeMine], ["NWorldResMyUI"] = () => [ownMine], ["NWorldResEnemyUI"] = () => [heldMine],
        ["NWorldTradeWarUI"] = () => [WorldRules.TradeWar(1031)],
        ["NWorldMoveLineInfoUI"] = () => [Fleet], ["NWorldMoveLineAddSpeedUI"] = () => [Fleet],
        ["NWorldCheckLineInfoUI"] = () =>
            [new CampCheckLineInfoVo(new() { Name = "海风", CampId = 2, OffcialId = 1, Vip = 3, HeadId = 2, HeadBoxId = 1 })],
    };

    public override void SetUp(GameRun game)
    {
        game.Do("gm alliance join 1\ngm hero team 40\nsleep .2\ngone CombatPowerTipUI");
        var marches = game.OnServer(static player => player.Realm.AllMarches().ToList());
        var free = TableDataManager.GetAll<TableNWResPointInfo>()
            .FindAll(mine => mine.campId == 0 && !marches.Exists(march => march.Target == mine.id));
        (ownMine, freeMine, heldMine) = (free[0], free[1], WorldRules.Mine(marches.Find(static march => march.State == Line_State.LineWait).Target));
        NWorldSystem.Instance.SendCampStartMoveLine(ownMine.id, Line_move_type.MoveRes, 0, PersonModel.Instance.GetFightData(0));
        game.Do("gm world hurry\nsleep .2");
        NWorldSystem.Instance.SendCampManyResData([ownMine.id, heldMine.id]);
        NWorldSystem.Instance.SendCampBossInfo();
        game.Pass(.2f);
    }
}
