namespace Yunfan.Game;

/// <summary>What the player may still buy of one row of the market table.</summary>
public class MarketItemBuyInfoVo
{
    readonly Countdown wait = new();
    List<int> _dailyGoldConsumeList = [];

    public int Id;

    /// <summary>Purchases left; a negative number sets no limit.</summary>
    public int SurplusCount = -1;

    /// <summary>The row's limit. For a pack of diamonds: how often it was bought.</summary>
    public int TotalCount;

    public int DayBuyCount;
    public List<ItemInfo> pAwardList = [];

    /// <summary>Null for an id that only the server knows.</summary>
    public TableMarket tableData;

    /// <summary>Milliseconds until the free draw is ready, or until a card runs out.</summary>
    public long SurplusTime { get => wait.Milliseconds; set => wait.Milliseconds = value; }

    public void FullTableData(TableMarket row)
    {
        tableData = row;
        Id = row.id;
        SurplusTime = 0;
        SurplusCount = TotalCount = row.totalCount;
        DayBuyCount = 0;
        pAwardList = [.. (row.awardIdList ?? []).Zip(row.awardNumList ?? [], (id, count) => new ItemInfo(id, count))];
        _dailyGoldConsumeList = MarketPrices.DailyPrices(row);
    }

    public void FullData(market_info info)
    {
        SurplusTime = info.FreeCdTime;
        SurplusCount = info.CanBuyCount;
        TotalCount = info.TotalCount;
        DayBuyCount = info.DayBuyCount;
    }

    /// <summary>The diamonds for the next purchase of a row whose price rises through the day.</summary>
    public int GetDailyGoldConsume() => MarketPrices.StepPrice(_dailyGoldConsumeList, DayBuyCount);

    public bool HasStockFor(int count)
    {
        bool isLimited = SurplusCount >= 0 && TotalCount >= 1;
        return SurplusCount != 0 && !(isLimited && SurplusCount < count);
    }
}

/// <summary>How long a discount still runs.</summary>
public class MarketItemTimer(int marketId, int seconds)
{
    readonly Countdown wait = new() { Milliseconds = seconds * 1000L };

    public int MarketId => marketId;

    /// <summary>In seconds.</summary>
    public int SurplusTime => (int)wait.Seconds;
}
