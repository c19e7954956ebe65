namespace Yunfan.Game;

public class WaitanPvpUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, pvpArenaItem, pvpRankItem;
    public Label curPvpArenaRank;
    public Node arenaRedPoint, ladderRedPoint, pvpRankItemInfo, noOpen;
}

/// <summary>The choice between the arena and the ladder.</summary>
public class WaitanPvpUI : UIPageRelateView<WaitanPvpUIView>
{
    static bool HasLadder => OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.LadderPvp);
    static bool IsSeason => PvpRankModel.Instance.pLadderTimeOpen;

    public static bool IsLadderOpen => HasLadder && IsSeason;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.pvpArenaItem.onClick = static () => HubMode.Of(WaitanType.PvpArena).TryEnter();
        view.pvpRankItem.onClick = EnterLadder;
        Listen(EventName.EVENT_RED_POINT_UPDATE, _ => ShowEntries());
        Listen(EventName.EVENT_PVPARENA_BASEDATA_CALLBACK, ShowEntries);
        ShowEntries();
    }

    void ShowEntries()
    {
        int place = PvpArenaConfig.Instance.curFightPos + 1;
        view.curPvpArenaRank.Text = place > 0 ? $"当前排名:<color=#01FF19>{place}</color>" : "未上榜";
        view.arenaRedPoint.Active = PvpArenaConfig.Instance.curFightCount > 0;
        view.ladderRedPoint.Active = IsLadderOpen;
        (view.pvpRankItemInfo.Active, view.noOpen.Active) = (IsSeason, !IsSeason);
    }

    static void EnterLadder()
    {
        if (!HasLadder) OpenFuncSystem.Instance.ShowOpenFunTips((int)TableOpenFuncEnum.LadderPvp);
        else if (!IsSeason) TipsUIManager.Instance.Show(PvpRankConfig.Instance.pBasicConfig.pPvpInfo.pCloseTips);
        else UIManager.Instance.OpenPage(nameof(PvpRankUI));
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.WaiTanUI_PVPArean ? new(view.pvpArenaItem.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
