using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Knows which cells of a diamond grid a camera sees, and tells its owner which have come and gone. It deals in rect coordinates only, and
/// its cost follows the view, not the map.
/// </summary>
public class WMapCtrl(Camera camera, Vector2 cellSize, Vector2 cellRange, Action updated)
{
    /// <summary>No view reaches farther from its middle, in rect coordinates.</summary>
    const int MaxReach = 100;

    readonly List<Vector2Int> _thisAddRectCoordList = [], _thisRemoveRectCoordList = [];
    GridBox seen = GridBox.Empty;
    Vector2 _lastCameraLogicPos;

    public List<Vector2Int> GetThisAddRectCoordList() => _thisAddRectCoordList;
    public List<Vector2Int> GetThisRemoveRectCoordList() => _thisRemoveRectCoordList;

    public Vector2Int GetThisCenterRectCoord() => new(SeaGridHelper.LocalPosOneCoordToNearRectCoord(cellSize.X, _lastCameraLogicPos.X),
        SeaGridHelper.LocalPosOneCoordToNearRectCoord(cellSize.Y, _lastCameraLogicPos.Y));

    public Vector2Int GetThisCenterCellCoord() => SeaGridHelper.RectToCellCoord(GetThisCenterRectCoord());
    public Vector2 GetRectCoordFloatCenterPos() => 2 * _lastCameraLogicPos / cellSize;

    /// <summary>A cell whose picture only touches the screen's edge counts as seen.</summary>
    public bool RangeCheckByRectCoord(Vector2Int rect) => seen.Contains(rect);

    /// <summary>The bounds of what is seen.</summary>
    public GridBox Border => seen;

    /// <summary>Calls the owner when cells have come or gone, or when forced to.</summary>
    public void UpdateMap(bool bForce, Vector2 cameraGroundPos)
    {
        _lastCameraLogicPos = cameraGroundPos;
        var before = seen;
        seen = BoxInView();
        if (seen == before && !bForce) return;
        ListCells(_thisAddRectCoordList, seen, except: before);
        ListCells(_thisRemoveRectCoordList, before, except: seen);
        if (bForce || _thisAddRectCoordList.Count + _thisRemoveRectCoordList.Count > 0) updated();
    }

    // The camera looks straight down, so what it sees is a box.
    GridBox BoxInView()
    {
        var reach = Vector2.Min((Screen.Size * camera.UnitsPerPixel + cellRange) / cellSize, new(MaxReach));
        Vector2 low = GetRectCoordFloatCenterPos() - reach, high = GetRectCoordFloatCenterPos() + reach;
        return new(new((int)MathF.Ceiling(low.X), (int)MathF.Ceiling(low.Y)), new((int)MathF.Floor(high.X), (int)MathF.Floor(high.Y)));
    }

    static void ListCells(List<Vector2Int> list, GridBox box, GridBox except)
    {
        list.Clear();
        for (int x = box.Min.x; x <= box.Max.x; x++)
            for (int y = box.Min.y; y <= box.Max.y; y++)
                if (SeaGridHelper.IsValidRectCoord(new(x, y)) && !except.Contains(new Vector2Int(x, y))) list.Add(new(x, y));
    }
}
