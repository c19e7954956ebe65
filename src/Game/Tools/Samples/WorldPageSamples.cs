using System.Collections;

namespace Yunfan.Game;

public sealed class WorldPageSamples : PageSamples
{
    static List<TableNWResPointInfo> Mines => TableDataManager.GetAll<TableNWResPointInfo>();
    static long HolderOf(TableNWResPointInfo mine) => NWorldModel.Instance.CampResDataDic.GetValueOrDefault(mine.id)?.char_id ?? 0;
    static TableNWResPointInfo Mine(long holder) => Mines.Find(mine => mine.campId == 0 && HolderOf(mine) == holder);
    static TableNWResPointInfo HeldMine => Mines.Find(static mine => HolderOf(mine) is > 0 and var holder && holder != UserDataModel.Instance.UID);
    static CampLineVo Fleet => NWorldModel.Instance.MeCampQueuePosDataList[0].line_data;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(NWorldSearchUI)] = () => [], [nameof(NWorldBossInfoUI)] = () => [], [nameof(NWorldBossHurtRankUI)] = () => [],
        [nameof(NWorldResUI)] = () => [1, WorldRules.Oil],
        [nameof(NWorldResInfoUI)] = () => [Mine(holder: 0)], [nameof(NWorldResMyUI)] = () => [Mine(UserDataModel.Instance.UID)],
        [nameof(NWorldResEnemyUI)] = () => [HeldMine],
        [nameof(NWorldTradeWarUI)] = () => [WorldRules.TradeWar(1031)],
        [nameof(NWorldMoveLineInfoUI)] = () => [Fleet], [nameof(NWorldMoveLineAddSpeedUI)] = () => [Fleet],
        [nameof(NWorldCheckLineInfoUI)] = () =>
            [new CampCheckLineInfoVo(new() { Name = "海风", CampId = 2, OffcialId = 1, Vip = 3, HeadId = 2, HeadBoxId = 1 })],
    };

    public override IEnumerator SetUp()
    {
        yield return JoinAlliance(1);
        yield return FillTeam(40);
        yield return AskForMines();
        if (Mine(UserDataModel.Instance.UID) == null)
        {
            NWorldSystem.Instance.SendCampStartMoveLine(Mine(holder: 0).id, Line_move_type.MoveRes, 0, PersonModel.Instance.GetFightData(0));
            yield return GMTools.Ask("world hurry");
        }
        NWorldSystem.Instance.SendCampBossInfo();
        yield return AskForMines();
    }

    static IEnumerator AskForMines()
    {
        foreach (var some in Mines.Chunk(10)) NWorldSystem.Instance.SendCampManyResData([.. some.Select(static mine => mine.id)]);
        return GMTools.Ask();
    }
}
