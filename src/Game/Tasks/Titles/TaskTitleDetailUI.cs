namespace Yunfan.Game;

public class TaskTitleDetailUIView : UIViewBase
{
    public ButtonScaler bg_Return;
    public Node CurAttributeArea, NextAttributeArea;
    [BindKey("Window")] public Node Panel;
}

/// <summary>What one title adds to all heroes.</summary>
public class TaskTitleBonusView : UIViewBase
{
    public Label Level, AttackAddValue, LifeAddValue, AttackRateAddValue, LifeRateAddValue;
    public MiscStars BadgeNum;

    public void SetData(TableTaskTitleLevel title)
    {
        Level.Text = title.LevelName;
        BadgeNum.SetStar(title.LevelBadgeNum);
        (AttackAddValue.Text, LifeAddValue.Text) = ($"+{title.PersonAttackAdd}", $"+{title.PersonLifeAdd}");
        (AttackRateAddValue.Text, LifeRateAddValue.Text) = ($"+{title.PersonAttackAddRate}%", $"+{title.PersonLifeAddRate}%");
    }
}

/// <summary>The heroes' bonuses of the player's title and of the next one.</summary>
public class TaskTitleDetailUI : UIPageRelateView<TaskTitleDetailUIView>
{
    const float HeightOfOne = 310;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_Return);
        var next = TaskModel.Instance.NextTitle;
        view.CurAttributeArea.View<TaskTitleBonusView>().SetData(TaskModel.Instance.Title);
        view.NextAttributeArea.Active = next != null;
        if (next != null) view.NextAttributeArea.View<TaskTitleBonusView>().SetData(next);
        else view.Panel.Box.Size = view.Panel.Box.Size with { Y = HeightOfOne };
    }
}
