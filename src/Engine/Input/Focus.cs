namespace Yunfan.Engine;

/// <summary>Takes part in the keyboard's focus.</summary>
public interface IFocus { void OnFocus(bool has); }

/// <summary>The one component that the keyboard writes into. A press anywhere else takes the focus from it.</summary>
public static class Focus
{
    public static Component Current { get; private set; }

    public static void Take(Component c)
    {
        if (ReferenceEquals(Current, c)) return;
        var before = Current;
        Current = c;
        if (before is IFocus old) Guard.Run(before, old.OnFocus, false);
        if (ReferenceEquals(Current, c) && c is IFocus now) Guard.Run(c, now.OnFocus, true);
    }

    internal static void Pressed(Node hit)
    {
        for (var n = hit; n is not null; n = n.Parent)
            if (ReferenceEquals(n, Current?.Node)) return;
        Take(null);
    }
}
