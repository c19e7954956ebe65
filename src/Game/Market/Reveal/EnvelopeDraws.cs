using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

// The two older ways to reveal a draw. No draw opens them; testers do.

public class MarketOneLuckyDrawUIView : UIViewBase
{
    public ButtonScaler Bg_return;
    public PersonResolveItem PersonTenLuckItem;
    public Animator Panel;
    public AnimationDelegate animationDelegate;
}

/// <summary>
/// One card that turns by itself. Arguments: the drawn items or a hero, and whether the draw has earned a point. Only testers open it: the game
/// has <see cref="MarketOneDrawTwoVersionUI"/>.
/// </summary>
public class MarketOneLuckyDrawUI : UIPageRelateView<MarketOneLuckyDrawUIView>
{
    bool isTurned;

    public override bool IsCanOpen(object[] args) => args is [PersonVo or List<ItemInfo> { Count: > 0 }, ..];

    public override void OnShow(object[] args)
    {
        var card = view.PersonTenLuckItem;
        var drawn = args.Arg<List<ItemInfo>>(0);
        if (drawn != null) card.SetDataTenCard(drawn[0]);
        else card.SetData(args.Arg<PersonVo>(0));
        isTurned = false;
        card.SetActionDoAnim(() => isTurned = true);
        view.animationDelegate.animationDelegateEnum = OnAnimationDelegate;
        view.Bg_return.onClick = () => Leave(earnedPoint: drawn != null && args.Arg<bool>(1));
        view.Panel.Play("marketOneLucky");
    }

    void OnAnimationDelegate(AnimationType step)
    {
        if (step == AnimationType.marketOneLucky) view.PersonTenLuckItem.SetDoAnim();
    }

    void Leave(bool earnedPoint)
    {
        if (!isTurned) return;
        UIManager.Instance.ClosePage(ID);
        if (earnedPoint) FavouritePoints.Say(1);
    }
}

public class MarketTenLuckyDrawUIView : UIViewBase
{
    public ButtonScaler handTips, btnOverCard, Bg_returnbg;
    public Animator Panel;
    public Node root;
}

/// <summary>
/// An envelope that opens when the player stamps it; then its ten cards turn one after another. Its argument is the drawn items. Only testers
/// open it: the game has <see cref="MarketTenDrawTwoVersionUI"/>.
/// </summary>
public class MarketTenLuckyDrawUI : UIPageRelateView<MarketTenLuckyDrawUIView>
{
    /// <summary>Each has a clip of its name.</summary>
    enum AnimStage { EnvelopeOne, HandsTwo, SealDownThree, SealDownFour }

    const float timeDelay = .2f;

    List<PersonResolveItem> tenList;
    AnimStage _animStage;
    float localTime;
    int curAnimIndex, personItemAnimEndCount;

    public override bool IsCanOpen(object[] args) => args is [List<ItemInfo> { Count: >= MarketIds.TenDraws }, ..];

    public override void OnShow(object[] args)
    {
        tenList = view.root.GetAllInChildren<PersonResolveItem>(inactive: true);
        foreach (var (card, drawn) in tenList.Zip(args.Arg<List<ItemInfo>>(0)))
        {
            card.SetDataTenCard(drawn);
            card.SetActionDoAnim(() => view.Bg_returnbg.Node.Active = ++personItemAnimEndCount >= tenList.Count);
        }
        curAnimIndex = personItemAnimEndCount = 0;
        view.Bg_returnbg.Node.Active = false;
        view.Bg_returnbg.onClick = Leave;
        view.handTips.onClick = () => Enter(AnimStage.SealDownThree);
        view.btnOverCard.onClick = () => TurnUpTo(tenList.Count);
        Enter(AnimStage.EnvelopeOne);
    }

    void Enter(AnimStage stage)
    {
        _animStage = stage;
        view.handTips.Node.Active = stage == AnimStage.HandsTwo;
        view.root.Active = view.btnOverCard.Node.Active = stage == AnimStage.SealDownFour;
        view.Panel.Play($"{stage}");
    }

    public override void OnFrame()
    {
        if (view.Panel.NormalizedTime < 1 || _animStage == AnimStage.HandsTwo) return;
        if (_animStage != AnimStage.SealDownFour) Enter(_animStage + 1);
        else if ((localTime += Clock.Delta) >= timeDelay) TurnUpTo(Math.Min(curAnimIndex + 1, tenList.Count));
    }

    void TurnUpTo(int count)
    {
        localTime = 0;
        while (curAnimIndex < count) tenList[curAnimIndex++].SetDoAnim();
        view.btnOverCard.Node.Active = curAnimIndex < tenList.Count;
    }

    void Leave()
    {
        UIManager.Instance.ClosePage(ID);
        FavouritePoints.Say(MarketIds.TenDraws);
    }
}
