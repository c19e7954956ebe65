using static ProtocPacket.E_Stone_Effect;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>The board under the player's finger, and its playback of the server's records.</summary>
public sealed class BoardPlayTests : BattleTest
{
    const int Green = 1, Late = 9000;

    int sent;

    /// <summary>A weak team, so that no move ends the wave.</summary>
    public BoardPlayTests()
    {
        Begin(percent: 40);
        game.Pass(1);
        EventManager.AddEventListener(EventName.EVENT_MT_SEND_FIGHT_OPR, () => sent++);
    }

    /// <summary>Dragging the gem at 3,2 up completes a row of three.</summary>
    void LayMove() => LayBoard((2, 0, Green, TypeNone), (2, 1, Green, TypeNone), (3, 2, Green, TypeNone));

    [Fact]
    public void A_drag_that_lines_up_swaps_before_the_server_answers_and_ends_on_the_servers_board()
    {
        LayMove();
        var gem = Board.pGridMgr.GetCellItem(new(3, 2));
        gem.DoDrag(E_DragDirection.Up, false);
        Assert.True(Board.pIsDraging);
        Assert.False(Mgr.IsFree());

        Settle();
        Assert.Equal((1, 1), (sent, Mgr.pHeroTurn));
        AssertShowsServerBoard();
        AssertShowsServerUnits();
    }

    [Theory]
    [InlineData("swap 0,3 Right")]
    [InlineData("swap 0,3 Up")]
    [InlineData("swap 2,6 Right")]
    [InlineData("tap 2,3")]
    public void What_clears_nothing_is_not_sent_and_leaves_the_board_as_it_was(string touch)
    {
        LayMove();
        game.Do(touch);
        Settle();
        Assert.Equal(0, sent);
        AssertShowsServerBoard();
    }

    [Theory]
    [InlineData(44, 0)]
    [InlineData(47, 1)]
    public void A_drag_fires_once_it_has_gone_45_units(int units, int moves)
    {
        LayMove();
        var tile = Board.GetGrid(new(3, 2)).Node;
        var from = Camera.Of(tile).WorldToScreen(tile.ToWorld(default)) * GlobalManager.DesignWidth / Screen.Width;
        game.Do($"drag {from.X},{from.Y} 0,{units} 0.2");
        Assert.Equal(moves, sent);
    }

    [Theory]
    [InlineData(TypeBomb, 9)]
    [InlineData(TypeMagnet, 5)]
    [InlineData(TypeVrille, 5)]
    [InlineData(TypeColBomb, 5)]
    [InlineData(TypeRowBomb, 7)]
    public void A_tap_sets_a_special_gem_off_and_each_gem_it_takes_flies(E_Stone_Effect kind, int taken)
    {
        LayBoard((2, 3, Green, kind), (0, 0, Green, TypeNone), (0, 6, Green, TypeNone), (4, 1, Green, TypeNone), (4, 5, Green, TypeNone));
        game.Do("tap 2,3");
        game.Until(() => Mgr.pCurrentPlayAction is MTActionMatchDestroyStoneVo, "it goes off");
        int fewest = Board.pCellMgr.Count;
        for (int frame = 0; Mgr.pCurrentPlayAction is MTActionMatchDestroyStoneVo; frame++)
        {
            if (frame % 4 == 0) game.Shoot($"board-{kind}-{frame:00}");
            fewest = Board.pCellMgr.Count;
            game.Step();
        }
        Assert.Equal(35 - taken, fewest);
        Assert.True(Mgr.IsSelfStoneFlying());
        Settle();
        AssertShowsServerBoard();
        AssertShowsServerUnits();
    }

    [Fact]
    public void Special_gems_that_set_each_other_off_leap_to_a_higher_combo()
    {
        LayBoard([.. MTHelper.AllCells.Take(10).Select(static cell => (cell.x, cell.y, Green, TypeBomb))]);
        game.Do("tap 0,0\ntext ComboTitle 不错\ntext ComboCount 10连\nshot battle-combo-leap\ntext ComboTitle 传说");
    }

