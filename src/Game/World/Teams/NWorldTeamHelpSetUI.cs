namespace Yunfan.Game;

public class TeamChoiceView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public TeamPicker picker;
}

public class NWorldTeamHelpSetUIView : TeamChoiceView
{
    public Label state;
    public ButtonScaler btnOff;
}

/// <summary>Chooses the hero team with which the server takes the player into the boss teams of others, or none.</summary>
public class NWorldTeamHelpSetUI : UIPageRelateView<NWorldTeamHelpSetUIView>
{
    /// <summary>From 0; negative while he helps only when asked.</summary>
    public static int HelpingTeam => CampModel.Instance.CampUserInfo.is_auto_enter_team;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.btnOff.onClick = static () => NWorldSystem.Instance.SendCampSetAutoEnterTeam(FarmRules.NoHelpingTeam);
        view.picker.Open(Save, team: HelpingTeam >= 0 ? HelpingTeam : TeamPicker.FirstFreeTeam());
        if (view.picker.Team < 0) TipsUIManager.Instance.ShowWordsById(TeamPicker.NoFreeFleetWord);
        Listen(EventName.EVENT_NWORLD_UPDATE_AUTOENTERTEAM, ShowState);
        ShowState();
    }

    void ShowState()
    {
        view.btnOff.Node.Active = HelpingTeam >= 0;
        view.state.Text = HelpingTeam >= 0 ? $"已开启：{WorldRules.TeamName(HelpingTeam)}会自动前去帮忙" : "盟友组队时，这支队伍会自动前去帮忙";
    }

    void Save()
    {
        if (view.picker.Team < 0) TipsUIManager.Instance.ShowWordsById(TeamPicker.NoTeamWord);
        else if (view.picker.Heroes.TrueForAll(static hero => hero == null))
            TipsUIManager.Instance.ShowWordsById(TeamPicker.NoHeroWord, WorldRules.TeamName(view.picker.Team));
        else
        {
            NWorldSystem.Instance.SendCampSetAutoEnterTeam(view.picker.Team);
            UIManager.Instance.ClosePage(ID);
        }
    }
}
