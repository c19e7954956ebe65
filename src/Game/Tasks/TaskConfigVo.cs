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

    public TaskConfigVo(TableTaskMain row) : this(row.id, E_TaskType.TaskMain, row.taskName, row.desc, row.taskDoneType, row.taskDoneCondition, row.awardList)
    {
        (pTableMainData, pIconName, pJumpType, pOpenFuncID, taskComTiptext) = (row, row.icon, row.jumpType, row.openFuncID, row.taskCompTipText ?? "");
        (pClickOpenUI, pTaskClickTipsText, pAutoFinish) = (row.clickOpenUI, row.clickTipsText, (E_TaskAutoFinish)row.taskAutoFinish);
        (pAutoGuide, pGuideID) = (row.autoGuide > 0, row.guideID);
    }

    public TaskConfigVo(TableTaskDaily row) : this(row.id, E_TaskType.TaskDaliy, row.taskName, row.desc, row.taskDoneType, row.taskDoneCondition, row.awardList)
    {
        (pTableDailyData, pIconName, pJumpType, pOpenFuncID, taskComTiptext) = (row, row.icon, row.jumpType, row.OpenFunc, row.taskCompTipText ?? "");
        pScore = row.score;
    }

    public TaskConfigVo(TableTaskWeek row) : this(row.id, E_TaskType.TaskWeek, row.taskName, row.desc, row.taskDoneType, row.taskDoneCondition, row.awardList)
    {
        (pTableTaskWeekData, pIconName, pJumpType, pOpenFuncID, taskComTiptext) = (row, row.icon, row.jumpType, row.OpenFunc, row.taskCompTipText ?? "");
        pScore = row.score;
    }

    public TaskConfigVo(TableTaskTitleLevelTask row) : this(row.id, E_TaskType.TaskTitle, "", row.TaskDes, 0, "", "") =>
        (pTableTitleData, pMaxVal, pAddExpValue, taskComTiptext) = (row, row.MaxValue, row.AddExpValue, row.taskCompTipText ?? "");

    public TaskConfigVo(TableUserLevelTask row) : this(row.id, E_TaskType.TaskLevelTask, "", row.TaskDesc, 0, "", "") =>
        (pTableLevelData, pMaxVal) = (row, row.TaskMaxValue);

    TaskConfigVo(int id, E_TaskType type, string name, string text, int doneType, string condition, string awards)
    {
        (pTaskID, pTaskType, pName, pDes, pTaskDoneType) = (id, type, name, StrParser.Unescape(text ?? ""), doneType);
        pMaxVal = StrParser.ParseDecInt(condition?.Split('|')[0], 0);
        StrParser.ParseStrToItemInfoList(awards, pAwardList);
    }
}
