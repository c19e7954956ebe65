namespace Yunfan.Engine;

/// <summary>The one source of time. A window drives it by the machine's clock, tests drive it by hand.</summary>
public static class Clock
{
    /// <summary>How fast scaled time runs; 0 stands still.</summary>
    public static float Scale = 1;

    /// <summary>Seconds of the current frame, scaled and plain.</summary>
    public static float Delta { get; private set; }
    public static float RealDelta { get; private set; }

    /// <summary>
    /// <see cref="RealDelta"/> with the part of an overlong frame that the window leaves out. For what a player waits for, not what he watches.
    /// </summary>
    public static float FullDelta { get; private set; }

    /// <summary>Seconds since the start, scaled and plain.</summary>
    public static double Now { get; private set; }
    public static double RealNow { get; private set; }

    public static int Frame { get; private set; }

    /// <summary>The wall clock in UTC. Tests put a fixed start here; it then moves with the frames.</summary>
    public static Func<DateTime> WallClock = Forward(() => DateTime.UtcNow);

    /// <summary>Does something as of an earlier moment: whatever asks the wall clock meanwhile is told that one.</summary>
    public static void DoEarlier(TimeSpan by, Action action)
    {
        var clock = WallClock;
        WallClock = () => clock() - by;
        try { action(); }
        finally { WallClock = clock; }
    }

    public static void Step(float seconds, float leftOut = 0)
    {
        RealDelta = seconds;
        FullDelta = seconds + leftOut;
        Delta = seconds * Scale;
        RealNow += RealDelta;
        Now += Delta;
        Frame++;
    }

    internal static void Reset()
    {
        (Scale, Delta, RealDelta, FullDelta, Now, RealNow, Frame) = (1, 0, 0, 0, 0, 0, 0);
        WallClock = Forward(() => DateTime.UtcNow);
    }

    /// <summary>
    /// A clock that follows the machine's but never runs back: when that is set back, nothing has to wait the same hours once more.
    /// </summary>
    internal static Func<DateTime> Forward(Func<DateTime> machine)
    {
        var gate = new Lock();
        DateTime time = machine(), last = time, latest = time, timeAtLatest = time;
        return () =>
        {
            lock (gate)
            {
                var now = machine();
                // A machine that was set back and is put right has not lived through that time again.
                bool isPutRight = last < latest && now >= latest;
                var next = isPutRight ? timeAtLatest + (now - latest) : time + (now - last);
                if (next > time) time = next;
                last = now;
                if (now >= latest) (latest, timeAtLatest) = (now, time);
                return time;
            }
        };
    }
}
