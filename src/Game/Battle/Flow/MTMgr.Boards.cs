using System.Numerics;
using System.Text;

namespace Yunfan.Game;

// The way to the two boards. bSelfTurn names the player's; a side without a board does nothing, and calls back at once.
public partial class MTMgr
{
    readonly MTMatchMgr _matchMgr = new(plateSideEnemy: false), _matchPvpMgr = new(plateSideEnemy: true);
    readonly Dictionary<CellPos, MTSpecItemLevelUpListVo> _itemLevelUpDic = [];

    /// <summary>The size of the enemy's board against the player's.</summary>
    public float pPvpPlateScale { get; private set; } = 1;

    /// <summary>Null when this side has no board in this battle.</summary>
    public MTMatchMgr GetBoard(bool bSelfTurn) => (bSelfTurn ? _matchMgr : _matchPvpMgr) is { pEnable: true } board ? board : null;

    // ---- Asking ----

    public MTFullStoneDataVo MTMatchGetServerFullStoneDataVo(bool bSelfTurn) => GetBoard(bSelfTurn)?.pServerFullStoneDataVo;
    public bool MTMatchIsMTDragCheck(bool bSelfTurn, CellPos pos, E_DragDirection dir) => GetBoard(bSelfTurn)?.IsMTDragCheck(pos, dir) == true;
    public bool MTMatchIsAlreadyDrag(bool bSelfTurn) => MTHelper.IsSwap(MTMatchGetDragDir(bSelfTurn));
    public CellPos MTMatchGetDragPos(bool bSelfTurn) => GetBoard(bSelfTurn)?.pDragPos ?? default;
    public E_DragDirection MTMatchGetDragDir(bool bSelfTurn) => GetBoard(bSelfTurn)?.pDragDir ?? E_DragDirection.None;
    public bool MTMatchIsSeqDraging(bool bSelfTurn) => GetBoard(bSelfTurn)?.pIsDraging == true;
    public bool MTMatchIsReOrderGamePlate(bool bSelfTurn) => GetBoard(bSelfTurn)?.pReOrder == true;
    public int MTMatchGetBuffDestroyStoneDmgUp(bool bSelfTurn) => GetBoard(bSelfTurn)?.GetBuffDestroyStoneDmgUp() ?? 0;
    public bool IsSelfStoneFlying() => GetBoard(true)?.IsStoneFlying() == true;
    public bool IsEnemyStoneFlying() => GetBoard(false)?.IsStoneFlying() == true;

    // ---- Cells ----

    public int GetMaxRow() => _matchMgr.pMaxRow;
    public int GetMaxColumn() => _matchMgr.pMaxColumn;
    public MTGridItem GetGrid(CellPos pos, bool isHero = true) => pRunning ? GetBoard(isHero)?.GetGrid(pos) : null;
    public MTGridItem GetGrid(int row, int column) => GetGrid(new CellPos(row, column));
    public MTGridItem GetPvpGrid(CellPos pos) => GetGrid(pos, false);
    public Vector2 MTMatchGetGridSize(bool bSelfTurn) => GetBoard(bSelfTurn)?.pArea.GetGridSize() ?? default;
    public Vector3 MTMatchGetWorldPosByCellCoord(bool bSelfTurn, CellPos pos) => GetBoard(bSelfTurn)?.pArea.GetWorldPosByCellCoord(pos) ?? default;

    public CellPos MTMatchGetCellCoordByWorldPos(bool bSelfTurn, Vector3 world) =>
        GetBoard(bSelfTurn)?.pArea.GetCellCoordByWorldPos(world) ?? CellPos.None;

    public void MTMatchSetCellSelect(bool bSelfTurn, IReadOnlyCollection<CellPos> cells, E_CellSelectEffectType effect) =>
        GetBoard(bSelfTurn)?.SetCellSelect(cells, effect);

    public void MTMatchCellUpdateUI()
    {
        GetBoard(true)?.pCellMgr.CellUpdateUI();
        GetBoard(false)?.pCellMgr.CellUpdateUI();
    }

    // ---- Hints, for the player's board ----

    public void SetHintDir(E_DragDirection dir) => _matchMgr.SetHintDir(dir);
    public bool CheckNextMoveWithGridData(out CellPos pos, out E_DragDirection dir) => _matchMgr.CheckNextMoveWithGridData(out pos, out dir);

    public bool CheckSpecialElementType(int elementID, E_Stone_Effect kind, out CellPos pos, out E_DragDirection dir) =>
        _matchMgr.CheckSpecialElementType(elementID, kind, out pos, out dir);

