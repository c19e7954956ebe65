namespace Yunfan.Game;

public enum GoalState { Locked, Claimable, Claimed }

/// <summary>Something to reach, and what it gives once.</summary>
public sealed record GoalVo(string Title, List<ItemInfo> Items, GoalState State, Action Claim)
{
    /// <summary>What the button of a goal says when it is pressed before the goal is reached.</summary>
    public string LockedTip { get; init; } = "未达成";

    /// <summary>Leads to where the goal can be reached. With it, a button "前往" stands in place of "未达成".</summary>
    public Action Go { get; init; }

    public static GoalState StateOf(bool isReached, bool isClaimed) =>
        isClaimed ? GoalState.Claimed : isReached ? GoalState.Claimable : GoalState.Locked;
}

public class GoalRow : UIViewBase
{
    public Label itemName;
    public ItemCellRow rewardList;
    public ButtonScaler getBtn, noGetBtn, btnGo;
    public Node isRewardObj;

    /// <param name="list">The list that drags on the items move.</param>
    public void Show(GoalVo goal, ScrollRect list = null)
    {
        itemName.Text = goal.Title;
        rewardList.Show(goal.Items, list);
        (getBtn.onClick, btnGo.onClick) = (goal.Claim, goal.Go);
        noGetBtn.onClick = () => TipsUIManager.Instance.Show(goal.LockedTip);
        noGetBtn.Node.Active = goal.State == GoalState.Locked && goal.Go == null;
        btnGo.Node.Active = goal.State == GoalState.Locked && goal.Go != null;
        getBtn.Node.Active = goal.State == GoalState.Claimable;
        isRewardObj.Active = goal.State == GoalState.Claimed;
    }
}
