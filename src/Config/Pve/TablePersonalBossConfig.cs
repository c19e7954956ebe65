namespace Table;

public class TablePersonalBossConfigDao : DaoBase<TablePersonalBossConfig>;

/// <summary>The free challenges of a day.</summary>
public class TablePersonalBossConfig
{
    public static int ChallengeMaxTimes = 3;
}
