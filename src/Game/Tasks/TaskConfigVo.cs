using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

/// <summary>What a task asks for, what it gives, and where it leads. One of its rows is set.</summary>
public class TaskConfigVo
{
    public int pTaskID, pMaxVal, pChapterID, pScore, pAddExpValue, pTaskDoneType, pJumpType, pGuideID, pOpenFuncID;
    public string pName = "", pDes = "", pIconName = "", pClickOpenUI = "", pTaskClickTipsText = "";
    /// <summary>Announces the finished task: a title and a text, parted by a bar.</summary>
    public string taskComTiptext = "";
    public readonly List<ItemInfo> pAwardList = [];
    public E_TaskType pTaskType;
    public E_TaskAutoFinish pAutoFinish;
    public bool pAutoGuide;

    public TableTaskMain pTableMainData;
    public TableTaskDaily pTableDailyData;
    public TableTaskWeek pTableTaskWeekData;
    public TableTaskTitleLevelTask pTableTitleData;
    public TableUserLevelTask pTableLevelData;

    int subject;

    /// <summary>The building that the task wants, for the build menu to show it. Where there is a guide, its hand leads there.</summary>
    public int pJumpParam => pTaskDoneType == (int)E_TaskDoneType.Buildings && pGuideID == 0 ? subject : 0;

    public TaskConfigVo(TableTaskMain row) : this(row.id, E_TaskType.TaskMain, row.desc, row.taskCompTipText)
    {
        pTableMainData = row;
        Fill(row.taskName, row.icon, row.taskDoneType, row.taskDoneCondition, row.awardList, row.jumpType, row.openFuncID);
        (pClickOpenUI, pTaskClickTipsText, pAutoFinish) = (row.clickOpenUI, row.clickTipsText, (E_TaskAutoFinish)row.taskAutoFinish);
        (pAutoGuide, pGuideID) = (row.autoGuide > 0, row.guideID);
    }

    public TaskConfigVo(TableTaskDaily row) : this(row.id, E_TaskType.TaskDaliy, row.desc, row.taskCompTipText)
    {
        (pTableDailyData, pScore) = (row, row.score);
        Fill(row.taskName, row.icon, row.taskDoneType, row.taskDoneCondition, row.awardList, row.jumpType, row.OpenFunc);
    }

    public TaskConfigVo(TableTaskWeek row) : this(row.id, E_TaskType.TaskWeek, row.desc, row.taskCompTipText)
    {
        (pTableTaskWeekData, pScore) = (row, row.score);
        Fill(row.taskName, row.icon, row.taskDoneType, row.taskDoneCondition, row.awardList, row.jumpType, row.OpenFunc);
    }

    public TaskConfigVo(TableTaskTitleLevelTask row) : this(row.id, E_TaskType.TaskTitle, row.TaskDes, row.taskCompTipText) =>
        (pTableTitleData, pMaxVal, pAddExpValue) = (row, row.MaxValue, row.AddExpValue);

    public TaskConfigVo(TableUserLevelTask row) : this(row.id, E_TaskType.TaskLevelTask, row.TaskDesc, "") =>
        (pTableLevelData, pMaxVal) = (row, row.TaskMaxValue);

    TaskConfigVo(int id, E_TaskType type, string text, string doneText) =>
        (pTaskID, pTaskType, pDes, taskComTiptext) = (id, type, StrParser.Unescape(text ?? ""), doneText ?? "");

    void Fill(string name, string icon, int doneType, string condition, string awards, int jump, int function)
    {
        pName = name;
        pIconName = icon;
        pTaskDoneType = doneType;
        pJumpType = jump;
        pOpenFuncID = function;
        var goal = condition?.Split('|') ?? [];
        (pMaxVal, subject) = (StrParser.ParseDecInt(goal.ElementAtOrDefault(0), 0), StrParser.ParseDecInt(goal.ElementAtOrDefault(1), 0));
        StrParser.ParseStrToItemInfoList(awards, pAwardList);
    }
}
