namespace Yunfan.Game;

/// <summary>What stands in a map's file in <c>content/maps</c>. Sizes are in units of the map, places are cells.</summary>
public class MapAsset
{
    /// <summary>Width and height of a cell, and of the box around its middle that counts as its picture.</summary>
    public float[] cellSize = [0, 0], cellRange = [0, 0];

    /// <summary>Two opposite corners of where the camera may go.</summary>
    public int[] cameraRangePoint1 = [0, 0], cameraRangePoint2 = [0, 0];

    /// <summary>Each: x and y of two corners, <see cref="E_FloorRangeType"/>, type, sub type. Numbers left out are 0.</summary>
    public int[][] floorRanges = [];

    /// <summary>Each: x, y, type, sub type, id, and one number whose meaning is the map's own. Numbers left out are 0.</summary>
    public int[][] cells = [];

    /// <summary>Null, and an error in the log, when there is no such file.</summary>
    public static T Load<T>(string path) where T : MapAsset
    {
        if (Assets.Has(path) && AssetSystem.Instance.LoadAsset<TextAsset>(path) is { } file) return PackageJson.Read<T>(file.bytes);
        ZOLogger.LogError(E_ZOLogType.NWorld, "{0}", path);
        return null;
    }

    public static Vector2Int PairAt(int[] numbers, int first = 0) => new(numbers.ElementAtOrDefault(first), numbers.ElementAtOrDefault(first + 1));
}

public enum E_FloorRangeType
{
    /// <summary>A box along the grid's own axes: tilted on the screen.</summary>
    cell,
    /// <summary>A box along the screen's edges.</summary>
    rect,
}

/// <summary>Gives a kind to all cells of a box that have no record of their own.</summary>
public class FloorRangeData
{
    public Vector2Int pCellCoordPoint1, pCellCoordPoint2;
    public E_FloorRangeType pRangeType;
    public int pCellType, pCellSubType;

    public static FloorRangeData From(int[] numbers) => new()
    {
        pCellCoordPoint1 = MapAsset.PairAt(numbers), pCellCoordPoint2 = MapAsset.PairAt(numbers, 2),
        pRangeType = (E_FloorRangeType)numbers.ElementAtOrDefault(4),
        pCellType = numbers.ElementAtOrDefault(5), pCellSubType = numbers.ElementAtOrDefault(6),
    };

    public int[] ToNumbers() =>
        [pCellCoordPoint1.x, pCellCoordPoint1.y, pCellCoordPoint2.x, pCellCoordPoint2.y, (int)pRangeType, pCellType, pCellSubType];

    /// <summary>In the coordinates that its type names.</summary>
    public GridBox Box => pRangeType == E_FloorRangeType.cell ? GridBox.Between(pCellCoordPoint1, pCellCoordPoint2) : CornersOnScreen;

    GridBox CornersOnScreen => GridBox.Between(SeaGridHelper.CellToRectCoord(pCellCoordPoint1), SeaGridHelper.CellToRectCoord(pCellCoordPoint2));

    public bool Covers(Vector2Int rect) => Box.Contains(pRangeType == E_FloorRangeType.cell ? SeaGridHelper.RectToCellCoord(rect) : rect);

    /// <summary>Its bounds in rect coordinates.</summary>
    public GridBox CheckMaxRange() => pRangeType == E_FloorRangeType.rect ? CornersOnScreen : CornersOnScreen
        .With(SeaGridHelper.CellToRectCoord(new(pCellCoordPoint1.x, pCellCoordPoint2.y)))
        .With(SeaGridHelper.CellToRectCoord(new(pCellCoordPoint2.x, pCellCoordPoint1.y)));
}

/// <summary>A cell that the map's author has placed.</summary>
public class MapCell
{
    public MapPos pPos;
    public int pCellType, pCellSubType, pCellID;

    /// <summary>The world map keeps a decoration here, the chapter map a chapter.</summary>
    public int pExtra;

    public int[] ToNumbers() => [pPos.Cell.x, pPos.Cell.y, pCellType, pCellSubType, pCellID, pExtra];

    /// <summary>The id of its row in the map's point table.</summary>
    public int GetCombineExportID() => WorldRules.PointId(pCellType, pCellSubType, pCellID);
}
