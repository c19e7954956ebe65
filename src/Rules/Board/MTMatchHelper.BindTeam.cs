using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// Lines and the special gems that their shapes make.
public sealed partial class MTMatchHelper
{
    /// <summary>Two runs of three fit into a row, one into a column.</summary>
    const int MaxRuns = Rows * (Columns / 3) + Columns * (Rows / 3);

    readonly MTMatchBindTeam[] _bindTeamPool = [.. Enumerable.Range(0, MaxRuns).Select(_ => new MTMatchBindTeam())];
    readonly List<MTMatchBindTeam> _matchBindTeamList = new(MaxRuns);
    readonly List<int> _removedPointList = [];
    CellSet _matchBindCrossPointSet, _matchBindDeadPointSet;

    /// <summary>Finds the lines of three or more, records their cells as cleared and the special gems they make.</summary>
    /// <param name="expectNewItemPosSet">Cells on which a new special gem is made rather than on the first cell of its shape.</param>
    void MatchThreeReadCheck_BindTeam(MTFullStoneDataVo board, CellSet expectNewItemPosSet, MTMatchOnceInfo matchInfo)
    {
        FindRuns(board);
        if (_matchBindTeamList.Count == 0) return;
        _matchBindCrossPointSet = _matchBindDeadPointSet = default;
        foreach (var run in _matchBindTeamList) MatchBindTeamCheck_AddClearItem(board, run, matchInfo);

        // Each rule uses up its cells: the order decides which special gem a shape makes.
        MatchBindTeamCheck_CheckMagnet(expectNewItemPosSet, matchInfo);
        if (!_matchBindCrossPointSet.IsEmpty)
        {
            MatchBindTeamCheck_CheckCross(E_CrossPointMode.middle, E_CrossPointMode.middle, E_Stone_Effect.TypeBomb, expectNewItemPosSet, matchInfo);
            MatchBindTeamCheck_CheckCross(E_CrossPointMode.middle, E_CrossPointMode.side, E_Stone_Effect.TypeVrille, expectNewItemPosSet, matchInfo);
            MatchBindTeamCheck_CheckCross(E_CrossPointMode.side, E_CrossPointMode.side, E_Stone_Effect.TypeBomb, expectNewItemPosSet, matchInfo);
        }
        MatchBindTeamCheck_CheckMonkey(expectNewItemPosSet, matchInfo);
    }

    /// <summary>All horizontal runs row by row, then all vertical runs column by column.</summary>
    void FindRuns(MTFullStoneDataVo board)
    {
        _matchBindTeamList.Clear();
        for (int row = 0; row < Rows; row++) FindRuns(board, false, row * Columns, Columns, 1);
        for (int column = 0; column < Columns; column++) FindRuns(board, true, column, Rows, Columns);
    }

    void FindRuns(MTFullStoneDataVo board, bool vert, int first, int length, int step)
    {
        for (int begin = 0, end; begin < length - 2; begin = end)
        {
            int color = board.ColorAt(first + begin * step);
            for (end = begin + 1; end < length && board.ColorAt(first + end * step) == color; end++) { }
            if (end - begin < 3 || color == 0) continue;
            var run = _bindTeamPool[_matchBindTeamList.Count];
            run.SetData(color, vert, first + begin * step, end - begin);
            _matchBindTeamList.Add(run);
        }
    }

    /// <summary>A cell that an earlier run, or the move itself, has cleared already is a crossing.</summary>
    void MatchBindTeamCheck_AddClearItem(MTFullStoneDataVo board, MTMatchBindTeam run, MTMatchOnceInfo matchInfo)
    {
        foreach (int cell in run.Cells)
        {
            var pos = CellSet.PosOf(cell);
            var data = matchInfo.GetClearDataVo(pos);
            if (data != null) _matchBindCrossPointSet.Add(cell);
            else data = matchInfo.AddClearData(pos, board.CellInfoAt(cell));
            data.pIsClassicMatch = true;
        }
    }

