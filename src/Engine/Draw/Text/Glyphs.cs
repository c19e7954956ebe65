using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>Where the picture of a letter lies on its page, and where it hangs from the pen's place on the baseline (y downwards).</summary>
readonly record struct Glyph(Texture Page, short X, short Y, short Width, short Height, short Left, short Top);

/// <summary>Draws letters into pages when they are first needed, at the very size in which they are shown.</summary>
static class Glyphs
{
    const int PageSize = 576, MostPages = 12, LargestSize = 160;

    static readonly Dictionary<ulong, Glyph> known = [];
    static readonly List<GlyphPage> pages = [];
    static readonly List<GlyphOutline> unpainted = [];

    /// <summary>Pages are used again, not replaced: hidden labels would keep the old ones alive.</summary>
    static readonly Stack<GlyphPage> emptyPages = [];

    /// <summary>Grows when the pages start over, and all places on them are void.</summary>
    public static int Generation { get; private set; }

    /// <summary>What a size in pixels is rounded to: larger letters are stretched, and a few sizes serve all.</summary>
    public static float SizeFor(float pixels) => Math.Clamp(MathF.Round(pixels * 4) / 4, 1, LargestSize);

    /// <summary>Called between pictures: letters of sizes that nobody shows any more would else fill page after page.</summary>
    public static void Tidy()
    {
        if (pages.Count <= MostPages) return;
        foreach (var page in pages)
        {
            page.Clear();
            emptyPages.Push(page);
        }
        pages.Clear();
        known.Clear();
        Generation++;
    }

    /// <summary>Called when a picture is taken. Outlines take far longer than letters, and a new page brings many: all cores paint them.</summary>
    public static void PaintOutlines()
    {
        if (unpainted.Count == 0) return;
        Parallel.ForEach(unpainted, static outline => outline.Paint());
        unpainted.Clear();
    }

    /// <summary>The letter itself, or with a line width the outline around it, both in white; pictures in their own colours.</summary>
    public static Glyph Of(Character c, float size, float line, bool slanted)
    {
        line = MathF.Min(63, MathF.Round(line * 4) / 4);
        ulong key = c.Glyph | (ulong)c.Face << 16 | (ulong)(size * 4) << 24 | (ulong)(line * 4) << 36 | (slanted ? 1ul << 48 : 0);
        if (known.TryGetValue(key, out var glyph)) return glyph;
        return known[key] = Add(c, size, line, slanted);
    }

    static Glyph Add(Character c, float size, float line, bool slanted)
    {
        var face = Fonts.Faces[c.Face];
        using var font = new SKFont(face.Type, size)
        {
            Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, SkewX = slanted ? -.2f : 0,
            Embolden = face.Bold && !face.Type.IsBold && !face.Colored,
        };
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([c.Glyph], [], bounds, null);
        var b = bounds[0];
        if (b.Width <= 0 || b.Height <= 0) return default;
        float lip = GlyphOutline.LipOf(line), around = line / 2 + 1;
        int left = (int)MathF.Floor(b.Left - around), top = (int)MathF.Floor(b.Top - around);
        int width = (int)MathF.Ceiling(b.Right + around) - left, height = (int)MathF.Ceiling(b.Bottom + around + lip) - top;
        var (page, x, y) = Place(width, height);

        var pen = new SKPoint(x - left, y - top);
        if (line > 0) unpainted.Add(new(page, SKRectI.Create(x, y, width, height), font.GetGlyphPath(c.Glyph) ?? new(), pen, line));
        else Paint(page, font, c.Glyph, pen);
        page.Texture.Changed(y, y + height);
        return new(page.Texture, (short)x, (short)y, (short)width, (short)height, (short)left, (short)top);
    }

    static void Paint(GlyphPage page, SKFont font, ushort glyph, SKPoint pen)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([glyph], font, SKPoint.Empty);
        using var text = builder.Build();
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var canvas = page.NewCanvas();
        canvas.DrawText(text, pen.X, pen.Y, paint);
    }

    static (GlyphPage Page, int X, int Y) Place(int width, int height)
    {
        if (pages.Count > 0 && pages[^1].TryPlace(width, height, out int x, out int y)) return (pages[^1], x, y);
        pages.Add(emptyPages.TryPop(out var empty) ? empty : new(PageSize));
        pages[^1].TryPlace(width, height, out x, out y);
        return (pages[^1], x, y);
    }
}
