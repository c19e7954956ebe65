namespace Yunfan.Game;

/// <summary>Starts the battle on screen anew from the parameters. The old one is forgotten at once; the boards change when it plays.</summary>
public sealed class MTActionReEnterVo : MTActionBasicVo
{
    readonly MTParam param;

    public MTActionReEnterVo(float happenTime, MTParam param) : base(happenTime)
    {
        this.param = param;
        var (heroTurn, roundTurn) = (Mgr.pHeroTurn, Mgr.pRoundTurn);
        Mgr.StopPlayback();
        Mgr.ResetData();
        Mgr.SetDataByMTParam(param);
        if (param.pResumed) Mgr.ResumeTurns(heroTurn, roundTurn);
        else UIManager.Instance.CloseStageUIs(screenStays: true);
        EventManager.TriggerEvent(EventName.EVENT_MT_RESET_UI);
    }

    public override string GetTitle() => "重连";
    public override bool IsEnd() => !Mgr.MTMatchIsReOrderGamePlate(true) && !Mgr.MTMatchIsReOrderGamePlate(false);

    public override void Play()
    {
        base.Play();
        ShowBoard(true, param.pOwnerFullStoneData);
        ShowBoard(false, param.pEnemyFullStoneData);
        Mgr.pBuffMgr.RemoveAllBuff();
        // Gems and icons still show the buffs.
        Mgr.MTMatchCellUpdateUI();
        EventManager.TriggerEvent(EventName.EVENT_MT_BOARD_BUFF_LIST_UPDATE);
    }

    static void ShowBoard(bool bSelfTurn, MTFullStoneDataVo board)
    {
        if (!board.IsValid()) return;
        Mgr.MTMatchGetServerFullStoneDataVo(bSelfTurn)?.CopyFrom(board);
        Mgr.MTMatchCheckAndResetCellItemList(bSelfTurn);
    }
}
