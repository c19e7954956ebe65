using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// One board of a battle: the server's board as far as it has been played, and the gems on screen that show it. It finds no matches;
/// it checks whether a drag is worth sending, and plays what the server answers.
/// </summary>
public sealed partial class MTMatchMgr
{
    readonly MTFullStoneDataVo _fullStoneDataVoCache = new();
    MTInitContextBundle _contextBundle;

    public MTMatchMgr(bool plateSideEnemy)
    {
        pPlateSideEnemy = plateSideEnemy;
        pGridMgr = new(this);
        pCellMgr = new(this);
        pAtkFlyMgr = new(this);
    }

    public MTGroundAreaCtrl pArea { get; } = new();
    public MTGridMgr pGridMgr { get; }
    public MTCellMgr pCellMgr { get; }
    public MTAttackFlyMgr pAtkFlyMgr { get; }

    public bool pEnable { get; private set; }
    public bool pPlateSideEnemy { get; }
    public int pMaxRow => DEFAULT_MT_MAX_ROW;
    public int pMaxColumn => DEFAULT_MT_MAX_COL;

    /// <summary>The server's board after the last action that was played.</summary>
    public MTFullStoneDataVo pServerFullStoneDataVo { get; } = new();

    /// <summary>The move that is hinted at; no direction while there is none.</summary>
    public CellPos pHintPos { get; private set; }
    public E_DragDirection pHintDir { get; private set; } = E_DragDirection.None;

    static MTMgr Mgr => MTMgr.Instance;
    static MTBasicConfigVo Basic => MTConfig.Instance.pBasicConfig;

    // ---- Life ----

    public void GameCreate(MTInitContextBundle bundle, MTBoardPlaces places, MTBattleAreaCtrl battleArea)
    {
        var start = pPlateSideEnemy ? bundle.pEnemyFullStoneDataVo : bundle.pOwnerFullStoneDataVo;
        if (start?.IsValid() != true)
        {
            BattleLog.Error("初始棋盘数据异常");
            return;
        }
        (pEnable, _contextBundle, pHintDir) = (true, bundle, E_DragDirection.None);
        pServerFullStoneDataVo.CopyFrom(start);
        pStatistics = new();
        pArea.Init(places, pPlateSideEnemy);
        pCellMgr.InitElementMapByServer(start);
        pAtkFlyMgr.GameCreate(battleArea);
    }

    public void GameEnd()
    {
        if (!pEnable) return;
        pEnable = false;
        StopPlayback();
        pCellMgr.GameEnd();
        pArea.DeInit();
    }

    public void Tick(float deltaTime)
    {
        if (!pEnable) return;
        pGridMgr.Tick(deltaTime);
        pAtkFlyMgr.Tick(deltaTime);
    }

    // ---- Cells ----

    public MTGridItem GetGrid(CellPos pos) => pArea.GetGridItem(pos);
    public bool IsStoneFlying() => pAtkFlyMgr.IsFlying();
    public int GetBuffDestroyStoneDmgUp() => MTSystem.Instance.pServerActionFullDataVo.GetAllBuffDataVo().GetDestroyStoneDmgUp(!pPlateSideEnemy);

    /// <summary>Marks these cells for a skill that is being aimed, and no others.</summary>
    public void SetCellSelect(IReadOnlyCollection<CellPos> cells, E_CellSelectEffectType effect)
    {
        foreach (var pos in MTHelper.AllCells)
            pGridMgr.GetCellItem(pos)?.SetSelect(cells?.Contains(pos) == true ? effect : E_CellSelectEffectType.none);
    }

    /// <summary>The gems as they lie on screen. The board is filled anew by the next call.</summary>
    MTFullStoneDataVo ReadShownBoard()
    {
        foreach (var pos in MTHelper.AllCells) _fullStoneDataVoCache.SetStoneCellInfo(pos, GetGrid(pos).GetData());
        return _fullStoneDataVoCache;
    }

    // ---- Moves ----

    /// <summary>Whether this drag, or this click, would clear anything.</summary>
    public bool IsMTDragCheck(CellPos pos, E_DragDirection dir) =>
        MTHelper.GetPosByDragDir(pMaxRow, pMaxColumn, pos, dir, out var other)
        && Mgr.pMatchHelper.MatchThreeReadCheck_PreForceCheck(ReadShownBoard(), pos, other);

