namespace Yunfan.Server;

/// <summary>Achievements. The milestones about one fact are a chain, of which the player sees one at a time.</summary>
static class MilestoneCommands
{
    /// <summary>Of each chain the first that is not collected, else the last.</summary>
    static IEnumerable<Goal> Current(Player player) =>
        from row in TableDataManager.GetAll<TableTaskActive>()
        let goal = Goal.Of(row.id, row.groupId, row.activeConditions, row.rewardList)
        group goal by (goal.Fact, goal.Argument) into chain
        select chain.FirstOrDefault(goal => !player.State.Tasks.Milestones.Contains(goal.Id)) ?? chain.Last();

    /// <summary>The milestones that are new or have changed since the client was last told; it counts as told now.</summary>
    static List<milestone_info> Changes(Player player)
    {
        var tasks = player.State.Tasks;
        List<milestone_info> changes = [];
        foreach (var goal in Current(player))
        {
            long value = goal.Fact == Fact.ArenaPlace ? goal.Value(player) : Math.Min(goal.Value(player), goal.Target);
            var info = new milestone_info { Id = goal.Id, CurValue = value, Reward = tasks.Milestones.Contains(goal.Id) };
            if (!info.Equals(tasks.ToldMilestones.GetValueOrDefault(goal.Id))) changes.Add(tasks.ToldMilestones[goal.Id] = info);
        }
        return changes;
    }

    [On(Moment.Enter, Phase.Tasks), On(Moment.Return, Phase.Tasks)]
    static void PushMilestones(Player player)
    {
        player.State.Tasks.ToldMilestones.Clear();
        player.Push(GAME.G_SMMileStoneList, new sm_milestone_list { InfoList = { Changes(player) } });
    }

    [On(Moment.Progress, Phase.Last)]
    static void PushProgress(Player player)
    {
        foreach (var info in Changes(player)) player.Push(GAME.G_SMMileStoneUpdate, new sm_milestone_update { Info = info });
    }

    [Command(GAME.G_CMMileStoneGetReward, Needs = TableOpenFuncEnum.TaskActive)]
    static void TakeReward(Player player, cm_milestone_get_reward request)
    {
        var goal = Current(player).FirstOrDefault(goal => goal.Id == request.Id);
        if (goal == null || !goal.IsReached(player)) throw player.Refuse("未达到奖励领取条件");
        if (!player.State.Tasks.Milestones.Add(goal.Id)) throw player.Refuse("奖励已领取");
        var reward = ItemList.Parse(goal.Reward);
        player.Give(reward);
        player.Push(GAME.G_SMMileStoneGetReward, new sm_milestone_get_reward
        {
            Id = goal.Id, IsDestroy = Current(player).All(next => next.Id != goal.Id),
            Objs = { reward.Select(item => new milestone_object { ItemId = item.Item, Num = (int)item.Count }) },
        });
        PushProgress(player);
    }
}
