namespace Yunfan.Game;

/// <summary>The resource disk: all content files back to back in one file, behind a header that lists them.</summary>
public sealed class VDisk
{
    readonly byte[] buffer = new byte[4096];
    readonly Dictionary<string, VFile> byFileName = [];
    long _len, _pos;

    public readonly List<VFile> files = [];
    public string name;

    /// <summary>Reads the header and places every file. False when there is no disk at this path.</summary>
    public bool Load(string path)
    {
        Clear();
        if (!File.Exists(path)) return false;
        using var stream = File.OpenRead(path);
        using var reader = new BinaryReader(stream);
        int count = reader.ReadInt32();
        if (count < 0) throw new InvalidDataException($"Resource disk \"{path}\" lists {count} files");
        for (int i = 0; i < count; i++)
        {
            var file = new VFile { id = i };
            file.Deserialize(reader);
            AddFile(file);
        }
        name = path;
        _pos = stream.Position;
        foreach (var file in files)
        {
            file.offset = _pos + _len;
            _len += file.len;
        }
        return true;
    }

    /// <summary>The entry of the path's file name, or nothing.</summary>
    public VFile GetFile(string path) => byFileName.GetValueOrDefault(Path.GetFileName(path));

    public bool Exists() => files.Count > 0;

    public void AddFile(VFile file)
    {
        files.Add(file);
        byFileName[Path.GetFileName(file.name)] = file;
    }

    public void AddFile(string fileName, long length, string hash) =>
        AddFile(new VFile { id = files.Count, name = fileName, len = length, hash = hash });

    /// <summary>Writes the disk beside its files: they are read from the path's own directory.</summary>
    public void Save(string path)
    {
        name = path;
        var directory = Path.GetDirectoryName(path);
        using var stream = File.Create(path);
        using var writer = new BinaryWriter(stream);
        writer.Write(files.Count);
        foreach (var file in files) file.Serialize(writer);
        foreach (var file in files)
        {
            using var source = File.OpenRead(Path.Combine(directory, file.name));
            for (int n; (n = source.Read(buffer)) > 0;) writer.Write(buffer, 0, n);
        }
    }

    public void Clear()
    {
        files.Clear();
        byFileName.Clear();
        name = null;
        _len = _pos = 0;
    }
}
