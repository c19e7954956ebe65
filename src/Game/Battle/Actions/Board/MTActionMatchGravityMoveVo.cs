namespace Yunfan.Game;

/// <summary>
/// The gems settle towards row 0 and new ones follow. The server sends only the board as it ends: the way there is worked out here,
/// and a board that then differs from the server's is replaced by it.
/// </summary>
public sealed class MTActionMatchGravityMoveVo(bool bSelfTurn, fight_gravity_move_stone data) : MTActionBasicVo(data.BaseRecord)
{
    public MTFullStoneDataVo pRealFullStoneVo { get; } = data.AllStoneInfo.ToBoard();

    public override string GetTitle() => "重力移动";

    public override void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData)
    {
        if (pRealFullStoneVo.IsValid()) serverData.GetFullStoneDataVo(bSelfTurn).CopyFrom(pRealFullStoneVo);
        else BattleLog.Warn("<{0}>{1}: 棋盘数据异常", pHappenTime, GetTitle());
    }

    public override void Play()
    {
        base.Play();
        if (Mgr.MTMatchGetServerFullStoneDataVo(bSelfTurn) is not { } board || !pRealFullStoneVo.IsValid()) return;
        var before = new MTFullStoneDataVo();
        before.CopyFrom(board);
        var pass = new MTMatchOnceInfo();
        pass.SetOnceEndFullStoneData(pRealFullStoneVo);
        for (int column = 0; column < board.pMaxCol; column++) Settle(board, column, pass);

        _isEnd = false;
        Mgr.MTMatchPlayGravity(bSelfTurn, pass, DoEnd);
        Mgr.MTMatchTryFixStoneData(bSelfTurn, pRealFullStoneVo, before);
    }

    void Settle(MTFullStoneDataVo board, int column, MTMatchOnceInfo pass)
    {
        int freeRow = 0;
        for (int row = 0; row < board.pMaxRow; row++)
        {
            var gem = board.GetCellInfo(row, column);
            if (gem.pElementID < 1) continue;
            if (row != freeRow) pass.AddDropInfo(column, row, freeRow);
            board.SetStoneCellInfo(new(freeRow++, column), gem);
        }
        for (int startRow = board.pMaxRow + 1; freeRow < board.pMaxRow; startRow++, freeRow++)
        {
            var gem = pRealFullStoneVo.GetCellInfo(freeRow, column);
            pass.AddNewDrop(startRow, column, freeRow, gem);
            board.SetStoneCellInfo(new(freeRow, column), gem);
        }
    }
}
