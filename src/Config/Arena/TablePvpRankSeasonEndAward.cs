namespace Table;

public class TablePvpRankSeasonEndAwardDao : DaoBase<TablePvpRankSeasonEndAward>;

/// <summary>Ladder season-end awards.</summary>
public class TablePvpRankSeasonEndAward
{
    public string numRange;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    public string title;
}
