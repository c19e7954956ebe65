using SkiaSharp;

namespace Yunfan.ContentBuild;

/// <summary>
/// Lays rectangles out on pages, row by row, the highest first. Every rectangle keeps a margin, for its own edge pixels are
/// repeated there: a stretched or scaled picture never draws its neighbours in.
/// </summary>
public sealed class AtlasPacker(int maxSize)
{
    public const int Margin = 4;

    public readonly record struct Place(int Page, int X, int Y);

    public List<SKSizeI> Pages { get; } = [];

    public Place[] Pack(IReadOnlyList<SKSizeI> sizes)
    {
        var places = new Place[sizes.Count];
        int width = PageWidth(sizes), x = 0, y = 0, row = 0, used = 0;
        foreach (int i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            int w = sizes[i].Width + 2 * Margin, h = sizes[i].Height + 2 * Margin;
            if (x + w > width) (x, y, row) = (0, y + row, 0);
            if (y + h > maxSize)
            {
                Pages.Add(new(used, y + row));
                (x, y, row, used) = (0, 0, 0, 0);
            }
            places[i] = new(Pages.Count, x + Margin, y + Margin);
            x += w;
            (row, used) = (Math.Max(row, h), Math.Max(used, x));
        }
        if (sizes.Count > 0) Pages.Add(new(used, y + row));
        return places;
    }

    /// <summary>Nearly square pages, wide enough for the widest picture.</summary>
    int PageWidth(IReadOnlyList<SKSizeI> sizes)
    {
        double area = sizes.Sum(s => (s.Width + 2.0 * Margin) * (s.Height + 2 * Margin));
        int widest = sizes.Select(s => s.Width + 2 * Margin).DefaultIfEmpty(1).Max();
        if (widest > maxSize) throw new ArgumentException($"A picture is {widest} pixels wide; an atlas page holds {maxSize}");
        return Math.Min(maxSize, Math.Max(widest, (int)Math.Ceiling(Math.Sqrt(area * 1.05))));
    }
}
