using System.Numerics;

namespace Yunfan.Game;

/// <summary>A tool for trying cell sizes: lays copies of its first child out as a grid, and marks the cell below a test object.</summary>
public sealed class SeaGridCtrl : Component
{
    public Vector2 _cellSize = new(1.28f, .64f);
    public int _xCount = 1, _yCount = 1;
    public Node _objTestCur;

    protected override void OnFirstFrame() => GenGrid();

    public void GenGrid() =>
        Node.ShowCopies<SeaGridItemCtrl>(_xCount * _yCount, (item, i) => item.SetCellCoord(new(i / _yCount, i % _yCount), _cellSize));

    protected override void OnFrame()
    {
        Vector2Int? below = _objTestCur ? SeaGridHelper.WorldPosXYToCellCoord(Node, _cellSize, _objTestCur.ToWorld(default)) : null;
        foreach (var child in Node.Children)
            if (child.Get<SeaGridItemCtrl>() is { } item) item.SetHighlight(item.pCellCoord == below);
    }
}

public sealed class SeaGridItemCtrl : Component
{
    const float HighlightScale = .7f;

    public Vector2Int pCellCoord { get; private set; }

    public void SetCellCoord(Vector2Int coord, Vector2 cellSize)
    {
        (pCellCoord, Node.Name) = (coord, $"{coord.x},{coord.y}");
        Node.LocalPosition = SeaGridHelper.CellCoordToLocalPosXY(cellSize, coord).AsVector3();
        if (Get<SpriteRenderer>() is { } floor) floor.SortingOrder = -SeaGridHelper.CellToRectCoord(coord).y;
        Vector2 at = Node.ToWorld(default), x = new(cellSize.X / 2, 0), y = new(0, cellSize.Y / 2);
        if (Get<Line>() is { } outline) outline.Points = [at - x, at + y, at + x, at - y, at - x];
    }

    public void SetHighlight(bool on) => Node.LocalScale = new(on ? HighlightScale : 1);
}
