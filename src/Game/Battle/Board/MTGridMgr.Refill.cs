using System.Text;

namespace Yunfan.Game;

// After a clearing: new special gems, the fall, the refill; and the repair of a board that shows something else than it should.
public sealed partial class MTGridMgr
{
    /// <summary>Places the pass's new special gems, and returns the seconds until those that fly in from a unit have landed.</summary>
    public float DoMatchAddNewStone(MTMatchOnceInfo pass)
    {
        float longest = 0;
        bool movesOn = false;
        foreach (var made in pass.pNewSpItemList)
        {
            var cell = GetGrid(made.pPos);
            cell.GetHasCellItem()?.PlayDisappearAndRecycle();
            var gem = board.pCellMgr.CreateNewItem(made.pCellInfo, cell);
            float flightTime = FlyInFromCaster(made);
            gem.PlayBirth(flightTime);
            longest = MathF.Max(longest, flightTime);
            movesOn |= flightTime > 0 && pass.IsStoneMoved(made.pPos);
        }
        if (pass.pNewSpItemList.Count > 0) After(longest, () => BattleSounds.Play(Sounds.pMatchNewSpecial));
        return movesOn ? longest + Times.pNewItemSPGravityInStay : longest;
    }

    /// <summary>Seconds of the flight from the unit whose buff made the gem; 0 when nothing flies.</summary>
    float FlyInFromCaster(MTNewCellInfo made)
    {
        bool flies = made.pBuffEffectID >= 1 && TableDataManager.GetById<TableMTBuffEffect>(made.pBuffEffectID, false)?.newSpItemFlyEffect == true;
        int flyID = MTConfig.Instance.GetElementConfig(made.pCellInfo.pElementID, true)?.pTableData.spFlyID ?? 0;
        if (!flies || flyID < 1 || Mgr.GetEntityBySMID(made.pCasterSMID) is not { } caster) return 0;

        int order = Mgr.pBasicSortingOrder + Orders.pFlyItemSPIn;
        int tailRes = MTConfig.Instance.GetElementConfig(made.pCellInfo.pElementID).pTableData.tailEffectResID;
        // An effect that the wish itself names by its resource stays with the caster.
        var carrier = ZOFlyQuickMoveVo.Get();
        carrier.pTsf.Position = caster.Node.Position;
        long tail = board.AttachEffect(tailRes, carrier.pTsf, order);
        var picture = new Node("FlyingGem", carrier.pTsf) { Layer = LayerManager.UI };
        picture.AddBox().Size = board.GetGrid(made.pPos).Node.Box.Size;
        picture.Add<Image>().Sprite = MTCellItem.IconOf(made.pCellInfo);
        picture.SortAt(order + 1);      // over the blunt end of its tail
        var wish = ZOFlyQuickContext.Get().SetData(carrier, board.pArea.GetWorldPosByCellCoord(made.pPos));
        wish.pEndCallback = () =>
        {
            BattleEffects.Stop(ref tail);
            picture.Destroy();
        };
        float seconds = ZOFlyMgr.Instance.FlyByID(flyID, out _, order, wish)?.GetLastEndTime() ?? 0;
        wish.Release();
        return seconds;
    }

    /// <summary>Sets all gems of the pass on their way, and returns the seconds until the last has landed.</summary>
    public float DoMatchGravityMoveAndAddNewStone(MTMatchOnceInfo pass)
    {
        MTMatchMgr.Trace("开始重力移动", () => new StringBuilder("</color>\n<color=#00FF00>").AppendBoard(pass.pOnceEndFullStoneData).ToString());
        float longest = 0;
        foreach (var drop in pass.pDropInfoList)
        {
            if (GetCellItem(drop.pOriPos) is not { } gem) continue;
            gem.SetDstGrid(GetGrid(drop.pDstPos));
            Fall(gem, drop.pDropLen);
        }
        foreach (var drop in pass.pNewDropList)
        {
            var gem = board.pCellMgr.CreateNewItem(drop.pCellInfo, GetGrid(new(drop.pDstRow, drop.pPos.y)));
            gem.Node.LocalPosition = board.pArea.GetGemPlace(drop.pPos);
            Fall(gem, drop.pDropLen);
        }
        return longest;

        void Fall(MTCellItem gem, int rows)
        {
            float seconds = Times.pNewItemFlyOneCellTime * rows;
            gem.DoPosMove(seconds);
            longest = MathF.Max(longest, seconds);
        }
    }

    /// <summary>Leaves exactly one gem on each cell: the one that the server's board has there.</summary>
    public void CheckAndResetCellItemList()
    {
        board.pCellMgr.ReleaseDisplaced();
        foreach (var pos in MTHelper.AllCells)
        {
            var wanted = board.pServerFullStoneDataVo.GetCellInfo(pos);
            var gem = GetCellItem(pos) ?? board.pCellMgr.CreateNewItem(wanted, GetGrid(pos));
            if (gem.GetData() with { pElementEffect = 0 } != wanted) gem.TestRefreshData(wanted);
            gem.PutOnCell();
        }
        if (BattleLog.IsOn(E_SystemID.MatchThree))
            BattleLog.Info("verbose. check and reset cellItemList count: {0}", board.pCellMgr.Count);
    }
}
