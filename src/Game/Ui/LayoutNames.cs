namespace Yunfan.Game;

/// <summary>What layouts may name besides the engine's own: the game's components and its colours.</summary>
public static class LayoutNames
{
    static readonly Lazy<bool> added = new(() =>
    {
        ComponentTypes.Add(typeof(LayoutNames).Assembly);
        UIColors.AddNames();
        return true;
    });

    /// <summary>Call it before the first layout is built. Further calls, from any thread, change nothing.</summary>
    public static void Add() => _ = added.Value;
}
