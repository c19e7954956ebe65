using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

public class MarketOneDrawTwoVersionUIView : UIViewBase
{
    public SealedPack pack;
    public AnimationDelegate animationDelegate;
    public PersonDrawCardOneItem cardItem;
    public ButtonScaler btnConfirm;

    /// <summary>White lights that take the colour of the card's rarity.</summary>
    public Node rarityStandard, rarityBomb;
}

/// <summary>
/// One card in a pack that the player tears open. Arguments: the drawn items or a recruited hero, the wrapping, and whether the draw has
/// earned a point.
/// </summary>
public class MarketOneDrawTwoVersionUI : UIPageRelateView<MarketOneDrawTwoVersionUIView>
{
    public enum E_AnimStage { inPackage = 0, tear = 1, wipeDown = 2, done = 3 }

    /// <summary>The guide, and the main task of the same number, that go on with the first drawn hero.</summary>
    const int FirstHeroGuide = 1007;

    const int UI_ORDER_TOUCH_AREA = 3;

    E_AnimStage _animStage;
    bool _isAddExp;

    public E_AnimStage Stage => view.pack.IsTearing ? E_AnimStage.tear : _animStage;

    public override void OnShow(object[] args)
    {
        if (args.Arg<PersonVo>(0) is { } recruit) view.cardItem.SetPersonData(recruit);
        else view.cardItem.SetData(args.Arg<List<ItemInfo>>(0)?.FirstOrDefault());
        _isAddExp = args.Arg<bool>(2);
        _animStage = E_AnimStage.inPackage;
        view.btnConfirm.onClick = OnReturnClick;
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        view.btnConfirm.Node.Active = view.cardItem.Node.Active = view.rarityStandard.Active = view.rarityBomb.Active = false;
        view.pack.Seal(Math.Max(args.Arg<int>(1), (int)DrawPack.Heroes), depth + UI_ORDER_TOUCH_AREA);
        view.pack.Torn = PullCard;
        view.pack.Float();
        MarketSystem.Instance.StopWaitingBuyCardTimer();
    }

    void PullCard()
    {
        _animStage = E_AnimStage.wipeDown;
        view.cardItem.Node.Active = true;
        view.pack.Play("OneDrawFlip");
    }

    void OnAnimationEnd(AnimationType step)
    {
        if (step != AnimationType.marketCardFlipDone) return;
        _animStage = E_AnimStage.done;
        view.pack.Node.Active = false;
        view.btnConfirm.Node.Active = true;
        Shine(view.rarityStandard);
        Shine(view.rarityBomb);
        if (view.cardItem.GetTablePerson() is { starNum: >= MarketProxy.OPEN_NEWPERSON_STAR } hero) PersonNewPersonUI.Present(hero);
        GuideManager.Instance.ReTryStep();
    }

    void Shine(Node effect)
    {
        int rarity = view.cardItem.GetEffectType();
        foreach (var light in effect.GetAllInChildren<Graphic>(inactive: true)) light.Color = PersonDrawCardBasicItem.ColourOf(rarity);
        effect.Active = rarity != PersonDrawCardBasicItem.NoColour;
    }

    void OnReturnClick()
    {
        if (_animStage != E_AnimStage.done) return;
        UIManager.Instance.ClosePage(ID);
        if (_isAddExp) FavouritePoints.Announce(1);
        if (GuideManager.Instance.GetDoingGuideID() != FirstHeroGuide || TaskModel.Instance.CurrentMainTask?.taskId != FirstHeroGuide) return;
        TaskSystem.Instance.SendTaskGetReward(FirstHeroGuide);
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.PersonUI);
    }

    public override int GetInsideLogicalPosition() => (int)Stage;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.MarketOneDrawTwoVersionUI_confirm ? new(view.btnConfirm.Node) : base.GetGuideTargetByGuideName(guideEnum);
}

/// <summary>The points that draws earn for the box of favourite heroes.</summary>
static class FavouritePoints
{
    public static void Say(int points) => TipsUIManager.Instance.Show($"心仪勇士积分+{points}");

    /// <summary>Says it, and lets a spark fly to the box.</summary>
    public static void Announce(int points)
    {
        Say(points);
        EventManager.TriggerEvent(EventName.EVENT_MARKET_DRAWCARD_CALLBACK);
    }
}
