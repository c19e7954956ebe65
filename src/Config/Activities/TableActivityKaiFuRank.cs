namespace Table;

public class TableActivityKaiFuRankDao : DaoBase<TableActivityKaiFuRank>;

/// <summary>The opening-days rankings, one row per ranking.</summary>
public class TableActivityKaiFuRank
{
    public int id;
    public string Name;
    public int RankTypeId;
    public int[] TaskIdLis;
    public string FirstReward, SecondReward, ThirdReward, otherReward;
}
