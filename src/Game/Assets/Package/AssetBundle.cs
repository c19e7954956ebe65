using System.Text;

namespace Yunfan.Game;

/// <summary>
/// A file that holds assets: a head that lists them, then their bytes. It opens at any offset of a larger file, and assets
/// may be read from several threads at once.
/// </summary>
/// <remarks>
/// Little-endian: "BNDL", int32 format, int64 total length, int32 count; per entry its file name and kind (length-prefixed
/// UTF-8), int64 offset from the bundle's start, int64 length.
/// </remarks>
public sealed class AssetBundle : IDisposable
{
    public sealed record Entry(string Name, string Kind, long Offset, long Length);

    public const string Extension = ".bundle";
    const int Format = 1;
    static readonly byte[] Magic = "BNDL"u8.ToArray();

    readonly Microsoft.Win32.SafeHandles.SafeFileHandle file;
    readonly long start;
    readonly Dictionary<string, Entry> byName;

    public IReadOnlyCollection<Entry> Entries => byName.Values;

    AssetBundle(Microsoft.Win32.SafeHandles.SafeFileHandle file, long start, Dictionary<string, Entry> entries) =>
        (this.file, this.start, byName) = (file, start, entries);

    public static AssetBundle Open(string path, long offset = 0)
    {
        using var stream = File.OpenRead(path);
        stream.Position = offset;
        using var reader = new BinaryReader(stream);
        if (!reader.ReadBytes(4).AsSpan().SequenceEqual(Magic) || reader.ReadInt32() != Format)
            throw new InvalidDataException($"\"{path}\" is no asset bundle of format {Format}");
        long total = reader.ReadInt64();
        int count = reader.ReadInt32();
        if (total < 0 || total > stream.Length - offset || count < 0) throw new InvalidDataException($"Asset bundle \"{path}\" is cut off");
        var entries = new Dictionary<string, Entry>();
        for (int i = 0; i < count; i++)
        {
            var entry = new Entry(reader.ReadString(), reader.ReadString(), reader.ReadInt64(), reader.ReadInt64());
            if (entry.Offset < 0 || entry.Length < 0 || entry.Offset > total - entry.Length || entry.Length > int.MaxValue)
                throw new InvalidDataException($"Asset bundle \"{path}\": \"{entry.Name}\" lies outside the bundle");
            entries.Add(entry.Name, entry);
        }
        return new(File.OpenHandle(path), offset, entries);
    }

    public Entry Find(string fileName) => byName.GetValueOrDefault(fileName);

    /// <summary>The bytes of an asset, at most so many, or nothing when the bundle doesn't hold it.</summary>
    public byte[] Read(string fileName, int most = int.MaxValue)
    {
        if (Find(fileName) is not { } entry) return null;
        var bytes = new byte[Math.Min(entry.Length, most)];
        for (int done = 0, n; done < bytes.Length; done += n)
            if ((n = RandomAccess.Read(file, bytes.AsSpan(done), start + entry.Offset + done)) == 0)
                throw new EndOfStreamException($"\"{fileName}\" is cut off");
        return bytes;
    }

    public void Dispose() => file.Dispose();

    /// <summary>Writes a bundle. The order of the assets doesn't matter: the same assets always give the same bytes.</summary>
    public static void Write(Stream stream, IEnumerable<(string Name, string Kind, byte[] Bytes)> assets)
    {
        var sorted = assets.OrderBy(a => a.Name, StringComparer.Ordinal).ToList();
        long offset = Magic.Length + sizeof(int) + sizeof(long) + sizeof(int) + sorted.Sum(a => Size(a.Name) + Size(a.Kind) + 2L * sizeof(long));
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(Magic);
        writer.Write(Format);
        writer.Write(offset + sorted.Sum(a => (long)a.Bytes.Length));
        writer.Write(sorted.Count);
        foreach (var (name, kind, bytes) in sorted)
        {
            writer.Write(name);
            writer.Write(kind);
            writer.Write(offset);
            writer.Write((long)bytes.Length);
            offset += bytes.Length;
        }
        foreach (var asset in sorted) writer.Write(asset.Bytes);
    }

    /// <summary>Bytes of a string with its length in front, 7 bits a byte.</summary>
    static int Size(string text)
    {
        int length = Encoding.UTF8.GetByteCount(text), prefix = 1;
        for (int rest = length >> 7; rest > 0; rest >>= 7) prefix++;
        return prefix + length;
    }
}
