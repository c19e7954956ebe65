using Table;

namespace Yunfan.ContentBuild;

/// <summary>What the pages of activities rely on: steps are bits of a number, days and packs stand at their places.</summary>
static class ActivityCheck
{
    const int LastBit = 30, DaysOfSignIn = 30, Purchases = 20, FeastDays = 7, FeastBoxes = 5;

    [Rule]
    public static void Run(TableSet set)
    {
        Bits<TableActivityGrowthFund>(set, r => r.id - 1);
        Bits<TableActivityOneYuan>(set, r => r.id);
        Bits<TableActivityTotalCharge>(set, r => r.id);
        Bits<TableActivityDayTotalCharge>(set, r => r.id);
        Bits<TableActivityGuanKa>(set, r => r.id);
        Bits<TableActivityHaveFun>(set, r => r.id);
        Bits<TableActivityJingYingLing>(set, r => r.id);
        Bits<TableActivityDiamondReturn>(set, r => r.id);
        Bits<TableActivityKaiFuHappyProgress>(set, r => r.id);
        Bits<TableOnLineReward>(set, r => r.id - 1);

        set.RunsOn<TableActivityTotalCharge>(r => r.id, 0);
        set.RunsOn<TableActivityPerWeek>(r => r.id, 0);
        set.RunsOn<TableActivityPerMonth>(r => r.id, 0);
        set.RunsOn<TableActivityResourceSupply>(r => r.id, 0);
        set.RunsOn<TableActivityDiamondIsland>(r => r.level, 0);
        set.RunsOn<TableActivityVIPLevel>(r => r.id);
        set.RunsOn<TableActivityOriSignConsume>(r => r.id);
        set.RunsOn<TableActivitySevenDays>(r => r.id);
        set.RunsOn<TableActivityKaifuHappyDay>(r => r.id);
        set.RunsOn<TableOnLineReward>(r => r.id);
        set.RunsOn<TablePointGoldDiamond>(r => r.id);

        Halves(set, set.Rows<TableActivityTotalCharge>(), r => r.Type);
        Halves(set, set.Rows<TableActivityRank>(), r => r.RankType);
        if (set.Rows<TableActivityRank>() is [{ RankType: not 1 } first, ..]) set.Report(first, "ranks of type 1 come first");

        foreach (var calendar in set.Rows<TableActivitySignIn>().GroupBy(r => r.id))
            if (!calendar.Select(r => r.DayNum).SequenceEqual(Enumerable.Range(1, DaysOfSignIn)))
                set.Report(calendar.First(), $"needs the days 1 to {DaysOfSignIn}");
        foreach (var packs in set.Rows<TableActivityPerDayGiftNewLis>().GroupBy(r => r.id))
            if (!packs.Select(r => r.index).SequenceEqual(Enumerable.Range(0, packs.Count()))) set.Report(packs.First(), "index counts from 0");
        set.Refuse<TableActivityKaifuBossSL>(r => r.bossIds.Length != r.gifts.Length || r.bossIds.Length != r.fightNum.Length,
            "bossIds, gifts and fightNum run side by side");

        set.RunsOn<TableActivityKaifuBossSL>(r => r.id);
        set.Refuse<TableActivityTotalCharge>(r => r.id % (set.Rows<TableActivityTotalCharge>().Count / 2) == 0 && r.NeedMoney > 0,
            "the first step of each half is free");
        set.Refuse<RuleActivity>(r => r.period > 0 && (r.days == 0 || r.days > r.period), "a round ends before the next begins");
        Tasks(set, set.Rows<TableActivityKaifuHappy>(), r => (r.id, r.subPos));
        Tasks(set, set.Rows<TableActivityKaifuRankTask>(), r => (r.id, r.subPos));
        Tasks(set, set.Rows<TableActivityIntegralTarget>(), r => (r.id, r.index));

        if (set.Rows<TableActivityKaifuHappyDay>().Count != FeastDays) set.Report<TableActivityKaifuHappyDay>($"the feast has {FeastDays} days");
        if (set.Rows<TableActivityKaiFuHappyProgress>().Count < FeastBoxes)
            set.Report<TableActivityKaiFuHappyProgress>($"the page has {FeastBoxes} boxes");
        if (set.Rows<TablePointGoldDiamond>().Count != Purchases) set.Report<TablePointGoldDiamond>($"a day has {Purchases} purchases");
    }

    static void Bits<T>(TableSet set, Func<T, int> bit)
    {
        foreach (var row in set.Rows<T>().Where(r => bit(r) is < 0 or > LastBit)) set.Report(row, $"{bit(row)} is no bit from 0 to {LastBit}");
    }

    /// <summary>A task's position is its place in the activity's record, and the server has to know what it counts.</summary>
    static void Tasks<T>(TableSet set, List<T> rows, Func<T, (int Activity, int Position)> key)
    {
        foreach (var (place, row) in rows.GroupBy(r => key(r).Activity).SelectMany(tasks => tasks.Index()))
        {
            var (activity, position) = key(row);
            if (position != place) set.Report(row, "the tasks of an activity count from 0, each once");
            if (!set.Has<RuleTask>(activity * 100 + position)) set.Report(row, $"RuleTask has no row {activity * 100 + position}");
        }
    }

    /// <summary>A page shows one half of such a table and counts on the other being as long.</summary>
    static void Halves<T>(TableSet set, List<T> rows, Func<T, int> type)
    {
        if (rows.Take(rows.Count / 2).DistinctBy(type).Count() != 1 || rows.Skip(rows.Count / 2).DistinctBy(type).Count() != 1)
            set.Report(rows[0], "the first half of the rows is of one type, the second of another");
    }
}
