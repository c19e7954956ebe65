namespace Yunfan.Tests;

/// <summary>The editors work on a copy of content/maps.</summary>
public sealed class EditorTests : TesterTest
{
    readonly string shipped = MapFiles.Folder;

    public EditorTests()
    {
        MapFiles.Folder = Path.Combine(game.Folder, "maps");
        foreach (var kind in Directory.GetDirectories(shipped)) Directory.CreateDirectory(Path.Combine(MapFiles.Folder, Path.GetFileName(kind)));
        foreach (var file in Directory.GetFiles(shipped, "*.asset", SearchOption.AllDirectories))
            File.Copy(file, Copy(Path.GetRelativePath(shipped, file)));
        game.EnterCity();
        game.Pass(1, frame: .1f);
    }

    public override void Dispose()
    {
        MapFiles.Folder = shipped;
        base.Dispose();
    }

    static string Copy(string file) => Path.Combine(MapFiles.Folder, file);

    /// <summary>A click in the middle of the map, after it has been dragged so that this many cells to the right lie there.</summary>
    void Pick(string page, int cellsToTheRight) => game.Do($"drag {page}/canvas {-160 * cellsToTheRight},0 0.2\nclick {page}/canvas");

    [Theory]
    [InlineData(nameof(MapEditorUI), "City/0.asset")]
    [InlineData(nameof(SCEditorUI), "SeaChapter/chapterMap.asset")]
    [InlineData(nameof(NWEditorUI), "NWorld/testMap.asset")]
    public void The_shipped_map_is_saved_as_it_was_and_no_name_leaves_the_folder(string page, string file)
    {
        game.Do($"open {page}\nsleep 0.4\nshot tools-{page}");
        File.Delete(Copy(file));
        game.Do($"click {page}/btnSave\ntext ToastTipUI 已保存");
        Assert.Equal(File.ReadAllBytes(Path.Combine(shipped, file)), File.ReadAllBytes(Copy(file)));

        Type($"{page}/inputName", "../outside");
        game.Do($"click {page}/btnSave\ntext ToastTipUI 地图名");
        Assert.Empty(Directory.GetFiles(MapFiles.Folder));
    }

    [Fact]
    public void A_decoration_and_a_road_put_on_a_cell_are_in_the_city()
    {
        const int Statue = 107;
        game.Do("open MapEditorUI\nsleep 0.4");
        Pick("MapEditorUI", 1);
        game.Do("click ZoomOut\ntext textCell 1, -1");
        Type("BottomBeauty", $"{Statue}");
        game.Do("click BottomRoad\nclick btnSave\nshot tools-city-changed\nclick MapEditorUI/btnReturn\nsleep 0.5");

        // Cell 1, -1 is the sixth; its bottom grid is 2, -2.
        var map = LCModel.Instance.pPlayerCityVo.GetMapSo();
        int beauty = Enumerable.Range(0, map.GetBeautyGridCount()).Single(i => map.GetBeautyGridCoord(i) == new Vector2Int(2, -2));
        Assert.Equal(Statue, map.GetBeautyID(beauty));
        var picture = SpriteManager.GetCityBeauty(Statue, out _);
        var place = LCMgr.Instance.GetMainCityFloorWorldPosByGridCoord(new(2, -2));
        Assert.Contains(LCMgr.Instance.pMainCityCtrl.Node.GetAllInChildren<SpriteRenderer>(),
            shown => shown.Sprite?.Name == picture.Name && System.Numerics.Vector2.Distance(shown.Node.ToWorld(default), place) < 1);

        game.Do("open MapEditorUI\nsleep 0.4");
        Assert.Equal("20|1,", Pages.GetUIPage<MapEditorUI>().Editor.ExportRoad());
    }

    [Fact]
    public void The_citys_cells_move_apart_while_a_greater_size_is_typed()
    {
        game.Do("open MapEditorUI\nsleep 0.4");
        Type("inputCellWidth", "2.56");
        game.Shoot("tools-city-wide");
        Pick("MapEditorUI", 2);
        game.Do("text textCell 1, -1");
    }

    [Fact]
    public void A_new_city_map_grows_and_closes_the_gaps_of_its_ids()
    {
        var editor = ((MapEditorUI)Pages.OpenPage(nameof(MapEditorUI))).Editor;
        editor.Load(7);
        Assert.Throws<IOException>(editor.Save);
        editor.ExpandEmptyCellBorder();
        (editor.CellAt(new(3, 3)).pCellID, editor.CellAt(new(-1, 0)).pCellID) = (5, 2);
        editor.CellAt(new(1, 1)).pCellType = LCDefines.E_LCMapEditorCellType.refugeeBuilding;
        editor.Save();
        editor.Load(7);
        Assert.Equal((2, 1), (editor.CellAt(new(3, 3)).pCellID, editor.CellAt(new(-1, 0)).pCellID));
        Assert.Equal(LCDefines.E_LCMapEditorCellType.refugeeBuilding, editor.CellAt(new(1, 1)).pCellType);
    }

    [Fact]
    public void A_reef_put_on_the_chapters_map_shows_there()
    {
        game.Do("open SCEditorUI\nsleep 0.4");
        Pick("SCEditorUI", 1);
        game.Do("click dropType/Bar\nsleep 0.3\nclick dropType/Choice#3\nsleep 0.3");
        Type("SCEditorUI/inputCellID", "3");
        game.Do("click btnSave\nclick btnAllCells\nsleep 1\nshot tools-chapters-changed\nclose SCEditorUI\nopen SeaChapterMainUI\nsleep 1.5");
        var cell = SCMgr.Instance.pMapHelper.pData.GetCellVoByCellCoord(new(1, 0));
        Assert.Equal((200003, true), (cell.pWorldPos, (bool)cell.pCellItem));
    }

