using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>
/// A texture's pixels, followed by ever smaller copies of them down to one pixel, as the GPU takes them. They are made here, on any thread,
/// because a software renderer takes ten times as long for it and holds up the frame meanwhile. Letters need none.
/// </summary>
sealed unsafe class Mipmaps : IDisposable
{
    public uint* Pixels { get; }
    public int Levels { get; } = 1;

    public Mipmaps(Texture texture)
    {
        var (width, height) = (texture.Width, texture.Height);
        // Even for a texture that is one pixel wide the smaller copies together are smaller than itself.
        Pixels = (uint*)NativeMemory.Alloc((nuint)(width * height) * 2, sizeof(uint));
        texture.CopyTo(new Span<byte>(Pixels, width * height * sizeof(uint)));
        for (uint* level = Pixels; !texture.Exact && (width > 1 || height > 1); Levels++)
        {
            uint* next = level + width * height;
            Halve(new(level, width * height), width, new(next, Half(width) * Half(height)));
            level = next;
            (width, height) = (Half(width), Half(height));
        }
    }

    static int Half(int side) => Math.Max(1, side / 2);

    /// <summary>Each new pixel is the mean of the four around its place. An odd side loses one row or column, in its middle.</summary>
    internal static void Halve(ReadOnlySpan<uint> pixels, int width, Span<uint> half)
    {
        int height = pixels.Length / width, columns = Half(width), rows = Half(height), right = Math.Min(1, width - 1);
        for (int y = 0; y < rows; y++)
        {
            int top = First(y, height);
            var upper = pixels.Slice(top * width, width);
            var lower = height > 1 ? pixels.Slice((top + 1) * width, width) : upper;
            var row = half.Slice(y * columns, columns);
            for (int x = 0; x < row.Length; x++)
            {
                int left = First(x, width);
                row[x] = Mean(upper[left], upper[left + right], lower[left], lower[left + right]);
            }
        }
    }

    static int First(int index, int side) => index * 2 + (index * 4 >= side ? side & 1 : 0);

    // Two channels at a time, with a free byte above each for the sum.
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint Channels = 0x00FF00FF, Rounding = 0x00020002;
        uint even = (a & Channels) + (b & Channels) + (c & Channels) + (d & Channels) + Rounding;
        uint odd = (a >> 8 & Channels) + (b >> 8 & Channels) + (c >> 8 & Channels) + (d >> 8 & Channels) + Rounding;
        return even >> 2 & Channels | (odd >> 2 & Channels) << 8;
    }

    public void Dispose() => NativeMemory.Free(Pixels);
}
