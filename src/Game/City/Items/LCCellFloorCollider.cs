using System.Numerics;

namespace Yunfan.Game;

/// <summary>What a cell at an island's edge is to those who bump into it: its diamond, a little smaller and without its tips.</summary>
public class LCCellFloorCollider : LCItem
{
    const float Cut = .1f;

    static readonly Dictionary<Vector2, Vector2[]> _shapeDic = [];

    /// <summary>The corners around it, in the city's own units.</summary>
    public Vector2[] pShape { get; private set; }

    public void SetData(Vector2 cellSize)
    {
        if (_shapeDic.TryGetValue(cellSize, out var shape))
        {
            pShape = shape;
            return;
        }
        float x = cellSize.X / 2 - Cut, y = cellSize.Y / 2 - Cut;
        pShape = _shapeDic[cellSize] =
            [new(Cut, -y), new(-Cut, -y), new(-x, -Cut), new(-x, Cut), new(-Cut, y), new(Cut, y), new(x, Cut), new(x, -Cut)];
    }
}