    [Fact]
    public void A_double_tap_that_closes_a_pop_up_sets_off_no_gem_below_it()
    {
        LayBoard((2, 3, Green, TypeBomb));
        var gem = Camera.PixelOf(Board.GetGrid(new(2, 3)).Node);
        string tap = $"drag {gem.X:0},{gem.Y:0} 0,0 0.05\nsleep 0.1\n";
        game.Do($"open MatchThreeBuffSkillUI\nsleep 1\n{tap}{tap}sleep 1");
        Assert.Equal((false, 0), (IsOpen(nameof(MatchThreeBuffSkillUI)), sent));
    }

    [Fact]
    public void A_gem_that_a_heros_buff_makes_is_seen_to_fly_in_from_him()
    {
        const int BombTrap = 13, Blue = 2;
        var (caster, cell) = (Mgr.pHeroMgr.GetHeroList()[0], new CellPos(4, 5));
        var made = new MTMatchOnceInfo();
        made.AddNewSpItem(cell, Blue, TypeBomb, BombTrap, caster.GetSMID());
        game.Pass(Board.pGridMgr.DoMatchAddNewStone(made) * .6f);
        game.Shoot("board-bomb-trap");
        var tail = GameNode.pEffectRoot.FindDeep($"GemTail{Blue}");
        float way = System.Numerics.Vector3.Distance(caster.Node.Position, Board.GetGrid(cell).Node.Position);
        Assert.InRange(System.Numerics.Vector3.Distance(caster.Node.Position, tail.Position), way / 2, way);
        game.Pass(.2f);
        Assert.False(tail.Active);
    }

    /// <summary>Such gems have flown nowhere from which their power could come.</summary>
    [Fact]
    public void Gems_whose_clearing_is_dropped_with_a_decided_battle_send_no_power_through_the_air()
    {
        LayMove();
        Board.pGridMgr.GetCellItem(new(3, 2)).DoDrag(E_DragDirection.Up, false);
        game.Until(() => MTDamageMgr.Instance.pActiveCount > 0, "the reply is read");
        Mgr.SetAlreadyPlayResult(true);
        Mgr.ClearActionList();
        game.Pass(.1f);
        Assert.Equal(0, Mgr.pBulletMgr.pActiveCount);
    }

    [Fact]
    public void The_hint_comes_after_a_while_and_shows_a_move_that_clears()
    {
        LayMove();
        game.Pass(2);
        Assert.Equal(E_DragDirection.None, Board.pHintDir);
        game.Pass(3);
        Assert.True(Board.IsMTDragCheck(Board.pHintPos, Board.pHintDir));
        game.Shoot("board-hint");

        game.Do("swap 3,2 Up");
        Assert.Equal(E_DragDirection.None, Board.pHintDir);
    }

    [Fact]
    public void The_hint_drags_a_bomb_from_the_edge_to_where_it_clears_more()
    {
        LayBoard((0, 3, 2, TypeBomb));
        game.Do("gm battle owner_full_power\nfree\nmove");
        Settle();
        Assert.Equal(9, OnServer(player => player.Battle.Session.ToSavedBattle().FightOprs[^1]).DestroyStonesRecord[0].DestroyStones.Count);
    }

    [Fact]
    public void A_board_that_has_drifted_from_the_servers_is_repaired_by_the_next_fall()
    {
        LayMove();
        OnServer(player => player.Battle.Session.SetStone(new(0, 6), new(Green, TypeBomb)));
        game.Do("swap 3,2 Up");
        Settle();
        Assert.Contains("宝石数据与 服务器不一致", Assert.Single(game.TakeProblems()));
        AssertShowsServerBoard();
    }

