namespace Yunfan.Game;

/// <summary>
/// Finds rectangular cells by place: the unbounded grid is cut into areas, and each cell is listed in those that its corners lie in. Areas
/// make up larger ones, level by level; a position names all of them.
/// </summary>
public class MDCHelper(int dimension, Vector2Int areaSize)
{
    readonly Dictionary<Vector2Int, HashSet<MDCCellVo>> areas = [];

    /// <summary>Areas without a size leave one level, on which everything lies together.</summary>
    public int pDimension { get; } = dimension < 1 || areaSize.x < 1 || areaSize.y < 1 ? 1 : dimension;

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
    Vector2Int AreaOf(Vector2Int cell) => pDimension < 2 ? default : new(Index(cell.x, areaSize.x), Index(cell.y, areaSize.y));

    // Negative areas mirror the positive ones, and there is no area 0.
    static int Index(int coord, int size) => coord / size + (coord < 0 ? -1 : 1);

    /// <summary>The place inside its smallest area, then the area inside the next larger one, and so on.</summary>
    public Vector2Int[] CellCoordToMDCPos(Vector2Int cellCoord)
    {
        var position = new Vector2Int[pDimension];
        var rest = cellCoord;
        for (int level = pDimension - 1; level > 0; level--)
        {
            Vector2Int size = new(Power(areaSize.x, level), Power(areaSize.y, level));
            position[level] = level == pDimension - 1 ? new(Index(rest.x, size.x), Index(rest.y, size.y)) : new(rest.x / size.x, rest.y / size.y);
            rest = new(Math.Abs(rest.x % size.x), Math.Abs(rest.y % size.y));
        }
        position[0] = rest;
        return position;
    }

    public Vector2Int MDCPosToCellCoord(Vector2Int[] position) =>
        new(CoordOf(Array.ConvertAll(position, p => p.x), areaSize.x), CoordOf(Array.ConvertAll(position, p => p.y), areaSize.y));

    static int CoordOf(int[] position, int size)
    {
        int top = position.Length - 1;
        if (top == 0) return position[0];
        int inside = Enumerable.Range(0, top).Sum(level => position[level] * Power(size, level));
        return Math.Sign(position[top]) * (inside + (Math.Abs(position[top]) - 1) * Power(size, top));
    }

    public static bool IsSameArea(Vector2Int[] a, Vector2Int[] b) => a.Skip(1).SequenceEqual(b.Skip(1));

    /// <summary>For debugging: a cell's place, then its areas from the largest down.</summary>
    public string GetStringInfo(Vector2Int cellCoord) =>
        $"{cellCoord}: {string.Concat(Enumerable.Reverse(CellCoordToMDCPos(cellCoord)).Select(static entry => $"{entry} - "))}";

    /// <summary>The same, with how many cells have a corner in that area.</summary>
    public string GetAreaStringInfo(Vector2Int cellCoord) => $"{GetStringInfo(cellCoord)}: {GetArea(cellCoord).Count}";

    static int Power(int size, int level) => (int)MathF.Pow(size, level);
}

/// <summary>A rectangular cell that is listed in the areas of its corners.</summary>
public class MDCCellVo(MDCHelper helper)
{
    Vector2Int[] corners = [];

    public Vector2Int Coord { get; private set; }
    public Vector2Int Size { get; private set; }

    /// <summary>A negative width or height keeps the former one.</summary>
    public void UpdateCellCoord(Vector2Int cellCoord, Vector2Int size)
    {
        size = new(size.x < 0 ? Size.x : size.x, size.y < 0 ? Size.y : size.y);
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
