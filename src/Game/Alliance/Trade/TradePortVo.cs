namespace Yunfan.Game;

/// <param name="isAdd">It comes only when the crew meets every condition.</param>
public sealed record TradePortRewardItemVo(int id, long num, bool isAdd);

/// <summary>
/// A voyage of the trade port, free or under way, with its crew. A hero who is picked for it or sails on it carries its id as
/// <see cref="PersonVo.tradePortTaskId"/>.
/// </summary>
public class TradePortVo
{
    public int taskId, taskRank, taskTextId;

    /// <summary>The milliseconds that were left when the server last told of it.</summary>
    public long endTime;

    /// <summary>The least star of each hero, and the power that all should have together.</summary>
    public int addConditionStar;
    public long needPower;

    /// <summary>For each place of the crew: the type of hero that it needs, and whether the crew meets its type and star.</summary>
    public List<int> addConditionList = [];
    public bool[] addConditionTypeIsOk = [], addConditionStarIsOk = [];

    public List<TradePortRewardItemVo> rewardItemList = [];

    /// <summary>The heroes who have sailed; empty while the voyage is free.</summary>
    public List<int> goPersonList = [];

    /// <summary>Those, or the heroes who are picked so far.</summary>
    public readonly List<PersonVo> fightList = [];
    public E_TaskStage e_TaskStage;

    /// <summary>By <see cref="TimeHelper.GetTime"/>; 0 while no time is left to wait.</summary>
    public float pMissionEndTime { get; private set; }

    public TableTradePortRank table => TableDataManager.GetById<TableTradePortRank>(taskRank);
    public bool HasSailed => goPersonList.Count > 0;
    public float SecondsLeft => Math.Max(0, pMissionEndTime - TimeHelper.Instance.GetTime());
    public long CrewPower => PersonModel.Instance.GetPersonPower(fightList);

    // ---- From the server ----

    public void FullData(camp_task_info data)
    {
        var condition = data.TaskCondition;
        (taskId, taskRank, endTime) = (data.TaskId, data.Rank, data.EndTime);
        (addConditionStar, needPower, taskTextId) = (condition.Star, condition.NeedPower, condition.TaskTextId);
        addConditionList = [.. condition.WaiterTypes];
        goPersonList = [.. condition.GoWaiterids];
        rewardItemList =
        [
            .. condition.RewardItems.Select(static item => new TradePortRewardItemVo(item.ItemId, item.Num, isAdd: false)),
            .. condition.FullItems.Select(static item => new TradePortRewardItemVo(item.ItemId, item.Num, isAdd: true)),
        ];
        if (HasSailed)
        {
            SetClecr();
            foreach (var hero in goPersonList.Select(PersonModel.Instance.GetPerson).Where(static hero => hero != null)) Enlist(hero);
            pMissionEndTime = endTime > 0 ? TimeHelper.Instance.GetTime() + endTime / 1000f : 0;
        }
        SetAllPlaces(HasSailed);
        SetTaskType();
    }

    public void SetTaskType()
    {
        if (HasSailed) e_TaskStage = SecondsLeft > 0 ? E_TaskStage.AKeyComplete : E_TaskStage.GetReward;
        else e_TaskStage = IsCrewComplete ? E_TaskStage.StarGotoSail : E_TaskStage.AKeyFight;
    }

    /// <summary>Nobody tells of a ship that is back: whoever wants to know looks at the time.</summary>
    public bool IsBack()
    {
        if (e_TaskStage == E_TaskStage.AKeyComplete) SetTaskType();
        return e_TaskStage == E_TaskStage.GetReward;
    }

    // ---- The crew ----

    bool IsCrewComplete => !addConditionTypeIsOk.Contains(false) && !addConditionStarIsOk.Contains(false);

