using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// The shape of a city: its cells in the order in which the player gets them, and what adorns them. The map editor writes it, and
/// everybody who shows this map shares it.
/// </summary>
public sealed class LCMapSo
{
    /// <summary>What stands in the file. Places are pairs of numbers.</summary>
    public sealed class Data
    {
        public int mapID;
        public float[] cellSize;
        public int offsetGridNum;
        public int[][] cells = [];
        /// <summary>The grids of each cell that the editor has marked as road, as bits.</summary>
        public int[] roads = [];
        /// <summary>Cells with a purpose of their own: x, y, and an <see cref="E_LCMapEditorCellType"/>.</summary>
        public int[][] special = [];
        /// <summary>Decorations: x and y of a grid, and which one.</summary>
        public int[][] beauty = [];
    }

    readonly Data data;
    readonly Dictionary<Vector2Int, int> _cellCoordCellIDDic = [];

    public LCMapSo(Data data)
    {
        this.data = data;
        for (int i = 0; i < data.cells.Length; i++) _cellCoordCellIDDic.TryAdd(Pair(data.cells[i]), i + 1);
    }

    static Vector2Int Pair(int[] numbers) => new(numbers[0], numbers[1]);

    public int GetMapID() => data.mapID;
    public System.Numerics.Vector2 GetCellSize() => new(data.cellSize[0], data.cellSize[1]);
    public int GetCellCount() => data.cells.Length;

    /// <summary>Grids that every city of this map has besides those that the server counts.</summary>
    public int GetOffsetGridNum() => data.offsetGridNum;

    public bool GetRoad(int index, E_GridPosInCell place) => (uint)index < data.roads.Length && (data.roads[index] >> (int)place & 1) == 1;

    public int GetBeautyGridCount() => data.beauty.Length;
    public Vector2Int GetBeautyGridCoord(int index) => (uint)index < data.beauty.Length ? Pair(data.beauty[index]) : default;
    public int GetBeautyID(int index) => (uint)index < data.beauty.Length ? data.beauty[index][2] : 0;

    /// <summary>The special cells of a kind.</summary>
    public IEnumerable<Vector2Int> GetSPCoords(E_LCMapEditorCellType type) => data.special.Where(s => s[2] == (int)type).Select(Pair);

    public bool TryGetCellCoordByCellID(int cellID, out Vector2Int cellCoord)
    {
        bool known = cellID >= 1 && cellID <= data.cells.Length;
        cellCoord = known ? Pair(data.cells[cellID - 1]) : default;
        return known;
    }

    public bool TryGetCellIDByCellCoord(Vector2Int cellCoord, out int cellID) => _cellCoordCellIDDic.TryGetValue(cellCoord, out cellID);

    public bool TryGetGridCoordByGridID(int gridID, out Vector2Int gridCoord)
    {
        gridCoord = default;
        if (gridID < 0 || !TryGetCellCoordByCellID(LCHelper.GridIDToCellID(gridID, out var place), out var cell)) return false;
        gridCoord = LCHelper.CellCoordToGridCoord(cell, place);
        return true;
    }

    public bool TryGetGridIDByGridCoord(Vector2Int gridCoord, out int gridID)
    {
        gridID = 0;
        if (!TryGetCellIDByCellCoord(LCHelper.GridCoordToCellCoord(gridCoord, out var place), out int cellID)) return false;
        gridID = LCHelper.CellIDToGridID(cellID, place);
        return true;
    }
}
