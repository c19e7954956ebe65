using System.Buffers.Binary;
using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>
/// An animated WebP, one frame at a time. <see cref="Decode"/> takes some milliseconds and belongs on another thread; what it has decoded
/// waits there until <see cref="Show"/> brings it into the texture.
/// </summary>
public sealed class FilmFile(string path) : IDisposable
{
    SKCodec codec;
    byte[] decoded;
    /// <summary>When each frame is over, in seconds from the film's beginning.</summary>
    double[] ends;

    /// <summary>Null until the first frame has been decoded.</summary>
    public Texture Texture { get; private set; }

    public int Count => ends.Length;

    public double StartOf(int frame) => frame == 0 ? 0 : ends[frame - 1];

    /// <summary>The frame that is due at this time; after the film's end it is the last one.</summary>
    public int FrameAt(double time) => Math.Min(ends.Count(end => end <= time), Count - 1);

    /// <summary>Throws when the file is missing or damaged.</summary>
    public unsafe void Decode(int frame)
    {
        if (codec is null) Open();
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (byte* first = decoded)
            if (codec.GetPixels(info, (nint)first, new SKCodecOptions(frame)) != SKCodecResult.Success)
                throw new InvalidDataException($"Frame {frame} of {path} is damaged");
        Texture ??= new(info.Width, info.Height) { Name = Path.GetFileName(path), Exact = true };
    }

    void Open()
    {
        using var file = File.OpenRead(path);
        using var data = SKData.Create(file);
        codec = SKCodec.Create(data);
        // One that was cut off would only end early. Its length without the first eight bytes stands behind the first four.
        if (codec is null || data.Size < 8 + BinaryPrimitives.ReadUInt32LittleEndian(data.Span[4..]))
            throw new InvalidDataException($"{path} is damaged");
        decoded = new byte[codec.Info.Width * codec.Info.Height * 4];
        double end = 0;
        ends = [.. codec.FrameInfo.Select(frame => end += frame.Duration / 1000.0)];
    }

    public void Show()
    {
        decoded.CopyTo(Texture.Pixels);
        Texture.Changed();
    }

    public void Dispose() => codec?.Dispose();
}
