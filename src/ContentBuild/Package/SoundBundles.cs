using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>Each piece of music is a bundle of its own, for it is large and rarely wanted beside others; all short sounds share one.</summary>
public static class SoundBundles
{
    public static IEnumerable<BundleSource> All()
    {
        var key = new Fingerprint().AddCode(typeof(Sounds)).ToString();
        var music = Tunes.All.Select(t => t.Name).ToHashSet();
        var sounds = Sounds.All().ToList();
        foreach (var (name, make) in sounds.Where(s => music.Contains(s.Name)))
            yield return new("music_" + name, key, () => [Asset(name, make)]) { Work = 60_000_000 };
        var effects = sounds.Where(s => !music.Contains(s.Name));
        yield return new("sounds", key, () => [.. effects.Select(s => Asset(s.Name, s.Make))]) { Work = 20_000_000 };
    }

    public static IEnumerable<string> Paths => Sounds.All().Select(s => PathOf(s.Name));

    static string PathOf(string name) => $"Sound/{name}.wav";
    static Asset Asset(string name, Func<byte[]> make) => new(PathOf(name), make());
}
