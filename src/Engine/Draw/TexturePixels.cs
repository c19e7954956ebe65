using System.Runtime.InteropServices;
using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>
/// A texture's pixels for a moment. Those of a file lie outside the managed heap, so that their megabytes go back to the system when they are
/// disposed of, and not at some later collection.
/// </summary>
public sealed unsafe class TexturePixels : IDisposable
{
    readonly byte[] own;
    readonly int length;
    void* decoded;

    internal TexturePixels(byte[] own) => this.own = own;

    internal TexturePixels(Texture ofFile)
    {
        length = ofFile.Width * ofFile.Height * 4;
        decoded = NativeMemory.Alloc((nuint)length);
        ofFile.CopyTo(new(decoded, length));
    }

    public ReadOnlySpan<byte> Span => own ?? new ReadOnlySpan<byte>(decoded, length);

    internal static bool Decode(ReadOnlySpan<byte> file, int width, int height, Span<byte> into)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (byte* first = into) return codec?.GetPixels(info, (nint)first) is SKCodecResult.Success or SKCodecResult.IncompleteInput;
    }

    public void Dispose()
    {
        NativeMemory.Free(decoded);
        decoded = null;
    }
}
