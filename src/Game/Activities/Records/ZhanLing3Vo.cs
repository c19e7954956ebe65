namespace Yunfan.Game;

/// <summary>One track of the elite pass.</summary>
public class ZhanLing3Vo(activity_recruit_command_task data)
{
    public readonly int main_id = data.MainId, team_id = data.TeamId;

    /// <summary>Bit n says that the reward of step n is taken.</summary>
    public readonly int reward_flag = data.RewardFlag;

    public readonly bool isBuy = data.IsBuyOpen;

    /// <summary>The activity points reached.</summary>
    public readonly int curValue = data.CurValue;

    public bool IsGetReward(int step) => (reward_flag & 1 << step) > 0;
}

/// <summary>Which pass a page sells.</summary>
public enum BuyLingType { Null = 0, PersonLing = 1, IslandLing = 2, Ling3 = 3 }
