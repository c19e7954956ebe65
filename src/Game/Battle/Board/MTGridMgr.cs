namespace Yunfan.Game;

/// <summary>Finds the tiles and gems of one board, and plays clearings, falls and refills on them.</summary>
public sealed partial class MTGridMgr(MTMatchMgr board)
{
    static MTMgr Mgr => MTMgr.Instance;
    static MTBasicConfigVo.TimeInfo Times => MTConfig.Instance.pBasicConfig.pTimeInfo;
    static MTBasicConfigVo.UISortingOrderInfo Orders => MTConfig.Instance.pBasicConfig.pSortingOrderInfo;
    static MTBasicConfigVo.SoundInfo Sounds => MTConfig.Instance.pBasicConfig.pSoundInfo;

    // All look-ups answer null off the board, and on a cell without a gem.

    public bool IsPosValid(CellPos pos) => GetGrid(pos) is not null;
    public MTGridItem GetGrid(CellPos pos) => board.pArea.GetGridItem(pos);
    public MTCellItem GetCellItem(CellPos pos) => GetGrid(pos)?.GetHasCellItem();
    public MTGridItem GetNeighbourGrid(CellPos pos, E_DragDirection dir) => MTHelper.IsSwap(dir) ? GetGrid(MTHelper.Step(pos, dir)) : null;
    public MTCellItem GetNeighbourCellItem(CellPos pos, E_DragDirection dir) => GetNeighbourGrid(pos, dir)?.GetHasCellItem();

    /// <summary>The gems that have a cell, row by row.</summary>
    public IEnumerable<MTCellItem> GetCellItems() => MTHelper.AllCells.Select(GetCellItem).Where(gem => gem);

    /// <summary>Two neighbours exchange their cells. Their places on screen are the swap's business.</summary>
    public void SwapCell(CellPos pos, E_DragDirection dir)
    {
        var (gem, neighbour) = (GetCellItem(pos), GetNeighbourCellItem(pos, dir));
        if (!gem || !neighbour) return;
        gem.SetDstGrid(neighbour.GetDstGrid());
        neighbour.SetDstGrid(GetGrid(pos));
    }
}
