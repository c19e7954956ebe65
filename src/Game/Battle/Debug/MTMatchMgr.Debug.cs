namespace Yunfan.Game;

// What testers can do to a board.
public sealed partial class MTMatchMgr
{
    public MatchStatistics pStatistics { get; private set; } = new();

    /// <summary>Puts a gem on a cell, on screen and on the server.</summary>
    public void GMSetStone(CellPos pos, MTCellInfo gem, bool playSwitchAnim = false)
    {
        if (!pServerFullStoneDataVo.CheckPosValid(pos.x, pos.y)) return;
        if (!BoardChecks.CheckColorValid(gem.pElementID) || !BoardChecks.CheckStoneEffectValid(gem.pSpecialType)) return;
        pServerFullStoneDataVo.SetStoneCellInfo(pos, gem);
        MTSystem.Instance.pServerActionFullDataVo.GetFullStoneDataVo(!pPlateSideEnemy).SetStoneCellInfo(pos, gem);
        pGridMgr.GetCellItem(pos)?.TestRefreshData(gem, playSwitchAnim);
        if (Mgr.pPhony) MTServerMock.Instance.GMSetCellInfo(!pPlateSideEnemy, pos, gem);
        else GMTools.SendGMString($"fight setstone {pos.x} {pos.y} {gem.pElementID} {(int)gem.pSpecialType}");
    }

    public void GMAllElementSwitchColor(int elementID)
    {
        foreach (var pos in MTHelper.AllCells)
        {
            var gem = GetGrid(pos).GetData();
            if (gem.pElementID != elementID) GMSetStone(pos, new(elementID, E_Stone_Effect.TypeNone, gem.pElementEffect));
        }
    }

    /// <summary>Gives some gem the look of a special kind; the boards know nothing of it.</summary>
    public void GMRandomChangeSpType(E_Stone_Effect kind)
    {
        var gem = pGridMgr.GetCellItem(new(Mgr.pRandom.RangeInt(0, pMaxRow), Mgr.pRandom.RangeInt(0, pMaxColumn)));
        if (gem) gem.TestRefreshData(gem.GetData() with { pSpecialType = kind });
    }

    /// <summary>Gives one gem the look that the server's board has at its cell.</summary>
    public void TestRefreshCell(CellPos pos) => pGridMgr.GetCellItem(pos)?.TestRefreshData(pServerFullStoneDataVo.GetCellInfo(pos));

    /// <summary>Plays a move by the rules on a copy of the gems on screen, and adds its passes to the context.</summary>
    public void CheckMatchThree(MTMatchThreeContext context, CellPos pos, E_DragDirection dir) =>
        Mgr.pMatchHelper.CheckMatchThree(ReadShownBoard(), context, bDown: false, MTMatchHelper.AllElements, pos, dir);
}
