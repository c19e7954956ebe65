namespace Yunfan.Server;

/// <summary>What is saved of the realm besides its players. Features that players share add their own part.</summary>
public partial class RealmState
{
    public long LastPlayerId = 1000;
    public List<TimerState> Timers = [];

    /// <summary>When the realm was first opened.</summary>
    public long Opened;
    public ClockState Clock = new();
}

public class TimerState
{
    public long Due;
    public long Player;
    public string Method;
    public long Argument;
}
