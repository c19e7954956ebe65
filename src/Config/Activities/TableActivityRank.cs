namespace Table;

public class TableActivityRankDao : DaoBase<TableActivityRank>;

/// <summary>The rank rewards of ranking activities, shown by rank type.</summary>
public class TableActivityRank
{
    public int id;
    public string RankDesc, RewardItems;
    public int[] OtherItem;
    public int RankType;
}
