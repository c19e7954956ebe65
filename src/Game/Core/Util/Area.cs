using System.Numerics;

namespace Yunfan.Game;

/// <summary>An upright rectangle of a map or a page.</summary>
public readonly record struct Area(Vector2 Middle, Vector2 Half)
{
    public Area Widened(float margin) => this with { Half = Half + new Vector2(margin) };
    public bool Contains(Vector2 point) => Vector2.LessThanOrEqualAll(Vector2.Abs(point - Middle), Half);
    public bool Overlaps(Area other) => Vector2.LessThanAll(Vector2.Abs(other.Middle - Middle), Half + other.Half);

    public float Size => 4 * Half.X * Half.Y;

    public static Area Between(Vector2 min, Vector2 max) => new((min + max) / 2, (max - min) / 2);

    /// <summary>The size of what both share.</summary>
    public float Shared(Area other)
    {
        var shared = Vector2.Min(Middle + Half, other.Middle + other.Half) - Vector2.Max(Middle - Half, other.Middle - other.Half);
        return MathF.Max(shared.X, 0) * MathF.Max(shared.Y, 0);
    }

    /// <summary>They miss each other only when a gap lies between them: along x, along y, or across the segment.</summary>
    public bool IsCrossedBy(Vector2 from, Vector2 to)
    {
        Vector2 reach = (to - from) / 2, offset = from + reach - Middle, extent = Vector2.Abs(reach);
        if (!Vector2.LessThanOrEqualAll(Vector2.Abs(offset), Half + extent)) return false;
        return MathF.Abs(offset.X * reach.Y - offset.Y * reach.X) <= Half.X * extent.Y + Half.Y * extent.X;
    }
}
