using System.Collections.Concurrent;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Writes bundles, manifest and version files. Bundles whose key is the last build's are left as they are.</summary>
public sealed class PackageWriter(Folders folders, Action<string> report)
{
    const string AssetRoot = "Assets/HotUpdateResources/", ManifestBundle = "manifest";

    /// <summary>Version of a package that has no predecessor.</summary>
    const int FirstVersion = 180;

    public void Write(IReadOnlyList<BundleSource> sources)
    {
        Directory.CreateDirectory(folders.Output);
        Directory.CreateDirectory(folders.Cache);
        var stamps = new BundleStamp[sources.Count];
        // The longest work first, one piece at a time: so all cores end together
        var order = Enumerable.Range(0, sources.Count).OrderByDescending(i => sources[i].Work).ToList();
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = Program.Cores }, i => stamps[i] = Write(sources[i]));

        var manifest = Write(BundleSource.Of(ManifestBundle, [new(Manifest.FileName, PackageJson.Write(Describe(sources, stamps)))]));
        var names = sources.Select(s => s.Name).Append(ManifestBundle).Select(FileName).ToList();
        foreach (var file in Directory.GetFiles(folders.Output, "*" + AssetBundle.Extension))
            if (!names.Contains(Path.GetFileName(file))) File.Delete(file);
        WriteVersion(names, [.. stamps, manifest]);
    }

    static string FileName(string bundle) => bundle + AssetBundle.Extension;

    BundleStamp Write(BundleSource source)
    {
        string path = Path.Combine(folders.Output, FileName(source.Name)), stampPath = Path.Combine(folders.Cache, source.Name + ".json");
        var file = new FileInfo(path);
        if (BundleStamp.Read(stampPath) is { } old && old.Key == source.Key && file.Exists && file.Length == old.Length) return old;

        var assets = source.Make();
        string fresh = path + ".new";
        using (var stream = File.Create(fresh))
            AssetBundle.Write(stream, assets.Select(a => (Path.GetFileName(a.Path), AssetKind.Of(Path.GetFileName(a.Path)), a.Bytes)));
        File.Move(fresh, path, overwrite: true);      // a game that runs meanwhile goes on reading the old one
        using var written = File.OpenRead(path);
        var stamp = new BundleStamp(source.Key, written.Length, Versions.GetCRC32Hash(written), [.. assets.Select(a => a.Path)]);
        stamp.Write(stampPath);
        report($"{FileName(source.Name)}: {assets.Count} assets, {written.Length / 1024:N0} KB");
        return stamp;
    }

    static Manifest Describe(IReadOnlyList<BundleSource> sources, BundleStamp[] stamps)
    {
        var dirs = stamps.SelectMany(s => s.Assets).Select(Folder).Distinct().Order(StringComparer.Ordinal).ToArray();
        return new()
        {
            dirs = dirs,
            bundles = [.. stamps.Select((s, i) => new BundleRef { id = i, name = FileName(sources[i].Name), len = s.Length, hash = s.Hash })],
            assets = [.. stamps.SelectMany((s, i) => s.Assets.Select(a =>
                new AssetRef { bundle = i, dir = Array.IndexOf(dirs, Folder(a)), name = Path.GetFileName(a) }))],
        };
    }

    static string Folder(string asset) => Path.GetDirectoryName(AssetRoot + asset).Replace('\\', '/');

    /// <summary>Counts the version up when any bundle differs from the last package.</summary>
    void WriteVersion(List<string> names, BundleStamp[] stamps)
    {
        var path = Path.Combine(folders.Output, Versions.Filename);
        int version = Versions.LoadVersion(path);
        var old = version < 0 ? [] : Versions.LoadVersions(path).Skip(1).Select(f => (f.name, f.len, f.hash));
        if (old.SequenceEqual(names.Select((n, i) => (n, stamps[i].Length, stamps[i].Hash)))) return;
        // Also past the published ones: else the game would take an update of older content for news.
        version = Math.Max(version < 0 ? FirstVersion : version + 1, NewestPublished() + 1);
        Versions.BuildVersions(folders.Output, names, version);
        // The resource disk is all bundles once more, as one download; the package has them already.
        File.Delete(Path.Combine(folders.Output, Versions.Dataname));
        report($"version {version}");
    }

    int NewestPublished()
    {
        var lists = Directory.Exists(folders.Updates) ? Directory.GetFiles(folders.Updates, Versions.Filename, SearchOption.AllDirectories) : [];
        return lists.Select(Versions.LoadVersion).DefaultIfEmpty(-1).Max();
    }
}
