using System.Numerics;

namespace Yunfan.Game;

/// <summary>Rectangles as (left, right, bottom, top) and segments as (start, end).</summary>
public static class RectHelper
{
    /// <summary>Touching counts as mixing.</summary>
    public static bool IsRectMixed(Vector4 rect1, Vector4 rect2) =>
        Mixed(rect1.X, rect1.Y, rect2.X, rect2.Y) && Mixed(rect1.Z, rect1.W, rect2.Z, rect2.W);

    static bool Mixed(float start1, float end1, float start2, float end2) =>
        Math.Abs(start1 - end1) + Math.Abs(start2 - end2) >= Math.Abs(start1 + end1 - start2 - end2);

    /// <summary>True when both share a stretch; touching in a point does not count.</summary>
    public static bool IsLineMixed(Vector2 line1, Vector2 line2, out Vector2 lineMixed)
    {
        lineMixed = new(Math.Max(line1.X, line2.X), Math.Min(line1.Y, line2.Y));
        if (line1.X < line1.Y && line2.X < line2.Y && lineMixed.X < lineMixed.Y) return true;
        lineMixed = default;
        return false;
    }

    public static bool IsPointInRect(Vector2 point, Vector4 rect) =>
        point.X >= rect.X && point.X <= rect.Y && point.Y >= rect.Z && point.Y <= rect.W;

    /// <summary>What the scissors leave of the line: two pieces, one of which may have no length, or the whole line.</summary>
    public static List<Vector2> CutLine(Vector2 line, Vector2 scissorLine) =>
        IsLineMixed(line, scissorLine, out var cut) ? [new(line.X, cut.X), new(cut.Y, line.Y)] : [line];
}
