namespace Yunfan.Game;

/// <summary>Rewards for staying. The server counts the time; between its messages the count runs on here.</summary>
public class OnLineRewardSystem : Proxy<OnLineRewardSystem>
{
    /// <summary>When the count stood at 0.</summary>
    DateTime since = Clock.WallClock();
    long rewardFlag;
    TimerManager.Timer _timerCheckAward;

    public static List<TableOnLineReward> Stages => TableDataManager.GetAll<TableOnLineReward>();

    public long Seconds => (long)(Clock.WallClock() - since).TotalSeconds;

    public override void OnInit()
    {
        Handle<sm_online_reward_data>(GAME.G_SMOnlineRewardData, data => SetUpdateTime(data.CollectRewardFlag, data.TotalOnlineTs), "累计在线时间");
        Handle<sm_online_reward_collect>(GAME.G_SMOnlineRewardCollect, TakeReward, "领取在线奖励");
    }

    public override void OnReset()
    {
        _timerCheckAward?.Stop();
        (since, rewardFlag) = (Clock.WallClock(), 0);
    }

    public void SendOnLineGetReward(int id)
    {
        Send(GAME.G_CMOnlineRewardCollect, new cm_online_reward_collect { Id = (uint)id });
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.OnlineReward);
    }

    void TakeReward(sm_online_reward_collect reply)
    {
        SetUpdateTime(reply.CollectRewardFlag, reply.TotalOnlineTs);
        reply.Items.ToItemInfos().ShowAsAward();
    }

    void SetUpdateTime(long flag, long onlineTs)
    {
        (rewardFlag, since) = (flag, Clock.WallClock().AddSeconds(-onlineTs / 1000));
        OnCheckAward();
        EventManager.TriggerEvent(EventName.EVENT_ONLINE_UPDATEDATA_CALLBACK);
    }

    /// <summary>Has the red point looked at, now and whenever another stage is reached.</summary>
    void OnCheckAward()
    {
        _timerCheckAward?.Stop();
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.OnLineReward);
        if (NextStage is not { } next) return;
        _timerCheckAward = TimerManager.Instance.At(Clock.WallClock().AddSeconds(SecondsUntil(next)), OnCheckAward);
    }

    /// <summary>The first stage that is not reached; null after the last.</summary>
    public TableOnLineReward NextStage => Stages.Find(stage => SecondsUntil(stage) > 0);

    public long SecondsUntil(TableOnLineReward stage) => stage.time * TimeSpan.SecondsPerMinute - Seconds;

    public bool GetIsReward(TableOnLineReward stage) => ((int)rewardFlag).HasBit(stage.id - 1);
    public bool GetIsCanReward(TableOnLineReward stage) => SecondsUntil(stage) <= 0 && !GetIsReward(stage);
    public bool IsGetRewardAllOver() => Stages.TrueForAll(GetIsReward);
    public bool IsSuggestGetAward() => Stages.Exists(GetIsCanReward);
}
