namespace Table;

public class TableTaskMainDao : DaoBase<TableTaskMain>;

/// <summary>Tasks of the main line and of the chapters.</summary>
public class TableTaskMain
{
    public int id;
    public string taskName;
    public int taskType;
    public string desc;
    public int taskDoneType;
    [Refers<TableTaskChapter>] public int taskChapter;
    public string taskDoneCondition, taskCompTipText;
    public int taskAutoFinish;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    [Jump] public int jumpType;
    public string clickOpenUI, clickTipsText;
    [Refers<TableOpenFunc>] public int openFuncID;
    public int autoGuide;
    [Refers<TableGuideHelp>] public int guideID;
    public string icon;
    public int taskConditionType, taskConditionValue;
    public string taskConditionText;
}
