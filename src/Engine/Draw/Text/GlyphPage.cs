using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>A texture that fills up with letters, in rows of like height.</summary>
sealed class GlyphPage
{
    readonly List<(int Top, int Height, int Used)> rows = [];
    readonly SKBitmap bitmap = new();
    int bottom;

    public readonly Texture Texture;

    public unsafe GlyphPage(int size)
    {
        // Pinned, so that letters are drawn straight into the texture.
        var pixels = GC.AllocateArray<byte>(size * size * 4, pinned: true);
        Texture = new(size, size, pixels) { Name = "letters", Exact = true };
        fixed (byte* p = pixels) bitmap.InstallPixels(new(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)p);
    }

    /// <summary>One for each thread that paints.</summary>
    public SKCanvas NewCanvas() => new(bitmap);

    /// <summary>Finds room with a free pixel around it.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (width, height) = (width + 1, height + 1);
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            if (row.Height < height || row.Height > height * 1.3f + 2 || row.Used + width > Texture.Width) continue;
            (x, y) = (row.Used, row.Top);
            rows[i] = row with { Used = row.Used + width };
            return true;
        }
        (x, y) = (0, bottom);
        if (bottom + height > Texture.Height || width > Texture.Width) return false;
        rows.Add((bottom, height, width));
        bottom += height;
        return true;
    }

    public void Clear()
    {
        rows.Clear();
        bottom = 0;
        Array.Clear(Texture.Pixels);
        Texture.Changed();
    }
}