    [Fact]
    public void A_move_that_the_server_refuses_is_taken_back_and_the_board_becomes_the_servers()
    {
        LayMove();
        OnServer(player => player.Battle.Session.SetStone(new(2, 1), new(5, TypeNone)));
        game.Do("swap 3,2 Up\nsleep 0.5");
        Assert.True(Mgr.IsFree());
        Assert.Contains("宝石数据与 服务器不一致", Assert.Single(game.TakeProblems()));
        AssertShowsServerBoard();

        game.Do("gem 4,3 1 0\ngem 4,4 1 0\ngem 4,6 1 0\nswap 4,6 Left");
        Settle();
        Assert.Equal(1, Mgr.pHeroTurn);
        AssertShowsServerBoard();
    }

    [Fact]
    public void A_new_board_replaces_all_gems_and_bytes_that_are_no_board_change_nothing()
    {
        var next = new MTFullStoneDataVo();
        Mgr.pMatchHelper.InitPlayableElementMap(next, MTMatchHelper.AllElements);
        var broken = Google.Protobuf.ByteString.CopyFrom(1, 2, 3);
        Hear(GAME.G_SMFightOpr, new sm_fight_opr
        {
            OprCharId = UserDataModel.Instance.UID,
            StoneAllRefreshs =
            {
                new fight_refresh_all_grid { BaseRecord = new() { HappenTime = Late }, IsRefresh = true, AllStoneInfo = next.ToByteString() },
                new fight_refresh_all_grid { BaseRecord = new() { HappenTime = Late + 1 }, IsRefresh = true, AllStoneInfo = broken },
            },
            GravityMoveStones = { new fight_gravity_move_stone { BaseRecord = new() { HappenTime = Late + 2 }, AllStoneInfo = broken } },
        });
        Settle();
        Assert.Equal(2, game.TakeProblems().Count(problem => problem.Contains("棋盘数据异常")));
        Assert.Equal(MTHelper.AllCells.Select(next.GetCellInfo), MTHelper.AllCells.Select(pos => Board.GetGrid(pos).GetData()));
        Assert.True(next.IsSame(Proxy.pServerActionFullDataVo.GetFullStoneDataVo(true)));
        Assert.Equal(35, Board.pCellMgr.Count);
    }

    [Fact]
    public void Two_conversions_at_once_both_show_and_both_call_back_once()
    {
        int ends = 0;
        MTStoneDataVo first = new(new(0, 0), new(Green, TypeBomb)), second = new(new(4, 6), new(Green, TypeMagnet));
        Mgr.MTMatchStoneConvert(true, new([first], null), () => ends++);
        Mgr.MTMatchStoneConvert(true, new([second], null), () => ends++);
        Mgr.MTMatchStoneConvert(false, new([second], null), () => ends++);
        game.Pass(2);
        Assert.Equal(3, ends);
        Assert.Equal([first.pCellInfo, second.pCellInfo], [Board.GetGrid(first.pPos).GetData(), Board.GetGrid(second.pPos).GetData()]);
        Assert.Equal(35, Board.pCellMgr.Count);
    }

    [Fact]
    public void Every_place_on_the_board_belongs_to_its_cell_and_none_beyond_it()
    {
        var corner = new System.Numerics.Vector3(Mgr.MTMatchGetGridSize(true) * .49f, 0);
        foreach (var pos in MTHelper.AllCells)
        {
            var middle = Mgr.MTMatchGetWorldPosByCellCoord(true, pos);
            Assert.Equal(pos, Mgr.MTMatchGetCellCoordByWorldPos(true, middle + corner));
            Assert.Equal(pos, Mgr.MTMatchGetCellCoordByWorldPos(true, middle - corner));
        }
        Assert.Equal(CellPos.None, Mgr.MTMatchGetCellCoordByWorldPos(true, Mgr.MTMatchGetWorldPosByCellCoord(true, new(0, 6)) + corner * 1.1f));
    }
}
