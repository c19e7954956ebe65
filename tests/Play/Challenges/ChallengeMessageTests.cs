using static Yunfan.Game.EventName;
using Lair = ProtocPacket.sm_personal_boss_data.Types.Data;
using Stage = ProtocPacket.sm_instance_multiple_data.Types.Stage;

namespace Yunfan.Tests;

/// <summary>What the client makes of each message of the challenges, which reaches it as bytes, whatever a server sends.</summary>
public sealed class ChallengeMessageTests : MessageTableTest
{
    static readonly boss_reward_item Prize = new() { ItemId = 103, Num = 5 };

    static CityClimbTowerModel Tower => CityClimbTowerModel.Instance;
    static CityCollegeModel College => CityCollegeModel.Instance;
    static KillsCityModel Defence => KillsCityModel.Instance;
    static WorldBossDataVo World => WorldBossModel.Instance.pWorldBossDataVo;
    static PersonalBossModel Personal => PersonalBossModel.Instance;

    static int HeroId => PersonModel.Instance.personInfoDic.Keys.Min();
    static sm_instance_multiple_get_support Offer => new() { FriendCharId = 7, SupportWaiter = new() { Id = 1002, Level = 9, Star = 3 } };

    static Case[] Cases =>
    [
        new(GAME.G_SMTowerChallengeData, new sm_tower_challenge_data { Id = 25, StageRewardIds = { 10 }, WaiterObjId = { 9999 } },
            () => Tower is { layerId: 26, fightList: [] } && Tower.IsHaveCanReward(), [EVENT_CLIMBTOWER_SWEEP_CALLBACK, RedPoints]),
        new(GAME.G_SMTowerChallengeQuickChallenge, new sm_tower_challenge_quick_challenge { QuickChallengeTimes = 2 },
            () => (Tower.GetFreeSweepCount(), Tower.GetNumByCount()) == (8, 20), [EVENT_CLIMBTOWER_SWEEP_CALLBACK, RedPoints]),
        new(GAME.G_SMTowerChallengeStageRewardCollect, new sm_tower_challenge_stage_reward_collect { Id = 20, Items = { Prize } },
            () => !Tower.IsHaveCanReward(), [EVENT_CLIMBTOWER_GETREWARD_CALLBACK], ShowsRewards: true),
        new(GAME.G_SMTowerChallengeChallengeSuccess, new sm_tower_challenge_challenge_success { Id = 100 },
            () => Tower is { IsAtTop: true, CurrentFloor.Id: 100 }, [EVENT_CLIMBTOWER_FIGHT_CALLBACK]),
        new(GAME.G_SMTowerChallengeSetWaiterId, new sm_tower_challenge_set_waiter_id { WaiterObjIds = { 9999, HeroId } },
            () => Tower.fightList.Single().id == HeroId, []),

        new(GAME.G_SMTowerDungeonData, new sm_tower_dungeon_data { Id = 12, LocalStarRewardFlag = 5, StarRewardFlag = 2 },
            () => College.GetCurCityCollegeClassVo() is { Chapter: 2, Place: 3 } && College.GetIsRewardByIndex(3, 1)
                && !College.GetIsRewardByIndex(2, 1), [EVENT_COLLEGE_SWEEP_CALLBACK, RedPoints]),
        new(GAME.G_SMTowerDungeonChallengeSuccess,
            new sm_tower_dungeon_challenge_success { Id = 5, Data = new() { Win = true, WaiterLiveCondition = true } },
            () => (College.layerId, CityCollegeConfig.Instance.GetAllStar()) == (13, 2), [EVENT_COLLEGE_FIGHT_CALLBACK]),
        new(GAME.G_SMTowerDungeonGoalRewardCollect, new sm_tower_dungeon_goal_reward_collect { Id = 64 },
            () => College.GetIsRewardByIndex(1, 22) && !College.GetIsRewardByIndex(2, 11), [EVENT_COLLEGE_STARREWARD_CALLBACK, RedPoints]),
        new(GAME.G_SMTowerDungeonStageRewardCollect, new sm_tower_dungeon_stage_reward_collect { Id = 3, Items = { Prize } },
            () => College.IsRewardByLayerId(3), [EVENT_COLLEGE_GETREWARD_CALLBACK, RedPoints], ShowsRewards: true),
        new(GAME.G_SMTowerDungeonQuickChallenge, new sm_tower_dungeon_quick_challenge { QuickChallengeTimes = 10, Items = { Prize } },
            () => (College.GetFreeSweepCount(), College.GetNumByCount()) == (0, 0), [EVENT_COLLEGE_SWEEP_CALLBACK, RedPoints], ShowsRewards: true),
        new(GAME.G_SMTowerDungeonSetWaiterId, new sm_tower_dungeon_set_waiter_id { WaiterObjIds = { HeroId } },
            () => College.fightList.Single().id == HeroId, []),

        new(GAME.G_SMInstanceSingleData, new sm_instance_single_data { Id = 4, Stage = 2, QuickChallengeTimes = 3 },
            () => Defence is { SingleProgressText: "第4场2波", SweepsLeft: 0 }, [EVENT_KILLSCITY_SINGLE_DATE_UPDATE, RedPoints]),
        new(GAME.G_SMInstanceSingleQuickChallenge, new sm_instance_single_quick_challenge { QuickChallengeTimes = 1 },
            () => Defence.SweepsLeft == 2, [EVENT_KILLSCITY_SINGLE_DATE_UPDATE, RedPoints]),
        new(GAME.G_SMInstanceSingleChallenge, new sm_instance_single_challenge { WaiterObjId = HeroId },
            () => Defence.Single_FightList.Single().id == HeroId, []),
        new(GAME.G_SMInstanceSingleChallengeSuccess, new sm_instance_single_challenge_success { Id = 4 },
            () => Defence.SingleProgressText == "第5场0波", [EVENT_KILLSCITY_SINGLE_DATE_UPDATE]),
        new(GAME.G_SMInstanceMultipleData,
            new sm_instance_multiple_data { InstanceType = 2, StageData = { new Stage { Type = 1, Id = 2, StageRewardIds = { 0, 1 | 1UL << 63 } } } },
            () => Enumerable.Range(0, 200).Where(Defence.GetMultipleStageVoByType(1).GetIsRewarded).SequenceEqual([64, 127])
                && !Defence.HasMultipleCanReward(),
            [EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE, RedPoints]),
        new(GAME.G_SMInstanceMultipleChallengeSuccess, new sm_instance_multiple_challenge_success { Type = 2, Id = 1, Stage = 5 },
            () => Defence.HasMultipleCanReward() && Defence.GetKillsCityAllNum() == 3, [EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE]),
        new(GAME.G_SMInstanceMultipleStageAwardCollect, new sm_instalce_multiple_stage_reward_collect { Id = 1 },
            () => Defence.GetMultipleStageVoByType(1).GetIsRewarded(1), [EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE, RedPoints]),
        new(GAME.G_SMInstanceMultipleQuickChallenge, new sm_instance_multiple_quick_challenge { QuickChallengeTimes = 1, Items = { Prize } },
            () => Defence.Multiple_DataVo.quick_challenge_times == 1, [EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE], ShowsRewards: true),
        new(GAME.G_SMFriendWaiterSupport, new sm_friend_waiter_support { SupportWaiter = new() { ObjId = HeroId } },
            () => Defence.Multiple_DataVo.support_waiter == HeroId, [EVENT_KILLSCITY_SINGLE_SUPPORT_UPDATE]),
        new(GAME.G_SMFriendWaiterSupportList, new sm_load_support_waiter_list { SupportWaiterList = { Offer } },
            () => Defence.FriendSupportPersonList is [{ friend_char_id: 7 }], [EVENT_KILLSCITY_MULTIPLE_SUPPORT_UPDATE]),
        new(GAME.G_SMInstanceMultipleGetSupport, Offer,
            () => Defence.Multiple_DataVo.friend_support_waiter.support_waiter.level == 9, [EVENT_KILLSCITY_MULTIPLE_FRIENDSUPPORT_UPDATE]),
        new(GAME.G_SMInstanceMultipleChallenge, new sm_instance_multiple_challenge { WaiterObjIds = { HeroId }, FriendWaiterIdx = 1 },
            () => Defence.Multiple_FightList is [{ SupportFriendId: 0 }, { SupportFriendId: 7 }], []),

        new(GAME.G_SMWorldBossData, new sm_world_boss_data { Id = 1, Damage = 7, StageRewardFlag = long.MinValue },
            () => World.damage == 7 && World.GetIsRewarded(64) && !World.GetIsRewarded(32), [EVENT_WORLDBOSS_REWARD_UPDATE, RedPoints]),
        new(GAME.G_SMWorldBossChallenge, new sm_world_boss_challenge { ChallengeTimes = 1 },
            () => World.ChallengesLeft == 4, [EVENT_WORLDBOSS_INFO_UPDATE, RedPoints]),
        new(GAME.G_SMWorldBossQuickChallenge, new sm_world_boss_quick_challenge { ChallengeTimes = 2, Items = { Prize } },
            () => World.ChallengesLeft == 3, [EVENT_WORLDBOSS_INFO_UPDATE, RedPoints], ShowsRewards: true),
        new(GAME.G_SMWorldBossChallengeSuccess,
            new sm_world_boss_challenge_success { ChallengeTimes = 5, Damage = Rules.BossRules.StepsOf(1)[0].hurtStage },
            () => World.WaitingRewards == 1 && WorldBossModel.Instance.RedPoint, [EVENT_WORLDBOSS_INFO_UPDATE, RedPoints]),
        new(GAME.G_SMWorldBossStageAwardCollect, new sm_world_boss_stage_reward_collect { Id = 1, Items = { Prize } },
            () => !WorldBossModel.Instance.RedPoint, [EVENT_WORLDBOSS_REWARD_UPDATE, RedPoints], ShowsRewards: true),

        new(GAME.G_SMPersonalBossData,
            new sm_personal_boss_data { Data = { new Lair { Type = 1, Id = 3,
                Stage = { new Lair.Types.Stage { Type = 1, Id = 3, ScoreLv = 2 } } } } },
            () => (Personal.GetMaxGuanKaNum(), Personal.GradeAt(1, 3)) == (3, 2), [RedPoints]),
        new(GAME.G_SMPersonalBossChallenge, new sm_personal_boss_challenge { ChallengeTimes = 1 },
            () => Personal.pPersonalBossDataVo.FreeChallenges == 2, [EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE]),
        new(GAME.G_SMPersonalBossQuickChallenge, new sm_personal_boss_quick_challenge { ChallengeTimes = 3, Items = { Prize } },
            () => Personal.pPersonalBossDataVo.FreeChallenges == 2, []),
        new(GAME.G_SMPersonalBossBuyChallengeTimes, new sm_personal_boss_buy_challenge_times { BuyChallengeTimes = 4 },
            () => Personal.pPersonalBossDataVo.buy_challenge_times == 4, [EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE, RedPoints]),
        new(GAME.G_SMPersonalBossChallengeSuccess, new sm_personal_boss_challenge_success { Type = 2, Id = 7, ScoreLv = 3, ChallengeTimes = 5 },
            () => (Personal.GetMaxGuanKaNum(), Personal.GradeAt(2, 7), Personal.CanPayAChallenge) == (7, 3, false),
            [EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE, EVENT_PERSONALBOSS_STAGE_UPDATE]),
    ];

