namespace Table;

public class TablePersonStarRewardDao : DaoBase<TablePersonStarReward>;

/// <summary>Handbook star rewards, one row per hero template and star.</summary>
[SharedKey]
public class TablePersonStarReward
{
    [Refers<TablePerson>] public int PersonId;
    public int Star;
    [Refers<TableItems>(KeysIn.First)] public int[] RewardItem;
}
