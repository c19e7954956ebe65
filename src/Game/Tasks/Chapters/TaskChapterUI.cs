namespace Yunfan.Game;

public class TaskChapterUIView : TaskChapterView
{
    public Label textTitle, textChapterProgress;
    public ExpandTipsCircularScrollView list;
    public HangUpRewardItem awardItem1, awardItem2, awardItem3, awardItem4, awardItem5;
    public ButtonScaler btnAllGet_undone;
}

/// <summary>The current chapter of tasks as a plain check list. Only testers open it.</summary>
public class TaskChapterUI : TaskChapterPage<TaskChapterUIView>
{
    protected override ExpandTipsCircularScrollView List => view.list;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btnAllGet_undone.onClick = OnClickGet;
        Listen(EventName.EVENT_GUIDE_CUTOF_ENABLE, OnGuideCutofEnable);
    }

    /// <summary>The list stands still while a guide points into it.</summary>
    void OnGuideCutofEnable(int guide)
    {
        if (guide > 0) CancelScrollRectPreventSlipperyReback(List.ScrollRectView);
        List.ScrollRectView.Enabled = guide < 1;
    }

    protected override void SetInfo()
    {
        view.textTitle.Text = _chapterConfig.pName;
        HangUpRewardItem.ShowAll([view.awardItem1, view.awardItem2, view.awardItem3, view.awardItem4, view.awardItem5], _chapterConfig.pAwardList);
    }

    protected override void RefreshChapterGetted(bool isReady)
    {
        view.textChapterProgress.Text = Progress;
        (view.btn_AllGet.Node.Active, view.btnAllGet_undone.Node.Active) = (isReady, !isReady);
    }

    protected override void Fill(Node cell, TaskVo task) => cell.View<TaskChapterUIListItem>().SetData(task, List.ScrollRectView);

    protected override Func<bool>[] GuideQuestions => [() => IsRewardWaiting, () => List.GetCell(0) != null];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.TaskChapterFirstTask ? new(List.GetCell(0)) : base.GetGuideTargetByGuideName(guideEnum);
}

public class TaskChapterUIListItem : TaskChapterRow
{
    public Node objCheck;
    public Label textName, textDebugInfo;
    public HangUpRewardItem item1, item2, item3, item4;

    public void SetData(TaskVo task, ScrollRect list)
    {
        textDebugInfo.Text = GMTools.Instance.pGMDebug ? $"{task.taskId}" : "";
        textName.Text = $"{task.config.pName}<color=#FFB141>({task.val}/{task.config.pMaxVal})</color>";
        HangUpRewardItem.ShowAll([item1, item2, item3, item4], task.config.pAwardList);
        objCheck.Active = task.isFinish;
        ShowState(task, list);
    }
}
