namespace Table;

public class TablePersonalBossBuyChallengeTimesDao : DaoBase<TablePersonalBossBuyChallengeTimes>;

/// <summary>Prices of extra personal-boss challenges.</summary>
public class TablePersonalBossBuyChallengeTimes
{
    public int times, costNum;
}
