namespace Table;

public class TablePvpRankRankAwardDao : DaoBase<TablePvpRankRankAward>;

/// <summary>Ladder grade awards.</summary>
public class TablePvpRankRankAward
{
    public int id;
    public string rankCondition;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    public string title;
}
