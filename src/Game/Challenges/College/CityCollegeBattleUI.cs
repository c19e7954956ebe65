namespace Yunfan.Game;

public class CityCollegeBattleUIView : PreparationView
{
    public ButtonScaler btnAuto;
    public Label checkBoxTwoText, checkBoxThreeText;
    public Node checkBoxTwoCheck;
}

/// <summary>Before a class of the college, with its conditions on a blackboard. Its arguments are the chapter and the class.</summary>
public class CityCollegeBattleUI : PreparationPage<CityCollegeBattleUIView>
{
    CityCollegeClassVo lesson;

    public override bool IsCanOpen(object[] args) => args is [_, CityCollegeClassVo, ..];

    public override void OnShow(object[] args)
    {
        lesson = args.Arg<CityCollegeClassVo>(1);
        Listen(EventName.EVENT_COLLEGE_FIGHT_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_COLLEGE_SWEEP_CALLBACK, view.picker.Refresh);
        view.btnAuto.onClick = OnBtnAutoClick;
        view.checkBoxTwoText.Text = string.Join("\n", lesson.MixTexts());
        view.checkBoxThreeText.Text = lesson.table.bossDesc;
        Prepare($"第{lesson.Place}关", lesson.table.fightId, new(CityCollegeModel.Instance.fightList, lesson.table.fightNum, TemplateOf));
    }

    bool IsRightMix => lesson.table.IsRightMix(lineup.Chosen.Select(static hero => hero.tabPerson));

    protected override void OnLineupChanged()
    {
        view.checkBoxTwoCheck.Active = IsRightMix;
        view.btnFight.Available = OwnHeroIds.Count == lineup.Limit;
    }

    /// <summary>
    /// The strongest of the tab, those of the colours that the class names first. One that has a maximum exceeds it only when nobody else is left.
    /// </summary>
    void OnBtnAutoClick()
    {
        lineup.Chosen.Clear();
        var heroes = HeroPicker.InOrder(view.picker.Listed, lineup);
        var maximums = lesson.table.Maximums();
        foreach (var (rank, count) in lesson.table.Minimums().Concat(maximums))
            lineup.Fill(heroes.Where(hero => hero.tabPerson.personRank == rank), (int)count);
        lineup.Fill(heroes.Where(hero => !maximums.Exists(most => most.Rank == hero.tabPerson.personRank)));
        lineup.Fill(heroes);
        view.picker.Refresh();
    }

    protected override void OnBtnFightClick()
    {
        if (lineup.Chosen.Count > lineup.Limit) TipsUIManager.Instance.Show($"上阵勇士限制最多{lineup.Limit}个");
        else if (OwnHeroIds.Count < lineup.Limit) TipsUIManager.Instance.Show("勇士数量不足");
        else CityCollegeSystem.Instance.SendCityCollegeFight(OwnHeroIds, lesson.Id);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.CityCollegeBattleUI_scrollRect => new(view.picker.view.PersonList.Node),
        E_GuideEnum.CityCollegeBattleUI_btnFight => new(view.btnFight.Node),
        E_GuideEnum.CityCollegeBattleUI_btnAuto => new(view.btnAuto.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
