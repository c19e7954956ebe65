using System.Buffers.Binary;

namespace Yunfan.Engine;

/// <summary>A sound file in memory: WAV, or QOA for music.</summary>
public sealed class AudioClip(byte[] file) : EngineObject
{
    /// <summary>Music is unpacked when it is played.</summary>
    internal byte[] Wav => Qoa.Is(file) ? Qoa.Read(file) : file;

    /// <summary>Seconds; 0 when the file holds no sound.</summary>
    public float Length { get; } = Qoa.Is(file) ? Qoa.LengthOf(file) : LengthOf(file);

    public void Destroy() => Alive = false;

    static float LengthOf(ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8)) return 0;
        uint perSecond = 0;
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            uint size = Number(rest[4..]);
            if (rest.StartsWith("fmt "u8) && rest.Length >= 20) perSecond = Number(rest[16..]);
            // Some programs write a size beyond the file's end for the last part.
            if (rest.StartsWith("data"u8)) return perSecond == 0 ? 0 : Math.Min(size, rest.Length - 8) / (float)perSecond;
            if (size > rest.Length - 8) return 0;
            rest = rest[Math.Min(rest.Length, (int)(size + 8 + size % 2))..];
        }
        return 0;

        static uint Number(ReadOnlySpan<byte> at) => BinaryPrimitives.ReadUInt32LittleEndian(at);
    }
}
