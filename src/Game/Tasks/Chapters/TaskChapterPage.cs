using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

public class TaskChapterView : UIViewBase
{
    public ButtonScaler bg_return, btn_return, btn_AllGet;
    public Node objChapterGetted;
}

/// <summary>What both pages of a task chapter do: list its tasks, ask for its reward, and go on to the next chapter.</summary>
public abstract class TaskChapterPage<TView> : UIPageRelateView<TView> where TView : TaskChapterView, new()
{
    protected TaskChapterConfigVo _chapterConfig;
    protected IReadOnlyList<TaskVo> _taskList = [];

    protected static TaskModel Model => TaskModel.Instance;
    protected static string Progress => $"{Model.GetTaskChapterDoneNum()}/{Model.GetTaskChapterCount()}";
    protected bool IsRewardWaiting => _taskList.Any(task => task.IsRewardWaiting);

    protected abstract ExpandTipsCircularScrollView List { get; }
    protected abstract void SetInfo();
    protected abstract void RefreshChapterGetted(bool isReady);
    protected abstract void Fill(Node cell, TaskVo task);

    public override bool IsCanOpen(object[] args) => Model.GetTaskChapter() != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_return);
        view.btn_AllGet.onClick = OnClickGet;
        List.Init((cell, index) => Fill(cell, _taskList[index - 1]));
        AddScrollRectPreventSlippery(List.ScrollRectView);
        ShowChapter();
        Listen(EventName.EVENT_TASK_UPDATE, RefreshList);
        Listen(EventName.EVENT_TASK_GET_CHAPTER_REWARD, OnChapterAward);
    }

    void OnChapterAward(int chapterID)
    {
        if (chapterID == _chapterConfig?.pChapterID) ShowChapter();
    }

    void ShowChapter()
    {
        _chapterConfig = Model.GetTaskChapter();
        if (_chapterConfig == null) UIManager.Instance.ClosePage(ID);
        else SetInfo();
        RefreshList();
    }

    void RefreshList()
    {
        if (_chapterConfig == null) return;
        _taskList = Model.GetTaskList(E_TaskType.TaskChapter);
        List.ShowList(_taskList.Count);
        view.objChapterGetted.Active = Model.IsChapterRewardWaiting;
        RefreshChapterGetted(Model.IsChapterRewardWaiting);
    }

    protected void OnClickGet()
    {
        if (_chapterConfig == null) return;
        if (Model.IsChapterRewardWaiting) TaskSystem.Instance.SendTaskGetChapterReward(_chapterConfig.pChapterID);
        else TipsUIManager.Instance.ShowWordsById(_taskList.All(t => t.isFinish)
            ? "TaskChapterUIChapterHaveUnGetAward" : "TaskChapterUIChapterUndone");
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.TaskChapterNothing => new(GuideManager.Instance.ui_nothing),
        E_GuideEnum.TaskChapterClose => new(view.btn_return.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>The buttons and the mark that the row of a chapter's task has.</summary>
public class TaskChapterRow : UIViewBase
{
    const int AfterPreviousTask = 99999;

    public ButtonScaler btnGet, btnGo;
    public Node objGetted;

    protected void ShowState(TaskVo task, ScrollRect list)
    {
        btnGet.baseScrollRect = btnGo.baseScrollRect = list;
        btnGet.onClick = () => TaskSystem.Instance.Collect(task, btnGet.Node);
        btnGo.onClick = () => OnClickGo(task);
        (btnGo.Node.Active, btnGet.Node.Active, objGetted.Active) = (!task.isFinish, task.IsRewardWaiting, task.getReward);
    }

    static void OnClickGo(TaskVo task)
    {
        if (WhatIsMissing(task.config.pTableMainData) is { } missing)
        {
            TipsUIManager.Instance.Show(missing);
            return;
        }
        JumpManager.Instance.Jump(task.config.pJumpType, task.config.pJumpParam);
        if (task.config.pGuideID > 0) GuideManager.Instance.PlayGudideCheckChapterCondition(task.config.pGuideID, true, task);
    }

    /// <summary>Null when the task can be begun. Its condition is the task before it, or an open function; for the sea also a chapter.</summary>
    static string WhatIsMissing(TableTaskMain row)
    {
        if (row.taskConditionType < 1) return null;
        if (row.taskConditionType == AfterPreviousTask) return TaskModel.Instance.GetTaskIsDone(row.id - 1) ? null : "请先完成前置任务";
        if (!OpenFuncSystem.Instance.GetFuncOpen(row.taskConditionType)) return row.taskConditionText;
        if (row.taskConditionType != (int)TableOpenFuncEnum.MainLine) return null;
        var sea = SeaModel.Instance;
        bool isCleared = sea.pCurChapter > row.taskConditionValue
            || sea.pCurChapter == row.taskConditionValue && sea.GetCurrentChapterRemainMainIslandCount() == 0;
        return isCleared ? null : row.taskConditionText;
    }
}
