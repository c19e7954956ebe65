using SkiaSharp;

namespace Yunfan.ContentBuild;

/// <summary>
/// Lays rectangles out on pages, row by row, the highest first. Every rectangle keeps a margin, for its own edge pixels are
/// repeated there: a stretched or scaled picture never draws its neighbours in. One that is larger than a page gets a page of its own.
/// </summary>
public sealed class AtlasPacker(int pageSize)
{
    public const int Margin = 4;

    public readonly record struct Place(int Page, int X, int Y);

    public List<SKSizeI> Pages { get; } = [];

    public Place[] Pack(IReadOnlyList<SKSizeI> sizes)
    {
        var places = new Place[sizes.Count];
        var fitting = new List<int>();
        for (int i = 0; i < sizes.Count; i++)
        {
            var page = new SKSizeI(sizes[i].Width + 2 * Margin, sizes[i].Height + 2 * Margin);
            if (page.Width <= pageSize && page.Height <= pageSize) fitting.Add(i);
            else
            {
                places[i] = new(Pages.Count, Margin, Margin);
                Pages.Add(page);
            }
        }
        int width = PageWidth([.. fitting.Select(i => sizes[i])]), x = 0, y = 0, row = 0, used = 0;
        foreach (int i in fitting.OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            int w = sizes[i].Width + 2 * Margin, h = sizes[i].Height + 2 * Margin;
            if (x + w > width) (x, y, row) = (0, y + row, 0);
            if (y + h > pageSize)
            {
                Pages.Add(new(used, y + row));
                (x, y, row, used) = (0, 0, 0, 0);
            }
            places[i] = new(Pages.Count, x + Margin, y + Margin);
            x += w;
            (row, used) = (Math.Max(row, h), Math.Max(used, x));
        }
        if (fitting.Count > 0) Pages.Add(new(used, y + row));
        return places;
    }

    /// <summary>Nearly square pages, wide enough for the widest picture.</summary>
    int PageWidth(IReadOnlyList<SKSizeI> sizes)
    {
        double area = sizes.Sum(s => (s.Width + 2.0 * Margin) * (s.Height + 2 * Margin));
        int widest = sizes.Select(s => s.Width + 2 * Margin).DefaultIfEmpty(1).Max();
        return Math.Min(pageSize, Math.Max(widest, (int)Math.Ceiling(Math.Sqrt(area * 1.05))));
    }
}