    /// <summary>Whether the crew has room for another hero.</summary>
    public bool GetFightTips() => fightList.Count < addConditionList.Count;
    public int GetFightPersonStarOkNum() => addConditionStarIsOk.Count(static isMet => isMet);
    public bool AddScoreIsOk() => CrewPower >= needPower;
    /// <summary>The crew meets every condition.</summary>
    public bool WillBringAll => IsCrewComplete && AddScoreIsOk();
    public bool isCanFight(PersonVo hero) => hero.star >= addConditionStar && addConditionList.Contains(hero.tabPerson.personType);

    void Enlist(PersonVo hero)
    {
        hero.tradePortTaskId = taskId;
        fightList.Add(hero);
    }

    public void SetFightList(PersonVo hero)
    {
        if (!isCanFight(hero)) return;
        Enlist(hero);
        SetAddConditionTwoItemIsOk();
    }

    public void ClearFightList(PersonVo hero)
    {
        hero.tradePortTaskId = 0;
        fightList.Remove(hero);
        SetAddConditionTwoItemIsOk();
    }

    /// <summary>Frees the whole crew.</summary>
    public void SetClecr()
    {
        foreach (var hero in fightList) hero.tradePortTaskId = 0;
        fightList.Clear();
    }

    /// <summary>Frees a crew that has not sailed.</summary>
    public void ClearFightPerson()
    {
        if (HasSailed) return;
        SetClecr();
        SetAllPlaces(false);
        SetTaskType();
    }

    void SetAllPlaces(bool isMet)
    {
        addConditionTypeIsOk = [.. addConditionList.Select(_ => isMet)];
        addConditionStarIsOk = [.. addConditionTypeIsOk];
    }

    /// <summary>Holds the crew against the places, and asks the server for its power.</summary>
    public void SetAddConditionTwoItemIsOk()
    {
        var unplacedTypes = fightList.ConvertAll(static hero => hero.tabPerson.personType);
        int withStar = fightList.Count(hero => hero.star >= addConditionStar);
        foreach (var (place, type) in addConditionList.Index())
        {
            addConditionTypeIsOk[place] = unplacedTypes.Remove(type);
            addConditionStarIsOk[place] = place < withStar;
        }
        SetTaskType();
        PersonSystem.Instance.SendSeacherPower(fightList);
    }

    /// <summary>Picks a new crew from the free heroes; false, with a tip, when it is not complete.</summary>
    public bool SetAKeyFight()
    {
        SetClecr();
        foreach (int type in addConditionList) SetTradePortFight(type);
        SetAddConditionTwoItemIsOk();
        if (!IsCrewComplete) TipsUIManager.Instance.Show(GetFightTips() ? "没有满足条件的勇士上阵派遣" : "派遣条件不足，不可出发");
        return IsCrewComplete;
    }

    /// <summary>The fewest stars that will do, so that better heroes are left for harder voyages; of those, the strongest.</summary>
    void SetTradePortFight(int type)
    {
        var free = PersonModel.Instance.GetPersonList().Where(static hero => hero.tradePortTaskId == 0);
        var fit = free.Where(hero => hero.tabPerson.personType == type && isCanFight(hero));
        if (fit.MinBy(static hero => hero.star) is { } picked) Enlist(picked);
    }

    // ---- Setting sail ----

    public bool IsGoConsumeEnough() => BagConfig.Instance.GetItemNum(table.consumeIcon) >= table.consumeNum;

    /// <summary>A crew that is not complete may sail too; it only brings less.</summary>
    public bool IsCanGoToSail(bool showTips, bool bSendProtoc)
    {
        if (!IsGoConsumeEnough())
        {
            if (showTips) AccessUI.Open(table.consumeIcon);
            return false;
        }
        if (fightList.Count == 0)
        {
            if (showTips) TipsUIManager.Instance.Show("派遣条件不足，无法派遣");
            return false;
        }
        if (bSendProtoc) TradePortSystem.Instance.SendTradeGo(taskId, fightList.Select(static hero => hero.id));
        return true;
    }
}
