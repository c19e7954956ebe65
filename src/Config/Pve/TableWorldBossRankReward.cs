namespace Table;

public class TableWorldBossRankRewardDao : DaoBase<TableWorldBossRankReward>;

/// <summary>Presents for the places in a period, up to the place that the row names.</summary>
[SharedKey]
public class TableWorldBossRankReward
{
    public int periodical, rank;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
}
