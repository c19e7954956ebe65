namespace Yunfan.Game;

// Experiments on the board.
public sealed partial class DebugCommands
{
    const int MostTrialMoves = 100_000;

    /// <summary>What the elements stand for in the path test.</summary>
    const int Open = 1, OnPath = 2, Start = 3, Goal = 4, Wall = 5;

    static MTMatchMgr Board => Need(Battle.pRunning ? Battle.GetBoard(bSelfTurn: true) : null, "请先进入三消");

    [DebugCommand]
    static void MtElementConvert(int row, int column, int elementId, int specialType = 0)
    {
        var pos = new CellPos(row, column);
        Require(Board.pServerFullStoneDataVo.IsPosValid(pos), "没有这个格子");
        RequireElement(elementId);
        Battle.MTMatchStoneConvert(bSelfTurn: true, new([new(pos, new(elementId, SpecialType(specialType)))], null), null);
    }

    static E_Stone_Effect SpecialType(int number)
    {
        Require(number is >= 0 and <= (int)E_Stone_Effect.TypeRowBomb, "没有这种类型");
        return (E_Stone_Effect)number;
    }

    [DebugCommand]
    static void MtAllElementSwitchColor(int elementId)
    {
        RequireElement(elementId);
        Board.GMAllElementSwitchColor(elementId);
    }

    [DebugCommand] static void MtRandomChangeSpType(int specialType) => Board.GMRandomChangeSpType(SpecialType(specialType));

    /// <summary>Compares the gems on screen with the server's, and looks for a move.</summary>
    [DebugCommand]
    static string MtReadCheck()
    {
        var board = Board;
        var wrong = MTHelper.AllCells.Where(pos => board.GetGrid(pos).GetData() != board.pServerFullStoneDataVo.GetCellInfo(pos));
        var move = Battle.CheckNextMoveWithGridData(out var cell, out var dir) ? $"{cell} {dir}" : "无";
        return $"与服务器不一致的格子：【{string.Join(", ", wrong)}】可行的移动：{move}";
    }

    [DebugCommand] static string MtShowStatisticInfo() => Battle.pStatistics.Report();

    [DebugCommand]
    static string MtMatchStatistics(int times)
    {
        RequireCount(times, MostTrialMoves);
        return MatchStatistics.Simulate(times, new Random(SharedRandom.Range(0, int.MaxValue))).Report();
    }

    /// <summary>The first purple gem is the start, the first orange one the goal, and red ones are walls. The path found turns blue.</summary>
    [DebugCommand]
    static string FindPath(int throughTimes = 0)
    {
        Require(Battle.pRunning, "路径测试，请先进入三消");
        var board = Board;
        int ElementAt(CellPos pos) => board.GetGrid(pos).GetElementID();
        CellPos First(int element) => MTHelper.AllCells.FirstOrDefault(pos => ElementAt(pos) == element);
        var (start, goal) = (First(Start), First(Goal));

        var finder = new FindPathHelper();
        finder.SetWalkThroughData(Cells(static element => element is > 0 and not Wall), Cells(static _ => true));
        List<Vector2Int> path = [];
        bool isFound = finder.FindPath(new(start.x, start.y), new(goal.x, goal.y), path, throughTimes);
        foreach (var pos in MTHelper.AllCells.Where(pos => pos != start && pos != goal))
        {
            int element = path.Contains(new(pos.x, pos.y)) ? OnPath : ElementAt(pos) == Wall ? Wall : Open;
            if (element != ElementAt(pos)) board.GMSetStone(pos, new(element, E_Stone_Effect.TypeNone));
        }
        return isFound ? "路径测试：" + string.Concat(path.Select(static cell => $"({cell.x}, {cell.y}), ")) : "路径测试，未找到路径";

        Dictionary<Vector2Int, bool> Cells(Func<int, bool> test) =>
            MTHelper.AllCells.ToDictionary(static pos => new Vector2Int(pos.x, pos.y), pos => test(ElementAt(pos)));
    }
}
