namespace Yunfan.Game;

public class TeamChoiceView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public TeamPicker picker;
}

/// <summary>Chooses the hero team with which the server takes the player into the boss teams of others.</summary>
public class NWorldTeamHelpSetUI : UIPageRelateView<TeamChoiceView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.picker.Open(Save, team: TeamPicker.FirstFreeTeam());
        if (view.picker.Team < 0) TipsUIManager.Instance.ShowWordsById(TeamPicker.NoFreeFleetWord);
    }

    void Save()
    {
        if (view.picker.Team < 0) TipsUIManager.Instance.ShowWordsById(TeamPicker.NoTeamWord);
        else if (view.picker.Heroes.TrueForAll(static hero => hero == null)) TipsUIManager.Instance.ShowWordsById(TeamPicker.NoHeroWord);
        else
        {
            NWorldSystem.Instance.SendCampSetAutoEnterTeam(view.picker.Team);
            UIManager.Instance.ClosePage(ID);
        }
    }
}
