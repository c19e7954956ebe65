namespace Table;

public class TablePvpRankTitleDao : DaoBase<TablePvpRankTitle>;

/// <summary>Ladder grades.</summary>
public class TablePvpRankTitle
{
    public int id;
    public string rankName;
    public int maxStar, perStarScore, winScore, defeatScore;
}
