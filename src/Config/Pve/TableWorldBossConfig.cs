namespace Table;

public class TableWorldBossConfigDao : DaoBase<TableWorldBossConfig>;

/// <summary>No row list and no index.</summary>
public class TableWorldBossConfig
{
    public static int ChallengeMaxTimes = 5;
}
