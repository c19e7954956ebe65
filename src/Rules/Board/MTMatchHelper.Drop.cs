namespace Yunfan.Rules;

// Gravity and refill.
public sealed partial class MTMatchHelper
{
    /// <summary>
    /// Ends a pass: empties the cleared cells, places the new special gems, lets every column settle and fills it up from beyond the
    /// opposite edge.
    /// </summary>
    /// <param name="bDown">Gems settle towards the last row instead of row 0.</param>
    /// <param name="getNewElementIDDelegate">Colours of the gems that enter; without it all are green.</param>
    public void MatchThreeDrop_Impl(MTFullStoneDataVo fullStoneDataVo, bool bDown, GetNewElementIDDelegate getNewElementIDDelegate,
        MTMatchOnceInfo matchInfo)
    {
        foreach (int cell in matchInfo.Cleared) fullStoneDataVo.SetColorAt(cell, 0);
        var madeHere = PlaceNewSpecialGems(fullStoneDataVo, matchInfo);

        // Rows count from the side on which the gems settle, so that both directions are one walk.
        int RowOf(int depth) => bDown ? Rows - 1 - depth : depth;
        Span<int> firstFree = stackalloc int[Columns];
        Span<int> restOf = stackalloc int[MTFullStoneDataVo.CellCount];
        for (int column = 0; column < Columns; column++)
        {
            int free = 0;
            for (int depth = 0; depth < Rows; depth++)
            {
                int row = RowOf(depth), cell = row * Columns + column;
                int color = fullStoneDataVo.ColorAt(cell);
                if (color == 0) continue;
                int rest = RowOf(free++);
                restOf[cell] = rest;
                if (rest == row) continue;
                if (!madeHere.Contains(cell)) matchInfo.AddDropInfo(column, row, rest);
                fullStoneDataVo.SetAt(rest * Columns + column, color, fullStoneDataVo.TypeAt(cell));
                fullStoneDataVo.SetColorAt(cell, 0);
            }
            firstFree[column] = free;
        }

        foreach (var made in matchInfo.pNewSpItemList)
            if (madeHere.Contains(CellSet.IndexOf(made.pPos)))
                matchInfo.AddNewDrop(made.pPos.x, made.pPos.y, restOf[CellSet.IndexOf(made.pPos)], made.pCellInfo);

        for (int column = 0; column < Columns; column++)
            for (int depth = firstFree[column], entered = 0; depth < Rows; depth++, entered++)
            {
                int row = RowOf(depth), color = getNewElementIDDelegate?.Invoke() ?? 1;
                matchInfo.AddNewDrop(bDown ? -1 - entered : Rows + entered, column, row, new(color, E_Stone_Effect.TypeNone));
                fullStoneDataVo.SetAt(row * Columns + column, color, E_Stone_Effect.TypeNone);
            }
    }

    /// <summary>Returns the cells that got one; a cell that still holds a gem gets none.</summary>
    static CellSet PlaceNewSpecialGems(MTFullStoneDataVo board, MTMatchOnceInfo matchInfo)
    {
        CellSet placed = default;
        foreach (var made in matchInfo.pNewSpItemList)
        {
            int cell = CellSet.IndexOf(made.pPos);
            if (board.ColorAt(cell) > 0) continue;
            board.SetAt(cell, made.pCellInfo.pElementID, made.pCellInfo.pSpecialType);
            placed.Add(cell);
        }
        return placed;
    }
}
