namespace Yunfan.Game;

/// <summary>An answer that comes before the period's data is dropped.</summary>
public class WorldBossSystem : ChallengeSystem<WorldBossSystem>
{
    static WorldBossDataVo Period => WorldBossModel.Instance.pWorldBossDataVo;

    public override void OnInit()
    {
        HandleData<sm_world_boss_data>(GAME.G_SMWorldBossData, TakeData, "世界Boss数据");
        Handle<sm_world_boss_quick_challenge>(GAME.G_SMWorldBossQuickChallenge, TakeSweep, "世界Boss扫荡");
        Handle<sm_world_boss_challenge>(GAME.G_SMWorldBossChallenge, static answer => TakeCounts(answer.ChallengeTimes), "请求战斗");
        Handle<sm_world_boss_challenge_success>(GAME.G_SMWorldBossChallengeSuccess, TakeDamage, "战斗成功推送");
        Handle<sm_world_boss_stage_reward_collect>(GAME.G_SMWorldBossStageAwardCollect, TakeReward, "世界Boss领取阶段奖励");
    }

    // ---- Requests ----

    public void cm_world_boss_quick_challenge() => Send(GAME.G_CMWorldBossQuickChallenge, new cm_world_boss_quick_challenge());

    public void cm_world_boss_challenge()
    {
        Send(GAME.G_CMWorldBossChallenge, new cm_world_boss_challenge(), onlyNow: true);
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.WorldBoss);
    }

    public void cm_world_boss_stage_reward_collect(int id) =>
        Send(GAME.G_CMWorldBossStageAwardCollect, new cm_world_boss_stage_reward_collect { Id = (uint)id });

    // ---- Answers ----

    static void TakeData(sm_world_boss_data data)
    {
        WorldBossModel.Instance.pWorldBossDataVo = new(data);
        UIManager.Instance.ClosePage(nameof(WorldBossUI));
        EventManager.TriggerEvent(EventName.EVENT_WORLDBOSS_REWARD_UPDATE);      // its goals may stay open over the end of the period
    }

    static void TakeCounts(uint challengesUsed)
    {
        if (Period == null) return;
        Period.challenge_times = (int)challengesUsed;
        EventManager.TriggerEvent(EventName.EVENT_WORLDBOSS_INFO_UPDATE);
        UpdateRedPoints();
    }

    static void TakeSweep(sm_world_boss_quick_challenge answer)
    {
        TakeCounts(answer.ChallengeTimes);
        if (Period != null) answer.Items.ToItemInfos().ShowAsAward();
    }

    /// <summary>The damage is that of the whole period.</summary>
    static void TakeDamage(sm_world_boss_challenge_success push)
    {
        Period?.damage = push.Damage;
        TakeCounts(push.ChallengeTimes);
    }

    static void TakeReward(sm_world_boss_stage_reward_collect answer)
    {
        if (Period == null) return;
        Period.SetRewarded((int)answer.Id);
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_WORLDBOSS_REWARD_UPDATE);
        UpdateRedPoints();
    }
}
