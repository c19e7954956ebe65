namespace Yunfan.Game;

public class NWorldFightReportUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnAutoGet, btnAutoRemove;
    public ExpandTipsCircularScrollView scrollView;
    public Node img_empty;
}

/// <summary>The player's fights for mines, his raids and those on his farm, the newest first.</summary>
public class NWorldFightReportUI : UIPageRelateView<NWorldFightReportUIView>
{
    List<BaseFightLogVo> AllFightLogList = [];

    static NWorldModel Model => NWorldModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.scrollView.Init((cell, number) => cell.View<NWorldFightReportUI_Item>().SetData(AllFightLogList[number - 1]));
        view.btnAutoGet.Available = false;
        view.btnAutoGet.onClick = static () => TipsUIManager.Instance.ShowWordsById(WordIds.ComingSoon);
        view.btnAutoRemove.onClick = DeleteAll;
        Listen(EventName.EVENT_NWORLD_UPDATE_FIGHTLOG, ShowReports);
        Listen(EventName.EVENT_NWORLD_FARMWAR_FIGHTLOG, ShowReports);
        Listen(EventName.EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT, NWorldSystem.Instance.cm_camp_finca_fight_log);
        ShowReports();
        NWorldSystem.Instance.SendCampSeekFightLog();
        NWorldSystem.Instance.cm_camp_finca_fight_log();
    }

    /// <summary>What has come in since the page was opened has been seen too.</summary>
    public override void OnClose()
    {
        if (Model.HasUnseenFightLog) NWorldSystem.Instance.SendCampSeekFightLog();
    }

    void ShowReports()
    {
        IEnumerable<BaseFightLogVo> all = [.. Model.CampFightLogVoList, .. Model.FarmWarFightLogList];
        AllFightLogList = [.. all.OrderByDescending(static report => report.fight_time)];
        view.img_empty.Active = AllFightLogList.Count == 0;
        view.btnAutoRemove.Available = AllFightLogList.Count > 0;
        view.scrollView.ShowList(AllFightLogList.Count);
    }

    void DeleteAll()
    {
        NWorldSystem.Instance.SendCampDeleteAllFightLog();
        Model.CampFightLogVoList.Clear();
        Model.FarmWarFightLogList.Clear();
        ShowReports();
    }
}

public class NWorldFightReportUI_Item : UIViewBase
{
    /// <summary>Each is the first of four: attacked and won, attacked and lost, was beaten, beat the attacker.</summary>
    const int FirstMineWord = 31200017, FirstRaidWord = 31200021;
    const int MineNameWord = 31200072;

    /// <summary>An attacker who has won and found nothing: on the player's farm, at another's mine, at the player's.</summary>
    const int EmptyFarmWord = 31200075, WonEmptyMineWord = 31200078, LostEmptyMineWord = 31200079;

    public HeadCtrlNew HeadFrame;
    public Image result;
    public Label desc, targetName, time;
    public Node target, RedPoint;
    public ButtonScaler btnPlay;

    /// <summary>Switched off in the layout.</summary>
    public ButtonScaler btnRevenge;

    public void SetData(BaseFightLogVo report)
    {
        bool attacked = report.att_charid == UserDataModel.Instance.UID;
        bool attackerWon = report is FarmWarFightLogVo { result: true } || (report is CampFightLogVo fight && fight.IsVictory());
        int word = (report is CampFightLogVo ? FirstMineWord : FirstRaidWord) + (attacked ? 0 : 2) + (attackerWon ? 0 : 1);
        if (attackerWon && report.items.All(static item => item.num == 0))
            word = report is FarmWarFightLogVo ? EmptyFarmWord : attacked ? WonEmptyMineWord : LostEmptyMineWord;
        var loot = report.items is [var first, ..] ? TableDataManager.GetById<TableItems>(first.id, false) : null;
        string other = attacked ? report.be_att_name : report.att_name;
        desc.Text = WordConfig.GetText(word, other, loot == null ? 0 : report.GetFirstItemInfoNum(), loot?.itemName ?? "收益");

        if (attacked) HeadFrame.SetData(report.be_att_headidframe, report.be_att_headid);
        else HeadFrame.SetData(report.att_headidframe, report.att_headid);
        result.Sprite = SpriteManager.GetPvpArenaSprite(attacked == attackerWon ? "win" : "fail");
        time.Text = Utils.NormalizeTimpstamp1(report.fight_time / 1000);
        RedPoint.Active = report is FarmWarFightLogVo { no_read: true };
        btnPlay.Node.Active = report.replayData != null;
        btnPlay.onClick = () => MTSystem.Instance.ReplayData(report.replayData);
        ShowMine(report as CampFightLogVo);
    }

    void ShowMine(CampFightLogVo fight)
    {
        target.Active = fight is { line_type: Line_move_type.MoveRes };
        if (!target.Active) return;
        var mine = WorldRules.Mine(fight.res_id);
        targetName.Text = mine == null ? "----"
            : WordConfig.GetText(MineNameWord, WorldTargets.QualityName(mine.quality), mine.level, WorldTargets.TypeName(mine.type));
        btnRevenge.onClick = () => Revenge(mine);
    }

    static void Revenge(TableNWResPointInfo mine)
    {
        UIManager.Instance.ClosePage(nameof(NWorldFightReportUI));
        if (mine == null) return;
        WorldMapHost.GoTo(mine.pointId, () => UIManager.Instance.OpenPage(nameof(NWorldResUI), CampModel.Instance.pSelfCampID, mine.type, mine));
    }
}
