namespace Yunfan.Game;

public class TaskTitleUIView : UIViewBase
{
    public ButtonScaler btn_close, bg_Return, btn_Detail, btn_GetReward, btn_LastLevel, btn_NextLevel;
    public Image LevelIcon;
    public Label Name, ExpProgress;
    public MiscStars curBadgeNum;
    public ProgressBar ProgressBar;
    public HangUpRewardItem RewardItem, RewardItem2;
    public ExpandTipsCircularScrollView TaskItemScrollList;
    public Node img_empty, Mask;
}

/// <summary>The player's title with its tasks; arrows lead to the titles before and after it.</summary>
public class TaskTitleUI : UIPageRelateView<TaskTitleUIView>
{
    int curWatchLevel;

    static TaskModel Model => TaskModel.Instance;
    TableTaskTitleLevel Shown => TableDataManager.GetById<TableTaskTitleLevel>(curWatchLevel);

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close, view.bg_Return);
        view.btn_Detail.onClick = () => UIManager.Instance.OpenPage(nameof(TaskTitleDetailUI));
        view.btn_GetReward.onClick = OnClickGetReward;
        view.btn_LastLevel.onClick = () => Watch(curWatchLevel - 1);
        view.btn_NextLevel.onClick = () => Watch(curWatchLevel + 1);
        view.TaskItemScrollList.Init((cell, index) => cell.View<TaskTitleItem>().SetData(Shown.TaskIds[index - 1], curWatchLevel));
        // Nothing can be touched until today's gift has opened over the page.
        view.Mask.Active = Model.pIsCanGetTaskTitleReward;
        UpLevelSuccess();
        Listen(EventName.EVENT_UPDATE_TASKTITLE_DATA, SetData);
        Listen(EventName.EVENT_UPDATE_TASKTITLE_UPLEVEL, UpLevelSuccess);
    }

    public override void OnShowed(object[] args)
    {
        if (Model.pIsCanGetTaskTitleReward) OnClickGetReward();
        view.Mask.Active = false;
    }

    static void OnClickGetReward() => UIManager.Instance.OpenPage(nameof(TaskTitleGetRewardUI));

    void UpLevelSuccess() => Watch(Model.pCurTaskTitleLevel);

    void Watch(int level)
    {
        curWatchLevel = Math.Clamp(level, 0, TaskModel.TopTitleLevel);
        SetData();
    }

    void SetData()
    {
        var title = Shown;
        view.btn_GetReward.Node.Active = Model.pIsCanGetTaskTitleReward;
        view.LevelIcon.Sprite = SpriteManager.GetLevelTaskIcon($"LevelBigIcon_{title.IconId}");
        view.Name.Text = title.LevelName;
        view.curBadgeNum.SetMaxStar(title.MaxStarNum);
        view.curBadgeNum.SetStar(title.LevelBadgeNum);

        int gained = curWatchLevel.CompareTo(Model.pCurTaskTitleLevel) switch { < 0 => title.CurLevelMaxExp, 0 => Model.pExp, _ => 0 };
        view.ProgressBar.SetPercentage((float)gained / title.CurLevelMaxExp);
        view.ExpProgress.Text = $"{gained}/{title.CurLevelMaxExp}";
        HangUpRewardItem.ShowAll([view.RewardItem, view.RewardItem2], StrParser.ItemsOf(title.RewardItems), .75f);

        int tasks = title.TaskIds?.Length ?? 0;
        view.TaskItemScrollList.ShowList(tasks);
        view.img_empty.Active = tasks == 0;
        view.btn_LastLevel.Node.Active = curWatchLevel > 0;
        view.btn_NextLevel.Node.Active = curWatchLevel < TaskModel.TopTitleLevel;
    }
}

/// <summary>The row of one title task.</summary>
public class TaskTitleItem : UIViewBase
{
    public Label TaskName, Exp;
    public ButtonScaler NotOpen, btnGo, btnGet;
    public Node img_ylq;

    public void SetData(int taskId, int level)
    {
        var config = TaskConfig.Instance.GetTaskConfig(taskId);
        int own = TaskModel.Instance.pCurTaskTitleLevel;
        var task = level == own ? TaskModel.Instance.GetTaskVo(taskId) : null;
        Exp.Text = $"{config.pAddExpValue}";
        TaskName.Text = task switch
        {
            null => config.pDes,
            { isFinish: true } => $"{config.pDes}({task.val}/{config.pMaxVal})",
            _ => $"{config.pDes}(<color=#ff0000>{task.val}</color>/{config.pMaxVal})",
        };

        NotOpen.onClick = () => TipsUIManager.Instance.Show("任务未开启,请提升称号");
        btnGet.onClick = () => TaskSystem.Instance.SendTaskGetReward(taskId);
        btnGo.onClick = () =>
        {
            if (config.pTableTitleData.jumpId != 0) JumpManager.Instance.Jump(config.pTableTitleData.jumpId, 0);
        };
        NotOpen.Node.Active = level > own;
        img_ylq.Active = level < own || task is { getReward: true };
        btnGet.Node.Active = task is { IsRewardWaiting: true };
        btnGo.Node.Active = task is { isFinish: false };
    }
}
