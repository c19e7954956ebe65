namespace Table;

public class TableActivityKaifuHappyDao : DaoBase<TableActivityKaifuHappy>;

/// <summary>The tasks of the opening-days carnival.</summary>
[SharedKey]
public class TableActivityKaifuHappy
{
    public int id, subPos;
    public string Desc;
    public int TagValue;
    public string RewardItems;
    public int GetAccess, AddValue, doneConditionType;
    public bool isShowProgressWhenZero;
}
