using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>A big cell in the city's editor, with its four small grids in the order of <see cref="E_GridPosInCell"/>.</summary>
public sealed class MapEditorCell : Component
{
    public const int Grids = (int)E_GridPosInCell.COUNT;

    public CanvasGroup _look;
    public Label _textGridIndex;
    public Node[] _roadMarks = [];
    public Image[] _beautyImages = [];

    public Vector2Int pCellCoord { get; set; }
    public E_LCMapEditorCellType pCellType { get; set; }

    /// <summary>Cells open in the order of their ids; 0 is no part of the map.</summary>
    public int pCellID { get; set; }

    public bool[] pRoads { get; } = new bool[Grids];

    /// <summary>0 for none.</summary>
    public int[] pBeauties { get; } = new int[Grids];

    /// <summary>A cell shows at full strength when its id is above the threshold's x and at most its y.</summary>
    public void UpdateData(Vector2Int threshold)
    {
        bool isNormal = pCellType == E_LCMapEditorCellType.normal;
        _textGridIndex.Text = isNormal ? $"{pCellID}" : "收容所";
        _look.Alpha = isNormal && (pCellID <= threshold.x || pCellID > threshold.y) ? .2f : 1;
        for (int k = 0; k < Grids; k++)
        {
            _roadMarks[k].Active = isNormal && pRoads[k];
            _beautyImages[k].Sprite = isNormal && pBeauties[k] > 0 ? SpriteManager.GetCityBeauty(pBeauties[k], out _) : null;
            _beautyImages[k].Node.Active = _beautyImages[k].Sprite != null;
        }
    }
}

/// <summary>Lays out a city's map: which cells there are and in which order they open, their roads and their decorations.</summary>
public sealed class MapEditorCtrl(EditorCanvas canvas)
{
    const float PixelsPerUnit = 125;
    static readonly Vector2Int allIds = new(0, 10_000_000);

    readonly Dictionary<Vector2Int, MapEditorCell> _cellDic = [];
    GridBox range;

    /// <summary>In the city's units.</summary>
    public Vector2 pCellSize
    {
        get;
        set
        {
            field = value;
            bool isHalfTyped = value.X <= 0 || value.Y <= 0;
            if (!isHalfTyped) canvas.SetCellSize(value * PixelsPerUnit, _cellDic.Select(static cell => (cell.Value.Node, cell.Key)));
        }
    }

    public int pCurMapID { get; set; }
    public int pOffsetGridNum { get; set; }
    public Vector2Int pGridIndexThreshold { get; private set; }

    /// <summary>Null outside the editor's rectangle.</summary>
    public MapEditorCell CellAt(Vector2Int coord) => _cellDic.GetValueOrDefault(coord);

    public int NextCellID => _cellDic.Values.Max(static cell => cell.pCellID) + 1;

    public void SetGridIndexThreshold(Vector2Int threshold)
    {
        pGridIndexThreshold = threshold;
        foreach (var cell in _cellDic.Values) cell.UpdateData(threshold);
    }

    /// <summary>A map that does not exist yet is three by three empty cells.</summary>
    public void Load(int mapID)
    {
        var data = MapFiles.Read<LCMapSo.Data>(CITY_MAP_PATH, $"{mapID}") ?? new() { cellSize = [1.28f, .64f] };
        canvas.cells.DestroyChildren();
        _cellDic.Clear();
        (pCurMapID, pCellSize, pOffsetGridNum) = (mapID, new(data.cellSize), data.offsetGridNum);
        List<Vector2Int> places = [.. data.cells.Concat(data.special).Select(static numbers => MapAsset.PairAt(numbers))];
        range = places.Count == 0 ? new(default, new(2, 2)) : places.Aggregate(GridBox.Empty, static (box, place) => box.With(place));
        GenerateEmptyCell();

        var map = new LCMapSo(data);
        for (int i = 0; i < data.cells.Length; i++)
        {
            var cell = _cellDic[places[i]];
            cell.pCellID = i + 1;
            for (int k = 0; k < MapEditorCell.Grids; k++) cell.pRoads[k] = map.GetRoad(i, (E_GridPosInCell)k);
        }
        foreach (var special in data.special) _cellDic[MapAsset.PairAt(special)].pCellType = (E_LCMapEditorCellType)special[2];
        for (int i = 0; i < map.GetBeautyGridCount(); i++)
            CellAt(LCHelper.GridCoordToCellCoord(map.GetBeautyGridCoord(i), out var place))?.pBeauties[(int)place] = map.GetBeautyID(i);
        SetGridIndexThreshold(allIds);
    }

    public void ExpandEmptyCellBorder()
    {
        range = range.Widened(1);
        GenerateEmptyCell();
        SetGridIndexThreshold(pGridIndexThreshold);
    }

    void GenerateEmptyCell()
    {
        foreach (var coord in range.Points().Where(coord => !_cellDic.ContainsKey(coord)))
            (_cellDic[coord] = canvas.Add<MapEditorCell>(nameof(MapEditorCell), coord)).pCellCoord = coord;
    }

    IEnumerable<MapEditorCell> NumberedCells => _cellDic.Values.Where(static cell => cell.pCellID > 0).OrderBy(static cell => cell.pCellID);

    /// <summary>The file keeps no ids, only their order: gaps close. Gives what was saved.</summary>
    public LCMapSo Save()
    {
        var cells = NumberedCells.Where(static cell => cell.pCellType == E_LCMapEditorCellType.normal).ToList();
        if (cells.Count * MapEditorCell.Grids < Math.Max(pOffsetGridNum, 1)) throw new IOException("格子太少，放不下初始的地块");
        if (pCellSize.X <= 0 || pCellSize.Y <= 0) throw new IOException("格子的宽和高必须大于0");
        int[] roads = [.. cells.Select(static cell => cell.pRoads.Select(static (isRoad, k) => isRoad ? 1 << k : 0).Sum())];
        var special = _cellDic.Values.Where(static cell => cell.pCellType != E_LCMapEditorCellType.normal);
        var data = new LCMapSo.Data
        {
            mapID = pCurMapID, cellSize = [pCellSize.X, pCellSize.Y], offsetGridNum = pOffsetGridNum, roads = roads.Sum() > 0 ? roads : [],
            cells = [.. cells.Select(static cell => new[] { cell.pCellCoord.x, cell.pCellCoord.y })],
            special = [.. special.Select(static cell => new[] { cell.pCellCoord.x, cell.pCellCoord.y, (int)cell.pCellType })],
            beauty = [.. cells.SelectMany(BeautiesOf)],
        };
        MapFiles.Write(CITY_MAP_PATH, $"{pCurMapID}", ("mapID", data.mapID), ("cellSize", data.cellSize), ("offsetGridNum", data.offsetGridNum),
            ("cells", data.cells), ("roads", data.roads), ("special", data.special), ("beauty", data.beauty));
        return new(data);
    }

    static IEnumerable<int[]> BeautiesOf(MapEditorCell cell) =>
        from k in Enumerable.Range(0, MapEditorCell.Grids)
        where cell.pBeauties[k] > 0
        let grid = LCHelper.CellCoordToGridCoord(cell.pCellCoord, (E_GridPosInCell)k)
        select new[] { grid.x, grid.y, cell.pBeauties[k] };

    /// <summary>"0|1,3|1,": the ids of the small grids that are road.</summary>
    public string ExportRoad() => string.Concat(
        from cell in NumberedCells
        from k in Enumerable.Range(0, MapEditorCell.Grids)
        where cell.pRoads[k]
        select $"{LCHelper.CellIDToGridID(cell.pCellID, (E_GridPosInCell)k)}|1,");
}
