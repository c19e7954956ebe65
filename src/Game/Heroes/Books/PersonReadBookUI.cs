namespace Yunfan.Game;

public class PersonReadBookUIView : UIViewBase
{
    public ButtonScaler BtnClose;
    public ExpandTipsCircularScrollView BookList;
    public Label hp, attack;
    public PersonSimpleInfo reader;
}

/// <summary>The books that a hero reads one after another, and what he has gained from them so far.</summary>
public class PersonReadBookUI : UIPageRelateView<PersonReadBookUIView>
{
    PersonVo hero;

    static List<TablePersonRead> Books => PersonConfig.Instance.GetPersonBookRead();

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        hero = args.Arg<PersonVo>(0);
        CloseBy(view.BtnClose);
        Listen(EventName.EVENT_PERSON_BOOKREAD_UPDATE, _ => Refresh());
        view.BookList.Init((cell, index) => cell.View<PersonBookReadItem>().SetData(Books[index - 1], hero), OnClick);
        Refresh();
        view.BookList.JumpToIndex(Math.Max(hero.bookLevel - 1, 0));
    }

    void Refresh()
    {
        var (attack, hp) = HeroRules.Reading(hero.bookLevel, hero.bookExp);
        (view.attack.Text, view.hp.Text) = ($"{attack}", $"{hp}");
        view.reader.SetData(hero);
        view.BookList.ShowList(Books.Count);
    }

    void OnClick(Node cell, int index)
    {
        var state = cell.View<PersonBookReadItem>().eLearnType;
        if (state == E_LearnType.CanLearn) UIManager.Instance.OpenPage(nameof(PersonStudyUI), hero, Books[index - 1]);
        else TipsUIManager.Instance.Show(state switch
        {
            E_LearnType.isLearn => "此书已经学习过了",
            E_LearnType.LearnLast => "请学习上一本书",
            _ => "请提升勇士等级",
        });
    }
}

public enum E_LearnType { CanLearn = 0, isLearn = 1, LearnLast = 2, Lock = 3 }

/// <summary>A book in the list: read, being read, waiting for the one before, or above the hero's level.</summary>
public class PersonBookReadItem : UIViewBase
{
    public Image bookIcon;
    public Label bookLessonNum, bookName, hp, attack, learnLastText, lockText;
    public Node isLearn, canLearn, Lock, learnLast, attackItem, hpItem;

    public E_LearnType eLearnType { get; private set; }

    public void SetData(TablePersonRead book, PersonVo hero)
    {
        if (book.bookId < hero.bookLevel) eLearnType = E_LearnType.isLearn;
        else if (hero.GetCurLevel() < book.unLockLevel) eLearnType = E_LearnType.Lock;
        else eLearnType = book.bookId == hero.bookLevel ? E_LearnType.CanLearn : E_LearnType.LearnLast;
        isLearn.Active = eLearnType == E_LearnType.isLearn;
        canLearn.Active = eLearnType == E_LearnType.CanLearn;
        learnLast.Active = eLearnType == E_LearnType.LearnLast;
        Lock.Active = eLearnType == E_LearnType.Lock;

        bookIcon.Sprite = SpriteManager.GetPersonBook(book.bookIconId);
        (bookLessonNum.Text, bookName.Text) = ($"第{book.bookId + 1}课", book.bookName);
        (learnLastText.Text, lockText.Text) = ($"学习第{book.bookId}课", $"{book.unLockLevel}级解锁");
        (attack.Text, attackItem.Active) = ($"+{book.attack * book.readCount}", book.attack != 0);
        (hp.Text, hpItem.Active) = ($"+{book.hp * book.readCount}", book.hp != 0);
    }
}