    [Fact]
    public void Each_message_changes_its_model_and_the_next_account_keeps_nothing_of_them()
    {
        game.EnterCity();
        HearAll(Cases);
        game.EnterAsAnother();
        Assert.Equal((0, false), (Tower.Cleared, Tower.IsRewardByLayerId(10)));
        Assert.Equal((0, false, false), (CityCollegeConfig.Instance.GetAllStar(), College.GetIsRewardByIndex(1, 1), College.IsRewardByLayerId(3)));
        Assert.Equal((0, 0, 0, 0), (Defence.Single_CurId, Defence.GetKillsCityAllNum(), World.damage, Personal.GetMaxGuanKaNum()));
        Assert.Null(Defence.Multiple_DataVo.friend_support_waiter);
    }

    [Fact]
    public void A_boss_s_answer_before_his_data_is_dropped()
    {
        game.EnterCity();
        (WorldBossModel.Instance.pWorldBossDataVo, Personal.pPersonalBossDataVo) = (null, null);
        var answers = Cases.Where(one => one.Command is > GAME.G_SMWorldBossData and not GAME.G_SMPersonalBossData);
        foreach (var one in answers) Hear(one.Command, one.Message);
        Assert.Equal((null, 0, false), (World, Personal.GetMaxGuanKaNum(), IsOpen(nameof(CommonItemRewardUI))));
    }
}