    /// <summary>A run of five makes a magnet. A longer one gives up the five cells that cost the fewest crossings.</summary>
    void MatchBindTeamCheck_CheckMagnet(CellSet expected, MTMatchOnceInfo matchInfo)
    {
        for (int i = _matchBindTeamList.Count - 1; i >= 0; i--)
        {
            var run = _matchBindTeamList[i];
            if (run.Cells.Count < 5) continue;
            var used = run.Cells;
            if (run.Cells.Count > 5 && !(run.Cells & _matchBindCrossPointSet).IsEmpty) used = LeastCrossedFive(run.Cells);
            else _matchBindTeamList.RemoveAt(i);
            _matchBindDeadPointSet |= used & _matchBindCrossPointSet;
            run.Cells -= used;
            AddNewSpItem(matchInfo, GetExpectPos(used, expected), run, E_Stone_Effect.TypeMagnet);
        }
    }

    /// <summary>Only a row is longer than five cells, so the cells of a window follow each other.</summary>
    CellSet LeastCrossedFive(CellSet run)
    {
        CellSet best = default;
        for (int i = 0, fewest = int.MaxValue; i <= run.Count - 5; i++)
        {
            var window = new CellSet(0b11111UL << (run.First + i));
            int crossings = (window & _matchBindCrossPointSet).Count;
            if (crossings < fewest) (best, fewest) = (window, crossings);
        }
        return best;
    }

    /// <summary>Two runs that cross make a special gem; which one, depends on how the crossing lies in each of them.</summary>
    void MatchBindTeamCheck_CheckCross(E_CrossPointMode one, E_CrossPointMode other, E_Stone_Effect made, CellSet expected,
        MTMatchOnceInfo matchInfo)
    {
        for (int i = _matchBindTeamList.Count - 1; i >= 0; i--)
        {
            var run = _matchBindTeamList[i];
            foreach (int cross in run.Cells & _matchBindCrossPointSet)
            {
                if (_matchBindDeadPointSet.Contains(cross) || GetCrossTeam(run, cross) is not { } crossing) continue;
                var a = run.GetCrossPointMode(cross, _matchBindDeadPointSet);
                var b = crossing.GetCrossPointMode(cross, _matchBindDeadPointSet);
                if ((a, b) != (one, other) && (a, b) != (other, one)) continue;
                _removedPointList.Clear();
                run.RemovePointByCrossPoint(cross, ref _matchBindDeadPointSet, _removedPointList);
                crossing.RemovePointByCrossPoint(cross, ref _matchBindDeadPointSet, _removedPointList);
                AddNewSpItem(matchInfo, GetExpectPos(_removedPointList, expected), run, made);
            }
        }
    }

    /// <summary>A run of four that no other shape has touched makes a rocket, which flies across the run.</summary>
    void MatchBindTeamCheck_CheckMonkey(CellSet expected, MTMatchOnceInfo matchInfo)
    {
        for (int i = _matchBindTeamList.Count - 1; i >= 0; i--)
        {
            var run = _matchBindTeamList[i];
            if (run.Cells.Count > 3 && (run.Cells & _matchBindDeadPointSet).IsEmpty)
                AddNewSpItem(matchInfo, GetExpectPos(run.Cells, expected), run, run.pVert ? E_Stone_Effect.TypeRowBomb : E_Stone_Effect.TypeColBomb);
        }
    }

    MTMatchBindTeam GetCrossTeam(MTMatchBindTeam self, int crossPoint)
    {
        foreach (var run in _matchBindTeamList)
            if (run != self && run.Cells.Contains(crossPoint)) return run;
        return null;
    }

    static int GetExpectPos(CellSet cells, CellSet expected) => (cells & expected) is { IsEmpty: false } wanted ? wanted.First : cells.First;

    static int GetExpectPos(List<int> cells, CellSet expected)
    {
        foreach (int cell in cells)
            if (expected.Contains(cell)) return cell;
        return cells[0];
    }

    static void AddNewSpItem(MTMatchOnceInfo matchInfo, int cell, MTMatchBindTeam run, E_Stone_Effect made) =>
        matchInfo.AddNewSpItem(CellSet.PosOf(cell), run.pElementID, made, 0, 0);
}
