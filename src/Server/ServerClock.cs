namespace Yunfan.Server;

/// <summary>
/// The server's time. It goes as the machine's clock does and follows its jumps forward, but never runs backward: when the machine is
/// set back, the game's time goes on from where it was, so that no day comes twice and nothing waits for a time that is far away.
/// </summary>
public class ServerClock
{
    const long Day = 86_400_000, DayOffset = 8 * 3_600_000, LargestCorrection = 3_600_000;
    readonly Func<DateTime> machine;
    readonly Lock gate = new();
    ClockState state = new();
    TimeSpan advanced;

    public ServerClock() => machine = static () => TimeProvider.System.GetUtcNow().UtcDateTime;

    /// <summary>A clock that stands still and only moves by <see cref="Realm.Advance"/>.</summary>
    public ServerClock(DateTime standingAt) => (machine, Stands) = (() => standingAt, true);

    public bool Stands { get; }

    /// <summary>Milliseconds since 1970, UTC: the unit of nearly every time on the wire.</summary>
    public long Now
    {
        get { lock (gate) return Follow((machine() + advanced - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond); }
    }

    /// <summary>The game's day: a number that grows by one at midnight of the players' time zone.</summary>
    public int Today => DayOf(Now);

    /// <summary>Milliseconds that are left of the game's day.</summary>
    public long UntilMidnight => Day - (Now + DayOffset) % Day;

    public static int DayOf(long milliseconds) => (int)((milliseconds + DayOffset) / Day);

    /// <summary>The midnight with which a day begins.</summary>
    public static long StartOf(int day) => day * Day - DayOffset;

    /// <summary>A number that grows by one each Monday. Day 0 was a Thursday.</summary>
    public static int WeekOf(int day) => (day + 3) / 7;

    /// <summary>The last day of the week with this number.</summary>
    public static int SundayOf(int week) => week * 7 + 3;

    /// <summary>From 1 for Monday to 7 for Sunday.</summary>
    public static int WeekdayOf(int day) => (day + 3) % 7 + 1;

    long Follow(long machineNow)
    {
        // A machine that was set back and is put right has not lived through that time again.
        bool isPutRight = Reaches(state.LatestMachine) || Reaches(state.LatestMachine - LargestCorrection);
        long next = isPutRight ? state.NowAtLatest + machineNow - state.LatestMachine : state.Now + machineNow - state.Machine;
        state.Now = Math.Max(machineNow, Math.Max(state.Now, next));
        state.Machine = machineNow;
        if (machineNow >= state.LatestMachine) (state.LatestMachine, state.NowAtLatest) = (machineNow, state.Now);
        return state.Now;

        bool Reaches(long time) => state.Machine < time && machineNow >= time;
    }

    /// <summary>Where the clock stands, to be saved; setting it goes on from a saved game's time.</summary>
    internal ClockState State
    {
        get { lock (gate) return state with { }; }
        set { lock (gate) state = value with { }; }
    }

    internal void Advance(TimeSpan time)
    {
        lock (gate) advanced += time;
    }
}

/// <summary>
/// The game's time, the machine's time at that moment, the latest time that the machine has ever shown, and the game's time then.
/// </summary>
public record ClockState
{
    public long Now, Machine, LatestMachine, NowAtLatest;
}
