namespace Yunfan.Game;

public class PersonSurmountUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btnOk;
    public PersonItemNew curPersonItemNew, TargetPersonItemNew;
    public Label CurOrderDes, NextOrderDes, level, addLevel, Strength, addStrength, attack, addAttack, hp, addHp;
    public OwnedPrice itemCost, currencyCost;
    public PersonSkillItem PersonSkillItem;
    public Node Window, UnLockSkillArea;
}

/// <summary>Breaks through a hero's level cap: what he will be afterwards, the skill that he learns by it, and the price.</summary>
public class PersonSurmountUI : UIPageRelateView<PersonSurmountUIView>
{
    /// <summary>A break as it was asked for: the hero's numbers before it, his next cap, and the skill that it opens, if any.</summary>
    /// <param name="_PersonSkillInfo">The row on the hero's page that the new skill flies to.</param>
    public sealed record _SurmountParam(
        PersonVo _personVo, long hp, long attack, int power, int level, int nextLevel, PersonSkillClientVo _vo, int skillPosIndex,
        PersonSkillInfo _PersonSkillInfo = null);

    const float HeightWithSkill = 1000, HeightWithoutSkill = 860;

    PersonVo hero;
    PersonSurmountPropsVo step;

    IEnumerable<(int Item, long Count)> Price => step.consumeList.Select(static cost => (cost.id, (long)cost.num));

    static PersonSurmountPropsVo StepOf(PersonVo hero) =>
        PersonConfig.Instance.GetPersonSurmountPropsVo(PersonConfig.Instance.GetSurmountNextLv(hero.surmountLevel));

    public override bool IsCanOpen(object[] args) => args is [PersonVo hero, ..] && StepOf(hero) != null;

    public override void OnShow(object[] args)
    {
        hero = args.Arg<PersonVo>(0);
        step = StepOf(hero);
        CloseBy(view.btn_Close, view.bg_return);
        view.btnOk.onClick = BreakThrough;
        Listen(EventName.EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE, _ => ShowNumbers());
        Listen(EventName.EVENT_PERSONSUMOUNT_UPDATE, OnBrokenThrough);

        view.curPersonItemNew.SetData(hero);
        view.TargetPersonItemNew.SetNextLevelData(hero);
        view.CurOrderDes.Text = HeroRules.LevelRow(hero.GetCurLevel()).OrderDes;
        view.NextOrderDes.Text = HeroRules.LevelRow(hero.GetCurLevel() + 1).OrderDes;
        view.itemCost.Show((step.itemInfo.id, step.itemInfo.num));
        view.currencyCost.Show((step.currentInfo.id, step.currentInfo.num));
        view.btnOk.AvailableAtPrice(hero.star >= step.starLimit, Price);
        ShowNumbers();
        ShowSkill(Ahead()._vo);
    }

    _SurmountParam Ahead()
    {
        int level = hero.GetCurLevel();
        var (now, then) = (hero.personSkillList, PersonConfig.Instance.GetPersonSkills(hero.tabPerson, level + 1));
        int opened = Enumerable.Range(0, then.Count).LastOrDefault(place => then[place].skillIsOpen && !now[place].skillIsOpen, -1);
        return new(hero, hero.GetHp(), hero.GetAttack(), hero.GetPower(), level, step.tableData.curMaxLevel, then.ElementAtOrDefault(opened), opened);
    }

    void ShowNumbers()
    {
        var then = hero.Preview(hero.Growth with { Level = hero.GetCurLevel() + 1 });
        (view.level.Text, view.addLevel.Text) = ($"{hero.GetCurLevel()}", $"{step.tableData.curMaxLevel}");
        (view.Strength.Text, view.addStrength.Text) = ($"{hero.GetPower()}", $"{then.Power}");
        (view.attack.Text, view.addAttack.Text) = ($"{hero.GetAttack()}", $"{then.Attack}");
        (view.hp.Text, view.addHp.Text) = ($"{hero.GetHp()}", $"{then.Hp}");
    }

    void ShowSkill(PersonSkillClientVo skill)
    {
        view.UnLockSkillArea.Active = skill != null;
        view.Window.Box.Height = skill != null ? HeightWithSkill : HeightWithoutSkill;
        if (skill == null) return;
        view.PersonSkillItem.Init();
        view.PersonSkillItem.SetDataSurm(skill);
    }

    void BreakThrough()
    {
        if (hero.personSummountVo != step) return;
        if (hero.star < step.starLimit) TipsUIManager.Instance.Show("请提升星级进行突破");
        else if (OwnedPrice.CanPayOrShowSource(Price))
        {
            PersonModel.Instance._param = Ahead();
            PersonSystem.Instance.SendSurmount(hero.id);
        }
    }

    void OnBrokenThrough()
    {
        UIManager.Instance.ClosePage(ID);
        if (PersonModel.Instance._param is { } result) UIManager.Instance.OpenPage(nameof(PersonSurmountSuccessUI), result);
    }
}
