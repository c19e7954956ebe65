namespace Yunfan.Game;

/// <summary>Makes and removes the gems of one board.</summary>
public sealed class MTCellMgr(MTMatchMgr board)
{
    /// <summary>A new board grows in as a wave from its corner; seconds from one diagonal to the next.</summary>
    const float WaveStep = .02f;

    /// <summary>Seconds until a new board stands.</summary>
    public const float FillTime = MTCellItem.ShowTime + WaveStep * (DEFAULT_MT_MAX_ROW + DEFAULT_MT_MAX_COL - 2);

    /// <summary>All gems on screen, also those that are shrinking away.</summary>
    readonly List<MTCellItem> gems = [];

    public int Count => gems.Count;

    public void GameEnd()
    {
        foreach (var gem in gems.ToArray()) gem.Release();
    }

    public void InitElementMapByServer(MTFullStoneDataVo snapshot)
    {
        foreach (var pos in MTHelper.AllCells) CreateNewItem(snapshot.GetCellInfo(pos), board.GetGrid(pos)).PlayShowTime(WaveStep * (pos.x + pos.y));
    }

    /// <summary>Fills the board with gems that the server knows nothing of.</summary>
    public void InitElementMap(MTInitCellContext colors)
    {
        var drawn = new MTFullStoneDataVo();
        MTMgr.Instance.pMatchHelper.InitElementMap(
            drawn, board.pMaxRow, board.pMaxColumn, colors.pInitElementRangeList, colors.GetInitConfigElementID);
        InitElementMapByServer(drawn);
    }

    /// <summary>A new gem that lies on this cell.</summary>
    public MTCellItem CreateNewItem(MTCellInfo data, MTGridItem cell)
    {
        var gem = board.pArea.GetCellItemFromPool();
        gems.Add(gem);
        gem.Init(board, data, cell);
        return gem;
    }

    /// <summary>The gem of this cell bursts.</summary>
    public void MatchClearItem(CellPos pos, MTCellInfo data)
    {
        board.pGridMgr.GetCellItem(pos)?.Release();
        if (MTConfig.Instance.GetElementConfig(data.pElementID, true) is not { } element) return;
        int order = MTMgr.Instance.pBasicSortingOrder + MTConfig.Instance.pBasicConfig.pSortingOrderInfo.pCombinBasic;
        board.PlayEffect(element.pTableData.combineEffectResID, pos, order);
    }

    /// <summary>All gems shrink away. Returns how long that takes.</summary>
    public float ClearAllCellItem()
    {
        foreach (var gem in gems) gem.PlayDisappearAndRecycle();
        return gems.Count > 0 ? MTCellItem.DisappearTime : 0;
    }

    public void CellUpdateUI()
    {
        foreach (var gem in gems) gem.UpdateUI();
    }

    /// <summary>Removes the gems whose cell another gem has taken.</summary>
    internal void ReleaseDisplaced()
    {
        foreach (var gem in gems.FindAll(gem => gem.GetDstGrid() is { } cell && !ReferenceEquals(cell.GetHasCellItem(), gem))) gem.Release();
    }

    internal void OnReleased(MTCellItem gem)
    {
        gems.Remove(gem);
        board.pArea.Save(gem);
    }
}
