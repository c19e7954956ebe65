using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>The base of the tests that play a battle on screen. The player stands in his city.</summary>
public abstract class BattleTest : PlayTest
{
    protected const int FirstIsland = 1011, BossIsland = 1016;

    protected BattleTest() => game.EnterCity();

    protected static MTMgr Mgr => MTMgr.Instance;
    protected static MTSystem Proxy => MTSystem.Instance;
    protected static MTMatchMgr Board => Mgr.GetBoard(true);

    protected BattleSession Session => OnServer(player => player.Battle?.Session ?? player.LastBattle);

    /// <summary>A tester's battle, until the player may move.</summary>
    /// <param name="percent">The team's power against the dungeon's.</param>
    protected void Begin(int dungeon = FirstIsland, int percent = 100, E_Fight_Type type = E_Fight_Type.FightFightIsland) =>
        game.Do($"gm battle begin {dungeon} {(int)type} {percent}\nfree");

    /// <summary>Cuts the connection and waits until the game has found the server again.</summary>
    protected void CutConnection()
    {
        game.Expect("connect error");
        game.Do("cut\nwait ReConnectUI\nsleep 0.2\nshot battle-cut\ngone ReConnectUI 60\nsleep 0.5");
    }

    /// <summary>Makes moves until this is true on the server, and cuts the connection before the game hears of the last one.</summary>
    protected void LoseTheMoveThatBrings(Func<bool> goal)
    {
        var hear = NetManager.Instance.recvDelegate;
        while (true)
        {
            List<byte[]> held = [];
            NetManager.Instance.recvDelegate = held.Add;
            game.Do("move\nsleep 0.1");
            NetManager.Instance.recvDelegate = hear;
            if (goal()) break;
            held.ForEach(hear.Invoke);
        }
        CutConnection();
    }

    /// <summary>Fills the board with colours 2 to 5 so that nothing lines up, and lays these gems over them.</summary>
    protected void LayBoard(params (int Row, int Column, int Color, E_Stone_Effect Kind)[] gems)
    {
        foreach (var pos in MTHelper.AllCells) Board.GMSetStone(pos, new(2 + (pos.y + 2 * pos.x) % 4, E_Stone_Effect.TypeNone));
        foreach (var (row, column, color, kind) in gems) Board.GMSetStone(new(row, column), new(color, kind));
        game.Step();
    }

    /// <summary>Until all is played and has landed.</summary>
    protected void Settle()
    {
        game.Do("free");
        game.Until(() => !Mgr.pIsPlaying && MTDamageMgr.Instance.pActiveCount == 0, "all damage is shown");
        game.Pass(.5f);
    }

    /// <summary>The screen shows the server's board: one gem of full size on each cell, and no other.</summary>
    protected void AssertShowsServerBoard()
    {
        var server = Session.ReEnter([]).Owners.StoneResult.ToBoard();
        Assert.Equal(MTHelper.AllCells.Select(server.GetCellInfo), MTHelper.AllCells.Select(pos => Board.GetGrid(pos).GetData()));
        Assert.Equal(DEFAULT_MT_MAX_ROW * DEFAULT_MT_MAX_COL, Board.pCellMgr.Count);
        Assert.All(Board.pGridMgr.GetCellItems(), gem => Assert.True(gem.IsOnCell() && gem.Node.LocalScale.X == 1));
    }

    /// <summary>The units' health on screen is the server's.</summary>
    protected void AssertShowsServerUnits()
    {
        var server = Session.ReEnter([]);
        var living = server.Owners.Fighters.Concat(server.Enemys.Fighters).Select(unit => unit.BaseBody).Where(body => body.CurHp > 0);
        var shown = Mgr.GetAllEntityList().Where(unit => !unit.IsDead());
        Assert.Equal(living.Select(body => (body.Id, body.CurHp)).Order(), shown.Select(unit => (unit.GetSMID(), unit.GetHP())).Order());
    }
}
