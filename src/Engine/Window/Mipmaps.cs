using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>
/// A texture's pixels, followed by ever smaller copies of them down to one pixel, as the GPU takes them. They are made on another thread,
/// because a software renderer takes ten times as long for it and holds up the frame meanwhile. Letters need none.
/// </summary>
sealed unsafe class Mipmaps : IDisposable
{
    readonly uint* pixels;
    readonly List<(int Start, int Width, int Height)> levels = [];

    public Texture Texture { get; }
    public Task Filling { get; }

    /// <summary>Begins to make them.</summary>
    public Mipmaps(Texture texture)
    {
        var (start, width, height) = (0, texture.Width, texture.Height);
        levels.Add((start, width, height));
        while (!texture.Exact && (width > 1 || height > 1))
        {
            (start, width, height) = (start + width * height, Half(width), Half(height));
            levels.Add((start, width, height));
        }
        // Taken on this thread: the C library keeps freed memory apart by threads, and here the driver can use it again.
        pixels = (uint*)NativeMemory.Alloc((nuint)(start + width * height), sizeof(uint));
        Texture = texture;
        Filling = Task.Run(Fill);
    }

    void Fill()
    {
        Texture.CopyTo(MemoryMarshal.AsBytes(Level(0)));
        for (int i = 1; i < levels.Count; i++) Halve(Level(i - 1), levels[i - 1].Width, Level(i));
    }

    Span<uint> Level(int i) => new(pixels + levels[i].Start, levels[i].Width * levels[i].Height);

    /// <summary>Waits until they are made, and gives them to the texture that is bound.</summary>
    public void Upload()
    {
        Filling.Wait();
        foreach (var (i, (start, width, height)) in levels.Index()) Gl.SetLevel(i, width, height, pixels + start);
    }

    static int Half(int side) => Math.Max(1, side / 2);

    /// <summary>Each new pixel is the mean of the four around its place. An odd side loses one row or column, in its middle.</summary>
    internal static void Halve(ReadOnlySpan<uint> whole, int width, Span<uint> half)
    {
        int height = whole.Length / width, columns = Half(width), rows = Half(height), right = Math.Min(1, width - 1);
        for (int y = 0; y < rows; y++)
        {
            int top = First(y, height);
            var upper = whole.Slice(top * width, width);
            var lower = height > 1 ? whole.Slice((top + 1) * width, width) : upper;
            var row = half.Slice(y * columns, columns);
            for (int x = 0; x < row.Length; x++)
            {
                int left = First(x, width);
                row[x] = Mean(upper[left], upper[left + right], lower[left], lower[left + right]);
            }
        }
    }

    static int First(int index, int side) => index * 2 + (index > 0 && index >= side / 4 ? side & 1 : 0);

    // Two channels at a time, with a free byte above each for the sum.
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint Channels = 0x00FF00FF, Rounding = 0x00020002;
        uint even = (a & Channels) + (b & Channels) + (c & Channels) + (d & Channels) + Rounding;
        uint odd = (a >> 8 & Channels) + (b >> 8 & Channels) + (c >> 8 & Channels) + (d >> 8 & Channels) + Rounding;
        return even >> 2 & Channels | (odd >> 2 & Channels) << 8;
    }

    public void Dispose() => NativeMemory.Free(pixels);
}
