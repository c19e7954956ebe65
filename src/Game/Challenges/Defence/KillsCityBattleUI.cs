namespace Yunfan.Game;

public class KillsCityBattleUIView : PreparationView
{
    public ButtonScaler btnAuto;
    public Label theme;
}

/// <summary>Before a round of the city's defence. Its argument is the round's row, of one hero's rounds or of a team's.</summary>
public class KillsCityBattleUI : PreparationPage<KillsCityBattleUIView>
{
    bool isForTeam;

    static KillsCityModel Model => KillsCityModel.Instance;

    /// <summary>Null without one; one hero's rounds take none.</summary>
    PersonVo HiredHero => isForTeam ? Model.Multiple_DataVo?.friend_support_waiter?.support_waiter : null;

    public override bool IsCanOpen(object[] args) => args is [TableKillsCitySingle or TableKillsCityMultiple, ..];

    public override void OnShow(object[] args)
    {
        view.btnAuto.onClick = OnBtnAutoClick;
        isForTeam = args[0] is TableKillsCityMultiple;
        if (args[0] is TableKillsCityMultiple team) Prepare(KillsCityModel.NameOfType(team.type), team.round, team.fightId, team.recommendPersonId);
        else if (args[0] is TableKillsCitySingle single) Prepare("", single.round, single.fightId, single.recommendPersonId);
    }

    void Prepare(string theme, int round, int battleId, int recommendedId)
    {
        var (chosen, limit) = isForTeam ? (Model.Multiple_FightList, HeroRules.TeamSize) : (Model.Single_FightList, 1);
        view.theme.Text = theme;
        view.picker.RecommendedId = recommendedId;
        Prepare($"第{round}场", battleId, new(chosen, limit, TemplateOf) { FullTip = "上阵勇士已满" });
    }

    /// <summary>The recommended hero stands first, also when the player does not have him. The hired one is on every tab.</summary>
    protected override List<PersonVo> HeroesOfTab(int tab)
    {
        var heroes = PersonModel.Instance.GetTabPersonByRank(tab);
        if (HiredHero != null) heroes.Add(HiredHero);
        heroes = HeroPicker.InOrder(heroes, lineup);

        var template = TableDataManager.GetById<TablePerson>(view.picker.RecommendedId);
        var recommended = heroes.Find(hero => hero.tabPerson == template);
        if (recommended == null && (tab == 0 || tab == template.personRank)) recommended = new(template) { id = HeroPicker.Placeholder };
        return recommended == null ? heroes : [recommended, .. heroes.Except([recommended])];
    }

    void OnBtnAutoClick()
    {
        var real = view.picker.Listed.Where(static hero => hero.id != HeroPicker.Placeholder);
        List<PersonVo> candidates = [.. HeroPicker.InOrder(real, lineup).DistinctBy(TemplateOf)];
        lineup.Chosen.Clear();
        lineup.Fill(HeroPicker.InOrder(candidates, lineup));
        view.picker.Refresh();
    }

    protected override void OnBtnFightClick()
    {
        if (OwnHeroIds.Count == 0) TipsUIManager.Instance.Show("请上阵勇士");
        else if (OwnHeroIds.Count == lineup.Limit) Fight();
        else MsgBoxUI.Ask("上阵人数不足5位，是否出战", Fight, () => UIManager.Instance.isOpenPage(ID) ? null : "阵容已经失效，请重新选择");
    }

    void Fight()
    {
        Model.pAutoChoose = false;
        if (isForTeam) KillsCitySystem.Instance.cm_instance_multiple_challenge(OwnHeroIds, lineup.Chosen.IndexOf(HiredHero));
        else KillsCitySystem.Instance.cm_instance_single_challenge(OwnHeroIds[0]);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.WaiTan_KillsCityUI_Battle_BtnAuto => new(view.btnAuto.Node),
        E_GuideEnum.WaiTan_KillsCityUI_Battle_BtnFight => new(view.btnFight.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
