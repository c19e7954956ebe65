namespace Table;

/// <summary>
/// Says that a column names rows of another table. The content build follows every such column; the game does not look at it.
/// The pattern finds the keys in the cell's text; 0 names nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class RefersAttribute<T>(string pattern = @"\d+") : Attribute, IRefers
{
    public Type Table => typeof(T);
    public string Pattern => pattern;
}

public interface IRefers
{
    Type Table { get; }
    string Pattern { get; }
}

/// <summary>Where keys stand in a cell.</summary>
public static class KeysIn
{
    /// <summary>"101|5,102|1": keys with a number each.</summary>
    public const string Pairs = @"(?<=^|[,;&])\d+(?=\|)";

    /// <summary>"101&amp;&amp;5": a key, then its number.</summary>
    public const string First = @"^\d+";
}
