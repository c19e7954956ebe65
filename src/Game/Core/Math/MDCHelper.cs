namespace Yunfan.Game;

/// <summary>
/// Finds rectangular cells by place: the unbounded grid is cut into areas, and each cell is listed in those that its corners lie in. Areas
/// make up larger ones, level by level; a position names all of them.
/// </summary>
public class MDCHelper(int dimension, Vector2Int areaSize)
{
    readonly Dictionary<Vector2Int, HashSet<MDCCellVo>> areas = [];

    /// <summary>The cells that have a corner in the area of this place.</summary>
    public IReadOnlyCollection<MDCCellVo> GetArea(Vector2Int cellCoord) => areas.GetValueOrDefault(AreaOf(cellCoord)) ?? [];

    public MDCCellVo GetCellVo(Vector2Int cellCoord, Vector2Int size)
    {
        var cell = new MDCCellVo(this);
        cell.UpdateCellCoord(cellCoord, size);
        return cell;
    }

    internal void Add(Vector2Int corner, MDCCellVo cell)
    {
        var area = AreaOf(corner);
        if (!areas.TryGetValue(area, out var cells)) areas[area] = cells = [];
        cells.Add(cell);
    }

    internal void Remove(Vector2Int corner, MDCCellVo cell) => areas.GetValueOrDefault(AreaOf(corner))?.Remove(cell);

    // With one level everything lies in one area.
    Vector2Int AreaOf(Vector2Int cell) => dimension < 2 ? default : new(Index(cell.x, areaSize.x), Index(cell.y, areaSize.y));

    // Negative areas mirror the positive ones, and there is no area 0.
    static int Index(int coord, int size) => coord / size + (coord < 0 ? -1 : 1);

    /// <summary>The place inside its smallest area, then the area inside the next larger one, and so on.</summary>
    public Vector2Int[] CellCoordToMDCPos(Vector2Int cellCoord)
    {
        var position = new Vector2Int[dimension];
        var rest = cellCoord;
        for (int level = dimension - 1; level > 0; level--)
        {
            Vector2Int size = new(Power(areaSize.x, level), Power(areaSize.y, level));
            position[level] = level == dimension - 1 ? new(Index(rest.x, size.x), Index(rest.y, size.y)) : new(rest.x / size.x, rest.y / size.y);
            rest = new(Math.Abs(rest.x % size.x), Math.Abs(rest.y % size.y));
        }
        position[0] = rest;
        return position;
    }

    static int Power(int size, int level) => (int)MathF.Pow(size, level);
}

/// <summary>A rectangular cell that is listed in the areas of its corners.</summary>
public class MDCCellVo(MDCHelper helper)
{
    Vector2Int[] corners = [];

    public Vector2Int Coord { get; private set; }
    public Vector2Int Size { get; private set; }

    public void UpdateCellCoord(Vector2Int cellCoord, Vector2Int size)
    {
        if (corners.Length > 0 && cellCoord == Coord && size == Size) return;
        Release();
        (Coord, Size) = (cellCoord, size);
        corners = [cellCoord, cellCoord + new Vector2Int(0, size.y), cellCoord + size, cellCoord + new Vector2Int(size.x, 0)];
        foreach (var corner in corners) helper.Add(corner, this);
    }

    public void Release()
    {
        foreach (var corner in corners) helper.Remove(corner, this);
        corners = [];
    }
}
