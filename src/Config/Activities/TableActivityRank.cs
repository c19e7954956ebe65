namespace Table;

public class TableActivityRankDao : DaoBase<TableActivityRank>;

/// <summary>The rank rewards of ranking activities, shown by rank type.</summary>
public class TableActivityRank
{
    public int id;
    public string RankDesc;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Refers<TableItems>(KeysIn.First)] public int[] OtherItem;
    public int RankType;
}
