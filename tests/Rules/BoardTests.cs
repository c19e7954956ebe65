using Google.Protobuf;
using Yunfan.Rules;
using static Yunfan.Rules.MTDefines;
using static Yunfan.Tests.BoardText;

namespace Yunfan.Tests;

public class BoardTests
{
    readonly MTMatchHelper _rules = new(new Random(1));
    readonly MTMatchThreeContext _move = new();

    MTMatchOnceInfo FirstPass(MTFullStoneDataVo board, int row, int column, E_DragDirection dir, bool down = false)
    {
        _rules.CheckMatchThree(board, _move, down, MTMatchHelper.AllElements, new(row, column), dir);
        return _move.pMatchList.FirstOrDefault();
    }

    [Fact]
    public void Cells_taken_out_of_a_pass_are_forgotten_and_can_be_cleared_again()
    {
        var pass = new MTMatchOnceInfo();
        for (int column = 0; column < 3; column++) pass.AddClearData(new(0, column), new(1, 0));
        pass.RemoveClearDataNotInPosSet(new HashSet<CellPos> { new(0, 1) });
        Assert.Null(pass.GetClearDataVo(new(0, 0)));
        pass.AddClearData(new(0, 0), new(2, 0));
        Assert.Equal([new(0, 1), new(0, 0)], pass.pClearDataList.Select(cleared => cleared.pPos));
    }

    // Each shape with the cell it is dragged from; cleared cells and made gems are written row, column.
    [Theory]
    [InlineData("three, no special", ". 1 / 1 . 1", 0, 1, "10 11 12", "")]
    [InlineData("row of four: column rocket where the gem landed", ". 1 / 1 . 1 1", 0, 1, "10 11 12 13", "1c@11")]
    [InlineData("column of four: row rocket", "1 / . 1 / 1 / 1 / .", 1, 1, "00 10 20 30", "1r@10", E_DragDirection.Left)]
    [InlineData("row of five: magnet", ". . . 1 / 1 1 1 . 1", 0, 3, "10 11 12 13 14", "1m@13")]
    [InlineData("row of seven: one magnet", ". . . 1 / 1 1 1 . 1 1 1", 0, 3, "10 11 12 13 14 15 16", "1m@13")]
    [InlineData("row of six crossed at its end: the window without the crossing", ". . . 1 / 1 1 1 . 1 1 / 1 / 1", 0, 3,
        "10 11 12 13 14 15 20 30", "1m@13")]
    [InlineData("row of five crossed in the middle: the crossing is used up", ". . 1 / 1 1 . 1 1 / . . 1 / . . 1", 0, 2,
        "10 11 12 13 14 22 32", "1m@12")]
    [InlineData("plus: bomb", ". . 1 / . / . 1 1 1 / . . 1", 0, 2, "12 21 22 23 32", "1b@12")]
    [InlineData("T: propeller", ". 1 / 1 . 1 / . 1 / . 1", 0, 1, "10 11 12 21 31", "1v@11")]
    [InlineData("L: bomb", "1 / . 1 1 / 1 / 1", 0, 0, "10 11 12 20 30", "1b@10")]
    [InlineData("four crossed at its second gem: propeller, no rocket", ". 1 / 1 . 1 1 / . 1 / . 1", 0, 1, "10 11 12 13 21 31", "1v@11")]
    public void Shapes_clear_and_make_special_gems(string shape, string board, int row, int column, string cleared, string made,
        E_DragDirection dir = E_DragDirection.Down)
    {
        var pass = FirstPass(Board(board), row, column, dir);
        Assert.Equal((shape, cleared, made), (shape, Cells(pass.pClearDataList.Select(c => c.pPos)), Made(pass)));
    }

