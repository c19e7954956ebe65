using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

public class PersonNewPersonUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public HeroStand tsfRoleItem;
    public Image imgAptitude, imgElement, glow;
    public Label textName, textNewDesc;
    public MiscStars tsfPersonStar;
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public Node tapHint, confetti;
}

/// <summary>Presents a hero who has just come. Those who come meanwhile wait for their turn; the last one's rewards follow.</summary>
public class PersonNewPersonUI : UIPageRelateView<PersonNewPersonUIView>
{
    /// <param name="pAutoEscapeTime">Seconds after which the page goes on by itself; 0 for never.</param>
    /// <param name="pItemInfoList">Shown when the page is gone.</param>
    /// <param name="structStar">0 for the stars of the template.</param>
    public readonly record struct PersonNewPersonUIParam(
        TablePerson pTabPerson, float pAutoEscapeTime = 0, List<ItemInfo> pItemInfoList = null, int structStar = 0);

    /// <summary>The show frees the page earlier; this is in case it never does.</summary>
    const float LongestShow = 10;

    readonly Queue<PersonNewPersonUIParam> tabPersonQueue = [];
    PersonNewPersonUIParam param;
    TablePerson curPersonTableData;
    Tween escapeTimer, autoEscapeTimer;

    bool CanEscape { get => view.tapHint.Active; set => view.tapHint.Active = value; }

    public static UIPage Present(TablePerson hero, List<ItemInfo> rewardsAfter = null, int stars = 0) =>
        UIManager.Instance.OpenPage(nameof(PersonNewPersonUI), new PersonNewPersonUIParam(hero, 0, rewardsAfter, stars));

    public override bool IsCanOpen(object[] args) => args.Arg<PersonNewPersonUIParam>(0).pTabPerson != null;

    public override void OnShow(object[] args)
    {
        view.bg_return.onClick = GoOn;
        view.animationDelegate.animationDelegateEnum = OnAnimation;
        if (args is not [PersonNewPersonUIParam given, ..]) return;
        param = given;
        if (given.pTabPerson == null) return;
        if (curPersonTableData == null) SetInfo(given);
        else tabPersonQueue.Enqueue(given);
    }

    void SetInfo(PersonNewPersonUIParam next)
    {
        var hero = curPersonTableData = next.pTabPerson;
        CanEscape = view.confetti.Active = false;
        StopTimers();
        escapeTimer = Tween.Call(LongestShow, () => CanEscape = true, unscaled: true);
        if (param.pAutoEscapeTime > 0) autoEscapeTimer = Tween.Call(param.pAutoEscapeTime, Escape, unscaled: true);

        view.tsfRoleItem.Show(hero);
        view.imgAptitude.Sprite = SpriteManager.GetPersonBigAptitude(hero.personAptitude);
        view.imgElement.Sprite = SpriteManager.GetPersonType(hero.personType);
        view.glow.Color = PersonDrawCardBasicItem.ColourOf(hero.personAptitude);
        view.textName.Text = hero.personName;
        view.textNewDesc.Text = hero.newPersonDesc ?? "";
        view.tsfPersonStar.SetPersonStar(next.structStar >= 1 ? next.structStar : hero.starNum);
        view.animatorCtrl.Play("PersonNew");
        AudioManager.Instance.PlaySound(SoundIds.Fanfare);
    }

    void OnAnimation(AnimationType step)
    {
        if (step == AnimationType.PageOut) CanEscape = true;
        if (step != AnimationType.PageIn) return;
        view.confetti.Active = true;
        view.tsfRoleItem.Cheer();
        int voice = HeroStand.VoiceOf(curPersonTableData.personUIShowTimeStoryIDRandomList?.FirstOrDefault() ?? 0);
        if (voice > 0) AudioManager.Instance.PlaySound(voice);
    }

    void GoOn()
    {
        if (CanEscape) Escape();
    }

    void Escape()
    {
        if (tabPersonQueue.TryDequeue(out var next))
        {
            SetInfo(next);
            return;
        }
        StopTimers();
        UIManager.Instance.ClosePage(ID);
    }

    void StopTimers()
    {
        escapeTimer?.Kill();
        autoEscapeTimer?.Kill();
    }

    public override void OnClose()
    {
        StopTimers();
        if (param.pItemInfoList is { Count: > 0 } rewards) TipsUIManager.Instance.ShowAwardPageUI(rewards);
    }
}
