using System.Numerics;

namespace Yunfan.Game;

/// <summary>The diamond grid of an editor: a drag moves it, the wheel and two buttons zoom, and a click picks a cell.</summary>
public sealed class EditorCanvas : Component, IDrag, IWheel, IPointerClick
{
    const float Smallest = .15f, Largest = 2, ZoomStep = 1.3f;

    /// <summary>The sheet moves and is scaled. It carries the cells, and the mark above them.</summary>
    public Node sheet, cells, mark;
    public ButtonScaler btnZoomIn, btnZoomOut;

    public Action<Vector2Int> Picked;

    public Vector2Int Selected { get; private set; }

    /// <summary>The places of the cells follow it, but not the size of their pictures.</summary>
    public Vector2 CellSize { get; private set; } = new(160, 80);

    Vector2 PlaceOf(Vector2Int cell) => SeaGridHelper.CellCoordToLocalPosXY(CellSize, cell);

    public void SetCellSize(Vector2 size, IEnumerable<(Node Node, Vector2Int Coord)> shown)
    {
        CellSize = size;
        foreach (var (node, coord) in shown.Append((mark, Selected))) node.Box.AnchoredPosition = PlaceOf(coord);
    }

    protected override void OnCreated() => (btnZoomIn.onClick, btnZoomOut.onClick) = (() => Zoom(ZoomStep), () => Zoom(1 / ZoomStep));

    /// <summary>A new node of this template on a cell.</summary>
    public T Add<T>(string template, Vector2Int cell) where T : Component
    {
        var node = AssetSystem.Layouts.Build(template);
        node.Name = $"mapCell_({cell.x}, {cell.y})";
        node.SetParent(cells);
        node.Box.AnchoredPosition = PlaceOf(cell);
        return node.Get<T>();
    }

    public void Select(Vector2Int cell)
    {
        mark.Box.AnchoredPosition = PlaceOf(Selected = cell);
        Picked?.Invoke(cell);
    }

    /// <summary>Brings a cell to the middle, and picks it.</summary>
    public void GoTo(Vector2Int cell)
    {
        sheet.Box.AnchoredPosition = -PlaceOf(cell) * sheet.LocalScale.X;
        Select(cell);
    }

    void Zoom(float factor)
    {
        float before = sheet.LocalScale.X, scale = Math.Clamp(before * factor, Smallest, Largest);
        sheet.LocalScale = new(scale, scale, 1);
        sheet.Box.AnchoredPosition *= scale / before;
    }

    public void OnDrag(PointerEvent e) => sheet.Box.AnchoredPosition += e.Delta * Camera.Of(Node).UnitsPerPixel;
    public void OnWheel(PointerEvent e) => Zoom(MathF.Pow(ZoomStep, e.Wheel));

    public void OnPointerClick(PointerEvent e)
    {
        // Clicks on the zoom buttons come here too.
        if (!e.Dragging && e.Hit?.Node == Node) Select(SeaGridHelper.LocalPosXYToCellCoord(CellSize, sheet.ToLocal(e.In(Node))));
    }
}