    // A click fires the gem where it lies. The chain runs on within the same pass.
    [Theory]
    [InlineData("bomb in a corner", "1b", 0, 0, "00 01 10 11")]
    [InlineData("propeller in a corner", "1v", 0, 0, "00 01 10")]
    [InlineData("column rocket", ". . 1c", 0, 2, "02 12 22 32 42")]
    [InlineData("row rocket that reaches a bomb", "/ / 1r . . 3b", 2, 0, "12 13 14 20 21 22 23 24 25 26 32 33 34")]
    [InlineData("magnet takes its own colour only", "1m . . . 1 / . . 1", 0, 0, "00 04 12")]
    public void Special_gems_clear_what_they_reach(string name, string board, int row, int column, string cleared)
    {
        var pass = FirstPass(Board(board), row, column, E_DragDirection.SpecClick);
        Assert.Equal((name, cleared), (name, Cells(pass.pClearDataList.Select(c => c.pPos))));
    }

    [Theory, InlineData("1r", 0, 0, "00 01 02 03 04 05 06 10 11 12 13 14 15 16"), InlineData(". . . . . . 1c", 0, 6, "05 06 15 16 25 26 35 36 45 46")]
    public void Twin_rockets_clear_the_line_beside_theirs(string board, int row, int column, string cleared)
    {
        _rules.TwinRocketColors = 1 << 1;
        var pass = FirstPass(Board(board), row, column, E_DragDirection.SpecClick);
        Assert.Equal(cleared, Cells(pass.pClearDataList.Select(c => c.pPos)));
    }

    [Fact]
    public void Every_cleared_cell_names_the_special_gems_that_reached_it()
    {
        var pass = FirstPass(Board("/ / 1r . . 3b"), 2, 0, E_DragDirection.SpecClick);
        string Triggers(int row, int column) => Cells(pass.GetClearDataVo(new(row, column)).pSPTriggerList.Select(t => t.pPos));
        Assert.Equal(("20", "20 23", "23"), (Triggers(2, 0), Triggers(2, 2), Triggers(1, 2)));

        // Clears that came from elsewhere are only explained, never added to.
        var reported = new MTMatchOnceInfo();
        var board = Board("/ / 1r . . 3b");
        reported.AddClearData(new(2, 0), board.GetCellInfo(2, 0));
        reported.AddClearData(new(1, 2), board.GetCellInfo(1, 2));
        _rules.MatchThreeReadCheck_SpecialClearCheck(board, reported, true);
        Assert.Equal("12 20", Cells(reported.pClearDataList.Select(c => c.pPos)));
        Assert.Equal(new CellPos(2, 3), reported.GetClearDataVo(new(1, 2)).pSPTriggerList[0].pPos);
    }

    // What comes to rest where, as "from>to"; gems from beyond the edge start there.
    [Theory]
    [InlineData(false, "20>00 30>10 40>20", "50>30 60>40")]
    [InlineData(true, "", "-10>10 -20>00")]
    public void Columns_settle_and_fill_up(bool down, string falls, string enters)
    {
        var board = Board("");
        var pass = new MTMatchOnceInfo();
        foreach (int row in (int[])[0, 1]) pass.AddClearData(new(row, 0), board.GetCellInfo(row, 0));
        _rules.MatchThreeDrop_Impl(board, down, null, pass);
        Assert.Equal(falls, string.Join(' ', pass.pDropInfoList.Select(d => $"{d.pOriRow}{d.pColumn}>{d.pDstRow}{d.pColumn}")));
        Assert.Equal(enters, string.Join(' ', pass.pNewDropList.Select(d => $"{d.pPos.x}{d.pPos.y}>{d.pDstRow}{d.pPos.y}")));
        Assert.Equal(1, board.GetStoneColor(down ? 0 : 4, 0));
    }

