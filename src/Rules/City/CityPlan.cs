using System.Text.Json;

namespace Yunfan.Rules;

/// <summary>
/// The ground of a city: its cells in the order in which a player gets them, each with four small grids. Client and server know every grid
/// by the same number.
/// </summary>
public sealed class CityPlan
{
    public const int GridsOfACell = 4;

    record Content(int[][] cells, int offsetGridNum);

    static readonly (int X, int Y)[] places = [(0, 0), (0, 1), (1, 1), (1, 0)];

    readonly (int X, int Y)[] grids;
    readonly Dictionary<(int X, int Y), int> ids = [];

    /// <summary>The plan of all cities, once the content is loaded.</summary>
    public static CityPlan Home { get; set; }

    /// <summary>Grids that every city has besides those that its player has won.</summary>
    public int Offset { get; }

    public int Count => grids.Length;

    public CityPlan(IEnumerable<(int X, int Y)> cells, int offset)
    {
        Offset = offset;
        grids = [.. cells.SelectMany(static cell => places.Select(p => (cell.X * 2 + p.X, cell.Y * 2 + p.Y)))];
        for (int id = 0; id < grids.Length; id++) ids.TryAdd(grids[id], id);
    }

    public static CityPlan Read(string json)
    {
        var content = JsonSerializer.Deserialize<Content>(json);
        return new(content.cells.Select(static c => (c[0], c[1])), content.offsetGridNum);
    }

    /// <summary>Where a grid lies; x runs up to the right, y up to the left.</summary>
    public (int X, int Y)? GridAt(int id) => (uint)id < (uint)grids.Length ? grids[id] : null;

    /// <summary>The number of the grid there, or -1 outside of the map.</summary>
    public int IdOf((int X, int Y) grid) => ids.GetValueOrDefault(grid, -1);

    /// <summary>The grids of a plot that begins at a grid and runs up to both sides, -1 for those outside of the map.</summary>
    public IEnumerable<int> Plot(int front, int width, int depth)
    {
        if (GridAt(front) is not var (left, low)) yield break;
        for (int x = 0; x < width; x++)
            for (int y = 0; y < depth; y++) yield return IdOf((left + x, low + y));
    }
}
