namespace Table;

public class TableWorldBossRewardDao : DaoBase<TableWorldBossReward>;

/// <summary>One row per damage stage of a period (several rows per periodical, walked as a list like the rank rewards).</summary>
[SharedKey]
public class TableWorldBossReward
{
    public int periodical, id;
    public long hurtStage;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
}
