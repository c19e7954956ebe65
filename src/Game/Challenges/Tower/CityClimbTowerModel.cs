namespace Yunfan.Game;

public class CityClimbTowerModel : LayerModel<CityClimbTowerModel>
{
    static CityClimbTowerConfig Config => CityClimbTowerConfig.Instance;

    /// <summary>The floor to fight on, or the top when all are won.</summary>
    public CityClimbTowerVo CurrentFloor => Config.GetCurCityClimbTowerVo(layerId);

    public bool IsAtTop => Cleared >= Config.GetMaxLayer();

    public override void OnReset()
    {
        base.OnReset();
        SetInitData(new sm_tower_challenge_data());
    }

    public void SetInitData(sm_tower_challenge_data data) => SetInitData(data.Id, data.QuickChallengeTimes, data.StageRewardIds, data.WaiterObjId);

    public override int GetFreeSweepCount() => CurrentFloor.table.sweepMaxNum - sweepTimes;
    public override int GetNumByCount() => TableDataManager.GetById<TableCityClimbTowerSweepNum>(sweepTimes + 1, false)?.sweepCost ?? 0;

    public GoalState RewardStateOf(CityClimbTowerVo floor) => GoalVo.StateOf(floor.Id <= Cleared, IsRewardByLayerId(floor.Id));

    public bool IsHaveCanReward() => Config.GetSectionRewardList().Exists(floor => RewardStateOf(floor) == GoalState.Claimable);
}
