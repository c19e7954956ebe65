namespace Yunfan.Engine;

static class Raising
{
    /// <summary>Calls all listeners; one that fails does not keep the others from hearing it.</summary>
    public static void Raise<T>(this Action<T> listeners, Component origin, T value)
    {
        if (listeners is null) return;
        foreach (var call in Delegate.EnumerateInvocationList(listeners)) Guard.Run(origin, call, value);
    }

    public static void Raise(this Action listeners, Component origin)
    {
        if (listeners is null) return;
        foreach (var call in Delegate.EnumerateInvocationList(listeners)) Guard.Run(origin, call);
    }
}