    [Fact]
    public void A_new_special_gem_falls_with_its_column()
    {
        var board = Board("");
        var pass = new MTMatchOnceInfo();
        for (int row = 2; row < 5; row++) pass.AddClearData(new(row, 0), board.GetCellInfo(row, 0));
        pass.AddNewSpItem(new(2, 0), 3, E_Stone_Effect.TypeBomb, 0, 0);
        _rules.MatchThreeDrop_Impl(board, true, null, pass);
        Assert.Equal(new MTCellInfo(3, E_Stone_Effect.TypeBomb), board.GetCellInfo(4, 0));
        Assert.Equal("10>30 00>20", string.Join(' ', pass.pDropInfoList.Select(d => $"{d.pOriRow}0>{d.pDstRow}0")));
        Assert.Equal([(2, 4), (-1, 1), (-2, 0)], pass.pNewDropList.Select(d => (d.pPos.x, d.pDstRow)));
        Assert.True(pass.IsStoneMoved(new(2, 0)));
    }

    [Fact]
    public void A_chain_ends_with_a_board_at_rest()
    {
        for (int seed = 0; seed < 200; seed++)
        {
            var rules = new MTMatchHelper(new Random(seed));
            var board = new MTFullStoneDataVo();
            rules.InitPlayableElementMap(board, MTMatchHelper.AllElements);
            Assert.False(HasLine(board));
            MTMatchHelper.CheckNextMove(board, out var pos, out var dir);
            _move.Clear();
            rules.CheckMatchThree(board, _move, false, MTMatchHelper.AllElements, pos, dir);
            Assert.NotEmpty(_move.pMatchList);
            Assert.False(HasLine(board));
            Assert.True(board.IsSame(_move.pMatchList[^1].pOnceEndFullStoneData));
        }

        static bool HasLine(MTFullStoneDataVo board) => Enumerable.Range(0, 35).Any(i =>
            board.GetStoneType(i / 7, i % 7) == 0 && MTMatchHelper.MatchThreeReadCheck_PreForceCheck(board, new(i / 7, i % 7)));
    }

    [Theory]
    [InlineData("nothing lines up", "", 2, 2, E_DragDirection.Up, false)]
    [InlineData("between two of a column", "1 / . 1 / 1", 1, 1, E_DragDirection.Left, true)]
    [InlineData("a special gem moves anywhere", "1b", 0, 0, E_DragDirection.Right, true)]
    [InlineData("a special gem over the lower edge fires", "/ / / / 1b", 4, 0, E_DragDirection.Down, true)]
    [InlineData("a plain gem over the upper edge", "", 0, 0, E_DragDirection.Up, false)]
    public void A_drag_that_clears_nothing_changes_nothing(string name, string text, int row, int column, E_DragDirection dir, bool clears)
    {
        var board = Board(text);
        var pass = FirstPass(board, row, column, dir);
        Assert.Equal((name, clears, !clears), (name, pass != null, board.IsSame(Board(text))));
    }

    [Theory]
    [InlineData("the highest special kind", "1b / / / / . . . . . . 2c", 4, 6, E_DragDirection.SpecClick)]
    [InlineData("from beside a column pair", ". . 1 / . . . 1 / . . . 1", 0, 2, E_DragDirection.Right)]
    [InlineData("never a gem of the pair itself", "/ . . 1 / . . . 1 1", 1, 2, E_DragDirection.Down)]
    [InlineData("into the gap of a row", "/ . 1 / 1 . 1", 1, 1, E_DragDirection.Down)]
    [InlineData("no move left", "", 0, 0, E_DragDirection.None)]
    public void The_simple_hint_follows_a_fixed_scan(string name, string board, int row, int column, E_DragDirection dir)
    {
        bool found = MTMatchHelper.CheckNextMove(Board(board), out var pos, out var hint);
        Assert.Equal((name, dir != E_DragDirection.None, new(row, column), dir), (name, found, pos, hint));
    }

