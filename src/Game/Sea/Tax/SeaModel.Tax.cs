namespace Yunfan.Game;

// The income that comes in by itself and waits to be fetched.
public partial class SeaModel
{
    /// <summary>From this task on the tax calls for attention, once an hour of it waits.</summary>
    const int SEA_TASK_REVENUE = 1024, WorthFetching = 3600, LongWait = 14 * 3600;

    /// <summary>Milliseconds of idle income at the clock's <see cref="overtimeChangeTime"/>, and how many at most.</summary>
    public long get_reward_over_time, total_over_time;
    public float overtimeChangeTime;
    /// <summary>The income of the time away waits to be shown: once for each login after an hour away, not again at midnight.</summary>
    public bool hangUp_Played = true;

    /// <summary>What waits, as the server last said. An item may stand there more than once.</summary>
    public List<ItemInfo> RevenueItemList { get; private set; } = [];
    /// <summary>Quick incomes that were taken today.</summary>
    public int pTowerAlreadyUseQuickFightCount { get; private set; }
    /// <summary>When they begin anew, on the clock of <see cref="TimeHelper.GetTime"/>.</summary>
    public float pTowerQuickFightCountResetTime { get; private set; }

    static float Now => TimeHelper.Instance.GetTime();

    /// <summary>Seconds of idle income that wait now.</summary>
    public int IdleSeconds => (int)Math.Min(get_reward_over_time / 1000 + (long)(Now - overtimeChangeTime), total_over_time / 1000);

    /// <summary>How full the tax box is, from 0 to 1.</summary>
    public float IdlePart => total_over_time < 1000 ? 0 : IdleSeconds / (float)(total_over_time / 1000);

    public bool SeaChapterCanRevenue() =>
        IdleSeconds >= WorthFetching && (TaskModel.Instance.MainTaskEnd || TaskModel.Instance.CurrentShowTask?.taskId >= SEA_TASK_REVENUE);
    public bool SeaChapterRevenueFull() => IdlePart >= 1;

    /// <summary>Until it is worth fetching, and then until no more fits; not above 0 after that.</summary>
    public long SecondsUntilTaxCalls => (IdleSeconds < WorthFetching ? WorthFetching : total_over_time / 1000) - IdleSeconds;

    /// <summary>High time to fetch it: it has come in for long, or no more fits.</summary>
    public bool HasWaitedLong => IdleSeconds >= LongWait || SeaChapterRevenueFull();

    public void SetTax(sm_tower_info data)
    {
        (total_over_time, pTowerAlreadyUseQuickFightCount) = (data.TotalOverTime, (int)data.QuickCount);
        pTowerQuickFightCountResetTime = Now + Math.Max(0, data.EndTime / 1000);
        SetIdleTime(data.GetRewardOverTime);
    }

    void ForgetTax()
    {
        SetTax(new());
        (RevenueItemList, hangUp_Played) = ([], true);
    }

    public void SetIdleTime(long milliseconds) => (get_reward_over_time, overtimeChangeTime) = (milliseconds, Now);

    public void SetRevenueItems(IEnumerable<tower_item> items) =>
        RevenueItemList = items.ToItemInfos();

    public void SetTowerAlreadyUseQuickFightCount(int count) => pTowerAlreadyUseQuickFightCount = Math.Max(0, count);

    /// <summary>Counts of the same item together, in the order in which the items first come.</summary>
    public static List<ItemInfo> Merge(IEnumerable<ItemInfo> items) =>
        [.. items.GroupBy(static i => i.id).Select(static g => new ItemInfo(g.Key, g.Sum(static i => i.num)))];

    /// <summary>The row of today's next quick income; null when all are taken.</summary>
    public TableSeaChapterQuickFightRevenue NextQuickTax =>
        TableDataManager.GetById<TableSeaChapterQuickFightRevenue>(pTowerAlreadyUseQuickFightCount + 1, false);

    /// <summary>The trade coins of a quick income. It has nothing to do with what waits.</summary>
    public static long QuickTradeCoins => (long)Math.Round(SeaRules.QuickTaxMinutes * SeaRules
        .Tax(Instance.GetFinishChapterCount(), TaxBonus).Where(static item => item.Item == TradeRules.TradeCoin).Sum(static item => item.Count), 6);

    /// <summary>In percent: from badges, and from the hall's looks.</summary>
    static float TaxBonus =>
        UserDataModel.Instance.CaluNameLevelAddValue((int)BadgeBonus.SeaTax) + HallRules.TaxPercent(HeadModel.Instance.CityHallAppeList);

    public int QuickTaxesLeft => Config.pSeaChapterQuickFightMaxRevenueCount - pTowerAlreadyUseQuickFightCount;
}
