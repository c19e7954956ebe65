namespace Yunfan.Game;

// What the board shows, one timeline for each purpose. Every playback calls back exactly once, unless the board is reset meanwhile.
public sealed partial class MTMatchMgr
{
    const float SwapTime = .25f, ResetTime = .2f, ConvertStayTime = 1;

    Tween _seqDrag, _seqPlateElementConvert, _seqCellReset, _seqCommonTimeWait, _seqReOrder;

    /// <summary>The swap that is on screen but not final yet; no direction while there is none.</summary>
    public CellPos pDragPos { get; private set; }
    public E_DragDirection pDragDir { get; private set; } = E_DragDirection.None;

    public bool pIsDraging => _seqDrag?.Running == true;
    public bool pReOrder => _seqReOrder?.Running == true;
    public bool pIsBusy => pIsDraging || _seqCommonTimeWait?.Running == true || _seqCellReset?.Running == true;

    // ---- Swaps ----

    /// <summary>Shows a swap, after taking back another one that is on screen. False when nothing has to move, or gems still move.</summary>
    /// <param name="back">The gems return at once: the swap clears nothing.</param>
    public bool PlayDrag(CellPos pos, E_DragDirection dir, bool back)
    {
        if (pIsDraging || !pGridMgr.IsPosValid(pos)) return false;
        if (pGridMgr.GetNeighbourGrid(pos, dir) is null) dir = E_DragDirection.None;
        var (shownPos, shownDir) = (pDragPos, pDragDir);
        (pDragPos, pDragDir) = (pos, dir);
        if (dir == shownDir && (pos == shownPos || dir == E_DragDirection.None)) return false;

        _seqCellReset?.Complete();
        var timeline = Tween.Sequence();
        _seqDrag = timeline;
        AppendSwap(timeline, shownPos, shownDir, crossed: false);
        if (!AppendSwap(timeline, pos, dir, crossed: true)) return true;
        pGridMgr.GetCellItem(pos).Node.SetLast();
        BattleSounds.Play(Basic.pSoundInfo.pMatchSwap);
        if (!back) return true;

        timeline.Then(() => BattleSounds.Play(Basic.pSoundInfo.pMatchError));
        AppendSwap(timeline, pos, dir, crossed: false);
        timeline.Then(() => pDragDir = E_DragDirection.None);
        return true;
    }

    /// <summary>Moves two neighbours to each other's cells, or home to their own.</summary>
    bool AppendSwap(Sequence timeline, CellPos pos, E_DragDirection dir, bool crossed)
    {
        var (gem, neighbour) = (pGridMgr.GetCellItem(pos), pGridMgr.GetNeighbourCellItem(pos, dir));
        if (!gem || !neighbour) return false;
        timeline.Append(gem.MoveToCell((crossed ? neighbour : gem).GetDstGrid(), SwapTime, Ease.OutCubic));
        timeline.Join(neighbour.MoveToCell((crossed ? gem : neighbour).GetDstGrid(), SwapTime, Ease.OutCubic));
        return true;
    }

    /// <summary>Makes the swap on screen final.</summary>
    public void DoDragSuc()
    {
        pGridMgr.SwapCell(pDragPos, pDragDir);
        pDragDir = E_DragDirection.None;
    }

    // ---- A pass ----

    public void PlayDestroyClearAndFly(MTClearedStones cleared, Action onEnd)
    {
        float specialTime = pGridMgr.MatchClearSpecialItem(cleared.pPass);
        Wait(pGridMgr.MatchClear_AutoDelayClear(specialTime, cleared), onEnd);
    }

    public void PlayNewStone(MTMatchOnceInfo pass, Action onEnd) => WaitIfAny(pGridMgr.DoMatchAddNewStone(pass), onEnd);
    public void PlayGravity(MTMatchOnceInfo pass, Action onEnd) => WaitIfAny(pGridMgr.DoMatchGravityMoveAndAddNewStone(pass), onEnd);

    void WaitIfAny(float seconds, Action onEnd)
    {
        if (seconds > 0) Wait(seconds, onEnd);
        else onEnd?.Invoke();
    }

