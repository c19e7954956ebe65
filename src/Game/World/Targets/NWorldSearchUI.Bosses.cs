namespace Yunfan.Game;

// The tab of the team bosses.
public partial class NWorldSearchUI
{
    const int NoBossWord = 31200036, BossTitleWord = 31200041, FoundTeamWord = 31200043, NoDemandWord = 31200044;
    const int CollectWord = 31200052, SetsOutInWord = 31200060;

    int BossLevel => Math.Max(1, view.panel3_tabType.GetTabIndex() + 1);

    /// <summary>Null until the server has told of it.</summary>
    NWorldTeamBossInfoVo Boss => Model.NworldTeamBossInfoVoDic.GetValueOrDefault(BossLevel);

    void OpenBosses()
    {
        view.title.Text = WordConfig.GetText(BossTitleWord);
        ShowBosses();
        NWorldSystem.Instance.cm_camp_team_boss_info();
    }

    void ShowBosses()
    {
        ShowBoss(1, view.panel3_tab1_head, view.panel3_tab1_power);
        ShowBoss(2, view.panel3_tab2_head, view.panel3_tab2_power);
        ShowBossLevel();
    }

    static void ShowBoss(int level, FigureStand stand, Label power)
    {
        var boss = Model.NworldTeamBossInfoVoDic.GetValueOrDefault(level);
        stand.Show(WorldTargets.FigureOf(boss?.boss_id ?? 0));
        power.Text = $"{boss?.cur_power ?? 0}";
    }

    void ShowBossLevel()
    {
        if (tab != BossTab) return;
        int left = Model.GetTeamBossState();
        view.panel3_surplusCount.Text = $"{left}/{TableNWorldBase.TeamBossDayMaxCount}";
        view.panel3_surplusCount.Color = left < 1 ? UIColors.Loss : UIColors.Text;
        view.panel3_needPower.Text = BossLevel > 1 && Boss != null ? $"{Boss.enter_power}" : WordConfig.GetText(NoDemandWord);
        var team = Model.pTeamData;
        bool helps = team?.team_level == BossLevel && team.Own != team.user_datas.FirstOrDefault();
        view.rewards.Show(team is { items: { Count: > 0 } waiting } ? waiting : WorldRules.TeamBossGifts(BossLevel, helps).ToItemInfos());
        ShowBossButton();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (tab == BossTab && Model.pTeamData != null) ShowBossButton();
    }

    void ShowBossButton()
    {
        view.btnSearch_text.Text = BossButtonText();
        bool isFounding = Model.pTeamData is not ({ items.Count: > 0 } or { team_level: > 0 });
        int cost = WorldRules.TeamBoss(BossLevel)?.costPower ?? 0;
        (view.cost.Node.Active, view.cost.Text) = (isFounding, $"{cost}");
        view.btnSearch.AvailableAtPrice((MoneyItems.ItemOf(MONEY_TYPE.CampPower), isFounding ? cost : 0));
    }

    static string BossButtonText() => Model.pTeamData switch
    {
        { items.Count: > 0 } => WordConfig.GetText(CollectWord),
        { team_level: > 0 } team when team.StartTimer > Deadline.Now =>
            WordConfig.GetText(SetsOutInWord, TimeHelper.Instance.GetRemainDurTimeByTime(team.StartTimer)),
        { team_level: > 0 } => "...",
        _ => WordConfig.GetText(FoundTeamWord),
    };

    void FightBoss()
    {
        var heroes = PersonModel.Instance.GetFightData(0);
        if (Model.pTeamData is { items.Count: > 0 }) NWorldSystem.Instance.cm_camp_get_level_boss_reward();
        else if (Model.pTeamData is { team_level: > 0 }) UIManager.Instance.OpenPage(nameof(NWorldTeamWarInfoUI));
        else if (Boss is not { } boss) Tell(NoBossWord);
        else if (Model.GetTeamBossState() < 1) Tell(WordIds.NoTriesLeft);
        else if (heroes.TrueForAll(static hero => hero == null)) Tell(TeamPicker.NoHeroWord, WorldRules.TeamName(0));
        else if (PersonModel.Instance.GetTeamPowerById(0) < boss.enter_power) Tell(WordIds.TeamTooWeak, WorldRules.TeamName(0));
        else NWorldSystem.Instance.SendCampCreateTeam(0, Line_move_type.MoveTeamBoss, boss.level, true, heroes, boss.level);
    }
}
