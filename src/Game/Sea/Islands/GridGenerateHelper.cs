namespace Yunfan.Game;

/// <summary>Grows a connected set of cells from a seed: it fills a small rectangle, then a larger one, then spreads freely.</summary>
public static class GridGenerateHelper
{
    const int Far = 1_000_000;

    static readonly Vector2Int[] steps = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    /// <summary>A rectangle of cells, its edges included.</summary>
    readonly record struct Area(int Left, int Right, int Bottom, int Top)
    {
        public int Size => (Right - Left + 1) * (Top - Bottom + 1);
        public bool Holds(Vector2Int cell) => cell.x >= Left && cell.x <= Right && cell.y >= Bottom && cell.y <= Top;

        public static Area Of(int[] range) =>
            range is [var a, var b, var c, var d, ..] ? new(Math.Min(a, b), Math.Max(a, b), Math.Min(c, d), Math.Max(c, d)) : default;
    }

    /// <summary>Rectangles are given as x from, x to, y from, y to.</summary>
    public static List<Vector2Int> GenerateRandomGridCell(int randomSeed, int gridCount, int[] expectMinFullRect, int[] expectMaxFullRect)
    {
        if (gridCount <= 0) return [];
        var random = new RandomHelper(randomSeed);
        Area small = Area.Of(expectMinFullRect), large = Area.Of(expectMaxFullRect), open = new(-Far, Far, -Far, Far);
        List<Vector2Int> cells = [new(random.RangeInt(small.Left, small.Right + 1), random.RangeInt(small.Bottom, small.Top + 1))];
        while (cells.Count < gridCount) cells.Add(Next(cells.Count < small.Size ? small : cells.Count < large.Size ? large : open));
        return cells;

        // Beside the newest cell, or else beside the oldest one that has room.
        Vector2Int Next(Area area)
        {
            foreach (var cell in cells.Prepend(cells[^1]))
            {
                random.RangePoolReset(0, steps.Length);
                while (random.RangePool(out int way))
                    if (cell + steps[way] is var beside && area.Holds(beside) && !cells.Contains(beside)) return beside;
            }
            return new(area.Left - 1, area.Bottom);
        }
    }
}
