namespace Yunfan.Game;

public class PvpRankBattleLogUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_return;
    public SwipePair sections;
    public ExpandTipsCircularScrollView list, list2;
    public HeadCtrlNew HeadCtrl;
    public PvpCommonRankItem commonRankItem, bestRankItem;
    public Label textWinCount, textWinRate;
    public Node objNoBestRankInfo, nothing;
}

/// <summary>The player's record on the ladder, and his last matches there and against friends.</summary>
public class PvpRankBattleLogUI : UIPageRelateView<PvpRankBattleLogUIView>
{
    static PvpRankModel Model => PvpRankModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_return);
        Fetch(view.list, battle_match.BattleLadder);
        Fetch(view.list2, battle_match.BattleFriend);
        view.sections.Open(OnBattleLogUpdate);
        OnBaseInfoUpdate();
        Listen(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE, OnBaseInfoUpdate);
        Listen(EventName.EVENT_PVP_RANK_BATTLE_LOG_UPDATE, OnBattleLogUpdate);
    }

    void Fetch(ExpandTipsCircularScrollView list, battle_match type)
    {
        list.Init((cell, index) => cell.View<PvpBattleLogItem>().SetData(Model.GetBattleLogDataList(type)[index - 1]));
        AddScrollRectPreventSlippery(list.ScrollRectView);
        PvpRankSystem.Instance.RequestFightLogList(type);
    }

    void OnBattleLogUpdate()
    {
        var type = (battle_match)view.sections.Index;
        int count = Model.GetBattleLogDataList(type).Count;
        (type == battle_match.BattleLadder ? view.list : view.list2).ShowList(count);
        view.nothing.Active = count == 0;
    }

    void OnBaseInfoUpdate()
    {
        var data = Model.pBaseDataVo;
        view.HeadCtrl.SetMine();
        view.commonRankItem.SetData(data.Standing);
        view.bestRankItem.SetData(data.Best);
        view.objNoBestRankInfo.Active = data.Best.Grade < 1;
        view.textWinCount.Text = $"{data.pTotalWinCount}";
        view.textWinRate.Text = data.WinRate is { } rate ? $"{rate}%" : "---";
    }
}

public class PvpBattleLogItem : UIViewBase
{
    public Node selfInfoItem, otherInfoItem, objWinFlag, objLoseFlag;
    public ButtonScaler btnReplay;

    public void SetData(PvpRankBattleLogVo log)
    {
        btnReplay.Node.Active = GMTools.Instance.pGMDebug && log.pFightReplayData != null;
        btnReplay.onClick = () => MTSystem.Instance.ReplayData(log.pFightReplayData);
        if (log.pFightLogUserVo is not [var own, var other, ..]) return;
        selfInfoItem.View<PvpUserBaseInfoItem>().SetData(own, own.ServerId);
        otherInfoItem.View<PvpUserBaseInfoItem>().SetData(other, other.ServerId < 1 ? own.ServerId : other.ServerId);
        (objWinFlag.Active, objLoseFlag.Active) = (own.IsWin, !own.IsWin);
    }
}

public class PvpUserBaseInfoItem : PvpPlayerItem
{
    public HeadCtrlNew HeadCtrl;

    public void SetData(ladder_fight_log_user user, int server)
    {
        HeadCtrl.SetData(user.HeadBoxId, user.HeadId);
        Show(user.Name, server, user.CityName, new(user.GradeLevel, user.StarLevel));
    }
}
