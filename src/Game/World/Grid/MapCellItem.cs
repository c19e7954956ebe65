namespace Yunfan.Game;

/// <summary>Shows one cell of a map, and another one after its stay in the pool. A drag that begins on it moves the map.</summary>
public abstract class MapCellItem : Component
{
    public ButtonScaler _tapArea;
    public Node _tsfBuildingPoint;
    public Label _textDebugInfo;

    Node _objBuilding;

    protected MapView Map { get; private set; }

    /// <summary>Null while it rests in the pool.</summary>
    public MapCellVo GetData() => _cellVo;
    MapCellVo _cellVo;

    protected override void OnCreated() => _tapArea.onClick = () =>
    {
        if (_cellVo != null) CellClick();
    };

    /// <summary>Also for the cell that it shows already: what is right stays in place.</summary>
    public void SetData(MapView map, MapCellVo cell)
    {
        (Map, _cellVo) = (map, cell);
        Node.LocalPosition = new(cell.pLocalPos, 0);
        _tapArea.SetBindMapDragCtrl(map.pMapDragCtrl);
        _textDebugInfo.Node.Active = map.pDebug;
        if (map.pDebug) _textDebugInfo.Text = $"({cell.pCellCoord.x}, {cell.pCellCoord.y})({cell.pCellID})\n{cell.pWorldPos}";
        Fill();
    }

    public virtual void Clear() => _cellVo = null;

    /// <summary>0 for none.</summary>
    protected void ShowBuilding(int resID) => Map.Keep(ref _objBuilding, resID, _tsfBuildingPoint, Map.pSettings.pSortCellInfo.pBuilding);

    protected abstract void Fill();
    protected abstract void CellClick();
}

/// <summary>Labels on a map: whatever the zoom, they are as large as on a page, until they would cover what they name.</summary>
public sealed class ScreenSized : Component
{
    /// <summary>The most units of the map that one unit of the design may take.</summary>
    public float Largest = .034f;

    Camera camera;

    protected override void OnActivated() => OnLateFrame();

    protected override void OnLateFrame()
    {
        if (!camera) camera = Camera.Of(Node);
        if (!camera) return;
        float scale = MathF.Min(2 * camera.OrthographicSize / GlobalManager.pWillScreenSize.y, Largest);
        if (scale != Node.LocalScale.X) Node.LocalScale = new(scale, scale, 1);
    }
}
