namespace Table;

public class TablePvpRankRankAwardDao : DaoBase<TablePvpRankRankAward>;

/// <summary>Presents for reaching a grade of the ladder.</summary>
public class TablePvpRankRankAward
{
    public int id;
    public string rankCondition;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    public string title;
}
