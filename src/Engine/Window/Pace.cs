using System.Diagnostics;

namespace Yunfan.Engine;

/// <summary>
/// Times frames. A single long one, such as the loading of a page, counts as an ordinary one: else it would swallow the animation
/// that begins after it. A machine that is always slow, or that slept, gets its true time.
/// </summary>
sealed class Pace
{
    long last = Stopwatch.GetTimestamp();
    long due;
    double usual = 1 / 60.0;

    /// <summary>Waits until the next frame is due, and tells the seconds that count for it and those that do not.</summary>
    public (float Counted, float LeftOut) Next(int frameRate)
    {
        if (frameRate > 0) Wait(Stopwatch.Frequency / frameRate);
        long now = Stopwatch.GetTimestamp();
        double seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        double counted = Smooth(seconds);
        return ((float)counted, (float)(seconds - counted));
    }

    // Frames are due on a fixed beat, so that sleeping a little too long is made up for; one that is late starts the beat anew.
    void Wait(long ticks)
    {
        long now = Stopwatch.GetTimestamp();
        due = Math.Max(due + ticks, now);
        if (due > now) SDL.SDL3.SDL_DelayNS((ulong)Stopwatch.GetElapsedTime(now, due).TotalNanoseconds);
    }

    public double Smooth(double seconds)
    {
        if (seconds > 2) return seconds;
        double counted = Math.Min(seconds, Math.Max(.05, usual * 2));
        usual = counted;
        return counted;
    }
}
