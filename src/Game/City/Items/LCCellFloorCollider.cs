using System.Numerics;

namespace Yunfan.Game;

/// <summary>What a cell at an island's edge is to those who bump into it: its diamond, a little smaller and without its tips.</summary>
public class LCCellFloorCollider : LCItem
{
    const float Cut = .1f;

    /// <summary>Its two corners in the upper right quarter, in the city's own units; the other six mirror them.</summary>
    Vector2 _top, _side;

    public void SetData(Vector2 cellSize) => (_top, _side) = (new(Cut, cellSize.Y / 2 - Cut), new(cellSize.X / 2 - Cut, Cut));

    /// <summary>The normal is the shortest way out of the other cell. Both cells are taken to have the same proportions.</summary>
    public bool Overlaps(LCCellFloorCollider other, out Vector2 normal)
    {
        normal = default;
        var apart = Node.ToWorld(default) - other.Node.ToWorld(default);
        // Mirrored into the upper right quarter, three edges are left that could part the two.
        var slant = Vector2.Normalize(new(_top.Y - _side.Y, _side.X - _top.X));
        float least = float.MaxValue;
        foreach (var axis in (ReadOnlySpan<Vector2>)[Vector2.UnitX, Vector2.UnitY, slant])
        {
            float depth = Reach(axis) + other.Reach(axis) - Vector2.Dot(Vector2.Abs(apart), axis);
            if (depth <= 0) return false;
            if (depth < least) (least, normal) = (depth, Vector2.CopySign(axis, apart));
        }
        return true;
    }

    float Reach(Vector2 axis) => MathF.Max(Vector2.Dot(_top, axis), Vector2.Dot(_side, axis)) * Node.WorldScale.X;
}
