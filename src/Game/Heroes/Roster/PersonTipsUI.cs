namespace Yunfan.Game;

public class PersonTipsUIView : UIViewBase
{
    public ButtonScaler btn_return, bg, btnGoGet;
    public Label personName, personDesc, power, attack, hp;
    public MiscStars rideStars;
    public HeroStand personIcon;
    public Image stage, podium, element;
    [BindKey("Image")] public Image aptitude;
    public PersonSkillInfo PersonSkillInfo;
}

/// <summary>Introduces a hero by his template or his card. The second argument offers the way to the market.</summary>
public class PersonTipsUI : UIPageRelateView<PersonTipsUIView>
{
    static TablePerson HeroOf(object[] args) =>
        args.Arg<ItemConfigVo>(0) is { } card ? TableDataManager.GetById<TablePerson>(card.subType) : args.Arg<TablePerson>(0);

    public override bool IsCanOpen(object[] args) => HeroOf(args) != null;

    public override void OnShow(object[] args)
    {
        var hero = HeroOf(args);
        CloseBy(view.btn_return, view.bg);
        view.btnGoGet.Node.Active = args.Arg<bool>(1);
        view.btnGoGet.onClick = () =>
        {
            UIManager.Instance.ClosePage(ID);
            JumpManager.Instance.Jump((int)JumpManager.E_JumpType.MarketUI);
        };

        view.personIcon.Show(hero);
        view.stage.Sprite = SpriteManager.GetHeroesBasicInfoBg($"bg_{hero.personRank}");
        view.podium.Sprite = SpriteManager.GetHeroesBasicInfoBg($"podium_{hero.personRank}");
        view.element.Sprite = SpriteManager.GetPersonType(hero.personType);
        view.aptitude.Sprite = SpriteManager.GetPersonAptitude(hero.personAptitude);
        (view.personName.Text, view.personDesc.Text) = (hero.personName, hero.desc);
        (view.attack.Text, view.hp.Text) = (hero.attack.ToString(), hero.hp.ToString());
        view.power.Text = PersonModel.Instance.CaluPower(hero.attack, hero.hp).ToString();
        view.rideStars.SetPersonStar(hero.starNum);
        view.PersonSkillInfo.SetDataTable(hero);
    }
}
