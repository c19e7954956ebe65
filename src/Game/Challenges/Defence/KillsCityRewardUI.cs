namespace Yunfan.Game;

public class KillsCityRewardUIView : GoalListView
{
    public TabSelection tab;
}

/// <summary>The rewards of each kind of the defence by teams that lie beyond the point where today's kind stands.</summary>
public class KillsCityRewardUI : GoalListPage<KillsCityRewardUIView>
{
    static KillsCityModel Model => KillsCityModel.Instance;

    protected override EventId Claimed => EventName.EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE;

    public override void OnShow(object[] args)
    {
        view.tab.SetTabIndex(Model.CurrentType - 1);
        view.tab.clickDelegate = _ =>
        {
            ShowGoals();
            view.list.JumpToTop();
        };
        base.OnShow(args);
    }

    protected override IEnumerable<GoalVo> Goals() => KillsCityModel.RewardsOf(view.tab.GetTabIndex() + 1).Where(IsAhead).Select(GoalOf);

    static bool IsAhead(TableKillsCityReward reward) => Model.CurrentStage is not { } held || !reward.IsReached(held.id, held.stage);

    static GoalVo GoalOf(TableKillsCityReward reward) => new($"{reward.roundId}场{reward.stage}波可领", StrParser.ItemsOf(reward.rewards),
        Model.StateOf(reward), () => KillsCitySystem.Instance.cm_instalce_multiple_stage_reward_collect(reward.id));
}
