using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The diamond grid of all maps. A cell's x runs up to the right, its y up to the left. Half cells count as rect coordinates: right and up;
/// only those with an even sum are middles of cells, the others are corners where four cells meet.
/// </summary>
public static class SeaGridHelper
{
    public static Vector2Int CellToRectCoord(Vector2Int cell) => new(cell.x - cell.y, cell.x + cell.y);
    public static Vector2Int RectToCellCoord(Vector2Int rect) => new((rect.x + rect.y) / 2, (rect.y - rect.x) / 2);
    public static Vector2 RectToCellCoord(Vector2 rect) => new((rect.X + rect.Y) * .5f, (rect.Y - rect.X) * .5f);
    public static bool IsValidRectCoord(Vector2Int rect) => (rect.x + rect.y) % 2 == 0;

    public static Vector2 RectCoordToLocalPosXY(Vector2 cellSize, Vector2Int rect) => cellSize * .5f * rect;
    public static Vector2 CellCoordToLocalPosXY(Vector2 cellSize, Vector2Int cell) => RectCoordToLocalPosXY(cellSize, CellToRectCoord(cell));

    /// <summary>The same on the ground of a world whose y is its height.</summary>
    public static Vector3 RectCoordToLocalPosXZ(Vector2 cellSize, Vector2Int rect) => new(cellSize.X * .5f * rect.x, 0, cellSize.Y * .5f * rect.y);

    /// <summary>With a depth that differs between neighbours; <paramref name="order"/> reverses it.</summary>
    public static Vector3 RectCoordToLocalPosXYZ(Vector2 cellSize, Vector2Int rect, float zSpace, bool order) =>
        new(RectCoordToLocalPosXY(cellSize, rect), (order ? 1 : -1) * zSpace * (rect.x - 4 * rect.y));

    public static Vector3 CellCoordToLocalPosXYZ(Vector2 cellSize, Vector2Int cell, float zSpace = 1, bool order = false) =>
        RectCoordToLocalPosXYZ(cellSize, CellToRectCoord(cell), zSpace, order);

    public static float RectCoordToLocalPosOneCoord(float size, int rect) => size * .5f * rect;
    public static float LocalPosOneCoordToRectCoordFloat(float size, float position) => position / size * 2;
    /// <summary>The nearest half cell; exactly between two, the lower one.</summary>
    public static int LocalPosOneCoordToNearRectCoord(float size, float position) => (int)MathF.Ceiling(position / size * 2 - .5f);

    /// <summary>The middle of the diamond that holds the point.</summary>
    public static Vector2Int LocalPosXYToRectCoord(Vector2 cellSize, Vector2 position)
    {
        var point = position * 2 / cellSize;
        int left = (int)MathF.Floor(point.X), right = (int)MathF.Ceiling(point.X), low = (int)MathF.Floor(point.Y),
            high = (int)MathF.Ceiling(point.Y);
        Vector2Int best = default;
        float distance = float.MaxValue;
        foreach (var rect in (ReadOnlySpan<Vector2Int>)[new(left, low), new(left, high), new(right, low), new(right, high)])
            if (IsValidRectCoord(rect) && Vector2.DistanceSquared(rect, point) is var d && d < distance) (best, distance) = (rect, d);
        return best;
    }

    public static Vector2Int LocalPosXYToCellCoord(Vector2 cellSize, Vector2 position) => RectToCellCoord(LocalPosXYToRectCoord(cellSize, position));
    public static Vector2Int WorldPosXYToCellCoord(Node node, Vector2 cellSize, Vector2 world) =>
        LocalPosXYToCellCoord(cellSize, node.ToLocal(world));

    /// <summary>The bounds of a set of cells, in both ways of counting.</summary>
    public class BorderHelper
    {
        const int Far = 10000;

        public int pCellXMin, pCellXMax, pCellYMin, pCellYMax, pRectXMin, pRectXMax, pRectYMin, pRectYMax;

        public BorderHelper() => Clear();

        public void Clear()
        {
            pCellXMin = pCellYMin = pRectXMin = pRectYMin = Far;
            pCellXMax = pCellYMax = pRectXMax = pRectYMax = -Far;
        }

        public void AddCellCoord(Vector2Int cell)
        {
            var rect = CellToRectCoord(cell);
            (pCellXMin, pCellXMax) = (Math.Min(pCellXMin, cell.x), Math.Max(pCellXMax, cell.x));
            (pCellYMin, pCellYMax) = (Math.Min(pCellYMin, cell.y), Math.Max(pCellYMax, cell.y));
            (pRectXMin, pRectXMax) = (Math.Min(pRectXMin, rect.x), Math.Max(pRectXMax, rect.x));
            (pRectYMin, pRectYMax) = (Math.Min(pRectYMin, rect.y), Math.Max(pRectYMax, rect.y));
        }
    }
}
