namespace Yunfan.Game;

public sealed class ChallengePageSamples : PageSamples
{
    static CityCollegeClassVo FirstClass => CityCollegeConfig.Instance.Classes[0];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(CityClimbTowerBattleUI)] = () => [CityClimbTowerModel.Instance.CurrentFloor],
        [nameof(CityClimbTowerSweepUI)] = () => [CityClimbTowerModel.Instance.CurrentFloor],
        [nameof(CityCollegeBattleUI)] = () => [1, FirstClass],
        [nameof(CityCollegeStarRewardUI)] = () => [FirstClass],
        [nameof(KillsCityBattleUI)] = () => [TableDataManager.GetAll<TableKillsCitySingle>()[0]],
        [nameof(KillsCityTalentUI)] = OfferTalents,
        [nameof(KillsCityTipsUI)] = () => [13500008],
    };

    static object[] OfferTalents()
    {
        var held = new ProtocPacket.talent_info { TalentId = 2, TalentLevel = 2 };
        MTSystem.Instance.pTalentRecordVo = new(new() { TalentIds = { 1, 9, 20 }, Infos = { held } });
        return [];
    }
}
