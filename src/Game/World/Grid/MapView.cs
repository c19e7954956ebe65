using System.Numerics;

namespace Yunfan.Game;

/// <summary>The root of a map's scene: where its things hang, and its camera.</summary>
public abstract class MapRootCtrl : Component, IWheel
{
    public Node _canvas;
    public MapDragCtrl pMapDragCtrl;

    /// <summary>Puts a template into the active scene.</summary>
    public static T Build<T>(string template) where T : MapRootCtrl
    {
        var root = AssetSystem.Layouts.Build(template);
        root.SetParent(Scene.ActiveRoot);
        return root.Get<T>();
    }

    /// <summary>The wheel zooms over cells and ships too.</summary>
    void IWheel.OnWheel(PointerEvent e) => ((IWheel)pMapDragCtrl).OnWheel(e);
}

/// <summary>A map on the screen, as far as its cells and pages need to know it: camera, pool, and the way home.</summary>
public abstract class MapView
{
    readonly AssetPoolHelper _assetHelper = new();
    readonly Vector2 cellSize;
    readonly GridBox cameraRange;

    public readonly MapDragCtrl pMapDragCtrl;
    public readonly MapXml pSettings;

    /// <summary>Carries the cells.</summary>
    public readonly Node pObj;

    /// <summary>Every cell in view shows its coordinates.</summary>
    public bool pDebug { get; private set; }

    protected MapView(MapRootCtrl root, MapXml settings, Vector2 cellSize, GridBox cameraRange)
    {
        (pMapDragCtrl, pSettings, this.cellSize, this.cameraRange) = (root.pMapDragCtrl, settings, cellSize, cameraRange);
        pObj = new("MapRoot", root._canvas);
        pMapDragCtrl.pTestMoveSpeed = settings.pCameraMoveSpeed;
        pMapDragCtrl.SetZoomRange(settings.pCameraScaleInfo.pMin, settings.pCameraScaleInfo.pMax);
        pMapDragCtrl.SetZoomExceptLimit(settings.pCameraScaleInfo.pDefaultScale);
        ResetCameraRange();
    }

    public abstract void RefreshActiveCell();

    public void SetDebugMode(bool debug)
    {
        if (debug == pDebug) return;
        pDebug = debug;
        RefreshActiveCell();
    }

    // ---- Things from the pool. They go with the map's root. ----

    /// <summary>Null for a resource that does not exist.</summary>
    public Node GetObjFromPool(int resID, Node parent)
    {
        _assetHelper.GetObjFromPool(resID, parent, pObj, out Node obj);
        if (obj) (obj.LocalPosition, obj.LocalRotation) = (default, 0);
        return obj;
    }

    public void SaveObjToPool(Node obj) => _assetHelper.SaveObjToPool(obj);

    /// <summary>Makes <paramref name="obj"/> a thing of this resource, 0 for none. One that is right already is left as it is.</summary>
    public void Keep(ref Node obj, int resID, Node parent, int sortingOrder)
    {
        if (resID == (obj ? obj.Get<AssetPoolHelperCtrl>().GetResID() : 0)) return;
        SaveObjToPool(obj);
        obj = resID > 0 ? GetObjFromPool(resID, parent) : null;
        if (obj) obj.GetOrAdd<SortingGroup>().SortingOrder = sortingOrder;
    }

    // ---- Camera ----

    public Vector2 LocalPosOf(Vector2Int cell) => SeaGridHelper.CellCoordToLocalPosXY(cellSize, cell);

    /// <summary>The middle of the screen, in rect coordinates.</summary>
    public Vector2 GetRectCoordFloatCenterPos() => 2 * pMapDragCtrl.GetPos() / cellSize;

    public void ResetCameraRange()
    {
        Vector2 min = cellSize / 2 * cameraRange.Min, max = cellSize / 2 * cameraRange.Max;
        pMapDragCtrl.SetRange(min.X, max.X, min.Y, max.Y);
    }

    /// <summary>Holds the camera near to where it is now.</summary>
    public void SetFarmCameraRange(float left, float right, float top, float bottom)
    {
        var here = pMapDragCtrl.GetPos();
        pMapDragCtrl.SetRange(here.X - left, here.X + right, here.Y - top, here.Y + bottom);
    }

    /// <summary>False for a point without a row, or without a place in it.</summary>
    public abstract bool GetCellCoordByWorldPointID(int worldPointId, out Vector2Int cell);

    // ---- Home ----

