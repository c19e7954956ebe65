namespace Yunfan.Game;

public class MonthCardVo(activity_morth_card data) : ActivityRecord(data.MainId)
{
    /// <summary>The card is owned; today's gift is taken.</summary>
    public readonly bool isBuy = data.BuyFlag > 0, isGetReward = data.RewardFlag > 0;

    public readonly int buyCount = data.BuyTimes;
    public readonly Countdown end_time = new() { Milliseconds = data.EndTime };

    /// <summary>The free card is everybody's.</summary>
    public bool IsOwned => isBuy || Id == ActivityId.FreeCard;

    public override bool HasRedPoint => IsOwned && !isGetReward;
}

public class SignInVo(activity_signin data) : ActivityRecord(data.MainId)
{
    const int Month = (1 << 30) - 1;

    /// <summary>Today's day in the calendar, from 1, and the make-ups that were used.</summary>
    public readonly int curDayNum = data.CurDay, fill_check_count = data.FillCheckCount;

    public readonly bool isTodayCharge = data.TodayRechargeFlag, isTodaySecondGet = data.TodayCollectTimes > 0;

    /// <summary>How many days are signed.</summary>
    public int SignInDayNum => int.PopCount(data.SignInFlag & Month);

    public override bool HasRedPoint => !IsSignIn(curDayNum) || SignInRules.Boxes(Id).Exists(Waits) || (isTodayCharge && !isTodaySecondGet);

    public bool IsSignIn(int day) => data.SignInFlag.HasBit(day - 1);
    public bool IsGetRewardProgress(int days) => data.SignInRewardFlag.HasBit(days - 1);
    public bool Waits(RewardStep box) => SignInDayNum >= box.Need && !IsGetRewardProgress(box.Position);

    /// <summary>The day that a make-up would fill; 0 for none.</summary>
    public int GetCanOriSignDay() => SignInRules.MakeUpDay(data.SignInFlag, curDayNum, fill_check_count, ActivityModel.Instance.RoleBirthDay(Id));
}

/// <summary>A list of tasks.</summary>
public class ActivityCollectVo(activity_collect data) : ActivityRecord(data.MainId)
{
    /// <summary>Until the tasks stop counting.</summary>
    public readonly Countdown RemainTime = new() { Milliseconds = data.Duration };

    public List<ActivityTask> Tasks => field ??= ReadTasks();

    List<ActivityTask> ReadTasks()
    {
        var tasks = ActivityTask.Of(Id);
        if (tasks.Count == 0) ZOLogger.LogError(E_ZOLogType.Activity, "未找到活动ID为{0}的表数据", (int)Id);
        return tasks;
    }

    /// <summary>In a chain: the task after the last one that is taken, at most the last one. Null without tasks.</summary>
    public ActivityTask CurrentTask => Tasks.ElementAtOrDefault(Math.Min(Tasks.FindLastIndex(isGetTaskReward) + 1, Tasks.Count - 1));

    public override bool HasRedPoint => Id.IsRankTask() ? CurrentTask is { } task && Waits(task) : Tasks.Exists(Waits);

    public int ValueOf(ActivityTask task) => data.Datas.ElementAtOrDefault(task.Position)?.Value ?? 0;
    public int TargetOf(ActivityTask task) => data.Datas.ElementAtOrDefault(task.Position)?.MaxValue ?? 0;

    public bool ShowsProgress(ActivityTask task) => task.Position < data.Datas.Count && (ValueOf(task) != 0 || task.ShowsZero);

    public bool isFinishTask(ActivityTask task) =>
        ShowsProgress(task) && GameDefines.IsConditionValid((GameDefines.E_ConditionType)task.Condition, ValueOf(task), TargetOf(task));

    public bool isGetTaskReward(ActivityTask task) => data.RewardFlag.HasBit(task.Position);
    public bool Waits(ActivityTask task) => isFinishTask(task) && !isGetTaskReward(task);
}

public class ActivityBossChallengeVo(activity_boss_challenge data) : ActivityRecord(data.MainId)
{
    /// <summary>Counted from 0.</summary>
    public int cycle_id => data.CycleId;

    /// <summary>Null for a cycle that our table lacks.</summary>
    public readonly TableActivityKaifuBossSL Cycle = RowOf(data.CycleId + 1);

    /// <summary>The boss is beaten.</summary>
    public bool IsChallenge(int boss) => data.ChallengeFlag.HasBit(boss);

    static TableActivityKaifuBossSL RowOf(int cycle)
    {
        var row = TableDataManager.GetById<TableActivityKaifuBossSL>(cycle, false);
        if (row == null) ZOLogger.LogError(E_ZOLogType.Activity, "没有找到轮次配置: cycle_id = {0}", cycle);
        return row;
    }
}

public class DiamondReturnVo(activity_buy_delay_item data) : ActivityRecord(data.MainId)
{
    /// <summary>Until the sale ends.</summary>
    public readonly Countdown buy_over_time = new() { Milliseconds = data.BuyOverTime };

    /// <summary>The packs that were bought, by their ids.</summary>
    public readonly Dictionary<int, DiamondReturnItem> delayBuyInfo = data.Infos.DistinctBy(info => info.Index)
        .ToDictionary(info => info.Index, info => new DiamondReturnItem(info.IsGetReward, new() { Milliseconds = info.RewardDelayTime }));

    public override bool HasRedPoint => delayBuyInfo.Values.Any(pack => pack.Waits);

    public bool isBuyByIndex(int index) => delayBuyInfo.ContainsKey(index);
    public bool isGetRewardByIndex(int index) => delayBuyInfo.GetValueOrDefault(index) is { isGetReward: true };
}

public record DiamondReturnItem(bool isGetReward, Countdown reward_delay_time)
{
    public bool Waits => reward_delay_time.IsOver && !isGetReward;
}
