using System.Numerics;
using Table;

namespace Yunfan.Game.Tests;

public class GridMapTests
{
    static SCMapConfigVo Map(int[][] floorRanges = null, int[][] cells = null) =>
        SCEditorCtrl.LoadMap("test", new() { floorRanges = floorRanges ?? [], cells = cells ?? [] });

    [Theory]
    [InlineData(1, 0, 1)]
    [InlineData(0, 1, 4294967296)]
    [InlineData(-1, 0, 4294967295)]
    [InlineData(0, -1, -4294967296)]
    [InlineData(-1, -1, -1)]
    public void A_place_has_one_key(int x, int y, long key)
    {
        Assert.Equal(key, new MapPos(x, y).GetLongPos());
        Assert.Equal(new MapPos(x, y), MapPos.FromLongPos(key));
    }

    [Theory, InlineData("3"), InlineData("1|2|3"), InlineData("1|x"), InlineData(null)]
    public void A_place_is_two_numbers_or_none(string text) => Assert.False(MapPos.TryParse(text, out _));

    [Fact]
    public void A_set_keeps_the_first_value_unless_forced_and_refills_one_list()
    {
        var set = new MapPosSet<string>();
        Assert.True(set.Add(new(1, -1), "first"));
        var list = set.ToList();
        Assert.False(set.Add(new(1, -1), "second"));
        Assert.Equal(["first"], set.ToList());
        Assert.True(set.Add(new(1, -1), "third", bForce: true));
        Assert.Same(list, set.ToList());
        Assert.Equal(["third"], list);
        Assert.True(set.IsContainByRectCoord(2, 0));
        Assert.True(set.Remove(new(1, -1)));
        Assert.Empty(set.ToList());
    }

    [Fact]
    public void The_later_of_two_floor_ranges_covers_the_earlier()
    {
        var map = Map([[0, 0, 2, 1, (int)E_FloorRangeType.cell, 7], [0, 0, 2, 0, (int)E_FloorRangeType.rect, 8]]);
        int? KindAt(int x, int y) => map.GetRangeDataByFloorRange(new(x, y))?.pCellType;
        Assert.Equal([8, 7, 8, null], [KindAt(1, 1), KindAt(-1, 1), KindAt(2, 0), KindAt(4, 0)]);
        map.SortFloorRangeData(1, bUp: true);
        Assert.Equal(7, KindAt(1, 1));

        map.RemoveFloorRangeData(0);
        Assert.Equal(new GridBox(new(-1, 0), new(2, 3)), map.GetFloorRangeData(0).CheckMaxRange());
        map.RefreshCameraRangeByFloorRange();
        Assert.Equal(new GridBox(new(0, 0), new(2, 2)), map.CameraRange);
    }

    [Fact]
    public void A_map_that_is_written_and_read_keeps_the_first_cell_of_each_place()
    {
        var asset = new MapAsset();
        Map(cells: [[-3, 7, 4, 1, 1, 5], [-3, 7, 2], [0, 0, 1, 0, 2, 5]]).ToSo(asset);
        Assert.Equal([(401001, 5), (100002, 0)],
            SCEditorCtrl.LoadMap("again", asset).GetCellConfigList().Select(cell => (cell.GetCombineExportID(), cell.GetBindingChapter())));
    }

    [Fact]
    public void The_cells_that_are_asked_for_hold_every_cell_of_the_view()
    {
        var view = new GridBox(new(-5, 2), new(4, 9));
        var cells = NWMapHelper.CellsAround(view);
        for (int x = view.Min.x; x <= view.Max.x; x++)
            for (int y = view.Min.y; y <= view.Max.y; y++)
                if (SeaGridHelper.IsValidRectCoord(new(x, y))) Assert.True(cells.Contains(SeaGridHelper.RectToCellCoord(new Vector2Int(x, y))));
    }

    [Theory]
    [InlineData(0, -1, 0)]
    [InlineData(45, -1, -1)]
    [InlineData(90, 0, -1)]
    [InlineData(202.5, 1, .5)]
    [InlineData(292.5, -.5, 1)]
    [InlineData(360, -1, 0)]
    public void The_arrow_stands_on_the_side_of_the_home(float degree, float x, float y) =>
        Assert.True(Vector2.Distance(new(x, y), HomeArrow.PlaceOnEdge(degree)) < .001f);

    [Fact]
    public void Mines_are_paged_by_tens_of_one_quality_with_the_best_first()
    {
        static IEnumerable<TableNWResPointInfo> Mines(int count, int quality) =>
            Enumerable.Range(0, count).Select(_ => new TableNWResPointInfo { quality = quality });
        Assert.Equal([3, 1, 1], NWorldResUI.PagesOf([.. Mines(23, 1), .. Mines(9, 2), .. Mines(10, 3)]).Select(page => page[^1].quality));
    }
}