    public void SetHintDir(E_DragDirection dir) => pHintDir = dir;

    /// <summary>Finds a move and keeps it as the hint.</summary>
    public bool CheckNextMoveWithGridData()
    {
        bool isFound = CheckNextMoveWithGridData(out var pos, out var dir);
        (pHintPos, pHintDir) = (pos, isFound ? dir : E_DragDirection.None);
        return isFound;
    }

    /// <summary>The server's hint while it still holds; else a special gem; else the move that hurts most.</summary>
    public bool CheckNextMoveWithGridData(out CellPos pos, out E_DragDirection dir)
    {
        (pos, dir) = (MTSystem.Instance.pServerHintPos, MTSystem.Instance.pServerHintDir);
        if (!pEnable) return false;
        if (IsMTDragCheck(pos, dir)) return true;

        (pos, dir) = (MTHelper.AllCells.LastOrDefault(cell => GetGrid(cell).GetSpecialType() > 0, CellPos.None), E_DragDirection.SpecClick);
        if (pos != CellPos.None) return true;
        return Mgr.pMatchHelper.CheckNextMoveIntelligence(
            ReadShownBoard(), Mgr.pHeroMgr.GetElementDmgDic(), Mgr.pBattleMgr.GetColHPDic(), out pos, out dir);
    }

    /// <summary>Finds a special gem of this kind to click; of any colour when the element is negative.</summary>
    public bool CheckSpecialElementType(int elementID, E_Stone_Effect kind, out CellPos pos, out E_DragDirection dir)
    {
        (pos, dir) = (default, E_DragDirection.None);
        if (!pEnable || kind <= 0) return false;
        foreach (var cell in MTHelper.AllCells)
        {
            var gem = GetGrid(cell).GetData();
            if (gem.pSpecialType != kind || (elementID >= 0 && gem.pElementID != elementID)) continue;
            (pos, dir) = (cell, E_DragDirection.SpecClick);
            return true;
        }
        return false;
    }

    // ---- Effects, in this board's size ----

    /// <summary>The depth from which the orders of this board's own things count.</summary>
    internal int BasicOrder =>
        Mgr.pBasicSortingOrder + (pPlateSideEnemy ? Basic.pSortingOrderInfo.pBasicPlateEnemy : Basic.pSortingOrderInfo.pBasicPlateSelf);

    internal float EffectScale => pPlateSideEnemy ? Mgr.pPvpPlateScale : 1;

    /// <summary>Plays an effect on a cell. An id of 0 plays nothing, here and below.</summary>
    internal void PlayEffect(int resID, CellPos pos, int order)
    {
        if (resID > 0) BattleEffects.Create(Wish(resID, order, at: pArea.GetWorldPosByCellCoord(pos)));
    }

    /// <summary>Plays an effect that follows a node, and returns its uuid.</summary>
    internal long AttachEffect(int resID, Node node, int order, float delay = 0)
    {
        if (resID <= 0) return 0;
        var wish = Wish(resID, order, node);
        wish.SetResModeDelayTime(delay);
        return BattleEffects.Create(wish);
    }

    internal long AttachConfiguredEffect(int effectID, Node node, int order) => effectID <= 0
        ? 0
        : BattleEffects.Create(ZOEffectContext.Get().SetDataByEffectID(effectID, node, initScaleV3: new(EffectScale), sortingOrder: order));

    internal void PlayLine(int resID, CellPos from, CellPos to, int order, float seconds)
    {
        if (resID <= 0) return;
        var wish = Wish(resID, order, at: pArea.GetWorldPosByCellCoord(to), seconds: seconds);
        wish.SetLineRendererPosList([pArea.GetWorldPosByCellCoord(from), pArea.GetWorldPosByCellCoord(to)]);
        BattleEffects.Create(wish);
    }

    ZOEffectContext Wish(int resID, int order, Node node = null, Vector3? at = null, float seconds = 0) =>
        ZOEffectContext.Get().SetDataByResID(resID, node, initPos: at, durTime: seconds, initScaleV3: new(EffectScale), sortingOrder: order);

    /// <summary>Writes a line while testers follow the board's gems.</summary>
    internal static void Trace(string what, Func<string> detail)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_Stone))
            BattleLog.Info("<color=#FEEEED>棋盘相关Verbose</color> {0}: {1}", what, detail());
    }
}
