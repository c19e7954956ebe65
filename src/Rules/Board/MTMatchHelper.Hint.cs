using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// Which move to make next.
public sealed partial class MTMatchHelper
{
    const int MaxElement = 15;

    /// <summary>What one possible move would clear and make in its first pass.</summary>
    sealed class MatchCheckData
    {
        public CellPos Pos;
        public E_DragDirection Dir;
        public int NewSpecialCount;
        public readonly List<(int Column, int Element)> Cleared = [];
    }

    readonly MTFullStoneDataVo _matchCheckDataFullStoneDataVo = new(), _simulatedBoard = new();
    readonly MTMatchOnceInfo _simulatedPass = new();
    readonly List<MatchCheckData> _matchCheckDataList = [];
    readonly Stack<MatchCheckData> _matchCheckDataPool = [];
    readonly CellSet[] _cellsOfColor = new CellSet[MaxElement + 1];
    int _matchCheckTwinColors;

    /// <summary>
    /// The first move of a fixed scan: the special gem of the highest kind, else a gem that one step brings into a line of three. False
    /// means that the board has no move left.
    /// </summary>
    public static bool CheckNextMove(MTFullStoneDataVo fullStoneDataVo, out CellPos outThatPos, out E_DragDirection outDir)
    {
        (outThatPos, outDir) = (default, E_DragDirection.None);
        var highest = E_Stone_Effect.TypeNone;
        for (int cell = 0; cell < MTFullStoneDataVo.CellCount; cell++)
        {
            if (fullStoneDataVo.TypeAt(cell) <= highest) continue;
            highest = fullStoneDataVo.TypeAt(cell);
            (outThatPos, outDir) = (CellSet.PosOf(cell), E_DragDirection.SpecClick);
        }
        if (highest > 0) return true;

        for (int cell = 0; cell < MTFullStoneDataVo.CellCount; cell++)
        {
            var pos = CellSet.PosOf(cell);
            int color = fullStoneDataVo.ColorAt(cell);
            for (var dir = E_DragDirection.Up; color > 0 && dir <= E_DragDirection.Right; dir++)
            {
                var next = MTHelper.Step(pos, dir);
                var afterNext = MTHelper.Step(next, dir);
                bool isPair = fullStoneDataVo.GetStoneColor(next) == color;
                if ((isPair || fullStoneDataVo.GetStoneColor(afterNext) == color)
                    && CheckPosToThatPos(fullStoneDataVo, color, dir, isPair, isPair ? afterNext : next, out outThatPos, out outDir)) return true;
            }
        }
        (outThatPos, outDir) = (default, E_DragDirection.None);
        return false;
    }

    /// <summary>Looks for a gem of the colour that can step onto a target from beside the line, or from beyond a pair.</summary>
    /// <param name="lineDir">The direction in which the target lies from the gem that the scan stands on.</param>
    static bool CheckPosToThatPos(MTFullStoneDataVo board, int elementID, E_DragDirection lineDir, bool isBeyondPair, CellPos target,
        out CellPos outThatPos, out E_DragDirection outDir)
    {
        (outThatPos, outDir) = (default, E_DragDirection.None);
        if (!board.IsPosValid(target)) return false;
        var firstSide = lineDir is E_DragDirection.Up or E_DragDirection.Down ? E_DragDirection.Left : E_DragDirection.Up;
        return TryThatPos(firstSide, out outThatPos, out outDir)
            || TryThatPos(firstSide + 1, out outThatPos, out outDir)
            || isBeyondPair && TryThatPos(lineDir, out outThatPos, out outDir);

        bool TryThatPos(E_DragDirection side, out CellPos that, out E_DragDirection dir)
        {
            that = MTHelper.Step(target, side);
            GetNeighbourDir(side, out dir);
            return board.GetStoneColor(that) == elementID;
        }
    }

    /// <summary>
    /// The move that deals the most damage to the enemies above the board; when no move lands more than one hit, the one that makes the
    /// most special gems.
    /// </summary>
    /// <param name="elementAtkDic">The heroes' summed attack by colour. A colour without heroes counts 1 for each gem.</param>
    /// <param name="colHPDic">The enemies' summed HP by column.</param>
    public bool CheckNextMoveIntelligence(MTFullStoneDataVo fullStoneDataVo, Dictionary<int, long> elementAtkDic,
        Dictionary<int, long> colHPDic, out CellPos hintPos, out E_DragDirection hintDir)
    {
        GenerateMatchCheckData(fullStoneDataVo);
        MatchCheckData best = null, makesMost = null;
        long bestDamage = -1;
        int mostHits = 0;
        foreach (var move in _matchCheckDataList)
        {
            long damage = CalculateTotalDamage(move.Cleared, elementAtkDic, colHPDic, out int validAtkTimes);
            if (damage > bestDamage) (best, bestDamage) = (move, damage);
            if (move.NewSpecialCount > (makesMost?.NewSpecialCount ?? 0)) makesMost = move;
            mostHits = Math.Max(mostHits, validAtkTimes);
        }
        var hint = mostHits > 1 ? best : makesMost ?? best;
        (hintPos, hintDir) = hint == null ? (default, E_DragDirection.None) : (hint.Pos, hint.Dir);
        return hint != null;
    }

