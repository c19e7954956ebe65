using System.IO.Hashing;
using System.Text;

namespace Yunfan.ContentBuild;

/// <summary>A short text that changes when anything that was added changes.</summary>
public sealed class Fingerprint
{
    readonly XxHash128 hash = new();

    public Fingerprint Add(ReadOnlySpan<byte> bytes)
    {
        hash.Append(BitConverter.GetBytes(bytes.Length));
        hash.Append(bytes);
        return this;
    }

    public Fingerprint Add(string text) => Add(Encoding.UTF8.GetBytes(text));

    /// <summary>The code of a type's assembly: a change of it may change all that it makes.</summary>
    public Fingerprint AddCode(Type type) => Add(type.Module.ModuleVersionId.ToByteArray());

    /// <summary>A source file that this project embeds. The project's own assembly will not do: it changes with the game's.</summary>
    public Fingerprint AddSource(string file)
    {
        using var reader = new StreamReader(typeof(Fingerprint).Assembly.GetManifestResourceStream(file));
        return Add(reader.ReadToEnd());
    }

    public override string ToString() => Convert.ToHexStringLower(hash.GetCurrentHash());
}
