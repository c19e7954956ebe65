namespace Table;

public class TableWorldBossRankRewardDao : DaoBase<TableWorldBossRankReward>;

/// <summary>One row per rank of a period, so several rows share a periodical.</summary>
[SharedKey]
public class TableWorldBossRankReward
{
    public int periodical, rank;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
}
