namespace Yunfan.Game;

public class CityCollegeSystem : ChallengeSystem<CityCollegeSystem>
{
    static CityCollegeModel Model => CityCollegeModel.Instance;

    public override void OnInit()
    {
        HandleData<sm_tower_dungeon_data>(GAME.G_SMTowerDungeonData, TakeData, "城市学院副本数据");
        Handle<sm_tower_dungeon_quick_challenge>(GAME.G_SMTowerDungeonQuickChallenge, TakeSweep, "城市学院扫荡");
        Handle<sm_tower_dungeon_challenge_success>(GAME.G_SMTowerDungeonChallengeSuccess, TakeWin, "城市学院战斗成功推送");
        Handle<sm_tower_dungeon_stage_reward_collect>(GAME.G_SMTowerDungeonStageRewardCollect, TakeClassReward, "领取阶段奖励");
        Handle<sm_tower_dungeon_set_waiter_id>(GAME.G_SMTowerDungeonSetWaiterId, TakeTeam, "设置上阵勇士");
        Handle<sm_tower_dungeon_goal_reward_collect>(GAME.G_SMTowerDungeonGoalRewardCollect, TakeStarReward, "领取星星奖励");
    }

    // ---- Requests ----

    public void SendCityCollegeSweep() => Send(GAME.G_CMTowerDungeonQuickChallenge, new cm_tower_dungeon_quick_challenge());

    public void SendCityCollegeFight(IEnumerable<int> personIdList, int layerId)
    {
        Send(GAME.G_CMTowerDungeonChallenge, new cm_tower_dungeon_challenge { Id = (uint)layerId, WaiterObjIds = { personIdList } }, onlyNow: true);
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.CityStudy);
    }

    public void SendCityStarReward(int goal, int chapter) => Send(GAME.G_CMTowerDungeonGoalRewardCollect,
        new cm_tower_dungeon_goal_reward_collect { Id = (uint)CollegeRules.GoalNumber(chapter, goal) });

    public void SendCityCollegeGetReward(int layerId) =>
        Send(GAME.G_CMTowerDungeonStageRewardCollect, new cm_tower_dungeon_stage_reward_collect { Id = (uint)layerId });

    public void SendCitySetFight(IEnumerable<int> listId) =>
        Send(GAME.G_CMTowerDungeonSetWaiterId, new cm_tower_dungeon_set_waiter_id { WaiterObjIds = { listId } });

    // ---- Answers ----

    static void TakeData(sm_tower_dungeon_data data)
    {
        Model.SetInitData(data);
        EventManager.TriggerEvent(EventName.EVENT_COLLEGE_SWEEP_CALLBACK);
    }

    static void TakeSweep(sm_tower_dungeon_quick_challenge answer)
    {
        Model.sweepTimes = (int)answer.QuickChallengeTimes;
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_COLLEGE_SWEEP_CALLBACK);
        UpdateRedPoints();
    }

    static void TakeWin(sm_tower_dungeon_challenge_success push)
    {
        Model.UpdateDataLayer(push);
        EventManager.TriggerEvent(EventName.EVENT_COLLEGE_FIGHT_CALLBACK);
    }

    static void TakeClassReward(sm_tower_dungeon_stage_reward_collect answer)
    {
        Model.UpdateGetReward((int)answer.Id);
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_COLLEGE_GETREWARD_CALLBACK);
        UpdateRedPoints();
    }

    static void TakeTeam(sm_tower_dungeon_set_waiter_id push) => Model.UpdateSetFightList(push.WaiterObjIds);

    static void TakeStarReward(sm_tower_dungeon_goal_reward_collect answer)
    {
        Model.setIsReward((int)answer.Id);
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_COLLEGE_STARREWARD_CALLBACK);
        UpdateRedPoints();
    }
}
