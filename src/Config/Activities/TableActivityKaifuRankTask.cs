namespace Table;

public class TableActivityKaifuRankTaskDao : DaoBase<TableActivityKaifuRankTask>;

/// <summary>The tasks of the opening-days rankings.</summary>
[SharedKey]
public class TableActivityKaifuRankTask
{
    public int id, subPos;
    public string TaskName, Desc;
    public int TagValue;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Jump] public int GetAccess;
}
