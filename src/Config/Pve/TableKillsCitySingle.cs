namespace Table;

public class TableKillsCitySingleDao : DaoBase<TableKillsCitySingle>;

/// <summary>The stages of the single challenge, one row per round, in order of round.</summary>
public class TableKillsCitySingle
{
    public int Id, round, needPersonLevel;
    public string firstAwardList, sweepAwardList;
    public int fightId, recommendPersonId;
}
