namespace Table;

/// <summary>What the tables need of the program that reads them.</summary>
public static class TableServices
{
    /// <summary>The text of a content file, or null.</summary>
    public static Func<string, string> LoadText = _ => null;

    /// <summary>Takes a problem that does not stop the game.</summary>
    public static Action<string> LogError = Console.Error.WriteLine;

    /// <summary>Undoes the packaging of a table file.</summary>
    public static Func<string, string> Decipher = text => text;
}
