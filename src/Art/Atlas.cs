using System.Text.RegularExpressions;

namespace Yunfan.Art;

/// <summary>
/// The pictures that belong together under one atlas path. Some are always there; families know how to draw any name of
/// their pattern, and are asked for the names that tables and layouts use.
/// </summary>
public sealed class Atlas(string path)
{
    readonly Dictionary<string, Sprite> sprites = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(Regex Pattern, Func<string[], Sprite?> Make)> families = [];

    /// <summary>Path below the atlas root, without an extension: "_Normal/@Common/CommonAtlas".</summary>
    public string Path { get; } = path;

    /// <summary>What layouts and sheets call the atlas: the word that its path is made of, or the path when it has a form of its own.</summary>
    public string Word { get; private init; } = path;

    /// <summary>Its pictures stand on a map and not on pages.</summary>
    public bool OnMap { get; init; }

    public IReadOnlyDictionary<string, Sprite> Sprites => sprites;

    /// <summary>An atlas whose path follows from its word.</summary>
    public static Atlas Of(string word, bool onMap = false) => new($"_Normal/@{word}/{word}Atlas") { Word = word, OnMap = onMap };

    public Sprite this[string name]
    {
        set => sprites[name] = value;
    }

    public Atlas Add(string name, Sprite sprite)
    {
        sprites.Add(name, sprite);
        return this;
    }

    /// <summary>Pictures with a number in their name.</summary>
    public Atlas Each(string format, IEnumerable<int> numbers, Func<int, Sprite> make)
    {
        foreach (int n in numbers) Add(string.Format(CultureInfo.InvariantCulture, format, n), make(n));
        return this;
    }

    /// <summary>Draws every name that matches this pattern, given the pattern's groups.</summary>
    public Atlas Family(string pattern, Func<string[], Sprite?> make)
    {
        families.Add((new("^(?:" + pattern + ")$", RegexOptions.IgnoreCase), make));
        return this;
    }

    /// <summary>Makes sure that a picture of this name is there; false when nobody knows how to draw it.</summary>
    public bool Want(string name)
    {
        if (sprites.ContainsKey(name)) return true;
        foreach (var (pattern, make) in families)
            if (pattern.Match(name) is { Success: true } m && make([.. m.Groups.Values.Skip(1).Select(g => g.Value)]) is { } sprite)
            {
                sprites.Add(name, sprite);
                return true;
            }
        return false;
    }
}
