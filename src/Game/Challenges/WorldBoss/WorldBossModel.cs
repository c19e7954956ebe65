namespace Yunfan.Game;

/// <summary>The player's share in the current period of the world boss.</summary>
public sealed class WorldBossDataVo(sm_world_boss_data data)
{
    long stage_reward_flag = data.StageRewardFlag;

    public readonly int id = (int)data.Id, next_id = (int)data.NextId;

    /// <summary>When the period ends, by <see cref="TimeHelper.GetTime"/>.</summary>
    public readonly float next_interval = TimeHelper.Instance.GetTime() + data.NextInterval / 1000f;

    public long damage = data.Damage;
    public int challenge_times = (int)data.ChallengeTimes;

    public List<TableWorldBossReward> Steps => BossRules.StepsOf(id);
    public int ChallengesLeft => TableWorldBossConfig.ChallengeMaxTimes - challenge_times;
    public int WaitingRewards => Steps.Count(step => StateOf(step) == GoalState.Claimable);

    public bool GetIsRewarded(int stepId) => (stage_reward_flag >> (stepId - 1) & 1) != 0;
    public void SetRewarded(int stepId) => stage_reward_flag |= 1L << (stepId - 1);
    public GoalState StateOf(TableWorldBossReward step) => GoalVo.StateOf(damage >= step.hurtStage, GetIsRewarded(step.id));
}

public class WorldBossModel : Proxy<WorldBossModel>
{
    /// <summary>Null until the server has told of it.</summary>
    public WorldBossDataVo pWorldBossDataVo;

    public override void OnReset() => pWorldBossDataVo = null;

    /// <summary>By the ranking that came last; 0 when it does not list the player.</summary>
    public int Place => RankListModel.Instance.GetRankListDataBySortType(SORT_TYPE.Worldboss).FindIndex(static row => row.IsPlayer) + 1;

    public bool RedPoint =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.WorldBoss) && pWorldBossDataVo is { ChallengesLeft: > 0 } or { WaitingRewards: > 0 };
}
