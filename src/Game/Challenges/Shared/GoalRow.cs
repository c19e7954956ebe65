namespace Yunfan.Game;

public enum GoalState { Locked, Claimable, Claimed }

/// <summary>Something to reach, and what it gives once.</summary>
public sealed record GoalVo(string Title, List<ItemInfo> Items, GoalState State, Action Claim)
{
    /// <summary>The button of a goal that is not reached yet: its words and what it does.</summary>
    public string LockedText { get; init; } = "未达成";
    public Action OnLocked { get; init; } = static () => TipsUIManager.Instance.Show("未达成");

    public static GoalState StateOf(bool isReached, bool isClaimed) =>
        isClaimed ? GoalState.Claimed : isReached ? GoalState.Claimable : GoalState.Locked;
}

public class GoalRow : UIViewBase
{
    public Label itemName, textLocked;
    public ItemCellRow rewardList;
    public ButtonScaler getBtn, noGetBtn;
    public Node isRewardObj;

    /// <param name="list">The list that drags on the items move.</param>
    public void Show(GoalVo goal, ScrollRect list = null)
    {
        (itemName.Text, textLocked.Text) = (goal.Title, goal.LockedText);
        rewardList.Show(goal.Items, list);
        (getBtn.onClick, noGetBtn.onClick) = (goal.Claim, goal.OnLocked);
        noGetBtn.Node.Active = goal.State == GoalState.Locked;
        getBtn.Node.Active = goal.State == GoalState.Claimable;
        isRewardObj.Active = goal.State == GoalState.Claimed;
    }
}
