namespace Yunfan.Game;

public class TeamPickerView : UIViewBase
{
    public TabSelection teamTab;
    public Label teamPower, canNotStart, cost;
    public FleetHeroes teamPersonList;
    public ButtonScaler teamBtnEdit, btnDispatch, btnStart;
}

/// <summary>Lets the player choose, fill and edit the team that is to set out. Team i sails as fleet i + 1.</summary>
public sealed class TeamPicker : PageWidget<TeamPickerView>
{
    public const int NoTeamWord = 31200028, NoFreeFleetWord = 31200030, NoHeroWord = 31200031;
    const int FleetIsOutWord = 31200032, NoStaminaWord = 10200010, NothingToFillWord = 50000108;

    /// <summary>What <c>EVENT_PERSON_FIGHT_CALLBACK_TYPE</c> says when a hero has entered a team.</summary>
    const int HeroEntered = 1;

    bool _isAutoFightUp, hidesBusyTeams;
    int stamina;

    /// <summary>From 0; -1 for none.</summary>
    public int Team { get; private set; } = -1;

    /// <summary>Empty places are null.</summary>
    public List<PersonVo> Heroes => Teams.GetFightData(Team);
    public long Power => Teams.GetTeamPowerById(Team);

    static PersonModel Teams => PersonModel.Instance;
    static NWorldModel World => NWorldModel.Instance;

    /// <summary>The first team whose fleet is open and at home, as are all its heroes; -1 for none. Who is at sea may have left his team.</summary>
    public static int FirstFreeTeam() => Enumerable.Range(0, WorldRules.Fleets)
        .FirstOrDefault(static team => NWorldModel.IsFleetOpen(team) && World.IsFleetFree(team) && WhyBusy(team) == null, -1);

    static string WhyBusy(int team) =>
        Teams.GetFightData(team).Where(static hero => hero != null).Select(static hero => World.WhyBusy(hero.id))
            .FirstOrDefault(static why => why != null);

    protected override void OnCreated()
    {
        view.teamTab.clickDelegate = Choose;
        view.teamBtnEdit.onClick = Edit;
        view.btnDispatch.onClick = Fill;
        listeners.On(EventName.EVENT_PERSON_FIGHT_CALLBACK, Show)
            .On(EventName.EVENT_PERSON_FIGHT_CALLBACK_TYPE, OnTeamChanged)
            .On(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, _) => Show());
    }

    /// <param name="start">What the start button does. It checks for itself, by <see cref="CanSetOut"/> for instance.</param>
    /// <param name="cost">Stamina; 0 shows none.</param>
    /// <param name="team">Null for the first free one, or the very first when all are busy.</param>
    /// <param name="hidesBusy">A team with a hero at sea tells so in place of its buttons.</param>
    public void Open(Action start, int cost = 0, int? team = null, bool hidesBusy = true)
    {
        (view.btnStart.onClick, stamina, hidesBusyTeams) = (start, cost, hidesBusy);
        view.cost.Node.Active = cost > 0;
        view.cost.Text = $"{cost}";
        view.btnStart.AvailableAtPrice((MoneyItems.ItemOf(MONEY_TYPE.CampPower), cost));
        for (int i = 0; i < WorldRules.Fleets; i++)
            if (!Teams.IsTeamUnlock(i)) view.teamTab.AddCloseIdString(i, Teams.GetTeamLockString(i));
        Team = team ?? Math.Max(0, FirstFreeTeam());
        view.teamTab.SetTabIndex(Team);
        Show();
    }

    /// <summary>Whether the chosen team can sail now; the player is told why not.</summary>
    public bool CanSetOut()
    {
        int refusal = Team < 0 ? NoTeamWord
            : UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.CampPower) < stamina ? NoStaminaWord
            : Team >= WorldRules.Fleets ? NoFreeFleetWord
            : !World.IsFleetFree(Team) ? FleetIsOutWord
            : Heroes.TrueForAll(static hero => hero == null) ? NoHeroWord : 0;
        if (refusal != 0) TipsUIManager.Instance.ShowWordsById(refusal, WorldRules.TeamName(Team));
        return refusal == 0;
    }

    void Choose(int team)
    {
        (Team, _isAutoFightUp) = (team, false);
        Show();
    }

    void Show()
    {
        string why = hidesBusyTeams ? WhyBusy(Team) : null;
        view.btnDispatch.Node.Active = view.btnStart.Node.Active = why == null;
        (view.canNotStart.Node.Active, view.canNotStart.Text) = (why != null, why ?? "");
        view.teamPower.Text = $"{Power}";
        view.teamPersonList.Show(Heroes, Edit);
    }

    /// <summary>From here on the player fills the team by hand.</summary>
    void Edit()
    {
        _isAutoFightUp = false;
        UIManager.Instance.OpenPage(nameof(PersonUI), Math.Max(0, Team));
    }

    // ---- One click fills the team: a hero at a time, each after the server has taken the last ----

    void Fill()
    {
        if (Team < 0) TipsUIManager.Instance.ShowWordsById(NothingToFillWord);
        else if (!Heroes.Contains(null)) TipsUIManager.Instance.ShowWordsById(WordIds.TeamIsFull);
        else _isAutoFightUp = Teams.AutoFightUpByTeamId(Team);
    }

    void OnTeamChanged(int change)
    {
        Show();
        if (change == HeroEntered && _isAutoFightUp) _isAutoFightUp = Heroes.Contains(null) && Teams.AutoFightUpByTeamId(Team);
    }
}