    /// <summary>The point that the arrow on the map's page leads to; 0 for none.</summary>
    protected abstract int HomePointId { get; }

    protected abstract bool IsInView(Vector2Int cell);

    public bool GetHomeCellCoord(out Vector2Int cell) => GetCellCoordByWorldPointID(HomePointId, out cell);
    public bool IsHomeInScreen() => GetHomeCellCoord(out var home) && IsInView(home);

    /// <summary>In rect coordinates, of length 1; zero without a home.</summary>
    public Vector2 GetDirHomeToScreenCenter()
    {
        if (!GetHomeCellCoord(out var home)) return default;
        var way = GetRectCoordFloatCenterPos() - SeaGridHelper.CellToRectCoord(home);
        return way == default ? way : Vector2.Normalize(way);
    }

    /// <summary>In cells.</summary>
    public float GetDistanceHomeToScreenCenter() =>
        GetHomeCellCoord(out var home) ? Vector2.Distance(home, SeaGridHelper.RectToCellCoord(GetRectCoordFloatCenterPos())) : 0;
}

/// <summary>Keeps an item on each cell in view that has something to show, and on no other.</summary>
public abstract class MapHelper<TCell, TVo> : MapView where TCell : MapCell, new() where TVo : MapCellVo, new()
{
    readonly Dictionary<int, Vector2Int?> points = [];

    protected readonly HashSet<TVo> _activeCellVoSet = [];
    protected readonly WMapCtrl _mapCtrl;

    public readonly MapData<TCell, TVo> pData;

    protected MapHelper(MapRootCtrl root, MapXml settings, MapConfig<TCell> config) : base(root, settings, config.pCellSize, config.CameraRange)
    {
        pData = new(config);
        _mapCtrl = new(pMapDragCtrl.pCamera, config.pCellSize, config.pCellRange, OnMapUpdate);
    }

    /// <summary>Shows the first cells, wherever the camera has been put, and follows it from then on.</summary>
    public void Start(Action cameraMoved = null)
    {
        UpdateMapForceRefresh();
        pMapDragCtrl.Init(() =>
        {
            UpdateMap();
            cameraMoved?.Invoke();
        }, UpdateMap);
    }

    /// <summary>Costs next to nothing while the same cells are in view.</summary>
    public void UpdateMap() => _mapCtrl.UpdateMap(false, pMapDragCtrl.GetPos());
    public void UpdateMapForceRefresh() => _mapCtrl.UpdateMap(true, pMapDragCtrl.GetPos());

    /// <summary>Before the root goes: items may hold things that are not the map's.</summary>
    public virtual void Clear()
    {
        foreach (var cell in _activeCellVoSet) Hide(cell);
        _activeCellVoSet.Clear();
    }

    protected virtual void OnMapUpdate()
    {
        foreach (var rect in _mapCtrl.GetThisRemoveRectCoordList())
        {
            var cell = pData.GetCellVoByRectCoord(rect);
            _activeCellVoSet.Remove(cell);
            Hide(cell);
        }
        foreach (var rect in _mapCtrl.GetThisAddRectCoordList())
        {
            var cell = pData.GetCellVoByRectCoord(rect);
            _activeCellVoSet.Add(cell);
            Refresh(cell);
        }
    }

    public override void RefreshActiveCell()
    {
        foreach (var cell in _activeCellVoSet) Refresh(cell);
    }

    void Refresh(TVo cell)
    {
        if (!pDebug && !cell.IsNeedDraw()) Hide(cell);
        else (cell.pCellItem ??= GetObjFromPool(pSettings.pCellItemResID, pObj).Get<MapCellItem>()).SetData(this, cell);
    }

    void Hide(TVo cell)
    {
        if (cell.pCellItem is not { } item) return;
        cell.pCellItem = null;
        item.Clear();
        SaveObjToPool(item.Node);
    }

    protected override bool IsInView(Vector2Int cell) => _mapCtrl.RangeCheckByRectCoord(SeaGridHelper.CellToRectCoord(cell));

    /// <summary>The place that the map's point table names; null without a row.</summary>
    protected abstract string PlaceText(int worldPointId);

    public override bool GetCellCoordByWorldPointID(int worldPointId, out Vector2Int cell)
    {
        // Pages ask for the home in every frame.
        if (!points.TryGetValue(worldPointId, out var place))
            points[worldPointId] = place = MapPos.TryParse(PlaceText(worldPointId), out var parsed) ? parsed : null;
        cell = place ?? default;
        return place != null;
    }
}
