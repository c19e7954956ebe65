namespace Yunfan.Game;

/// <summary>The widgets of the pages that celebrate a hero's growth with his numbers before and after.</summary>
public class GrowthResultView : UIViewBase
{
    public PersonItemNew LastPersonItemNew, PersonItemNew;
    public Label oristrength, strength, oriattack, attack, oriLife, Life;

    public void ShowBefore(long hp, long attack, int power) => (oriLife.Text, oriattack.Text, oristrength.Text) = ($"{hp}", $"{attack}", $"{power}");

    public void ShowNow(PersonVo hero) => (Life.Text, attack.Text, strength.Text) = ($"{hero.GetHp()}", $"{hero.GetAttack()}", $"{hero.GetPower()}");
}

public class PersonUpStarEfficUIView : GrowthResultView
{
    public ButtonScaler btnOK;
}

/// <summary>A hero has gained a star. Its arguments: the hero, and his life, attack and power before.</summary>
public class PersonUpStarEfficUI : UIPageRelateView<PersonUpStarEfficUIView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        CloseBy(view.btnOK);
        view.LastPersonItemNew.SetLastStarData(hero);
        view.PersonItemNew.SetData(hero);
        view.ShowBefore(args.Arg<long>(1), args.Arg<long>(2), args.Arg<int>(3));
        view.ShowNow(hero);
        Listen(EventName.EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE, _ => view.ShowNow(hero));
        AudioManager.Instance.PlaySound(SoundIds.Fanfare);
    }
}
