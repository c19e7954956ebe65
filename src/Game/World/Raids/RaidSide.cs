namespace Yunfan.Game;

public class RaidSideView : UIViewBase
{
    public HeadCtrlNew head;
    public Image campIcon;
    public Label name, power;
    public VipInfoCtrl vipInfo;
    public TabSelection teamTab;
    public FleetHeroes personList;
}

/// <summary>One side of a raid: the player, a tab for each team, and the chosen team's heroes.</summary>
public sealed class RaidSide : PageWidget<RaidSideView>
{
    public int ChosenTeam => view.teamTab.m_currentTab;

    public void ShowPlayer(string name, int headFrame, int head, int camp, int vip, long power)
    {
        view.head.SetData(headFrame, head);
        view.campIcon.Sprite = CampinfoCtrl.Crest(camp);
        view.name.Text = name;
        view.vipInfo.SetData(vip);
        view.power.Text = $"{power}";
    }

    /// <summary>Null shows empty places. The guards may have grown stronger since the scan that found the farm.</summary>
    public void ShowGuards(NWorldFarmWarDefenseInfoVo defence)
    {
        if (defence != null) view.power.Text = $"{defence.total_power}";
        ShowTeams(team => view.personList.Show(defence?.tema_datas.ElementAtOrDefault(team)?.att_waiters ?? new List<ArenaPersonVo>()));
    }

    public void ShowOwnTeams()
    {
        var heroes = PersonModel.Instance;
        for (int team = 0; team < HeroRules.Teams; team++)
            if (!heroes.IsTeamUnlock(team)) view.teamTab.AddCloseIdString(team, heroes.GetTeamLockString(team));
        ShowTeams(team => view.personList.Show(heroes.GetFightData(team)));
    }

    void ShowTeams(Action<int> show)
    {
        view.teamTab.clickDelegate = show;
        view.teamTab.SetTabIndex(0);
        show(0);
    }
}
