using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>Gives the colour of one gem that enters the board.</summary>
public delegate int GetNewElementIDDelegate();

/// <summary>Gives a fixed gem for one cell of a new board, or false when the cell is to be drawn.</summary>
public delegate bool GetInitElementIDDelegate(int row, int column, out MTCellInfo cellInfo);

/// <summary>
/// The rules of the match-three board, on snapshots only. The client checks a drag and looks for hints with them, the battle session
/// plays whole moves. They keep scratch memory between calls: every thread needs an instance of its own.
/// </summary>
public sealed partial class MTMatchHelper(Random random)
{
    /// <summary>A chain that would not settle ends here.</summary>
    const int MaxPasses = 50;
    const int Rows = DEFAULT_MT_MAX_ROW, Columns = DEFAULT_MT_MAX_COL;

    readonly MTFullStoneDataVo _preForceCheckFullStoneVo = new();

    /// <summary>
    /// Plays a drag: swaps the two cells and adds one record for each pass to the context. The board ends as it comes to rest. A drag
    /// that clears nothing changes nothing. A drag over the edge moves no other gem, but a special gem that is dragged there fires.
    /// </summary>
    /// <param name="bDown">Gems settle towards the last row instead of row 0.</param>
    /// <param name="elementList">The colours of the gems that enter.</param>
    public void CheckMatchThree(MTFullStoneDataVo fullStoneDataVo, MTMatchThreeContext matchCtx, bool bDown, IReadOnlyList<int> elementList,
        CellPos pos, E_DragDirection dragDir)
    {
        var other = MTHelper.Step(pos, dragDir);
        other = new(Math.Clamp(other.x, 0, Rows), Math.Clamp(other.y, 0, Columns));
        CheckMatchThree(fullStoneDataVo, matchCtx, bDown, () => elementList[random.Next(elementList.Count)], pos, other);
    }

    /// <summary>Plays the swap of two cells. A click on a special gem is its swap with itself.</summary>
    public void CheckMatchThree(MTFullStoneDataVo fullStoneDataVo, MTMatchThreeContext matchCtx, bool bDown,
        GetNewElementIDDelegate getNewElementIDDelegate, CellPos beginPos, CellPos endPos)
    {
        if (!MatchThreeReadCheck_PreForceCheck(fullStoneDataVo, beginPos, endPos)) return;
        fullStoneDataVo.SwapStone(beginPos, endPos);
        var first = matchCtx.TakePass();
        CellSet swapped = default;
        foreach (var pos in (ReadOnlySpan<CellPos>)[beginPos, endPos])
        {
            if (!fullStoneDataVo.IsPosValid(pos)) continue;
            swapped.Add(CellSet.IndexOf(pos));
            if (fullStoneDataVo.GetStoneType(pos) > 0) FireMoved(first, pos, fullStoneDataVo.GetCellInfo(pos));
        }
        RunPasses(fullStoneDataVo, matchCtx, bDown, getNewElementIDDelegate, first, swapped);
    }

    /// <summary>Clears the given cells as a skill does, and plays what follows from it. Every special gem among them fires.</summary>
    public void ClearCells(MTFullStoneDataVo fullStoneDataVo, MTMatchThreeContext matchCtx, bool bDown,
        GetNewElementIDDelegate getNewElementIDDelegate, IEnumerable<CellPos> cells)
    {
        var first = matchCtx.TakePass();
        foreach (var pos in cells) first.AddClearData(pos, fullStoneDataVo.GetCellInfo(pos));
        RunPasses(fullStoneDataVo, matchCtx, bDown, getNewElementIDDelegate, first, default);
    }

    /// <summary>A special gem that takes part in a move fires where it lands, with a line or without.</summary>
    static void FireMoved(MTMatchOnceInfo pass, CellPos pos, MTCellInfo info) => pass.AddClearData(pos, info)?.AddSPTrigger(pos, info);

    void RunPasses(MTFullStoneDataVo board, MTMatchThreeContext matchCtx, bool bDown, GetNewElementIDDelegate getNewElementID,
        MTMatchOnceInfo pass, CellSet expectNewItemPosSet)
    {
        for (int i = 0; i < MaxPasses; i++)
        {
            pass.pIndex = i;
            MatchThreeReadCheck_BindTeam(board, expectNewItemPosSet, pass);
            MatchThreeReadCheck_SpecialClearCheck(board, pass, false);
            matchCtx.BeforeDrop?.Invoke(pass);
            MatchThreeDrop_Impl(board, bDown, getNewElementID, pass);
            pass.SetOnceEndFullStoneData(board);
            if (pass.IsEmpty()) break;
            matchCtx.AddMatchInfo(pass);
            pass = matchCtx.TakePass();
            expectNewItemPosSet = default;     // only the first pass knows a gem that the player moved
        }
        matchCtx.GiveBack(pass);
    }

    /// <summary>One step in a direction; the cell itself where the step would leave the board.</summary>
    public static CellPos GetNeighbourPos(CellPos pos, E_DragDirection dir, int maxRow, int maxCol)
    {
        var next = MTHelper.Step(pos, dir);
        return next.x >= 0 && next.x < maxRow && next.y >= 0 && next.y < maxCol ? next : pos;
    }

    /// <summary>The opposite direction; false for a value that is no direction.</summary>
    public static bool GetNeighbourDir(E_DragDirection dir, out E_DragDirection outDir)
    {
        bool isDirection = dir is >= E_DragDirection.Begin and < E_DragDirection.End;
        outDir = isDirection ? dir ^ (E_DragDirection)1 : dir;
        return isDirection;
    }

    /// <summary>Whether a swap would clear anything: a special gem takes part, or one of the two gems completes a line.</summary>
    public bool MatchThreeReadCheck_PreForceCheck(MTFullStoneDataVo fullStoneDataVo, CellPos pos1, CellPos pos2)
    {
        if (fullStoneDataVo == null) return false;
        _preForceCheckFullStoneVo.CopyFrom(fullStoneDataVo);
        _preForceCheckFullStoneVo.SwapStone(pos1, pos2);
        return MatchThreeReadCheck_PreForceCheck(_preForceCheckFullStoneVo, pos1)
            || MatchThreeReadCheck_PreForceCheck(_preForceCheckFullStoneVo, pos2);
    }

    /// <summary>Whether the gem of a cell would clear as it lies.</summary>
    public static bool MatchThreeReadCheck_PreForceCheck(MTFullStoneDataVo fullStoneDataVo, CellPos pos)
    {
        if (fullStoneDataVo.GetStoneType(pos) > 0) return true;
        int color = fullStoneDataVo.GetStoneColor(pos);
        if (color <= 0) return false;
        CellSet sameColor = default;
        for (int cell = 0; cell < MTFullStoneDataVo.CellCount; cell++)
            if (fullStoneDataVo.ColorAt(cell) == color) sameColor.Add(cell);
        return sameColor.HasLineThrough(CellSet.IndexOf(pos));
    }
}
