using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

/// <summary>The row of one daily or weekly task.</summary>
public class TaskUIListItem : UIViewBase
{
    public Image imgTitle;
    public Label rewardNum, textDebug, textTitle, textDesc, sliderText;
    public ProgressBar slider;
    public SimplePropItem item1, item2, item3;
    public ButtonScaler btnGet, btnGo;
    public Node objFinishFlag;

    public void SetData(TaskVo task, ScrollRect list)
    {
        var config = task.config;
        imgTitle.Sprite = SpriteManager.GetTaskIcon(config.pIconName);
        rewardNum.Text = $"{config.pScore}";
        textDebug.Text = GMTools.Instance.pGMDebug ? $"{task.taskId}" : "";
        (textTitle.Text, textDesc.Text) = (config.pName, config.pDes);
        foreach (var (index, cell) in new[] { item1, item2, item3 }.Index())
        {
            var award = config.pAwardList.ElementAtOrDefault(index);
            cell.Node.Active = award != null;
            if (award == null) continue;
            cell.SetScrollRect(list);
            cell.SetData(award.id, $"{award.num}");
        }

        int done = config.pTaskDoneType == (int)E_TaskDoneType.CityLevelAchieve ? UserDataModel.Instance.Level : task.val;
        sliderText.Text = $"{done}/{config.pMaxVal}";
        slider.SetPercentage((float)done / config.pMaxVal);

        btnGet.baseScrollRect = btnGo.baseScrollRect = list;
        btnGet.onClick = () => TaskSystem.Instance.Collect(task, btnGet.Node);
        btnGo.onClick = () => JumpManager.Instance.Jump(config.pJumpType, config.pJumpParam);
        (btnGo.Node.Active, btnGet.Node.Active, objFinishFlag.Active) = (!task.isFinish, task.IsRewardWaiting, task.isFinish && task.getReward);
    }
}
