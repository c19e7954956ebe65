using System.Runtime.InteropServices;

namespace Yunfan.Bench;

/// <summary>
/// Milliseconds that something took: by the clock, and on the main thread's core. On a busy machine only the second can be trusted, but it
/// leaves out what the thread waits for, such as the decoding of textures. It is known on Linux only.
/// </summary>
readonly partial record struct Cost(double Clock, double Core)
{
    const int ThreadClock = 3;

    public static double CoreNow() =>
        OperatingSystem.IsLinux() && clock_gettime(ThreadClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : 0;

    record struct TimeSpec(long Seconds, long Nanoseconds);

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out TimeSpec time);
}
