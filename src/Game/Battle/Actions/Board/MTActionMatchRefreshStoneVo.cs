namespace Yunfan.Game;

/// <summary>A board without a move gives way to a new one.</summary>
public sealed class MTActionMatchRefreshStoneVo(bool bSelfTurn, fight_refresh_all_grid data) : MTActionBasicVo(data.BaseRecord)
{
    readonly MTFullStoneDataVo _realFullStoneVo = data.AllStoneInfo.ToBoard();

    bool IsNewBoard => data.IsRefresh && _realFullStoneVo.IsValid();

    public override string GetTitle() => "刷新全部宝石";
    public override bool IsEnd() => !Mgr.MTMatchIsReOrderGamePlate(bSelfTurn);

    public override void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData)
    {
        if (IsNewBoard) serverData.GetFullStoneDataVo(bSelfTurn).CopyFrom(_realFullStoneVo);
        else if (data.IsRefresh) BattleLog.Warn("<{0}>{1}: 棋盘数据异常", pHappenTime, GetTitle());
    }

    public override void Play()
    {
        base.Play();
        if (!IsNewBoard) return;
        Mgr.MTMatchGetServerFullStoneDataVo(bSelfTurn)?.CopyFrom(_realFullStoneVo);
        if (bSelfTurn)
        {
            Mgr.pStatistics.DeadTimes++;
            TipsUIManager.Instance.Show("没有可消除的宝石了，换一批！");
        }
        Mgr.MTMatchReOrderStoneData(bSelfTurn, _realFullStoneVo);
    }
}
