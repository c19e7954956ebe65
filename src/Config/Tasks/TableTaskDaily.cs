namespace Table;

public class TableTaskDailyDao : DaoBase<TableTaskDaily>;

/// <summary>Tasks of the day.</summary>
public class TableTaskDaily
{
    public int id;
    public string taskName;
    public int taskType;
    public string desc;
    public int taskDoneType;
    public string taskDoneCondition;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    [Jump] public int jumpType;
    public int score;
    public string icon;
    [Refers<TableOpenFunc>] public int OpenFunc;
    public string taskCompTipText;
}
