using System.Collections;

namespace Yunfan.Engine;

/// <summary>Something a routine can wait for by yielding it.</summary>
public interface IWait
{
    bool Ready { get; }
}

/// <summary>Waits in scaled time, or in real time.</summary>
public sealed class Seconds(double time, bool real = false) : IWait
{
    readonly double end = (real ? Clock.RealNow : Clock.Now) + time;
    public bool Ready => (real ? Clock.RealNow : Clock.Now) >= end;
}

/// <summary>Waits until the question is answered with yes.</summary>
public sealed class Until(Func<bool> question) : IWait
{
    public bool Ready => question();
}

/// <summary>A running routine: yield null for one frame, an <see cref="IWait"/>, or another routine's steps.</summary>
public sealed class Routine : IWait
{
    readonly Stack<IEnumerator> steps = new();
    IWait wait;

    internal Routine(object owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    internal object Owner { get; }
    internal int StartedIn { get; } = Clock.Frame;
    public bool Done { get; private set; }
    /// <summary>What ended it before its time; null for one that went well.</summary>
    public Exception Error { get; private set; }
    public bool Ready => Done;

    public void Stop() => Done = true;

    internal void Resume()
    {
        if (Done) return;
        if (Owner is EngineObject { Alive: false }) { Stop(); return; }
        try
        {
            if (wait is { Ready: false }) return;
            wait = null;
            while (!Done && steps.TryPeek(out var top))
            {
                if (!top.MoveNext()) { steps.Pop(); continue; }
                if (top.Current is IEnumerator inner) { steps.Push(inner); continue; }
                wait = top.Current as IWait;
                if (wait is not { Ready: true }) return;
                wait = null;
            }
        }
        catch (Exception e)
        {
            Error = e;
            Log.Error(e, $"routine {steps.LastOrDefault()?.GetType().Name}");
        }
        Stop();
    }
}

/// <summary>All running routines. They are resumed once a frame, in the order of their start.</summary>
public static class Routines
{
    static readonly List<Routine> running = [];

    /// <summary>Starts a routine that ends with its owner. One that nobody owns runs to its end, unless all such are stopped.</summary>
    public static Routine Start(object owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        routine.Resume();
        if (!routine.Done) running.Add(routine);
        return routine;
    }

    /// <summary>Stops all routines of this owner; null stops those that nobody owns.</summary>
    public static void StopAll(object owner)
    {
        foreach (var r in running)
            if (ReferenceEquals(r.Owner, owner)) r.Stop();
    }

    internal static void Step()
    {
        // A routine that a component started in this frame has had its turn.
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i].StartedIn != Clock.Frame) running[i].Resume();
        running.RemoveAll(static r => r.Done);
    }

    internal static void Reset() => running.Clear();
}
