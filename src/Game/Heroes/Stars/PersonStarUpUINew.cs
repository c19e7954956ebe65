namespace Yunfan.Game;

public class PersonStarUpUINewView : UIViewBase
{
    public ButtonScaler BtnClose;
    public PersonItemNew curPersonItemNew, targetPersonItemNew;
    public Label hp, attack, addHp, addAttack;
    public PersonSkillInfo PersonSkillInfo;
    public PersonUpStarSetData StarInfo;
    public Node StarMax;
}

/// <summary>
/// The panel of stars as a page of its own, with the hero's cards, numbers and skills above it. Only testers open it: the game has
/// <see cref="PersonFunctionUI2022"/>.
/// </summary>
public class PersonStarUpUINew : UIPageRelateView<PersonStarUpUINewView>
{
    PersonVo hero;

    static PersonModel Model => PersonModel.Instance;

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        hero = args.Arg<PersonVo>(0);
        CloseBy(view.BtnClose);
        Listen(EventName.EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE, _ => ShowHero());
        Listen(EventName.EVENT_PERSON_STARUP_UPDATE, (rose, _) =>
        {
            ChooseAnew();
            if (rose) view.StarInfo.OpenUpstarPage();
        });
        ChooseAnew();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        ShowHero();
    }

    public override void OnClose() => Model.ClearStarUpChoice();

    void ChooseAnew()
    {
        Model.ClearStarUpChoice();
        if (!hero.isMaxStar) Model.SelectSpareCopies(hero);
        PersonSystem.Instance.SendRequestPersonAttribute(hero.id);
        ShowHero();
    }

    void ShowHero()
    {
        var next = hero.Growth with { Star = Math.Min(hero.star + 1, hero.tabPerson.maxStar) };
        var then = hero.Preview(next);
        view.curPersonItemNew.SetData(hero);
        view.targetPersonItemNew.SetOntologyData(hero, next.Star);
        (view.attack.Text, view.hp.Text) = ($"{hero.GetAttack()}", $"{hero.GetHp()}");
        (view.addAttack.Text, view.addHp.Text) = ($"(+{then.Attack - hero.GetAttack()})", $"(+{then.Hp - hero.GetHp()})");
        view.PersonSkillInfo.SetData(hero.personSkillList);
        (view.StarMax.Active, view.StarInfo.Node.Active) = (hero.isMaxStar, !hero.isMaxStar);
        if (!hero.isMaxStar) view.StarInfo.SetUpStarData(hero);
    }
}
