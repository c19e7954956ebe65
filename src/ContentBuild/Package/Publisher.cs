using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>
/// Builds the sources beside the packaged content and offers the difference as an update. The packaged content stays as the game was
/// shipped with it, and the local server has what a start asks for.
/// </summary>
static class Publisher
{
    public static int Run(Folders folders, Func<Folders, int> build)
    {
        int packaged = Versions.LoadVersion(Path.Combine(folders.Output, Versions.Filename));
        if (packaged < 0)
        {
            Console.Error.WriteLine("Build the content first: an update needs something to start from");
            return 1;
        }
        // An update brings bundles alone: whoever takes it keeps the packaged settings.
        if (TableBuilder.Setting(folders.Sources, TableFiles.KeySetting) != TableBuilder.Setting(folders.Output, TableFiles.KeySetting))
        {
            Console.Error.WriteLine($"{Config.FileName}: with a new {TableFiles.KeySetting} no player could read the tables of the update");
            return 1;
        }
        var artifacts = Path.Combine(folders.Root, "artifacts");
        var next = folders with { Output = Path.Combine(artifacts, "next"), Cache = Path.Combine(artifacts, "next-cache") };
        if (Versions.LoadVersion(Path.Combine(next.Output, Versions.Filename)) < packaged)
        {
            Copy(folders.Output, next.Output);
            Copy(folders.Cache, next.Cache);
        }
        if (build(next) is > 0 and int failure) return failure;
        int version = Versions.LoadVersion(Path.Combine(next.Output, Versions.Filename));
        if (version == packaged) Console.WriteLine("Nothing has changed since the packaged content");
        else Offer(folders, next, version);
        return 0;
    }

    static void Offer(Folders folders, Folders next, int version)
    {
        var platform = Path.Combine(folders.Updates, TableBuilder.Setting(folders.Output, "OPERATION"), "DLC", App.Platform);
        var place = Directory.CreateDirectory(Path.Combine(platform, $"{version}")).FullName;
        long bytes = 0;
        int count = 0;
        foreach (var file in Versions.LoadVersions(Path.Combine(next.Output, Versions.Filename)).Skip(1))
        {
            // Every client here begins with the packaged files, so only what differs from them is ever asked for.
            if (IsSame(Path.Combine(folders.Output, file.name), file)) continue;
            File.Copy(Path.Combine(next.Output, file.name), Path.Combine(place, file.name), overwrite: true);
            (count, bytes) = (count + 1, bytes + file.len);
        }
        // A start in this very moment must find either the old version file or the new one.
        var release = Path.Combine(Directory.CreateDirectory(Path.Combine(platform, "release")).FullName, Versions.Filename);
        File.Copy(Path.Combine(next.Output, Versions.Filename), release + ".new", overwrite: true);
        File.Move(release + ".new", release, overwrite: true);
        Console.WriteLine($"Version {version} is on offer: {count} files, {Downloader.GetDisplaySize(bytes)}");
    }

    static bool IsSame(string path, VFile file)
    {
        if (!File.Exists(path) || new FileInfo(path).Length != file.len) return false;
        using var stream = File.OpenRead(path);
        return Versions.GetCRC32Hash(stream) == file.hash;
    }

    static void Copy(string from, string to)
    {
        if (Directory.Exists(to)) Directory.Delete(to, recursive: true);
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }
}
