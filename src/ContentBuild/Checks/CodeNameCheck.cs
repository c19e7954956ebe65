using System.Text;
using System.Text.RegularExpressions;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>Looks through the game's code for pictures, sounds and words that are asked for by a fixed name.</summary>
public static partial class CodeNameCheck
{
    [Rule]
    public static void Run(Content content)
    {
        var atlases = content.Code.SelectMany(f => Getter().Matches(f.Text)).ToDictionary(m => m.Groups["getter"].Value, m =>
            Unfolded(m.Groups["atlas"].Value));
        foreach (var (getter, atlas) in atlases)
            Each(content, new($@"SpriteManager\.{getter}\(""(?<name>[^""]+)""\)"), name => content.Want($"{atlas}/{name}"), "picture");

        var sounds = content.Tables.Tables.First(t => t.Row == typeof(TableSoundRes)).Keys.ToHashSet();
        Each(content, SoundCall(), sounds.Contains, "sound");

        var words = Encoding.UTF8.GetString(content.Tables.Assets.First(a => a.Path.EndsWith("WordConfig.txt", StringComparison.Ordinal)).Bytes)
            .Split('\n').Select(l => l.Split('=')[0]).ToHashSet();
        Each(content, WordCall(), words.Contains, "word");
    }

    /// <summary>Complains about every call whose "name" does not exist.</summary>
    public static void Each(Content content, Regex call, Func<string, bool> exists, string what)
    {
        foreach (var (file, text) in content.Code)
            foreach (Match match in call.Matches(text))
                if (match.Groups["name"].Value is var name && !exists(name))
                    content.Problems.Add(new(file, text.AsSpan(0, match.Index).Count('\n') + 1, $"there is no {what} {name}"));
    }

    /// <summary>"_Normal/@Common/CommonAtlas" is the atlas Common; other paths stand for themselves.</summary>
    static string Unfolded(string atlas) => Usual().Match(atlas) is { Success: true } m ? m.Groups[1].Value : atlas;

    [GeneratedRegex(@"public static Sprite (?<getter>\w+)\(string \w+\) => (?:Of|AssetSystem\.GetSprite)\(""(?<atlas>[^""]+)"", \w+")]
    private static partial Regex Getter();

    [GeneratedRegex(@"\bPlaySound\((?<name>\d+)\b")]
    private static partial Regex SoundCall();

    [GeneratedRegex(@"WordConfig\.GetText\((?:\w+, )?(?:""(?<name>\w+)""|(?<name>\d+))[,)]")]
    private static partial Regex WordCall();

    [GeneratedRegex("^_Normal/@(.+)/.+Atlas$")]
    private static partial Regex Usual();
}
