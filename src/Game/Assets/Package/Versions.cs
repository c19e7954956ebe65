using System.IO.Hashing;

namespace Yunfan.Game;

public enum VerifyBy { Size, Hash }

/// <summary>
/// Which content files exist in which state: version files, the resource disk, and the check whether a file must be
/// downloaded. The content build writes both files with this class, so that client and build can never disagree.
/// </summary>
public static class Versions
{
    public const string Filename = "ver", Dataname = "res";
    public const VerifyBy verifyBy = VerifyBy.Hash;

    static readonly VDisk disk = new();
    static readonly Dictionary<string, VFile> updateData = [], baseData = [];

    /// <summary>The number of a version file, or -1 when it is missing or cannot be read.</summary>
    public static int LoadVersion(string path)
    {
        if (!File.Exists(path)) return -1;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(path));
            return reader.ReadInt32();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Version file \"{path}\" cannot be read: {e.Message}");
            return -1;
        }
    }

    /// <summary>
    /// Reads a version file into the update table (the server's files) or the base table (the packaged ones), and makes the
    /// directories its files will need. A damaged or forbidden entry ends the whole file with an exception.
    /// </summary>
    public static List<VFile> LoadVersions(string path, bool update = false)
    {
        var files = ReadList(path);
        var table = update ? updateData : baseData;
        table.Clear();
        var root = Path.GetDirectoryName(path);
        foreach (var file in files)
        {
            table[Path.GetFileName(file.name)] = file;
            Directory.CreateDirectory(Path.Combine(root, Path.GetDirectoryName(file.name)));
        }
        return files;
    }

    static List<VFile> ReadList(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        reader.ReadInt32();
        int count = reader.ReadInt32();
        if (count < 0) throw new InvalidDataException($"Version file \"{path}\" lists {count} files");
        var files = new List<VFile>();
        for (int i = 0; i < count; i++)
        {
            var file = new VFile();
            file.Deserialize(reader);
            files.Add(file);
        }
        return files;
    }

    /// <summary>Refuses a package that is not all there: its copy was broken off, or the disk was full.</summary>
    public static void CheckPackage(string folder)
    {
        string name = Filename;
        try
        {
            // The first entry is the resource disk, which no package holds.
            foreach (var file in ReadList(Path.Combine(folder, name)).Skip(1))
            {
                name = file.name;
                using var handle = File.OpenHandle(Path.Combine(folder, name));
                if (RandomAccess.GetLength(handle) != file.len) throw new EndOfStreamException();
            }
            // The list is of bundles only. The build's settings lie beside them, and hold the key to the tables.
            name = Config.FileName;
            if (new FileInfo(Path.Combine(folder, name)).Length == 0) throw new EndOfStreamException();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            throw new InvalidDataException($"\"{name}\" is missing or damaged", e);
        }
    }

    /// <summary>Whether the file at this path must be downloaded to get the given length and hash.</summary>
    public static bool IsNew(string path, long len, string hash)
    {
        var key = Path.GetFileName(path);
        if (baseData.TryGetValue(key, out var known) && (key == Dataname || Matches(known, len, hash))) return false;
        if (disk.GetFile(key) is { } packed && Matches(packed, len, hash)) return false;
        try
        {
            if (!File.Exists(path)) return true;
            using var stream = File.OpenRead(path);
            return stream.Length != len || verifyBy == VerifyBy.Hash && !SameHash(GetCRC32Hash(stream), hash);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A file that cannot be read cannot be used either: fetch it again
            return true;
        }
    }

    public static bool LoadDisk(string path) => disk.Load(path);

    /// <summary>Opens a bundle, loose or inside the resource disk; nothing when it is missing or damaged.</summary>
    public static AssetBundle LoadAssetBundleFromFile(string path)
    {
        try
        {
            return File.Exists(path) || disk.GetFile(path) is not { } packed ? AssetBundle.Open(path) : AssetBundle.Open(disk.name, packed.offset);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return null;
        }
    }

    public static Task<AssetBundle> LoadAssetBundleFromFileAsync(string path) => Background.Run(() => LoadAssetBundleFromFile(path));

    /// <summary>Writes "res" and "ver" for the bundles of a directory.</summary>
    public static void BuildVersions(string outputPath, IReadOnlyList<string> bundles, int version)
    {
        string dataPath = Path.Combine(outputPath, Dataname), versionPath = Path.Combine(outputPath, Filename);
        File.Delete(versionPath);
        File.Delete(dataPath);
        var all = new VDisk();
        foreach (var bundle in bundles) all.AddFile(Entry(outputPath, bundle));
        all.Save(dataPath);

        using var writer = new BinaryWriter(File.Create(versionPath));
        writer.Write(version);
        writer.Write(bundles.Count + 1);
        Entry(outputPath, Dataname).Serialize(writer);
        foreach (var file in all.files) file.Serialize(writer);
    }

    public static string GetCRC32Hash(Stream stream)
    {
        var crc = new Crc32();
        crc.Append(stream);
        return Text(crc.GetCurrentHashAsUInt32());
    }

    public static string GetCRC32Hash(byte[] bytes) => Text(Crc32.HashToUInt32(bytes));

    public static string GetCRC32Hash(string text) => GetCRC32Hash(System.Text.Encoding.UTF8.GetBytes(text));

    static VFile Entry(string directory, string fileName)
    {
        using var stream = File.OpenRead(Path.Combine(directory, fileName));
        return new VFile { name = fileName, len = stream.Length, hash = GetCRC32Hash(stream) };
    }

    static bool Matches(VFile file, long len, string hash) => file.len == len && SameHash(file.hash, hash);
    static bool SameHash(string a, string b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);
    static string Text(uint crc) => crc.ToString("x8");
}
