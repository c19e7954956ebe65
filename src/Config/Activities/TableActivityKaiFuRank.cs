namespace Table;

public class TableActivityKaiFuRankDao : DaoBase<TableActivityKaiFuRank>;

/// <summary>The opening-days rankings, one row per ranking.</summary>
public class TableActivityKaiFuRank
{
    public int id;
    public string Name;
    public int RankTypeId;
    [Refers<TableActivityKaifuRankTask>] public int[] TaskIdLis;
    [Refers<TableItems>(KeysIn.Pairs)] public string FirstReward;
    [Refers<TableItems>(KeysIn.Pairs)] public string SecondReward;
    [Refers<TableItems>(KeysIn.Pairs)] public string ThirdReward;
    [Refers<TableItems>(KeysIn.Pairs)] public string otherReward;
}
