namespace Yunfan.Game;

public class TaskChapterUINewView : TaskChapterView
{
    public ItemsPopUp ItemsPopUp;
    public Label curStage, curChapter, textTitle;
    public ExpandTipsCircularScrollView itemScollList;
    public Image firstIcon;
}

/// <summary>The current chapter of tasks, with its picture and its reward.</summary>
public class TaskChapterUINew : TaskChapterPage<TaskChapterUINewView>
{
    protected override ExpandTipsCircularScrollView List => view.itemScollList;

    protected override void SetInfo()
    {
        view.ItemsPopUp.InitData(_chapterConfig.pAwardList);
        view.firstIcon.Sprite = string.IsNullOrEmpty(_chapterConfig.pBigIcon)
            ? SpriteManager.GetItem(_chapterConfig.pAwardList[0].id) : SpriteManager.GetTaskChapter(_chapterConfig.pBigIcon);
        view.curChapter.Text = $"{_chapterConfig.pChapterID}";
        view.textTitle.Text = _chapterConfig.pName;
    }

    protected override void RefreshChapterGetted(bool isReady)
    {
        view.curStage.Text = Progress;
        view.btn_AllGet.Available = isReady;
    }

    protected override void Fill(Node cell, TaskVo task) =>
        cell.View<TaskChapterUINewItem>().SetData(task, List.ScrollRectView, isNext: task == _taskList.FirstOrDefault(t => !t.isFinish));

    // ---- For guides ----

    public override int GetInsideLogicalPosition() => _chapterConfig?.pChapterID ?? 0;

    public override bool GetInsideLogicalState(int state) => state switch
    {
        1 => IsRewardWaiting,
        2 => !IsRewardWaiting && !Model.IsHaveDoneChapterButUnGetted(),
        _ => true,
    };

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        var first = List.GetCell(0) is { Alive: true } cell ? cell.View<TaskChapterUINewItem>() : null;
        return guideEnum switch
        {
            E_GuideEnum.TaskChapterFirstTask => new(first?.btnGet.Node),
            E_GuideEnum.TaskChapterFirstGuide => new(first?.btnGo.Node),
            _ => base.GetGuideTargetByGuideName(guideEnum),
        };
    }
}

public class TaskChapterUINewItem : TaskChapterRow
{
    const float CollectedAlpha = 100 / 255f;

    public Image bg;
    public Label TaskTitle, TaskInfo;
    public HangUpRewardItem RewardItem;
    public Node redPoint;

    public void SetData(TaskVo task, ScrollRect list, bool isNext)
    {
        bg.Color = Color.White.Alpha(task.getReward ? CollectedAlpha : 1);
        TaskTitle.Text = task.config.pName;
        TaskInfo.Text = $"{task.config.pDes}({task.val}/{task.config.pMaxVal})";
        RewardItem.SetData(task.config.pAwardList[0]);
        RewardItem.SetScroll(list);
        redPoint.Active = isNext;
        ShowState(task, list);
    }
}
