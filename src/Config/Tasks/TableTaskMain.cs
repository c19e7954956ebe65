namespace Table;

public class TableTaskMainDao : DaoBase<TableTaskMain>;

/// <summary>Main tasks.</summary>
public class TableTaskMain
{
    public int id;
    public string taskName;
    public int taskType;
    public string desc;
    public int taskDoneType, taskChapter;
    public string taskDoneCondition, taskCompTipText;
    public int taskAutoFinish;
    public string awardList;
    public int jumpType;
    public string clickOpenUI, clickTipsText;
    public int openFuncID, autoGuide, guideID;
    public string icon;
    public int taskConditionType, taskConditionValue;
    public string taskConditionText;
}
