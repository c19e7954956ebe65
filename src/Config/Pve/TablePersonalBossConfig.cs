namespace Table;

public class TablePersonalBossConfigDao : DaoBase<TablePersonalBossConfig>;

/// <summary>One personal-boss constant.</summary>
public class TablePersonalBossConfig
{
    public static int ChallengeMaxTimes = 3;
}