    // ---- Playing ----

    public void MTMatchPlayDrag(bool bSelfTurn, CellPos pos, E_DragDirection dir, bool back) => GetBoard(bSelfTurn)?.PlayDrag(pos, dir, back);
    public void MTMatchDoDragSuc(bool bSelfTurn) => GetBoard(bSelfTurn)?.DoDragSuc();
    public void MTMatchReOrderStoneData(bool bSelfTurn, MTFullStoneDataVo board) => GetBoard(bSelfTurn)?.ReOrderGameForce(board);

    public void MTMatchDestroyClearAndFly(bool bSelfTurn, MTClearedStones cleared, Action onEnd) =>
        Play(bSelfTurn, onEnd, board => board.PlayDestroyClearAndFly(cleared, onEnd));

    public void MTMatchPlayNewStone(bool bSelfTurn, MTMatchOnceInfo pass, Action onEnd) =>
        Play(bSelfTurn, onEnd, board => board.PlayNewStone(pass, onEnd));

    public void MTMatchPlayGravity(bool bSelfTurn, MTMatchOnceInfo pass, Action onEnd) =>
        Play(bSelfTurn, onEnd, board => board.PlayGravity(pass, onEnd));

    public void MTMatchStoneConvert(bool bSelfTurn, MTStoneConvertContext context, Action onEnd) =>
        Play(bSelfTurn, onEnd, board => board.DoStoneConvert(context, onEnd));

    public void MTMatchCheckAndResetCellPos(bool bSelfTurn, Action onEnd) => Play(bSelfTurn, onEnd, board => board.CheckAndResetCellPos(onEnd));

    void Play(bool bSelfTurn, Action onEnd, Action<MTMatchMgr> play)
    {
        if (GetBoard(bSelfTurn) is { } board) play(board);
        else onEnd?.Invoke();
    }

    /// <summary>The sound of a combo. Long chains keep the last sound of the table.</summary>
    public void MTMatchClearCombo(int combo)
    {
        var row = TableDataManager.GetById<TableMTCombo>(combo, false) ?? TableDataManager.GetById<TableMTCombo>(MTConfig.Instance.pMaxCombo, false);
        BattleSounds.Play(row?.soundResID ?? 0);
    }

    // ---- Staying in step with the server ----

    public void MTMatchResetDataByServerData(bool bSelfTurn) => GetBoard(bSelfTurn)?.ResetDataByServerData();
    public void MTMatchCheckAndResetCellItemList(bool bSelfTurn) => GetBoard(bSelfTurn)?.CheckAndResetCellItemList();

    /// <summary>Takes the server's board when the side's own differs from it, and logs both. True when it did.</summary>
    /// <param name="beforeGravity">For the log: the side's board before its gems fell.</param>
    public bool MTMatchTryFixStoneData(bool bSelfTurn, MTFullStoneDataVo server, MTFullStoneDataVo beforeGravity = null)
    {
        var client = MTMatchGetServerFullStoneDataVo(bSelfTurn);
        if (client?.IsValid() != true || server?.IsValid() != true || client.IsSame(server)) return false;

        var log = new StringBuilder("重力移动后 宝石数据与 服务器不一致\n");
        if (beforeGravity != null) log.Append("\n客户端 重力移动前数据\n").AppendBoard(beforeGravity);
        foreach (var pos in MTHelper.AllCells)
            if (client.GetCellInfo(pos) != server.GetCellInfo(pos)) log.Append($"【{pos}】");
        log.Append("\n客户端数据\n").AppendBoard(client).Append("\n服务器数据\n").AppendBoard(server);
        BattleLog.Warn(log.ToString());

        client.CopyFrom(server);
        MTMatchResetDataByServerData(bSelfTurn);
        return true;
    }

    // ---- Special gems that the server has made stronger ----

    public void AppendSpecItemLevelUp(int happenTime, int levelUp, E_Stone_Effect kind, stone_position position)
    {
        if (position == null) return;
        var pos = position.ToCell();
        if (!_itemLevelUpDic.TryGetValue(pos, out var levelUps)) _itemLevelUpDic[pos] = levelUps = new(pos);
        levelUps.AppendItem(new(happenTime, levelUp, kind, pos));
    }

    public int TryGetSpecItemLevelUp(CellPos pos, float happenTime, E_Stone_Effect kind) =>
        _itemLevelUpDic.GetValueOrDefault(pos)?.TryGetSpecItemLevelUp(happenTime, kind) ?? 0;
}
