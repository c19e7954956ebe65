using System.Numerics;

namespace Yunfan.Game;

/// <summary>A cell of a grid, or a size in whole units.</summary>
public record struct Vector2Int(int x, int y)
{
    public static Vector2Int operator +(Vector2Int a, Vector2Int b) => new(a.x + b.x, a.y + b.y);
    public static Vector2Int operator -(Vector2Int a, Vector2Int b) => new(a.x - b.x, a.y - b.y);
    public static Vector2Int operator -(Vector2Int a) => new(-a.x, -a.y);
    public static Vector2Int operator *(Vector2Int a, int factor) => new(a.x * factor, a.y * factor);
    public static implicit operator Vector2(Vector2Int a) => new(a.x, a.y);

    public override readonly string ToString() => $"({x}, {y})";
}
