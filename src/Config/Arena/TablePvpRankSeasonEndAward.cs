namespace Table;

public class TablePvpRankSeasonEndAwardDao : DaoBase<TablePvpRankSeasonEndAward>;

/// <summary>Presents for the places of a ladder season.</summary>
public class TablePvpRankSeasonEndAward
{
    public string numRange;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    public string title;
}
