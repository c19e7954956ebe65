namespace Yunfan.Engine;

/// <summary>
/// A large picture as several textures, one below the other. They are decoded side by side, those out of sight not at all, and each fits into the
/// memory that any other texture has left. Neighbours overlap, so that no seam shows when the picture is scaled.
/// </summary>
public sealed class Bands(Texture[] textures)
{
    /// <summary>Also what a band's first row is a multiple of: so its smaller copies match those of its neighbours.</summary>
    const int Overlap = 8;

    /// <summary>A triangle with two corners cut off has so many.</summary>
    internal const int MostCorners = 5;

    readonly int step = textures[0].Height - Overlap;

    public int Count => textures.Length;
    public Texture this[int band] => textures[band];
    public int Width => textures[0].Width;
    public int Height => TopOf(Count - 1) + textures[^1].Height;

    /// <summary>The rows of a picture that each band holds, if there are about so many bands.</summary>
    public static IEnumerable<(int Top, int Height)> Plan(int height, int count)
    {
        int step = Overlap * (int)Math.Ceiling((double)height / count / Overlap);
        for (int top = 0; top == 0 || top + Overlap < height; top += step) yield return (top, Math.Min(step + Overlap, height - top));
    }

    int TopOf(int band) => band * step;

    internal void CopyTo(Span<byte> into)
    {
        for (int i = 0; i < Count; i++) textures[i].CopyTo(into.Slice(TopOf(i) * Width * 4, textures[i].Height * Width * 4));
    }

    internal byte AlphaAt(int x, int y)
    {
        int band = Math.Min(y / step, Count - 1);
        return textures[band].AlphaAt(x, y - TopOf(band));
    }

    /// <summary>The piece of a triangle that a band shows, with its texture places in that band. Tells how many corners it has.</summary>
    internal int Cut(int band, ReadOnlySpan<Vertex> triangle, Span<Vertex> piece)
    {
        float top = band == 0 ? float.MinValue : Seam(band), bottom = band == Count - 1 ? float.MaxValue : Seam(band + 1);
        int count = 0;
        for (int i = 0; i < 3; i++)
        {
            var (from, to) = (triangle[i], triangle[(i + 1) % 3]);
            if (from.V >= top && from.V <= bottom) piece[count++] = from;
            // Both bands must find the very same point, whichever way an edge runs: else pixels fall between them.
            var (upper, lower) = from.V < to.V ? (from, to) : (to, from);
            foreach (float seam in (ReadOnlySpan<float>)(from.V < to.V ? [top, bottom] : [bottom, top]))
                if (upper.V < seam && seam < lower.V) piece[count++] = Vertex.Lerp(upper, lower, (seam - upper.V) / (lower.V - upper.V));
        }
        foreach (ref var corner in piece[..count]) corner.V = (corner.V * Height - TopOf(band)) / textures[band].Height;
        return count;
    }

    /// <summary>Where a band takes over from the one above, as a part of the whole height.</summary>
    float Seam(int band) => (TopOf(band) + Overlap / 2f) / Height;
}
