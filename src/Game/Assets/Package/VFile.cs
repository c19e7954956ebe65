namespace Yunfan.Game;

/// <summary>One content file as version files and the resource disk list it.</summary>
public sealed class VFile
{
    /// <summary>The file's CRC-32 as 8 lower-case hexadecimal digits.</summary>
    public string hash;

    /// <summary>Place in the resource disk's header.</summary>
    public long id;

    public long len;

    /// <summary>Path below the content directory; may contain '/'.</summary>
    public string name;

    /// <summary>Where the file's bytes begin inside the resource disk, or -1.</summary>
    public long offset = -1;

    public void Serialize(BinaryWriter writer)
    {
        writer.Write(name);
        writer.Write(len);
        writer.Write(hash);
    }

    /// <summary>
    /// Reads an entry. Names and hashes become paths later, and they come from a server: whatever could leave the content
    /// directory is refused here, for every reader at once.
    /// </summary>
    public void Deserialize(BinaryReader reader)
    {
        name = reader.ReadString();
        len = reader.ReadInt64();
        hash = reader.ReadString();
        if (!IsInside(name)) throw new InvalidDataException($"Content file name not allowed: \"{name}\"");
        if (len < 0) throw new InvalidDataException($"Content file \"{name}\" has the length {len}");
        if (hash.Length != 8 || !hash.All(char.IsAsciiHexDigit)) throw new InvalidDataException($"Content file \"{name}\" has no valid hash");
    }

    /// <summary>A relative path of plain names, on every platform: no root, no drive, no way up.</summary>
    static bool IsInside(string name) =>
        name.Length > 0 && name.AsSpan().IndexOfAny("\\:\0") < 0 && name.Split('/').All(part => part is not ("" or "." or ".."));
}