    // Two moves: three gems of colour 1 in columns 0 to 2 (row 1), four of colour 3 in columns 3 to 6 (row 4).
    [Theory]
    [InlineData("hits where the enemies stand", 0, 2000, 0, 1, E_DragDirection.Down)]
    [InlineData("no more than the enemy has", 0, 30, 0, 1, E_DragDirection.Down)]
    [InlineData("nobody to hit: the move that makes a special gem", 9, 0, 3, 4, E_DragDirection.Down)]
    public void The_smart_hint_weighs_damage(string name, int enemyColumn, long hp, int row, int column, E_DragDirection dir)
    {
        var board = Board(". 1 / 1 . 1 / / . . . . 3 / . . . 3 . 3 3");
        Dictionary<int, long> enemies = enemyColumn < 7 ? new() { [enemyColumn] = hp, [enemyColumn + 1] = hp } : [];
        Assert.True(_rules.CheckNextMoveIntelligence(board, new() { [1] = 20, [3] = 20 }, enemies, out var pos, out var hint));
        Assert.Equal((name, new(row, column), dir), (name, pos, hint));
    }

    [Fact]
    public void A_snapshot_is_the_servers_bytes()
    {
        var bytes = new byte[105];
        (bytes[0], bytes[27], bytes[28], bytes[104]) = (0x22, 0x35, 7, 1);
        var board = new MTFullStoneDataVo();
        board.FullData(ByteString.CopyFrom(bytes));
        Assert.Equal(new MTCellInfo(2, E_Stone_Effect.TypeMagnet), board.GetCellInfo(0, 0));
        board.SwapStone(new(0, 0), new(1, 2));
        board.SetStoneColor(new(0, 0), 1);
        board.SetStoneType(new(0, 0), E_Stone_Effect.TypeMagnet);
        (bytes[0], bytes[27]) = (0x12, 0x22);
        Assert.Equal(bytes, board.ToByteString().ToByteArray());

        var other = new MTFullStoneDataVo();
        other.CopyFrom(board);
        Assert.True(other.IsSame(board));
        other.FullData(ByteString.CopyFrom(bytes[..104]));
        Assert.False(other.IsValid());
        Assert.Equal(0, other.GetStoneColor(0, 0));
    }

    [Fact]
    public void A_ground_fixes_cells_and_the_first_gems_that_enter()
    {
        var ground = new MTInitGroundConfigVo();
        ground.FullData(1, [new() { column = ["3|1", "x"], specificNewElementList = [2, 5] }, new() { column = ["2"] }]);
        var colors = new MTInitCellContext(new Random(1)) { pInitGroundConfigVo = ground, pNewElementRangeList = { 4 } };
        var board = new MTFullStoneDataVo();
        _rules.InitElementMap(board, 5, 7, [3], colors.GetInitConfigElementID);
        MTCellInfo[] corner = [board.GetCellInfo(0, 0), board.GetCellInfo(0, 1), board.GetCellInfo(1, 0)];
        Assert.Equal([new(3, E_Stone_Effect.TypeBomb), new(3, 0), new(2, 0)], corner);
        Assert.Equal([2, 5, 4], Enumerable.Range(0, 3).Select(_ => colors.GetNewRandomElementID()));
    }

    [Fact]
    public void A_level_up_counts_once_and_only_for_what_comes_before_it()
    {
        var levels = new MTSpecItemLevelUpListVo(new(1, 1));
        foreach (int time in (int[])[300, 100, 200]) levels.AppendItem(new(time, time / 100, E_Stone_Effect.TypeRowBomb, new(1, 1)));
        Assert.Equal(0, levels.TryGetSpecItemLevelUp(150, E_Stone_Effect.TypeBomb));
        Assert.Equal([2, 3, 0], Enumerable.Range(0, 3).Select(_ => levels.TryGetSpecItemLevelUp(150, E_Stone_Effect.TypeRowBomb)));
    }

    [Fact]
    public void Groups_of_cells_touch_along_an_edge()
    {
        Assert.Equal([[new(0, 1), new(0, 0)], []], GridHelper.SplitConnectList([new(0, 0), new(0, 1), new(2, 3)]));
        Assert.Equal(new CellPos(1, 3), GridHelper.GetMiddleCell([new(1, 1), new(1, 2), new(1, 3), new(1, 4), new(1, 5)]));
    }
}
