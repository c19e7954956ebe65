using System.Globalization;

namespace Yunfan.Game;

/// <summary>A cell of the diamond grid that the world map and the chapter map lie on. <see cref="SeaGridHelper"/> tells how it is counted.</summary>
public readonly record struct MapPos(Vector2Int Cell)
{
    public MapPos(int x, int y) : this(new Vector2Int(x, y)) { }

    /// <summary>A corner between four cells gives one of them.</summary>
    public static MapPos FromRectCoord(Vector2Int rect) => new(SeaGridHelper.RectToCellCoord(rect));

    public static MapPos FromLongPos(long key)
    {
        MiscHelper.SplitLongToInteger(key, out int x, out int y);
        return new(x, y);
    }

    /// <summary>Reads "12|-7", as the point tables write a cell.</summary>
    public static bool TryParse(string text, out Vector2Int cell)
    {
        cell = default;
        if (text?.Split('|') is not [var first, var second]) return false;
        if (!int.TryParse(first, CultureInfo.InvariantCulture, out int x)) return false;
        if (!int.TryParse(second, CultureInfo.InvariantCulture, out int y)) return false;
        cell = new(x, y);
        return true;
    }

    public Vector2Int GetRectCoord() => SeaGridHelper.CellToRectCoord(Cell);
    public long GetLongPos() => MiscHelper.CombineInteger(Cell.x, Cell.y);
}

/// <summary>At most one record for each cell.</summary>
public class MapPosSet<T> where T : class
{
    readonly Dictionary<MapPos, T> _dic = [];
    readonly List<T> _listCache = [];
    bool _dataDirty;

    /// <summary>False when the cell has a record and it is not to be replaced.</summary>
    public bool Add(MapPos pos, T item, bool bForce = false)
    {
        if (!bForce && IsContain(pos)) return false;
        _dic[pos] = item;
        return _dataDirty = true;
    }

    public bool Remove(MapPos pos) => _dic.Remove(pos) && (_dataDirty = true);

    public void Clear()
    {
        _dic.Clear();
        _listCache.Clear();
    }

    public bool IsContain(MapPos pos) => _dic.ContainsKey(pos);
    public bool IsContainByRectCoord(int x, int y) => IsContain(MapPos.FromRectCoord(new(x, y)));
    public bool TryGetValue(MapPos pos, out T item) => _dic.TryGetValue(pos, out item);

    /// <summary>Always the same list, refilled by the first call after a change.</summary>
    public IReadOnlyList<T> ToList()
    {
        if (!_dataDirty) return _listCache;
        _dataDirty = false;
        _listCache.Clear();
        _listCache.AddRange(_dic.Values);
        return _listCache;
    }
}

/// <summary>A box of cell or rect coordinates, its edges included.</summary>
public readonly record struct GridBox(Vector2Int Min, Vector2Int Max)
{
    const int Far = 99999999;

    /// <summary>Holds nothing, lies within every box, and grows to whatever is added.</summary>
    public static GridBox Empty => new(new(Far, Far), new(-Far, -Far));

    public static GridBox Between(Vector2Int a, Vector2Int b) => Empty.With(a).With(b);

    public GridBox With(Vector2Int p) => new(new(Math.Min(Min.x, p.x), Math.Min(Min.y, p.y)), new(Math.Max(Max.x, p.x), Math.Max(Max.y, p.y)));
    public GridBox With(GridBox other) => With(other.Min).With(other.Max);
    public GridBox Widened(int margin) => new(Min - new Vector2Int(margin, margin), Max + new Vector2Int(margin, margin));

    public IEnumerable<Vector2Int> Points()
    {
        for (int x = Min.x; x <= Max.x; x++)
            for (int y = Min.y; y <= Max.y; y++) yield return new(x, y);
    }

    public bool Contains(Vector2Int p) => p.x >= Min.x && p.x <= Max.x && p.y >= Min.y && p.y <= Max.y;
    public bool Contains(GridBox other) => other.Min.x >= Min.x && other.Max.x <= Max.x && other.Min.y >= Min.y && other.Max.y <= Max.y;
}
