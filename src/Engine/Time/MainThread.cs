using System.Collections.Concurrent;

namespace Yunfan.Engine;

/// <summary>Brings calls from other threads (sockets, downloads) into the frame. They run at its beginning, in order.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> calls = new();

    public static void Post(Action call) => calls.Enqueue(call);

    internal static void Step()
    {
        // Only what was there at the beginning: a call that posts again must not hold up the frame.
        for (int n = calls.Count; n > 0 && calls.TryDequeue(out var call); n--) Guard.Run(null, call);
    }

    internal static void Reset() => calls.Clear();
}
