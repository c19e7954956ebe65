using System.Numerics;

namespace Yunfan.Game;

/// <summary>The outline of an isometric cell: a diamond around the origin with its corners on the axes.</summary>
public class GeoDiamondHelper
{
    Vector2 half;

    public void Init(float width, float height) => half = new Vector2(width, height) / 2;

    /// <summary>The edge belongs to it.</summary>
    public bool IsInDiamond(Vector2 position) => Math.Abs(position.X) * half.Y + Math.Abs(position.Y) * half.X <= half.X * half.Y;
}
