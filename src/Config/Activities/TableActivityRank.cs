namespace Table;

public class TableActivityRankDao : DaoBase<TableActivityRank>;

/// <summary>What the places of a ranking bring, by kind of ranking.</summary>
public class TableActivityRank
{
    public int id;
    public string RankDesc;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Refers<TableItems>(KeysIn.First)] public int[] OtherItem;
    public int RankType;
}
