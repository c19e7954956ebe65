namespace Yunfan.Game;

/// <summary>What a place of the recruiting centre offers: to end the wait, to invite, nothing yet, or the hero who has come.</summary>
public enum TalentCebterType { None = 0, SkipType = 1, InviteType = 2, LockInviteType = 3, RewardType = 4 }

/// <summary>A place of the recruiting centre.</summary>
public class TalentCenterVo
{
    public TableTalentCenter table;
    public TalentCebterType itemType;
    /// <summary>Seconds until the hero comes.</summary>
    public long time;

    TimerManager.Timer timer;
    double due;

    public int Id => table.id;
    public bool isReward => itemType == TalentCebterType.RewardType;

    public void SetState(long seconds, bool heroWaits)
    {
        ClearTime();
        if (heroWaits) Arrive();
        else if (seconds < 1) itemType = TalentCebterType.InviteType;
        else StartTime(seconds);
    }

    public void ClearTime()
    {
        timer?.Stop();
        (timer, time) = (null, 0);
    }

    // The count follows the date, not the ticks: a game that was asleep has missed some of those.
    void StartTime(long seconds)
    {
        (itemType, time, due) = (TalentCebterType.SkipType, seconds, TimeHelper.GetTimeStampDouble() + seconds);
        timer = TimerManager.Instance.Every(1, Tick);
    }

    void Tick()
    {
        time = (long)Math.Round(due - TimeHelper.GetTimeStampDouble());
        if (time < 1) SetState(0, heroWaits: true);
    }

    void Arrive()
    {
        itemType = TalentCebterType.RewardType;
        EventManager.TriggerEvent(EventName.EVENT_TALENTCENTER_ISCANGETREWARD_CALLBACK);
    }
}
