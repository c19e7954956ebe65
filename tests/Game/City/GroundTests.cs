using System.Numerics;
using System.Text.Json;
using Yunfan.Rules;

namespace Yunfan.Game.Tests;

/// <summary>The diamond grid, and the map that is laid out on it.</summary>
public sealed class GroundTests
{
    static string MapFile() => File.ReadAllText(Path.Combine(Repository.Root, "content", "maps", "City", "0.asset"));

    static readonly LCMapSo.Data map = JsonSerializer.Deserialize<LCMapSo.Data>(MapFile(), new JsonSerializerOptions { IncludeFields = true });

    [Fact]
    public void Client_and_server_number_the_grids_alike()
    {
        var (client, server) = (new LCMapSo(map), CityPlan.Read(MapFile()));
        Assert.Equal((client.GetCellCount() * 4, client.GetOffsetGridNum()), (server.Count, server.Offset));
        for (int id = 0; id < server.Count; id++)
        {
            Assert.True(client.TryGetGridCoordByGridID(id, out var coord));
            Assert.Equal((coord.x, coord.y), server.GridAt(id));
            Assert.True(client.TryGetGridIDByGridCoord(coord, out int back));
            Assert.Equal((id, id), (back, server.IdOf((coord.x, coord.y))));
        }
        Assert.Equal((false, -1), (client.TryGetGridCoordByGridID(server.Count, out _), server.IdOf((500, 500))));
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(.6f, 0, 0, 0)]              // near the right tip
    [InlineData(.64f, .32f, 1, 0)]          // the middle of the next one up to the right
    [InlineData(-.64f, .32f, 0, 1)]
    [InlineData(.33f, .17f, 1, 0)]          // just over the edge
    [InlineData(.31f, .15f, 0, 0)]
    [InlineData(0, -.63f, -1, -1)]
    public void A_point_belongs_to_the_diamond_around_it(float x, float y, int cellX, int cellY) =>
        Assert.Equal(new Vector2Int(cellX, cellY), SeaGridHelper.LocalPosXYToCellCoord(new(1.28f, .64f), new Vector2(x, y)));

    [Fact]
    public void The_island_has_a_closed_shore_at_every_size()
    {
        var shore = new TileGridHelper();
        for (int size = map.offsetGridNum / 4; size <= map.cells.Length; size++)
        {
            shore.SetData(map.cells.Take(size).Select(static c => new Vector2Int(c[0], c[1])));
            Assert.False(shore.pBorderDic.ContainsValue(TileBorderDefines.E_BorderType.Empty), $"{size} cells leave a gap");
        }
    }
}
