namespace Table;

public class TableActivityRewardDao : DaoBase<TableActivityReward>;

/// <summary>Not in use.</summary>
public class TableActivityReward
{
    public int id, powerTarget;
    public int[] powerOrdin, powerElite, powerRewardItem;
    public int powerRMBNum, bossTarget;
    public int[] bossOrdin, bossElite, bossRewardItem;
    public int bossRMBNum;
}
