using System.Diagnostics;

namespace Yunfan.Server;

/// <summary>
/// The server's time. It follows the machine's clock, but never jumps with it; given a start it stands still and only moves
/// by <see cref="Advance"/>, which the server's owner calls.
/// </summary>
public class ServerClock
{
    static readonly TimeSpan DayOffset = TimeSpan.FromHours(8);
    readonly Stopwatch run;
    long start;

    public ServerClock()
    {
        start = TimeProvider.System.GetUtcNow().ToUnixTimeMilliseconds();
        run = Stopwatch.StartNew();
    }

    public ServerClock(DateTime standingAt) => start = new DateTimeOffset(standingAt, TimeSpan.Zero).ToUnixTimeMilliseconds();

    /// <summary>Milliseconds since 1970, UTC: the unit of nearly every time on the wire.</summary>
    public long Now => Volatile.Read(ref start) + (run?.ElapsedMilliseconds ?? 0);

    /// <summary>The game's day: a number that grows by one at midnight of the players' time zone.</summary>
    public int Today => DayOf(Now);

    /// <summary>Milliseconds that are left of the game's day.</summary>
    public long UntilMidnight => 86_400_000 - (Now + (long)DayOffset.TotalMilliseconds) % 86_400_000;

    public static int DayOf(long milliseconds) => (int)((milliseconds + (long)DayOffset.TotalMilliseconds) / 86_400_000);

    internal void Advance(TimeSpan time) => Interlocked.Add(ref start, (long)time.TotalMilliseconds);
}