    void Wait(float seconds, Action onEnd)
    {
        // Whoever still waits for the last playback must not wait for ever.
        _seqCommonTimeWait?.Complete();
        _seqCommonTimeWait = Tween.Call(seconds, onEnd);
    }

    /// <summary>Moves the gems that are off their cells back to them.</summary>
    public void CheckAndResetCellPos(Action onEnd)
    {
        _seqCellReset?.Complete();
        _seqDrag?.Kill();
        pDragDir = E_DragDirection.None;
        List<MTCellItem> astray = [.. pGridMgr.GetCellItems().Where(gem => !gem.IsOnCell())];
        if (astray.Count == 0)
        {
            onEnd?.Invoke();
            return;
        }
        var timeline = Tween.Sequence();
        foreach (var gem in astray) timeline.Join(gem.MoveToCell(gem.GetDstGrid(), ResetTime));
        _seqCellReset = timeline.SetUnscaled().OnComplete(onEnd);
    }

    // ---- Gems that become others ----

    /// <summary>False, after calling back, when there is nothing to convert.</summary>
    public bool DoStoneConvert(MTStoneConvertContext context, Action onEnd)
    {
        if (context?.pConvertList is not { Count: > 0 } converted)
        {
            onEnd?.Invoke();
            return false;
        }
        Trace("开始转化宝石", () => string.Concat(converted.Select(stone => $"【{stone.pPos}】")));
        _seqPlateElementConvert?.Complete();

        // The cells take their new gems at once, so that a clearing or a fall that follows closely finds them there.
        foreach (var (pos, gem) in converted)
        {
            if (gem.pElementID <= 0 || GetGrid(pos) is not { } cell) continue;
            float oldGemTime = cell.GetHasCellItem()?.PlayDisappearAndRecycle() ?? 0;
            pCellMgr.CreateNewItem(gem, cell).PlayShowTime(delay: oldGemTime);

            int ownEffect = MTConfig.Instance.GetElementConfig(gem.pElementID, true)?.pTableData.convertResID ?? 0;
            int effect = ownEffect > 0 && context.GetStoneConvertResID() >= 1 ? context.GetStoneConvertResID() : ownEffect;
            PlayEffect(effect, pos, Mgr.pBasicSortingOrder + Basic.pSortingOrderInfo.pCombinBasic);
        }
        BattleSounds.Play(Basic.pSoundInfo.pMatchNewSpecial);
        _seqPlateElementConvert = Tween.Call(MTCellItem.DisappearTime + ConvertStayTime, onEnd);
        return true;
    }

    /// <summary>All gems go, and those of this board come; without one, those of a board drawn here.</summary>
    public void ReOrderGameForce(MTFullStoneDataVo board)
    {
        _seqReOrder?.Kill();
        pDragDir = E_DragDirection.None;
        BattleSounds.Play(Basic.pSoundInfo.pMatchReOrder);
        _seqReOrder = Tween.Sequence().Wait(pCellMgr.ClearAllCellItem()).Then(Fill).Wait(MTCellMgr.FillTime).SetUnscaled();

        void Fill()
        {
            if (board != null) pCellMgr.InitElementMapByServer(board);
            else pCellMgr.InitElementMap(_contextBundle.pInitCellContext);
        }
    }

    // ---- Back to the server's board ----

    /// <summary>Gives every gem the look that the server's board has at its cell.</summary>
    public void ResetDataByServerData()
    {
        foreach (var pos in MTHelper.AllCells) TestRefreshCell(pos);
    }

    /// <summary>Stops what moves, and makes the gems on screen those of the server's board, each on its cell.</summary>
    public void CheckAndResetCellItemList()
    {
        StopTimelines();
        pGridMgr.CheckAndResetCellItemList();
    }

    /// <summary>Also drops the clearings that are still to come and the gems in the air.</summary>
    public void StopPlayback()
    {
        StopTimelines();
        pGridMgr.StopPlayback();
        pAtkFlyMgr.ClearFlyingProcDic();
    }

    void StopTimelines()
    {
        foreach (var timeline in (ReadOnlySpan<Tween>)[_seqDrag, _seqPlateElementConvert, _seqCellReset, _seqCommonTimeWait, _seqReOrder])
            timeline?.Kill();
        pDragDir = E_DragDirection.None;
    }
}
