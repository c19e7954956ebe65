namespace Yunfan.Game.Tests;

public class FindPathHelperTests
{
    static string Find(string map, string crossable = "", int budget = 0)
    {
        // The first line is the top row: '.' may be walked, 'S' is the start, 'T' the target.
        Dictionary<Vector2Int, bool> open = [], through = [];
        Vector2Int start = default, target = default;
        var rows = map.Split('\n').Reverse().ToArray();
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
            {
                char c = rows[y][x];
                if (c == '.') open[new(x, y)] = true;
                if (c == 'S') start = new(x, y);
                if (c == 'T') target = new(x, y);
                if (crossable.Contains(c)) through[new(x, y)] = true;
            }
        var finder = new FindPathHelper();
        finder.SetWalkThroughData(open, through);
        List<Vector2Int> path = [];
        return finder.FindPath(start, target, path, budget) ? string.Join(" ", path.Select(c => $"{c.x}{c.y}")) : "none";
    }

    [Theory]
    [InlineData("...T\n....\nS...", "00 10 20 30 31 32")]
    [InlineData("....T\n#...#\n.#..#\n.....\nS....", "00 10 20 30 31 32 33 34 44")]
    [InlineData("......\n..#...\n..#...\n..#...\n..#...\nS.#.T.", "00 10 11 12 13 14 15 25 35 45 44 43 42 41 40")]
    [InlineData("..#..\nS.#.T", "none")]
    public void Heads_for_the_target_without_detours(string map, string path) => Assert.Equal(path, Find(map));

    [Theory]
    [InlineData("..#..\nS.x.T", 0, "none")]
    [InlineData("..#..\nS.x.T", 1, "00 10 20 30 40")]
    [InlineData("..x..\nS.#.T", 1, "none")]
    public void Crosses_a_wall_only_where_it_came_closest(string map, int budget, string path) => Assert.Equal(path, Find(map, "x", budget));
}
