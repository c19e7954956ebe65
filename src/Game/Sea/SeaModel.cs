namespace Yunfan.Game;

public partial class SeaModel : Proxy<SeaModel>
{
    /// <summary>Milliseconds of idle income at the clock's <see cref="overtimeChangeTime"/>, and how many at most.</summary>
    public long get_reward_over_time, total_over_time;
    public float overtimeChangeTime;
    /// <summary>The income of the time away waits to be shown.</summary>
    public bool hangUp_Played;
    /// <summary>1 while a fight with full power is offered.</summary>
    public int pIsFightFullPower;

    /// <summary>Seconds of idle income that wait now.</summary>
    public int IdleSeconds => (int)Math.Min(
        (get_reward_over_time + (long)(TimeHelper.Instance.GetTime() - overtimeChangeTime) * 1000) / 1000f, total_over_time / 1000f);

    public bool SeaChapterCanRevenue() => false;
    public bool HasNoFinishedEvent() => false;
}
