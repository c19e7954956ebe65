namespace Table;

public class TableActivityKaifuHappyDao : DaoBase<TableActivityKaifuHappy>;

/// <summary>The tasks of the opening-days carnival.</summary>
[SharedKey]
public class TableActivityKaifuHappy
{
    public int id, subPos;
    public string Desc;
    public int TagValue;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    [Jump] public int GetAccess;
    public int AddValue, doneConditionType;
    public bool isShowProgressWhenZero;
}
