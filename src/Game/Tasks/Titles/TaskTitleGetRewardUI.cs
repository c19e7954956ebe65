namespace Yunfan.Game;

public class TaskTitleGetRewardUIView : UIViewBase
{
    public ButtonScaler bg_Return, bg_Close, btn_GetReward;
    public Label NextLevelName;
    public Node NextLevel;
    public ItemsPopUp ItemsPopUp, ItemsPopUp2;
    [BindKey("Window")] public Node Panel;
}

/// <summary>Today's gift of the player's title, and what the next title would give.</summary>
public class TaskTitleGetRewardUI : UIPageRelateView<TaskTitleGetRewardUIView>
{
    const float HeightOfOne = 435;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_Return, view.bg_Close);
        view.btn_GetReward.onClick = () =>
        {
            TaskSystem.Instance.SendTaskTitleDayReward();
            UIManager.Instance.ClosePage(ID);
        };
        view.ItemsPopUp.InitData(StrParser.ItemsOf(TaskModel.Instance.Title.LevelDayReward));

        var next = TaskModel.Instance.NextTitle;
        view.NextLevel.Active = next != null;
        if (next == null)
        {
            view.Panel.Box.Size = view.Panel.Box.Size with { Y = HeightOfOne };
            return;
        }
        view.NextLevelName.Text = $"【{next.LevelName}】";
        view.ItemsPopUp2.InitData(StrParser.ItemsOf(next.LevelDayReward));
    }
}
