namespace Table;

public class TablePersonStarRewardDao : DaoBase<TablePersonStarReward>;

/// <summary>Handbook star rewards, one row per hero template and star.</summary>
public class TablePersonStarReward
{
    public int PersonId, Star;
    public int[] RewardItem;
}
