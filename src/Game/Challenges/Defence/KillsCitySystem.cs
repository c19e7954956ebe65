using static Yunfan.Game.EventName;

namespace Yunfan.Game;

public class KillsCitySystem : ChallengeSystem<KillsCitySystem>
{
    static KillsCityModel Model => KillsCityModel.Instance;
    static InstanceMultipleDataVo Teams => Model.Multiple_DataVo;

    public override void OnInit()
    {
        Handle<sm_friend_waiter_support>(GAME.G_SMFriendWaiterSupport, TakeLent, "勇士援助");
        Handle<sm_load_support_waiter_list>(GAME.G_SMFriendWaiterSupportList, TakeOffers, "勇士援助");
        HandleData<sm_instance_single_data>(GAME.G_SMInstanceSingleData, TakeSingleData, "欲望之都单人副本数据");
        Handle<sm_instance_single_quick_challenge>(GAME.G_SMInstanceSingleQuickChallenge, TakeSingleSweep, "欲望之都单人副本扫荡");
        Handle<sm_instance_single_challenge>(GAME.G_SMInstanceSingleChallenge, TakeSingleLineup, "请求战斗");
        Handle<sm_instance_single_challenge_success>(GAME.G_SMInstanceSingleChallengeSuccess, TakeSingleWin, "战斗成功推送");
        HandleData<sm_instance_multiple_data>(GAME.G_SMInstanceMultipleData, TakeMultipleData, "欲望之都多人副本数据");
        Handle<sm_instance_multiple_quick_challenge>(GAME.G_SMInstanceMultipleQuickChallenge, TakeMultipleSweep, "欲望之都多人副本扫荡");
        Handle<sm_instance_multiple_challenge>(GAME.G_SMInstanceMultipleChallenge, TakeMultipleLineup, "请求战斗");
        Handle<sm_instance_multiple_challenge_success>(GAME.G_SMInstanceMultipleChallengeSuccess, TakeWaves, "战斗成功推送");
        Handle<sm_instalce_multiple_stage_reward_collect>(GAME.G_SMInstanceMultipleStageAwardCollect, TakeReward, "欲望之都领取波次奖励");
        Handle<sm_instance_multiple_get_support>(GAME.G_SMInstanceMultipleGetSupport, TakeHired, "欲望之都雇佣好友勇士");
    }

    // ---- One hero ----

