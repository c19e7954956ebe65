namespace Table;

public class TableNWorldBossInfoDao : DaoBase<TableNWorldBossInfo>;

/// <summary>The beast that all alliances chase.</summary>
public class TableNWorldBossInfo
{
    public int id, level;
    [Refers<TableItems>] public int[] gifts;
    [Refers<TableItems>(KeysIn.Pairs)] public string[] campGifts;
    public string rankGifts;
    [Refers<TableMTMonster>] public int monsterId;
    public int[] hpPart;
}
