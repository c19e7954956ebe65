namespace Yunfan.Game;

public class CityClimbTowerSystem : ChallengeSystem<CityClimbTowerSystem>
{
    static CityClimbTowerModel Model => CityClimbTowerModel.Instance;

    public override void OnInit()
    {
        HandleData<sm_tower_challenge_data>(GAME.G_SMTowerChallengeData, TakeData, "爬塔副本数据");
        Handle<sm_tower_challenge_quick_challenge>(GAME.G_SMTowerChallengeQuickChallenge, TakeSweep, "爬塔扫荡");
        Handle<sm_tower_challenge_challenge_success>(GAME.G_SMTowerChallengeChallengeSuccess, TakeWin, "爬塔战斗成功推送");
        Handle<sm_tower_challenge_stage_reward_collect>(GAME.G_SMTowerChallengeStageRewardCollect, TakeReward, "领取阶段奖励");
        Handle<sm_tower_challenge_set_waiter_id>(GAME.G_SMTowerChallengeSetWaiterId, TakeTeam, "设置上阵勇士");
    }

    // ---- Requests ----

    public void SendCityClimbTowerSweep() => Send(GAME.G_CMTowerChallengeQuickChallenge, new cm_tower_challenge_quick_challenge());

    /// <summary>Asks for the next floor's fight, with the heroes who are picked for the tower.</summary>
    public void SendFightCtrl() => Send(GAME.G_CMTowerChallengeChallenge,
        new cm_tower_challenge_challenge { WaiterObjIds = { Model.fightList.Select(static hero => hero.id) } }, onlyNow: true);

    public void SendCityClimbTowerGetReward(int layerId) =>
        Send(GAME.G_CMTowerChallengeStageRewardCollect, new cm_tower_challenge_stage_reward_collect { Id = (uint)layerId });

    // ---- Answers ----

    static void TakeData(sm_tower_challenge_data data)
    {
        Model.SetInitData(data);
        EventManager.TriggerEvent(EventName.EVENT_CLIMBTOWER_SWEEP_CALLBACK);
    }

    static void TakeSweep(sm_tower_challenge_quick_challenge answer)
    {
        Model.sweepTimes = (int)answer.QuickChallengeTimes;
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_CLIMBTOWER_SWEEP_CALLBACK);
        UpdateRedPoints();
    }

    static void TakeWin(sm_tower_challenge_challenge_success push)
    {
        Model.layerId = (int)push.Id + 1;
        UpdateBuilding();
        EventManager.TriggerEvent(EventName.EVENT_CLIMBTOWER_FIGHT_CALLBACK);
        if (Model.Cleared >= 2) GuideManager.Instance.TriggerEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.CityHall_LevelUp3);
    }

    static void TakeReward(sm_tower_challenge_stage_reward_collect answer)
    {
        Model.UpdateGetReward((int)answer.Id);
        answer.Items.ToItemInfos().ShowAsAward();
        UpdateBuilding();
        EventManager.TriggerEvent(EventName.EVENT_CLIMBTOWER_GETREWARD_CALLBACK);
    }

    /// <summary>The tower in the city shows whether a reward waits.</summary>
    static void UpdateBuilding() => LCMgr.Instance.GetMainModule<LCModuleBuildingUI>()?.GetBuildingByBuildingID(BuildingID_205)?.UpdateData();

    static void TakeTeam(sm_tower_challenge_set_waiter_id push) => Model.UpdateSetFightList(push.WaiterObjIds);
}