    public void cm_instance_single_challenge(int personObjId)
    {
        Send(GAME.G_CMInstanceSingleChallenge, new cm_instance_single_challenge { WaiterObjId = personObjId }, onlyNow: true);
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.KillsCity);
    }

    public void cm_instance_single_quick_challenge() => Send(GAME.G_CMInstanceSingleQuickChallenge, new cm_instance_single_quick_challenge());

    static void TakeSingleData(sm_instance_single_data data)
    {
        (Model.Single_CurId, Model.Single_CurStage, Model.Single_SweepNum) = ((int)data.Id, (int)data.Stage, (int)data.QuickChallengeTimes);
        Model.Single_FightList.SetHeroes([data.LastWaiterIdx]);
        UIManager.Instance.ClosePage(nameof(KillsCityBattleUI));      // it shows the old picks
        EventManager.TriggerEvent(EVENT_KILLSCITY_SINGLE_DATE_UPDATE);
    }

    static void TakeSingleSweep(sm_instance_single_quick_challenge answer)
    {
        Model.Single_SweepNum = (int)answer.QuickChallengeTimes;
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EVENT_KILLSCITY_SINGLE_DATE_UPDATE);
        UpdateRedPoints();
    }

    static void TakeSingleLineup(sm_instance_single_challenge answer) => Model.Single_FightList.SetHeroes([answer.WaiterObjId]);

    static void TakeSingleWin(sm_instance_single_challenge_success push)
    {
        (Model.Single_CurId, Model.Single_CurStage) = ((int)push.Id, (int)push.Stage);
        EventManager.TriggerEvent(EVENT_KILLSCITY_SINGLE_DATE_UPDATE);
    }

    // ---- Teams ----

    public void cm_instance_multiple_challenge(IEnumerable<int> personObjIds, int friend_waiter_idx) => Send(GAME.G_CMInstanceMultipleChallenge,
        new cm_instance_multiple_challenge { WaiterObjIds = { personObjIds }, FriendWaiterIdx = friend_waiter_idx }, onlyNow: true);

    public void cm_instance_multiple_quick_challenge() => Send(GAME.G_CMInstanceMultipleQuickChallenge, new cm_instance_multiple_quick_challenge());

    public void cm_instalce_multiple_stage_reward_collect(int awardId) =>
        Send(GAME.G_CMInstanceMultipleStageAwardCollect, new cm_instalce_multiple_stage_reward_collect { Id = (uint)awardId });

    static void TakeMultipleData(sm_instance_multiple_data data)
    {
        Model.Multiple_DataVo = new(data);
        SetLineup(data.ChallengeData?.WaiterObjIds ?? [], data.ChallengeData?.FriendWaiterIdx ?? -1);
        UIManager.Instance.ClosePage(nameof(KillsCityBattleUI));      // it shows the old picks, and perhaps yesterday's kind
        EventManager.TriggerEvent(EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE);
    }

    static void TakeMultipleLineup(sm_instance_multiple_challenge answer) => SetLineup(answer.WaiterObjIds, answer.FriendWaiterIdx);

    static void SetLineup(IEnumerable<int> objIds, int hiredPlace)
    {
        Model.Multiple_FightList.SetHeroes(objIds);
        Model.Multiple_FriendWaiterIdx = hiredPlace;
        if (hiredPlace >= 0 && Teams?.friend_support_waiter is { } hired) Model.Multiple_FightList.Add(hired.support_waiter);
    }

    static void TakeMultipleSweep(sm_instance_multiple_quick_challenge answer)
    {
        Teams?.quick_challenge_times = (int)answer.QuickChallengeTimes;
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE);
    }

    static void TakeWaves(sm_instance_multiple_challenge_success push)
    {
        if (Model.GetMultipleStageVoByType(push.Type) is { } held) (held.id, held.stage) = ((int)push.Id, (int)push.Stage);
        else Teams?.stage_data.Add(new(new() { Type = push.Type, Id = push.Id, Stage_ = push.Stage }));
        EventManager.TriggerEvent(EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE);
    }

    /// <summary>The reward may be of another kind than today's: the page of all rewards offers those too.</summary>
    static void TakeReward(sm_instalce_multiple_stage_reward_collect answer)
    {
        int kind = TableDataManager.GetById<TableKillsCityReward>((int)answer.Id)?.instanceType ?? 0;
        Model.GetMultipleStageVoByType(kind)?.SetRewarded((int)answer.Id);
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE);
        UpdateRedPoints();
    }

    // ---- Friends' heroes ----

    public void cm_friend_waiter_support(int personObjId) =>
        Send(GAME.G_CMFriendWaiterSupport, new cm_friend_waiter_support { WaiterObjId = personObjId });
    public void cm_load_support_waiter_list() => Send(GAME.G_CMFriendWaiterSupportList, new cm_load_support_waiter_list());

    public void cm_instance_multiple_get_support(long friendId) =>
        Send(GAME.G_CMInstanceMultipleGetSupport, new cm_instance_multiple_get_support { FriendCharId = friendId });

    static void TakeLent(sm_friend_waiter_support answer)
    {
        Teams?.support_waiter = answer.SupportWaiter?.ObjId ?? 0;
        EventManager.TriggerEvent(EVENT_KILLSCITY_SINGLE_SUPPORT_UPDATE);
    }

    static void TakeOffers(sm_load_support_waiter_list answer)
    {
        Model.FriendSupportPersonList.Clear();
        Model.FriendSupportPersonList.AddRange(answer.SupportWaiterList.Select(static offer => new FriendSupportVo(offer)));
        EventManager.TriggerEvent(EVENT_KILLSCITY_MULTIPLE_SUPPORT_UPDATE);
    }

    static void TakeHired(sm_instance_multiple_get_support answer)
    {
        Model.Multiple_FightList.RemoveAll(static hero => hero.SupportFriendId > 0);
        Teams?.friend_support_waiter = new(answer);
        EventManager.TriggerEvent(EVENT_KILLSCITY_MULTIPLE_FRIENDSUPPORT_UPDATE);
    }
}
