namespace Yunfan.Game;

/// <summary>The trade port: its level and its voyages.</summary>
public class TradePortModel : Proxy<TradePortModel>
{
    /// <summary>While a voyage above this rank is under way or free, a refresh asks first.</summary>
    const int HighestPlainRank = 2;

    /// <summary>One list for the model's whole life: pages hold it and sort it.</summary>
    readonly List<TradePortVo> _tradePortList = [];

    public int level = 1, curLevelExp, dayRefreshCount;

    /// <summary>The sea's tax brings trade coins until the player holds so many.</summary>
    public int TRADEITEMNUM { get; private set; } = 1000;

    public TableTradePortLevel tableTradePortLevel => TableDataManager.GetById<TableTradePortLevel>(level);

    public override void OnReset()
    {
        _tradePortList.Clear();
        (level, curLevelExp, dayRefreshCount) = (1, 0, 0);
    }

    public List<TradePortVo> GetListVo() => _tradePortList;
    public TradePortVo GetTradePortByIndex(int taskId) => _tradePortList.Find(task => task.taskId == taskId);
    public bool IsHaveHightRankTask() => _tradePortList.Exists(static task => !task.IsBack() && task.taskRank > HighestPlainRank);

    public bool GetTradePortRedPoint() =>
        _tradePortList.Exists(static task => task.IsBack() || task.e_TaskStage == E_TaskStage.AKeyFight && task.IsGoConsumeEnough());

    /// <summary>Null while no ship is away.</summary>
    public float? SecondsUntilReturn =>
        _tradePortList.Where(static task => task.HasSailed && !task.IsBack()).Min(static task => (float?)task.SecondsLeft);

    /// <summary>Frees the heroes who were picked for a voyage and have not sailed.</summary>
    public void DropSelections() => _tradePortList.ForEach(static task => task.ClearFightPerson());

    // ---- From the server ----

    /// <summary>It also comes after a restart of the server, when a page may hold a record: voyages that are still there keep theirs.</summary>
    public void SetInitData(sm_camp_trade_info data)
    {
        (level, curLevelExp, dayRefreshCount) = (data.TradeLevel, data.TradeExp, data.DayRefreshTaskNum);
        List<TradePortVo> known = [.. _tradePortList];
        known.ForEach(static task => task.SetClecr());
        _tradePortList.Clear();
        foreach (var task in data.GoTasks.Concat(data.FreeTasks)) Add(known.Find(old => old.taskId == task.TaskId) ?? new(), task);
        if (_tradePortList is [var first, ..]) TRADEITEMNUM = first.table.tradeItemNum;
    }

    public void SetUpdataData(sm_camp_trade_update data)
    {
        foreach (var task in data.TaskInfos) Add(new(), task);
    }

    void Add(TradePortVo record, camp_task_info task)
    {
        record.FullData(task);
        _tradePortList.Add(record);
    }

    public void SetRefresh(sm_camp_trade_refresh data)
    {
        foreach (var task in data.TaskInfos) GetTradePortByIndex(task.TaskId)?.FullData(task);
    }

    public void SetGoData(sm_camp_trade_go data) => GetTradePortByIndex(data.TaskInfo.TaskId)?.FullData(data.TaskInfo);

    public void SetTradeQuickData(sm_camp_trade_quick data)
    {
        if (GetTradePortByIndex(data.TaskInfo.TaskId) is not { } task) return;
        task.FullData(data.TaskInfo);
        task.e_TaskStage = E_TaskStage.GetReward;
    }

    public void SetGetTradeRewardData(sm_camp_trade_reward data)
    {
        (level, curLevelExp) = (data.TradeLevel, data.TradeExp);
        foreach (var task in _tradePortList.FindAll(task => data.TradeIds.Contains(task.taskId)))
        {
            task.SetClecr();
            _tradePortList.Remove(task);
        }
        TipsUIManager.Instance.ShowAwardPageUI(data.RewardItems.ToItemInfos());
    }
}
