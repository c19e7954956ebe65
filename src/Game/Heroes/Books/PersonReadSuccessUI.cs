namespace Yunfan.Game;

public class PersonReadSuccessUIView : UIViewBase
{
    public ButtonScaler bg_return, btnOK;
    public Label hp, attack, addHp, addAttack, bookName;
    public Image bookIcon, personIcon;
}

/// <summary>A hero has finished a book: his numbers, and what the book added to them.</summary>
public class PersonReadSuccessUI : UIPageRelateView<PersonReadSuccessUIView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonVo { bookLevel: > 0 }, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        var book = PersonConfig.Instance.GetPersonReadPropsVo(hero.bookLevel - 1).tableData;
        CloseBy(view.btnOK, view.bg_return);
        (view.bookIcon.Sprite, view.bookName.Text) = (SpriteManager.GetPersonBook(book.bookIconId), book.bookName);
        view.personIcon.Sprite = SpriteManager.GetPersonIcon(hero.tabPerson.iconId);
        (view.attack.Text, view.hp.Text) = ($"{hero.GetAttack()}", $"{hero.GetHp()}");
        (view.addAttack.Text, view.addHp.Text) = ($"(+{book.attack * book.readCount})", $"(+{book.hp * book.readCount})");
    }
}
