namespace Yunfan.Server;

/// <summary>Rewards for the minutes that the player has been here in all, each of them once.</summary>
static class OnlineRewardCommands
{
    [On(Moment.Enter), On(Moment.Return)]
    static void PushTime(Player player) => player.Push(GAME.G_SMOnlineRewardData,
        new sm_online_reward_data { TotalOnlineTs = player.State.OnlineTime, CollectRewardFlag = player.State.OnlineRewards });

    [Command(GAME.G_CMOnlineRewardCollect, Needs = TableOpenFuncEnum.OnLineReward)]
    static sm_online_reward_collect Collect(Player player, cm_online_reward_collect request)
    {
        var state = player.State;
        var stage = TableDataManager.GetById<TableOnLineReward>((int)request.Id, false) ?? throw player.Refuse("没有这个奖励");
        if (state.OnlineRewards.HasBit(stage.id - 1)) throw player.Refuse("已领取");
        if (state.OnlineTime < stage.time * TimeSpan.MillisecondsPerMinute) throw player.Refuse("领取时间未到");
        state.OnlineRewards |= 1 << stage.id - 1;
        return new()
        {
            Id = request.Id, CollectRewardFlag = state.OnlineRewards, TotalOnlineTs = state.OnlineTime, Items = { player.GiveReward(stage.itemStr) },
        };
    }

    /// <summary>"online add 10": so many minutes more.</summary>
    [Gm("online add", Needs = 1)]
    static void AddMinutes(Player player, GmText text)
    {
        player.State.OnlineTime += Math.Clamp(text.Number(2), 0, 1440) * TimeSpan.MillisecondsPerMinute;
        PushTime(player);
    }

    [Gm("onlinereward setts", Needs = 1)]
    static void SetMinutes(Player player, GmText text)
    {
        player.State.OnlineTime = 0;
        AddMinutes(player, text);
    }

    [Gm("onlinereward reset")]
    static void ForgetRewards(Player player, GmText text)
    {
        player.State.OnlineRewards = 0;
        PushTime(player);
    }
}
