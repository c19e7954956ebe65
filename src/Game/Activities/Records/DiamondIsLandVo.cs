namespace Yunfan.Game;

/// <summary>The diamond island. Its time counts on between the server's messages.</summary>
public class DiamondIsLandVo
{
    public int level, total_charge;

    /// <summary>Tenths of a diamond an hour.</summary>
    public int hour_reward;

    /// <summary>What waits to be collected.</summary>
    public List<ItemInfo> itemLis = [];

    DateTime since;
    TimerManager.Timer _timer;

    static ActivityBasicConfigVo Config => ActivityModel.Instance.pBasicConfigVo;

    /// <summary>Seconds for which the yield has piled up.</summary>
    public long reward_time => (long)(Clock.WallClock() - since).TotalSeconds;

    public long Diamonds => itemLis.FirstOrDefault()?.num ?? 0;
    public bool HasRedPoint => level >= Config.pHintNeedLevel && reward_time >= Config.pHintAccumulateTime;

    public void FillData(sm_gold_island_info data)
    {
        (level, total_charge, hour_reward) = (data.Level, data.TotalCharge, data.HourReward);
        itemLis = data.Item.ToItemInfos();
        CountFrom(data.RewardTime / 1000);
    }

    public void ClearTimeAndProfit()
    {
        foreach (var item in itemLis) item.num = 0;
        CountFrom(0);
        Remind();
    }

    public void Stop() => _timer?.Stop();

    void CountFrom(long seconds)
    {
        Stop();
        since = Clock.WallClock().AddSeconds(-seconds);
        if (seconds > Config.pHintAccumulateTime) return;
        _timer = TimerManager.Instance.After(Config.pHintAccumulateTime - seconds + 1, Remind);
    }

    static void Remind() => EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.Activity);
}

/// <summary>From how many piled-up seconds, and from which level, the diamond island asks to be emptied.</summary>
public class ActivityBasicConfigVo : XmlBasicConfigVo
{
    [XmlValue("DiamondIsland/hintAccumulateTime")] public int pHintAccumulateTime;
    [XmlValue("DiamondIsland/hintNeedLevel")] public int pHintNeedLevel;
}
