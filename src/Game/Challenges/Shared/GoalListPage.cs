namespace Yunfan.Game;

public class GoalListView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public ExpandTipsCircularScrollView list;
    public Node NoGoals;
}

/// <summary>A pop-up with a row for each goal (layout kind GoalList).</summary>
public abstract class GoalListPage<TView> : UIPageRelateView<TView> where TView : GoalListView, new()
{
    List<GoalVo> goals = [];

    protected abstract IEnumerable<GoalVo> Goals();

    /// <summary>Raised when a goal has been claimed.</summary>
    protected abstract EventId Claimed { get; }

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        Listen(Claimed, ShowGoals);
        view.list.Init((cell, index) => cell.View<GoalRow>().Show(goals[index - 1], view.list.ScrollRectView));
        ShowGoals();
        view.list.JumpToIndex(goals.FindIndex(static goal => goal.State != GoalState.Claimed));
        SlideIn(view.list);
    }

    protected void ShowGoals()
    {
        goals = [.. Goals()];
        view.NoGoals.Active = goals.Count == 0;
        view.list.ShowList(goals.Count);
    }
}
