namespace Table;

public class TableNWorldBossInfoDao : DaoBase<TableNWorldBossInfo>;

/// <summary>The alliance world boss.</summary>
public class TableNWorldBossInfo
{
    public int id, level;
    public int[] gifts;
    public string[] campGifts;
    public string rankGifts;
    public int monsterId;
    public int[] hpPart;
}
