namespace Table;

public class TableWorldBossConfigDao : DaoBase<TableWorldBossConfig>;

/// <summary>The challenges of a day.</summary>
public class TableWorldBossConfig
{
    public static int ChallengeMaxTimes = 5;
}
