namespace Yunfan.Game;

/// <summary>Runs the steps of the start. After one has failed the others are left out, and the start screen shows why.</summary>
public static class StartUp
{
    /// <summary>What went wrong; null while all is well.</summary>
    public static string Error { get; private set; }

    /// <summary>What the program has to tell the player about his saved game before the start goes on, or ends there.</summary>
    public static (string Text, bool EndsGame)? Notice { get; set; }

    public static void Step(string name, Action step)
    {
        if (Error != null) return;
        try { step(); }
        catch (Exception e)
        {
            Log.Error(e, name);
            Error = $"{name}: {e.Message}";
        }
    }

    internal static void Reset() => (Error, Notice) = (null, null);
}