    /// <summary>Tries every move on the board, unless it has just been done for the same board and rockets.</summary>
    void GenerateMatchCheckData(MTFullStoneDataVo fullStoneDataVo)
    {
        if (fullStoneDataVo == null) return;
        if (fullStoneDataVo.IsSame(_matchCheckDataFullStoneDataVo) && _matchCheckTwinColors == TwinRocketColors) return;
        _matchCheckDataFullStoneDataVo.CopyFrom(fullStoneDataVo);
        _matchCheckTwinColors = TwinRocketColors;
        _simulatedBoard.CopyFrom(fullStoneDataVo);
        foreach (var move in _matchCheckDataList) _matchCheckDataPool.Push(move);
        _matchCheckDataList.Clear();
        Array.Clear(_cellsOfColor);
        for (int cell = 0; cell < MTFullStoneDataVo.CellCount; cell++) _cellsOfColor[fullStoneDataVo.ColorAt(cell)].Add(cell);
        for (int r = 0; r < fullStoneDataVo.pMaxRow; r++)
            for (int c = 0; c < fullStoneDataVo.pMaxCol; c++)
            {
                CellPos pos = new(r, c), below = new(r + 1, c), right = new(r, c + 1);
                if (fullStoneDataVo.GetStoneType(pos) > 0) Simulate(pos, pos, E_DragDirection.SpecClick);
                if (fullStoneDataVo.IsPosValid(below)) SimulateSwap(pos, below, E_DragDirection.Down);
                if (fullStoneDataVo.IsPosValid(right)) SimulateSwap(pos, right, E_DragDirection.Right);
            }
    }

    void SimulateSwap(CellPos pos, CellPos other, E_DragDirection dir)
    {
        int from = CellSet.IndexOf(pos), to = CellSet.IndexOf(other);
        if (_simulatedBoard.TypeAt(from) == 0 && _simulatedBoard.TypeAt(to) == 0 && !CompletesLine(from, to) && !CompletesLine(to, from)) return;
        _simulatedBoard.SwapStone(pos, other);
        Simulate(pos, other, dir);
        _simulatedBoard.SwapStone(pos, other);
    }

    /// <summary>The swap check on colours alone: most swaps end here.</summary>
    bool CompletesLine(int from, int to)
    {
        int color = _simulatedBoard.ColorAt(from);
        var sameColor = _cellsOfColor[color];
        if (!sameColor.Contains(to)) sameColor.Remove(from);
        sameColor.Add(to);
        return color > 0 && sameColor.HasLineThrough(to);
    }

    void Simulate(CellPos pos, CellPos other, E_DragDirection dir)
    {
        _simulatedPass.Clear();
        foreach (var moved in (ReadOnlySpan<CellPos>)[other, pos])
            if (_simulatedBoard.GetStoneType(moved) > 0) _simulatedPass.AddClearData(moved, _simulatedBoard.GetCellInfo(moved));
        MatchThreeReadCheck_BindTeam(_simulatedBoard, default, _simulatedPass);
        MatchThreeReadCheck_SpecialClearCheck(_simulatedBoard, _simulatedPass, false);
        if (!_simulatedPass.IsEmpty()) AddClearDataToCache(pos, dir);
    }

    void AddClearDataToCache(CellPos pos, E_DragDirection dir)
    {
        if (!_matchCheckDataPool.TryPop(out var move)) move = new();
        (move.Pos, move.Dir, move.NewSpecialCount) = (pos, dir, _simulatedPass.pNewSpItemList.Count);
        move.Cleared.Clear();
        foreach (int cell in _simulatedPass.Cleared) move.Cleared.Add((cell % Columns, _simulatedBoard.ColorAt(cell)));
        _matchCheckDataList.Add(move);
    }

    /// <summary>The damage that a move's gems would do: in each column no more than the enemies there have HP.</summary>
    static long CalculateTotalDamage(List<(int Column, int Element)> cleared, Dictionary<int, long> elementAtkDic, Dictionary<int, long> colHPDic,
        out int validAtkTimes)
    {
        Span<long> damage = stackalloc long[Columns];
        Span<int> hits = stackalloc int[Columns];
        foreach (var (column, element) in cleared)
        {
            long attack = 1;
            if (elementAtkDic?.TryGetValue(element, out long heroes) == true)
            {
                attack = heroes;
                if (heroes > 0) hits[column]++;
            }
            damage[column] += attack;
        }
        long total = 0;
        validAtkTimes = 0;
        foreach (var (column, hp) in colHPDic)
        {
            total += Math.Min(damage[column], hp);
            if (hp > 0) validAtkTimes += hits[column];
        }
        return total;
    }
}