    [Fact]
    public void A_reef_put_beside_a_home_shows_on_the_world_map()
    {
        game.Do("gm alliance join 1\nsleep 0.1\nopen NWEditorUI\nsleep 0.4");
        MapPos.TryParse(TableDataManager.GetById<TableNWPoint>(NWorldModel.Instance.GetSelfWorldPos()).cellCoord, out var home);
        var canvas = Pages.GetUIPage<NWEditorUI>().view.canvas;
        canvas.GoTo(home);
        Type("NWEditorUI/inputPlots", "9");
        Pick("NWEditorUI", 1);
        Type("NWEditorUI/inputExtra", "3");
        game.Do("click btnSave\nshot tools-world-changed\nclose NWEditorUI");
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.NWorld_Map);
        game.Do("wait NWorldMainUI\nsleep 1.5");
        var shown = NWMgr.Instance.pMapHelper.pData.GetCellVoByCellCoord(home + new Vector2Int(1, -1)).pCellItem;
        Assert.Contains(shown.Node.GetAllInChildren<SpriteRenderer>(), part => part.Sprite == WorldPictures.Reef(3));
    }

    [Theory]
    [InlineData(nameof(SCEditorUI), "SeaChapter/chapterMap.asset", "[1,0,2,0,2,0]")]
    [InlineData(nameof(NWEditorUI), "NWorld/testMap.asset", "[-3,19,0,0,0,2]")]
    public void A_decoration_is_picked_by_its_picture_and_the_list_keeps_its_order(string page, string file, string savedCell)
    {
        const string Tab = "tabs/node#4";
        game.Do($"open {page}\nsleep 0.4\nclick {page}/{Tab}");
        Pick(page, 1);
        game.Do($"click listDecorations/1\nclick btnDecorationUp\nclick btnSave\nsleep 0.1\nshot tools-decorations-{page}");
        Assert.Contains(savedCell, File.ReadAllText(Copy(file)));

        game.Do($"close {page}\nsleep 0.4\nopen {page}\nsleep 0.4\nclick {page}/{Tab}\ntext listDecorations/0 2\ntext listDecorations/1 1");
        game.Do("click listDecorations/0\nclick btnRemoveDecoration\ntext listDecorations/0 1");
        Type("inputDecoration", "77");
        game.Do("click btnAddDecoration\nsleep 0.3\nclick listDecorations/=77\ntext ToastTipUI 还没有图片");
    }

    [Fact]
    public void Cells_are_found_and_renumbered_and_ranges_are_shown()
    {
        const int Reef = (int)SCDefines.E_MapCellType.decorate;
        var editor = ((SCEditorUI)Pages.OpenPage(nameof(SCEditorUI))).Editor;
        var reefs = editor.SearchByCellTypeSubTypeAndID(Reef, 0, 5, 7);
        Assert.Equal([5, 6, 7], reefs.Select(cell => cell.pCellID));
        (reefs[1].pCellID, reefs[2].pCellID) = (5, 12);
        editor.AutoResetIDFromSearchRet(reefs, 1, 10);
        Assert.Equal([1, 2, 5], reefs.Select(cell => cell.pCellID));
        (reefs[0].pCellSubType, reefs[1].pCellType) = (9, 9);
        Assert.Equal([reefs[0], reefs[1]],
            [.. editor.SearchByCellTypeSubTypeAndID(Reef, -1, 0, 99), .. editor.SearchByCellTypeSubTypeAndID(-1, 0, 0, 99)]);

        game.Do("""
            click SCEditorUI/tabs/node#2
            click btnSearch
            click btnNextFound
            text textFound 2 / 10
            shot tools-editor-search
            click SCEditorUI/tabs/node#3
            click toggleRanges
            click btnAddRange
            click btnCorner1
            text textRange 3, 2 到 0, 0
            shot tools-editor-ranges
            """);
        Assert.Equal(2, editor.pData.GetFloorRangeCount());
    }

    [Fact]
    public void A_changed_config_shows_at_once_a_broken_one_changes_nothing_and_no_lesson_is_forgotten()
    {
        var configs = Directory.CreateDirectory(Path.Combine(game.Folder, "configs")).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(shipped, "..", "configs")))
            File.WriteAllText(Path.Combine(configs, Path.GetFileName(file)), File.ReadAllText(file).Replace("value=\"66\"", "value=\"77\""));
        var rise = AnimationCurveConfig.Instance.GetAnimationCurve(300001);
        Assert.Equal(66, rise.At(1));
        static (string, string) Progress() => (GuideConfig.Instance.GetSettingInfo(), MTGuideModel.Instance.GetSettingInfo());
        var before = Progress();
        game.Do("gm client reloadConfig");
        Assert.Equal((77, before), (rise.At(1), Progress()));

        File.WriteAllText(Path.Combine(configs, "Effects.xml"), "<Effects>");
        game.Do("gm client reloadConfig");
        Assert.Contains("Effects.xml", Assert.Single(game.TakeProblems()));
        Assert.True(ZOEffectConfig.Instance.HasEffect(6));
    }

    [Fact]
    public void Random_cells_fill_a_share_of_a_floor_range_in_place_of_the_maps_own()
    {
        game.Do("open NWEditorUI\nsleep 0.4\nclick NWEditorUI/tabs/node#5");
        Type("inputTestMaxID", "3");
        game.Do("click btnTestData\nsleep 0.1\nshot tools-editor-random");
        var cells = Pages.GetUIPage<NWEditorUI>().Editor.pData.GetCellConfigList();
        // A tenth of 97 by 97 places, of which some are drawn twice.
        Assert.InRange(cells.Count, 600, 940);
        Assert.Equal([1, 2, 3], cells.Select(cell => cell.pCellID).Distinct().Order());
    }
}
