namespace Yunfan.Game;

/// <summary>What the server last said of one activity. A record never changes: a newer one replaces it.</summary>
public abstract class ActivityRecord(int mainId)
{
    public readonly int main_id = mainId;

    public ActivityId Id => (ActivityId)main_id;

    /// <summary>Something waits to be collected.</summary>
    public virtual bool HasRedPoint => false;
}

/// <summary>The record of a ladder of rewards.</summary>
public abstract class StepRecord(int mainId, int rewardFlag, long progress, bool isBought = false) : ActivityRecord(mainId)
{
    /// <summary>Bit n says that the reward at position n is taken.</summary>
    public readonly int reward_flag = rewardFlag;

    public readonly bool isBuy = isBought;

    /// <summary>How far the player has come, in the unit of the steps.</summary>
    public virtual long Progress => progress;

    public List<RewardStep> Steps => field ??= RewardSteps.Of(Id);

    /// <summary>It has a price that the player has not paid.</summary>
    public bool IsLocked => !isBuy && RewardSteps.Price(Id) > 0;

    public override bool HasRedPoint => Steps.Exists(Waits);

    public bool IsGetReward(int position) => reward_flag.HasBit(position);
    public bool IsReached(RewardStep step) => Progress >= step.Need;
    public bool IsTaken(RewardStep step) => IsGetReward(step.Position);
    public bool Waits(RewardStep step) => !IsLocked && IsReached(step) && !IsTaken(step);
}

public class SevenDayVo(activity_seven_data data) : StepRecord((int)ActivityId.SevenDaya, data.RewardFlag, data.CurValue);

/// <summary>Its progress is the days since the payment.</summary>
public class FirstChargeVo(activity_first_charge data) : StepRecord(data.MainId, data.RewardFlag, data.FinishDay, data.BuyTime != 0)
{
    /// <summary>The payment was made.</summary>
    public bool isComplete => isBuy;

    /// <summary>Nothing is left to take.</summary>
    public bool isGetReward => Steps.TrueForAll(IsTaken);
}

public class TotalChargeVo(activity_cost_gold data) : StepRecord(data.MainId, data.RewardFlag, data.CurValue);

/// <summary>Its progress is the days in a row with a payment.</summary>
public class ConstantChargeVo(activity_continu_charge data) : StepRecord(data.MainId, data.RewardFlag, data.CurValue);

public class DayTotalChargeVo(activity_daily_recharge data) : StepRecord(data.MainId, data.RewardFlag, data.CurValue);

/// <summary>The growth fund, which follows the city's level, or the one-yuan gift, which follows the team's power.</summary>
public class GrowthFundVo(activity_invest data) : StepRecord(data.MainId, data.RewardFlag, 0, data.IsBuyOpen)
{
    public override long Progress => Id == ActivityId.GrowthFund ? UserDataModel.Instance.Level : PersonModel.Instance.GetTeamPower;
}

// One track of each of the three passes.

public class HaveFunGiftVo(activity_recruit_command data) : StepRecord(data.MainId, data.RewardFlag, data.CurDay, data.IsBuyOpen);

public class GuanKaLingVo(activity_recruit_command_main data) : StepRecord(data.MainId, data.RewardFlag, data.IslandChapter, data.IsBuyOpen);

public class ZhanLing3Vo(activity_recruit_command_task data) : StepRecord(data.MainId, data.RewardFlag, data.CurValue, data.IsBuyOpen);

/// <summary>Its progress is the days on which enough was paid. The message counts the days that are taken: they become bits 1 and up.</summary>
public class SevenDayCostantChargeVo(activity_weekly_recharge data)
    : StepRecord((int)ActivityId.SevenDayConstantCharge, (2 << Math.Min(data.RewardDays, Days)) - 2, Math.Min(data.RechargeDays, Days))
{
    const int Days = 5;

    /// <summary>Yuan that were paid today.</summary>
    public readonly int cur_value = data.CurValue;

    /// <summary>The day that today's payments count for.</summary>
    public readonly int curDayNum = Math.Min(data.RechargeDays + (data.TodayRechargeState ? 0 : 1), Days);
}

/// <summary>The boxes of the opening week, or the exchange of the points activity.</summary>
public class CollectRewardVo(activity_collect_reward data) : StepRecord(data.MainId, data.RewardFlag, data.CurValue)
{
    /// <summary>The points that the exchange takes.</summary>
    public int ScoreNum => data.CollectMoney;

    public int GetBuyCount(int index) => data.Items.LastOrDefault(item => item.Index == index)?.BuyCount ?? 0;
}
