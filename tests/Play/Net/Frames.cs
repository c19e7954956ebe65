using System.Diagnostics;
using Yunfan.Engine;

namespace Yunfan.Tests;

/// <summary>Runs frames while something real, such as a socket, takes its time.</summary>
static class Frames
{
    const float Length = 1 / 60f;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);      // only ever spent when something is broken

    public static void Until(Func<bool> condition, string what = "it")
    {
        var watch = Stopwatch.StartNew();
        while (!condition())
        {
            if (watch.Elapsed > patience) throw new TimeoutException($"waited in vain until {what}");
            Loop.Step(Length);
            Thread.Yield();
        }
    }

    /// <summary>Lets game time pass without waiting for it.</summary>
    public static void Pass(float seconds, float frame = Length)
    {
        for (float t = 0; t < seconds; t += frame) Loop.Step(frame);
    }
}
