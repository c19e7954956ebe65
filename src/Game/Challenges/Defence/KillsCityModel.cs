namespace Yunfan.Game;

/// <summary>The city's defence: by one hero ("single"), and by a team against waves ("multiple").</summary>
public class KillsCityModel : Proxy<KillsCityModel>
{
    const int FirstKindWord = 13500001;

    public readonly KillsCityBasicConfigVo pBasicConfigVo = new();
    public readonly List<FriendSupportVo> FriendSupportPersonList = [];

    /// <summary>The page before a fight edits these very lists.</summary>
    public readonly List<PersonVo> Single_FightList = [], Multiple_FightList = [];

    /// <summary>The highest round that is won, and the waves of an unfinished one.</summary>
    public int Single_CurId, Single_CurStage;
    public int Single_SweepNum;

    /// <summary>Null until the server has told of it.</summary>
    public InstanceMultipleDataVo Multiple_DataVo;
    public int Multiple_FriendWaiterIdx = -1;

    /// <summary>Talents are chosen without the player.</summary>
    public bool pAutoChoose;

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_KILLSCITY_BASIC_CONFIG, pBasicConfigVo);

    public override void OnReset()
    {
        FriendSupportPersonList.Clear();
        Single_FightList.Clear();
        Multiple_FightList.Clear();
        Single_CurId = 0;
        Single_CurStage = 0;
        Single_SweepNum = 0;
        Multiple_DataVo = null;
        Multiple_FriendWaiterIdx = -1;
        pAutoChoose = false;
    }

    public static string NameOfType(int type) => WordConfig.GetText(FirstKindWord + type - 1);

    public void UpdateRemoveFightPerson(int objId)
    {
        Single_FightList.RemoveAll(hero => hero.id == objId);
        Multiple_FightList.RemoveAll(hero => hero.id == objId);
    }

    public bool RedPoint =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.KillsCity) && (HasMultipleCanReward() || CurSingleCanChallageOrSweep());

    // ---- One hero ----

    public static List<TableKillsCitySingle> SingleRounds => TableDataManager.GetAll<TableKillsCitySingle>();

    public int SweepsLeft => pBasicConfigVo.pSingle.pSweepMaxNum - Single_SweepNum;

    /// <summary>The round and wave at which the player stands.</summary>
    public string SingleProgressText => Single_CurId >= SingleRounds.Count
        ? "已通关" : $"第{(Single_CurStage == 0 ? Single_CurId + 1 : Math.Max(Single_CurId, 1))}场{Single_CurStage}波";

    public bool CurSingleCanChallageOrSweep()
    {
        bool canFight = PersonModel.Instance.GetMaxPersonLevel() >= SingleRounds.ElementAtOrDefault(Single_CurId)?.needPersonLevel;
        return canFight || (Single_CurId > 0 && SweepsLeft > 0);
    }

    // ---- Teams ----

    public bool IsMultipleOpen =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.KillsCityMultiple) && Single_CurId >= TableKillsCityMultipleConfig.needSingleStage;

    public int CurrentType => Multiple_DataVo?.instance_type ?? 1;

    /// <summary>Null while today's kind was never fought.</summary>
    public InstanceMultipleStageVo CurrentStage => GetMultipleStageVoByType(CurrentType);

    public string TimeToNextType => TimeHelper.Instance.GetRemainDurTimeByTime(Multiple_DataVo?.next_instance_interval ?? 0);

    public InstanceMultipleStageVo GetMultipleStageVoByType(int type) => Multiple_DataVo?.stage_data.Find(stage => stage.type == type);

    /// <summary>The rounds that the player has come to, of all kinds together.</summary>
    public int GetKillsCityAllNum() => Multiple_DataVo?.stage_data.Sum(static stage => stage.id) ?? 0;

    public int WavesHeldIn(TableKillsCityMultiple round) => GetMultipleStageVoByType(round.type) switch
    {
        { } held when held.id > round.round => round.totleStage,
        { } held when held.id == round.round => held.stage,
        _ => 0,
    };

    public static List<TableKillsCityReward> RewardsOf(int type) =>
        TableDataManager.GetAll<TableKillsCityReward>().FindAll(reward => reward.instanceType == type);

    public static List<TableKillsCityReward> RewardsOf(TableKillsCityMultiple round) =>
        RewardsOf(round.type).FindAll(reward => reward.roundId == round.round);

    public GoalState StateOf(TableKillsCityReward reward) => GetMultipleStageVoByType(reward.instanceType) is { } held
        ? GoalVo.StateOf(reward.IsReached(held.id, held.stage), held.GetIsRewarded(reward.id)) : GoalState.Locked;

    public bool IsClaimable(TableKillsCityReward reward) => StateOf(reward) == GoalState.Claimable;
    public bool HasMultipleCanReward() => RewardsOf(CurrentType).Exists(IsClaimable);
}
