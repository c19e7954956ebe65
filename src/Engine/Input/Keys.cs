namespace Yunfan.Engine;

public enum Key
{
    Escape, BackQuote, Enter, Backspace, Delete, Left, Right, Home, End, Up, Down, Tab, A, C, V, X, W, S, D, M, F1, F2, F3, F4, F5, F11, F12,
}

/// <summary>The keyboard in this frame, as the window or a test told it.</summary>
public static class Keys
{
    static readonly HashSet<Key> down = [], struck = [], held = [];

    /// <summary>The characters typed in this frame.</summary>
    public static string Typed { get; private set; } = "";
    /// <summary>What the system's input method has so far, before the player picks his characters.</summary>
    public static string Composing { get; set; } = "";
    public static bool Control { get; set; }

    /// <summary>True in the frame in which the key went down.</summary>
    public static bool Down(Key key) => down.Contains(key);
    /// <summary>True also when a key that is held repeats.</summary>
    public static bool Struck(Key key) => struck.Contains(key);
    public static bool Held(Key key) => held.Contains(key);

    public static void Press(Key key)
    {
        down.Add(key);
        held.Add(key);
        struck.Add(key);
    }

    public static void Repeat(Key key) => struck.Add(key);
    public static void Release(Key key) => held.Remove(key);
    public static void Type(string text) => (Typed, Composing) = (Typed + text, "");

    /// <summary>Ends the frame for the keyboard.</summary>
    internal static void Clear()
    {
        down.Clear();
        struck.Clear();
        Typed = "";
    }
}
