using System.Text;
using System.Text.RegularExpressions;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>Looks through the game's code for pictures, sounds and words that are asked for by a fixed name.</summary>
public static partial class CodeNameCheck
{
    public static void Run(Content content)
    {
        var files = Directory.GetFiles(Path.Combine(content.Folders.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories)
            .Where(f => !f.Contains("/obj/")).Order(StringComparer.Ordinal)
            .Select(f => (Name: Path.GetRelativePath(content.Folders.Root, f).Replace('\\', '/'), Text: File.ReadAllText(f))).ToList();
        var atlases = files.SelectMany(f => Getter().Matches(f.Text)).ToDictionary(m => m.Groups["getter"].Value, m => Unfolded(m.Groups["atlas"].Value));
        var sounds = content.Tables.Tables.First(t => t.Row == typeof(TableSoundRes)).Models.Select(r => ((TableSoundRes)r).id).ToHashSet();
        var words = Encoding.UTF8.GetString(content.Tables.Assets.First(a => a.Path.EndsWith("WordConfig.txt", StringComparison.Ordinal)).Bytes)
            .Split('\n').Select(l => l.Split('=')[0]).ToHashSet();

        foreach (var (name, text) in files)
        {
            Each(PictureCall(), m => !atlases.TryGetValue(m.Groups["getter"].Value, out var atlas)
                || content.Want($"{atlas}/{m.Groups["name"].Value}"), "picture");
            Each(SoundCall(), m => sounds.Contains(int.Parse(m.Groups["name"].Value)), "sound");
            Each(WordCall(), m => words.Contains(m.Groups["name"].Value), "word");

            void Each(Regex call, Func<Match, bool> exists, string what)
            {
                foreach (var m in call.Matches(text).Where(m => !exists(m)))
                    content.Problems.Add(new(name, text.AsSpan(0, m.Index).Count('\n') + 1, $"there is no {what} {m.Groups["name"].Value}"));
            }
        }
    }

    /// <summary>"_Normal/@Common/CommonAtlas" is the atlas Common; other paths stand for themselves.</summary>
    static string Unfolded(string atlas) => Usual().Match(atlas) is { Success: true } m ? m.Groups[1].Value : atlas;

    [GeneratedRegex(@"public static Sprite (?<getter>\w+)\(string \w+\) => (?:Of|AssetSystem\.GetSprite)\(""(?<atlas>[^""]+)"", \w+")]
    private static partial Regex Getter();

    [GeneratedRegex(@"SpriteManager\.(?<getter>\w+)\(""(?<name>[^""]+)""\)")]
    private static partial Regex PictureCall();

    [GeneratedRegex(@"\bPlaySound\((?<name>\d+)\b")]
    private static partial Regex SoundCall();

    [GeneratedRegex(@"WordConfig\.GetText\((?:\w+, )?(?:""(?<name>\w+)""|(?<name>\d+))[,)]")]
    private static partial Regex WordCall();

    [GeneratedRegex("^_Normal/@(.+)/.+Atlas$")]
    private static partial Regex Usual();
}
