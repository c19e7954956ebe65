namespace Yunfan.Game;

public class PersonStudyUIView : UIViewBase
{
    public ButtonScaler BtnClose, btnBook, btnStudy;
    public Label hp, attack, bookName, successRate, btnStudyText;
    public OwnedPrice materialValue;
    public Image bookIcon;
    public HeroStand reader;
    public Node marks;
    public ProgressBar progress;
    public Animator animObj;
}

/// <summary>The mark of one reading of a book.</summary>
public class PersonReadCount : UIViewBase
{
    public Node isSuccess, fail, effic;
}

/// <summary>A hero reads his current book. Each reading is paid and may fail; the fifth that succeeds finishes the book.</summary>
public class PersonStudyUI : UIPageRelateView<PersonStudyUIView>
{
    const float CelebrationTime = 1.2f;
    const int SuccessSound = 64;

    PersonVo hero;
    Tween celebration;

    static List<TablePersonRead> Books => PersonConfig.Instance.GetPersonBookRead();

    bool HasReadAll => hero.bookLevel >= Books.Count;
    TablePersonRead Book => Books[Math.Min(hero.bookLevel, Books.Count - 1)];

    /// <summary>How often he has understood the book that shows. The last one stays when it is finished.</summary>
    int Readings => HasReadAll ? Book.readCount : hero.bookExp;

    List<PersonReadCount> Marks => [.. view.marks.Children.Select(static mark => mark.View<PersonReadCount>())];

    bool MayRead => !HasReadAll && hero.GetCurLevel() >= Book.unLockLevel;

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        hero = args.Arg<PersonVo>(0);
        CloseBy(view.BtnClose);
        view.btnStudy.onClick = Read;
        view.btnBook.onClick = OpenBooks;
        Listen(EventName.EVENT_PERSON_BOOKREAD_UPDATE, _ => OnRead());
        Listen(EventName.EVENT_PERSON_BOOKREADNEXT_UPDATE, OnBookChanged);
        view.reader.Show(hero.tabPerson);
        Refresh();
    }

    public override void OnClose() => celebration?.Kill();

    void Refresh()
    {
        view.bookIcon.Sprite = SpriteManager.GetPersonBook(Book.bookIconId);
        view.bookName.Text = Book.bookName;
        (view.attack.Text, view.hp.Text) = ($"{Book.attack * Readings}", $"{Book.hp * Readings}");
        view.successRate.Text = $"{Book.successRate / 100}%";
        view.materialValue.Show((Book.cunsumeId, Book.cunsumeNum));
        view.btnStudy.AvailableAtPrice(MayRead, (Book.cunsumeId, Book.cunsumeNum));
        view.btnStudyText.Text = HasReadAll ? "已满级" : "研读";
        foreach (var (index, mark) in Marks.Index()) (mark.isSuccess.Active, mark.fail.Active) = (index < Readings, index >= Readings);
        view.progress.SetPercentage(Readings / (Book.readCount - 1f));
    }

    /// <summary>The list mostly lies below this page already, where opening it again would not bring it up.</summary>
    void OpenBooks()
    {
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(nameof(PersonReadBookUI), hero);
    }

    void Read()
    {
        if (HasReadAll) TipsUIManager.Instance.Show("该勇士研读已满级");
        else if (hero.GetCurLevel() < Book.unLockLevel) TipsUIManager.Instance.Show($"提升勇士等级到{Book.unLockLevel}级可研读");
        else if (OwnedPrice.CanPayOrShowSource((Book.cunsumeId, Book.cunsumeNum))) PersonSystem.Instance.SendRead(hero.id);
    }

    void OnRead()
    {
        Refresh();
        if (hero.bookFailNum > 0) return;
        (hero.bookExp > 0 ? Marks[hero.bookExp - 1] : Marks[^1]).effic.PlayAgain();
        view.reader.Cheer();
        AudioManager.Instance.PlaySound(SuccessSound);
    }

    void OnBookChanged(bool finished)
    {
        if (!finished || celebration is { Running: true }) return;
        view.animObj.Play("personStudy");
        celebration = Tween.Call(CelebrationTime, () => UIManager.Instance.OpenPage(nameof(PersonReadSuccessUI), hero), unscaled: true);
    }

    protected override Func<bool>[] GuideQuestions => [() => MayRead];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.PersonStudyUI_ReadBtn => new(view.btnStudy.Node),
        E_GuideEnum.PersonStudyUI_CloseBtn => new(view.BtnClose.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
