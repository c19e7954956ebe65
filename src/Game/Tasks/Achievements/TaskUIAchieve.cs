namespace Yunfan.Game;

/// <summary>The task page's tab of achievements.</summary>
public class TaskUIAchieve : TaskListPanel<TaskAchInfoVo>
{
    protected override IEnumerable<TaskAchInfoVo> Entries => MileStoneModel.Instance.GetAchieveList();
    protected override void Fill(Node cell, TaskAchInfoVo entry) => cell.View<TaskActiveItem>().SetData(entry, _list.ScrollRectView);

    /// <summary>Null while the list is empty.</summary>
    public Node GetFirstRewardBtn() => _list.GetCell(0) is { Alive: true } cell ? cell.View<TaskActiveItem>().btnGet.Node : null;
}

/// <summary>The row of one milestone.</summary>
public class TaskActiveItem : UIViewBase
{
    public Label titleName, itemName, ProgressText;
    public ExpandTipsCircularScrollView rewardList;
    public Image icon;
    public ProgressBar progressBar;
    public ButtonScaler btnGet;
    public Node finishFlag, noFinishFlag;

    public void SetData(TaskAchInfoVo data, ScrollRect list)
    {
        var config = data.tableConfig;
        rewardList.Init((cell, index) =>
        {
            var item = cell.Get<HangUpRewardItem>();
            item.SetData(config.rewardList[index - 1]);
            item.SetScroll(list);
        });
        rewardList.ShowList(config.rewardList.Count);
        btnGet.onClick = () => MileStoneSystem.Instance.SendTaskAchGetReward(data.id);
        btnGet.baseScrollRect = list;
        icon.Sprite = SpriteManager.GetTaskIcon(config.tableData.icon);
        titleName.Text = config.tableData.titleName;
        itemName.Text = config.tableData.desc;
        ProgressText.Text = $"({NumberUtil.NumberToString(data.curValue, 0, "f2")}/{NumberUtil.NumberToString(config.Target, 0, "f2")})";
        progressBar.SetPercentage((float)data.curValue / config.Target);

        progressBar.Node.Active = ProgressText.Node.Active = !config.IsPlace && !data.reward;
        btnGet.Node.Active = data.IsRewardWaiting;
        noFinishFlag.Active = config.IsPlace && !data.IsReached;
        finishFlag.Active = data.reward;
    }
}
