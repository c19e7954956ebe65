namespace Yunfan.Game;

public class PvpRankPageFlagView : UIViewBase
{
    public PvpCommonRankItem commRankItem;
    public Label textSeason, textOrdinaryTips, textWinRate, textSearchCloseTips;
    public ButtonScaler btnTips;
    public ButtonScalerSwitch btnSearch;
}

/// <summary>The player's grade on a flag, and the button that looks for a rival.</summary>
public sealed class PvpRankPageFlag : PageWidget<PvpRankPageFlagView>
{
    static PvpRankModel Model => PvpRankModel.Instance;
    static PvpRankBasicConfigVo.PvpInfo Texts => PvpRankConfig.Instance.pBasicConfig.pPvpInfo;

    public void Init()
    {
        view.btnSearch.onClick = OnSearchClick;
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(PvpRankIntroduceUI));
        view.textSearchCloseTips.Text = Texts.pOpenTimeTips;
        listeners.Clear();
        listeners.On(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE, UpdateInfo).On(EventName.EVENT_PVP_RANK_TIME_OPEN_UPDATE, UpdateInfo);
        UpdateInfo();
    }

    void UpdateInfo()
    {
        var data = Model.pBaseDataVo;
        view.commRankItem.SetData(data.Standing);
        view.textSeason.Text = $"第{data.pSeasonID}赛季";
        view.textOrdinaryTips.Text = NextStep(data.Standing);
        view.textWinRate.Text = data.WinRate is { } rate ? $"当前胜率：{rate}%" : "";
        view.btnSearch.SetSwitchIndex(Model.pLadderTimeOpen ? 0 : 1);
    }

    static string NextStep(LadderStanding now)
    {
        if (now.Title is not { maxStar: <= PvpRankConfig.MostStarsInARow } title) return "";
        int missing = title.perStarScore - Math.Clamp(now.Exp, 0, title.perStarScore);
        if (now.Star < title.maxStar) return $"再获得{missing}积分可提升至{title.rankName}{now.Star + 1}";
        return new LadderStanding(now.Grade + 1, 0).Title is { } next ? $"再获得{missing}积分可提升至{next.rankName}" : $"再获得{missing}积分成神!!!";
    }

    static void OnSearchClick()
    {
        var team = PersonModel.Instance.GetTeamPersonState(Model.pCurFormationTeamID);
        if (!Model.pLadderTimeOpen) TipsUIManager.Instance.Show(Texts.pCloseTips);
        else if (team == E_PersonTeamState.full) SearchImpl();
        else if (team == E_PersonTeamState.unfull) MsgBoxUI.ShowConfirmation("阵型", "队伍勇士未满 5 人，是否要继续匹配？", "是", "否", SearchImpl);
        else MsgBoxUI.ShowConfirmation("阵型", "没有可上阵勇士，是否前往调整队伍", "是", "否", ShowEditor);
    }

    static void ShowEditor() => EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_SHOW_FORMATIN_EDITOR);

    static void SearchImpl()
    {
        MTSystem.Instance.ResetData();
        UIManager.Instance.OpenPage(nameof(PvpRankSearchUI), battle_match.BattleLadder);
    }
}
