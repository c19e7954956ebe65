namespace Table;

public class TablePvpRankRankAwardDao : DaoBase<TablePvpRankRankAward>;

/// <summary>Ladder grade awards.</summary>
public class TablePvpRankRankAward
{
    public int id;
    public string rankCondition, awardList, title;
}
