using System.Text.RegularExpressions;

namespace Yunfan.Art;

/// <summary>A picture that content asks for: the numbers or words in its name, and what the asking row says about itself.</summary>
public readonly record struct Wish(string[] Parts, string About)
{
    public int Id => int.Parse(Parts[0], CultureInfo.InvariantCulture);
    public int Second => int.Parse(Parts[1], CultureInfo.InvariantCulture);
}

/// <summary>
/// The pictures that belong together under one atlas path. Some are always there; families know how to draw any name of
/// their pattern, and are asked for the names that tables and layouts use.
/// </summary>
public sealed class Atlas(string path)
{
    readonly Dictionary<string, Sprite> sprites = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> plain = [];
    readonly List<(Regex Pattern, Func<Wish, Sprite?> Make)> families = [];

    /// <summary>Path below the atlas root, without an extension: "_Normal/@Common/CommonAtlas".</summary>
    public string Path { get; } = path;

    /// <summary>What layouts and sheets call the atlas: the word that its path is made of, or the path when it has a form of its own.</summary>
    public string Word { get; private init; } = path;

    /// <summary>Its pictures stand on a map and not on pages.</summary>
    public bool OnMap { get; init; }

    public IReadOnlyDictionary<string, Sprite> Sprites => sprites;

    /// <summary>All that the pictures depend on besides the code that draws them.</summary>
    public string Fingerprint { get; private set; } = "";

    /// <summary>An atlas whose path follows from its word.</summary>
    public static Atlas Of(string word, bool onMap = false) => new($"_Normal/@{word}/{word}Atlas") { Word = word, OnMap = onMap };

    public Sprite this[string name]
    {
        set => Add(name, value);
    }

    public Atlas Add(string name, Sprite sprite)
    {
        sprites.Add(name, sprite);
        Fingerprint += name + "\n";
        return this;
    }

    /// <summary>Pictures with a number in their name: the first ones at once, any other when content asks for it.</summary>
    public Atlas Each(string format, int from, int to, Func<int, Sprite> make) => Each(format, from, to, (id, _) => make(id));

    /// <summary>The same, where a picture may also follow what the asking row says about itself.</summary>
    public Atlas Each(string format, int from, int to, Func<int, string, Sprite> make)
    {
        Family(Regex.Escape(format).Replace(@"\{0}", @"(\d+)"), w => make(w.Id, w.About));
        for (int n = from; n <= to; n++) Want(string.Format(CultureInfo.InvariantCulture, format, n));
        return this;
    }

    /// <summary>Draws every name that matches this pattern.</summary>
    public Atlas Family(string pattern, Func<Wish, Sprite?> make)
    {
        families.Add((new("^(?:" + pattern + ")$", RegexOptions.IgnoreCase), make));
        return this;
    }

    /// <summary>Makes sure that a picture of this name is there; false when nobody knows how to draw it.</summary>
    public bool Want(string name, string about = "")
    {
        // One that was made before anybody asked follows the first row that tells more.
        if (sprites.ContainsKey(name) && (about == "" || !plain.Remove(name))) return true;
        foreach (var (pattern, make) in families)
            if (pattern.Match(name) is { Success: true } m && make(new([.. m.Groups.Values.Skip(1).Select(g => g.Value)], about)) is { } sprite)
            {
                sprites[name] = sprite;
                Fingerprint += $"{name}\n{about}\n";
                if (about == "") plain.Add(name);
                return true;
            }
        return false;
    }
}
