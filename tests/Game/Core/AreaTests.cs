namespace Yunfan.Game.Tests;

public class AreaTests
{
    [Theory]
    [InlineData(2, 4, 0, "0 1")]
    [InlineData(2, 4, 5, "1 2")]
    [InlineData(2, 4, -1, "1 -1")]
    [InlineData(2, 4, -5, "1 -2")]
    [InlineData(3, 2, 5, "1 0 2")]
    [InlineData(1, 4, -5, "-5")]
    [InlineData(2, 0, -5, "-5")]
    public void A_position_names_its_areas_from_the_smallest_up(int dimension, int size, int coord, string expected)
    {
        var helper = new MDCHelper(dimension, new(size, size));
        var position = helper.CellCoordToMDCPos(new(coord, coord));
        Assert.Equal(new(coord, coord), helper.MDCPosToCellCoord(position));
        Assert.Equal(expected, string.Join(" ", position.Select(p => p.x)));
    }

    [Fact]
    public void A_cell_is_found_where_its_corners_lie()
    {
        var helper = new MDCHelper(2, new(4, 4));
        var cell = helper.GetCellVo(new(3, 3), new(1, 1));
        Vector2Int[] places = [new(0, 0), new(4, 0), new(0, 4), new(4, 4)];
        Assert.All(places, place => Assert.Same(cell, Assert.Single(helper.GetArea(place))));
        Assert.Equal("(5, 0): (2, 1) - (1, 0) - : 1", helper.GetAreaStringInfo(new(5, 0)));
        cell.UpdateCellCoord(new(0, 0), new(1, 1));
        Assert.Equal([1, 0, 0, 0], places.Select(place => helper.GetArea(place).Count));
        cell.UpdateCellCoord(new(0, 0), new(-1, 5));
        Assert.Equal(new(1, 5), cell.Size);
    }

    [Fact]
    public void Placed_rectangles_never_overlap()
    {
        var helper = new RectRandomHelper();
        helper.SetMaxRange(new(0, 10, 0, 10));
        Assert.False(helper.AddStoneRect(new(0, 1, 1, 2)));
        Assert.False(helper.GetRandomRect(new(11, 2), out _));
        List<System.Numerics.Vector4> placed = [];
        while (helper.GetRandomRect(new(3, 2), out var rect)) placed.Add(rect);
        Assert.InRange(placed.Count, 3, 15);
        foreach (var a in placed)
            Assert.Single(placed, b => RectHelper.IsRectMixed(a, b));
    }

    [Theory]
    [InlineData(0, 2, true, 2)]
    [InlineData(11, 13, true, 10)]
    [InlineData(6, 7, false, 6)]
    [InlineData(4, 5, false, 5)]
    [InlineData(9, 13, false, 20)]
    public void A_segment_finds_its_gap(float start, float end, bool down, float expected)
    {
        var lines = new LineSplitHelper();
        lines.AddLine(new(10, 20));
        lines.AddLine(new(3, 5));
        Assert.Equal(expected, lines.FindBreak(new(start, end), down));
    }

    [Fact]
    public void A_folder_is_not_copied_into_itself_but_beside_itself()
    {
        var root = Directory.CreateTempSubdirectory("files").FullName;
        var data = Path.Combine(root, "data");
        Directory.CreateDirectory(Path.Combine(data, "deep"));
        FileHelper.WriteFile(Path.Combine(data, "deep", "a.txt"), "云帆");
        Assert.Throws<IOException>(() => FileHelper.CopyDirectory(data, Path.Combine(data, "deep")));
        FileHelper.CopyDirectory(data, data + "2");
        Assert.Equal("云帆", FileHelper.ReadFile(Path.Combine(data + "2", "deep", "a.txt")));
        Directory.Delete(root, true);
    }
}
