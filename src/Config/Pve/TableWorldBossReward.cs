namespace Table;

public class TableWorldBossRewardDao : DaoBase<TableWorldBossReward>;

/// <summary>Presents for the damage done in a period.</summary>
[SharedKey]
public class TableWorldBossReward
{
    public int periodical, id;
    public long hurtStage;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
}
