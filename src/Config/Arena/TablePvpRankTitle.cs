namespace Table;

public class TablePvpRankTitleDao : DaoBase<TablePvpRankTitle>;

/// <summary>The grades of the ladder.</summary>
public class TablePvpRankTitle
{
    public int id;
    public string rankName;
    public int maxStar, perStarScore, winScore, defeatScore;
}
