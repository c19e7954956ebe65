using System.Reflection;

namespace Yunfan.Engine;

/// <summary>Knows which running components take frame calls, so that the others cost nothing.</summary>
static class FrameCalls
{
    static readonly Dictionary<Type, (bool Frame, bool Late, bool Fixed)> kinds = [];
    static readonly CallList frame = new(), late = new(), fixedStep = new();

    public static void Add(Component c)
    {
        var kind = KindOf(c.GetType());
        if (kind.Frame) frame.Add(c);
        if (kind.Late) late.Add(c);
        if (kind.Fixed) fixedStep.Add(c);
    }

    public static void Remove(Component c)
    {
        var kind = KindOf(c.GetType());
        if (kind.Frame) frame.Remove(c);
        if (kind.Late) late.Remove(c);
        if (kind.Fixed) fixedStep.Remove(c);
    }

    public static void Frame() => frame.Run(static c => c.CallFrame());
    public static void Late() => late.Run(static c => c.CallLateFrame());
    public static void Fixed() => fixedStep.Run(static c => c.CallFixedFrame());

    static (bool Frame, bool Late, bool Fixed) KindOf(Type type)
    {
        if (kinds.TryGetValue(type, out var kind)) return kind;
        kind = (Overrides("OnFrame") || Overrides("OnFirstFrame"), Overrides("OnLateFrame"), Overrides("OnFixedFrame"));
        return kinds[type] = kind;

        bool Overrides(string method) =>
            type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Component);
    }

    /// <summary>A list that may grow and shrink while it runs. What is added during a run is called from the next one on.</summary>
    sealed class CallList
    {
        readonly List<Component> items = [];
        readonly Dictionary<Component, int> places = [];
        bool holes;

        public void Add(Component c)
        {
            places[c] = items.Count;
            items.Add(c);
        }

        public void Remove(Component c)
        {
            if (!places.Remove(c, out int i)) return;
            items[i] = null;
            holes = true;
        }

        public void Run(Action<Component> call)
        {
            for (int i = 0, n = items.Count; i < n; i++)
                if (items[i] is { } c) call(c);
            if (!holes) return;
            holes = false;
            int kept = 0;
            for (int i = 0; i < items.Count; i++)
                if (items[i] is { } c) { places[c] = kept; items[kept++] = c; }
            items.RemoveRange(kept, items.Count - kept);
        }
    }
}
