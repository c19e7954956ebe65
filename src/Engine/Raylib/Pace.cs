using System.Diagnostics;

namespace Yunfan.Engine;

/// <summary>
/// Measures frames. A single long one, such as the loading of a page, counts as an ordinary one: else it would swallow the animation
/// that begins after it. A machine that is always slow, or that slept, gets its true time.
/// </summary>
sealed class Pace
{
    long last = Stopwatch.GetTimestamp();
    double usual = 1 / 60.0;

    public float Next()
    {
        long now = Stopwatch.GetTimestamp();
        double seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        return (float)Smooth(seconds);
    }

    public double Smooth(double seconds)
    {
        if (seconds > 2) return seconds;
        double counted = Math.Min(seconds, Math.Max(.05, usual * 2));
        usual = counted;
        return counted;
    }
}
