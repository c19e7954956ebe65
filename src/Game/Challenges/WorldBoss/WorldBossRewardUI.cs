namespace Yunfan.Game;

public class WorldBossRewardUIView : GoalListView
{
    public Label myHurtNum;
}

/// <summary>The steps of damage in this period of the world boss.</summary>
public class WorldBossRewardUI : GoalListPage<WorldBossRewardUIView>
{
    static WorldBossDataVo Period => WorldBossModel.Instance.pWorldBossDataVo;

    protected override EventId Claimed => EventName.EVENT_WORLDBOSS_REWARD_UPDATE;

    public override void OnShow(object[] args)
    {
        Listen(Claimed, ShowDamage);
        ShowDamage();
        base.OnShow(args);
    }

    void ShowDamage() => view.myHurtNum.Text = $"{Period?.damage ?? 0}";

    protected override IEnumerable<GoalVo> Goals() => Period?.Steps.Select(GoalOf) ?? [];

    static GoalVo GoalOf(TableWorldBossReward step) => new($"累计伤害达到{NumberUtil.Short(step.hurtStage)}", StrParser.ItemsOf(step.rewards),
        Period.StateOf(step), () => WorldBossSystem.Instance.cm_world_boss_stage_reward_collect(step.id));
}
