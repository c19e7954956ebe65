namespace Yunfan.Game;

/// <summary>The swap of a move. The player's own is on screen already and is only made final; any other is shown first.</summary>
public sealed class MTActionDragStoneVo : MTActionBasicVo
{
    readonly bool _bSelfTurn;
    readonly CellPos _pos;
    readonly E_DragDirection _dir = E_DragDirection.None;

    /// <summary>The server's board right after the swap.</summary>
    readonly MTFullStoneDataVo _thisTimeFullStoneDataVo = new();
    bool _willDrag;

    public MTActionDragStoneVo(bool bSelfTurn, fight_stone_opr_data data) : base(data.BaseRecord)
    {
        _bSelfTurn = bSelfTurn;
        if (data.MovePos is { Position: not null } move) (_pos, _dir) = (move.Position.ToCell(), MTHelper.ServerMoveDirToClientDragDir(move.MoveDir));
        _willDrag = MTHelper.IsSwap(_dir);
    }

    public override string GetTitle() => "拖拽成功";

    public override void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData)
    {
        var board = serverData.GetFullStoneDataVo(_bSelfTurn);
        board.SwapStone(_pos, MTHelper.Step(_pos, _dir));
        _thisTimeFullStoneDataVo.CopyFrom(board);
    }

    public override bool IsEnd()
    {
        if (_willDrag && !Mgr.MTMatchIsSeqDraging(_bSelfTurn)) DoDrag();
        return !_willDrag && !Mgr.MTMatchIsSeqDraging(_bSelfTurn);
    }

    void DoDrag()
    {
        _willDrag = false;
        if (Mgr.MTMatchGetServerFullStoneDataVo(_bSelfTurn) is not { } board) return;
        Mgr.PushOprInfo(_pos, _dir);
        Mgr.MTMatchPlayDrag(_bSelfTurn, _pos, _dir, back: false);
        Mgr.MTMatchDoDragSuc(_bSelfTurn);
        board.CopyFrom(_thisTimeFullStoneDataVo);
    }
}
