namespace Yunfan.Engine;

/// <summary>The text that other programs share. Without a window it stays inside the game.</summary>
public static class Clipboard
{
    static string own = "";
    internal static Func<string> Read;
    internal static Action<string> Write;

    public static string Text
    {
        get => (Read is null ? own : Read()) ?? "";
        set
        {
            own = value ?? "";
            Write?.Invoke(own);
        }
    }
}
