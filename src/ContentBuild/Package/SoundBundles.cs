using Yunfan.Art;
using Yunfan.Engine;

namespace Yunfan.ContentBuild;

/// <summary>Each piece of music is a bundle of its own, for it is large and rarely wanted beside others; all short sounds share one.</summary>
public static class SoundBundles
{
    public static IEnumerable<BundleSource> All()
    {
        var key = new Fingerprint().AddCode(typeof(Sounds)).AddSource("Qoa.cs").ToString();
        foreach (var tune in Tunes.All)
            yield return new("music_" + tune.Name, key, () => [new(PathOf(tune), Qoa.Write(tune.Play(), Wave.Rate))]) { Work = 120_000_000 };
        yield return new("sounds", key, () => [.. Sounds.All().Select(static s => new Asset(PathOf(s.Name), s.Make()))]) { Work = 20_000_000 };
    }

    public static IEnumerable<string> Paths => [.. Tunes.All.Select(PathOf), .. Sounds.All().Select(static s => PathOf(s.Name))];

    static string PathOf(Tune tune) => $"Sound/{tune.Name}.qoa";
    static string PathOf(string name) => $"Sound/{name}.wav";
}
