namespace Yunfan.Game;

/// <summary>A time that runs down to 0 by the device's clock. Nothing has to tick it.</summary>
public sealed class Countdown
{
    DateTime end = DateTime.UnixEpoch;

    public long Milliseconds
    {
        get => (long)Math.Max(0, (end - Clock.WallClock()).TotalMilliseconds);
        set => end = Clock.WallClock().AddMilliseconds(value);
    }

    /// <summary>The whole seconds that are left.</summary>
    public long Seconds => Milliseconds / 1000;

    public bool IsOver => Milliseconds == 0;
}
