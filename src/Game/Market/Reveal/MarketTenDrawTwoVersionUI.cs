using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

public class MarketTenDrawTwoVersionUIView : UIViewBase
{
    public SealedPack pack;
    public AnimationDelegate animationDelegate;
    public Node pObjTenCard, leaveHint;
    public ButtonScaler pBgReturn, pBtnFlipAll, pBtnCardAgian;
    public Image pAgainIcon;
    public Label pAgainNum;
}

/// <summary>
/// Ten cards in one pack: the player tears it, turns the cards one by one or all at once, and may draw again. Arguments: the drawn items,
/// the wrapping, and whether the draw has earned points.
/// </summary>
public class MarketTenDrawTwoVersionUI : UIPageRelateView<MarketTenDrawTwoVersionUIView>
{
    const float FLIP_ALL_ONE_DELAY_TIME = .2f;
    const int UI_ORDER_EFFECT_STANDARD = 1, UI_ORDER_EFFECT_BOMB = 3;

    List<PersonDrawCardTenItem> cards;

    /// <summary>The player has asked for the next draw on this page: it comes without a tear.</summary>
    bool isAgain;

    bool mayLeave;
    int earnedPoints;

    static MarketSystem Market => MarketSystem.Instance;

    public override void OnShow(object[] args)
    {
        int packId = Math.Max(args.Arg<int>(1), (int)DrawPack.Heroes);
        if (args.Arg<bool>(2)) earnedPoints += MarketIds.TenDraws;
        // Asked at the tap: the click comes a little later, and the last card may have turned meanwhile.
        view.pBgReturn.onClickEvent = () => mayLeave = AllAreDone;
        view.pBgReturn.onClick = () => { if (mayLeave) UIManager.Instance.ClosePage(ID); };
        view.pBtnFlipAll.onClick = OnFlipAllClick;
        view.pBtnCardAgian.onClick = () => isAgain |= DrawAgain();
        // It costs: it rests until the tapping has paused, however long that goes on.
        view.pBtnCardAgian.onDown = () => { if (view.pBtnCardAgian.IsResting) view.pBtnCardAgian.Rest(.7f); };
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        view.pObjTenCard.Active = view.pBtnFlipAll.Node.Active = view.pBtnCardAgian.Node.Active = view.leaveHint.Active = false;
        SetInfo(args.Arg<List<ItemInfo>>(0) ?? [], packId);
        view.pack.Seal(packId, depth + UI_ORDER_EFFECT_BOMB);
        view.pack.Torn = WipeDown;
        if (isAgain)
        {
            view.pack.Burst();
            WipeDown();
        }
        else view.pack.Play("TenDrawPageIn");
        isAgain = false;
        Market.StopWaitingBuyCardTimer();
    }

    void SetInfo(List<ItemInfo> prizes, int packId)
    {
        cards ??= view.pObjTenCard.GetAllInChildren<PersonDrawCardTenItem>(inactive: true);
        for (int i = 0; i < cards.Count; i++)
        {
            cards[i].SetData(prizes.ElementAtOrDefault(i), depth + UI_ORDER_EFFECT_STANDARD, depth + UI_ORDER_EFFECT_BOMB, OnCardItemFlipDone);
            cards[i].SetFlipBeginCallback(CheckFlipAllState);
            cards[i].SetUI(packId);
        }
    }

    void WipeDown() => view.pack.Play("TenDrawWipeDown");

    void OnAnimationEnd(AnimationType step)
    {
        if (step == AnimationType.marketTenDrawPageInCanClick) view.pack.AllowTearing();
        else if (step is AnimationType.marketTenDrawPageInDone or AnimationType.marketTenDrawTearDone) view.pack.Float();
        else if (step == AnimationType.marketTenDrawWipDownDone) Deal();
    }

    /// <summary>The cards spring from the middle to their places.</summary>
    void Deal()
    {
        const float FlightTime = .3f, Gap = .04f;
        view.pack.Node.Active = false;
        view.pObjTenCard.Active = view.pBtnFlipAll.Node.Active = true;
        for (int i = 0; i < cards.Count; i++)
        {
            var card = cards[i].Node;
            var place = card.Box.AnchoredPosition;
            card.Box.AnchoredPosition = default;
            card.Box.SlideTo(place, FlightTime, Ease.OutBack).SetDelay(i * Gap);
        }
    }

    void CheckFlipAllState() => view.pBtnFlipAll.Node.Active = cards.Exists(card => card.IsInPackage());

    void OnFlipAllClick()
    {
        var packed = cards.FindAll(card => card.IsInPackage());
        for (int i = 0; i < packed.Count; i++) packed[i].FlipCard(i * FLIP_ALL_ONE_DELAY_TIME);
    }

    bool AllAreDone => cards.TrueForAll(card => card.IsDone());

    void OnCardItemFlipDone()
    {
        if (!AllAreDone) return;
        view.leaveHint.Active = true;
        RestWaysOn();
        if (AgainPrice() is not var (item, count)) return;
        view.pBtnCardAgian.Node.Active = true;
        view.pAgainIcon.Sprite = SpriteManager.GetItem(item);
        view.pAgainNum.Text = $"{count}";
    }

    /// <summary>
    /// They lie where a tap has turned all cards or sent a great hero on. Whoever taps on in haste would pay for ten more, or leave before he
    /// has seen what he got.
    /// </summary>
    void RestWaysOn()
    {
        view.pBtnCardAgian.Rest(1);
        view.pBgReturn.Rest(1);
    }

    /// <summary>A great hero has been greeted.</summary>
    public override void OnFocus()
    {
        base.OnFocus();
        RestWaysOn();
    }

    public override void OnFrame() => view.pBtnCardAgian.Available = !view.pBtnCardAgian.IsResting;

    public override void OnClose()
    {
        if (earnedPoints > 0) FavouritePoints.Announce(earnedPoints);
        UIManager.Instance.GetUIPage<MarketUI>()?.RestDraws();
    }

    // ---- Drawing again ----

    /// <summary>Null when no draw has opened this page.</summary>
    static (int Item, int Count)? AgainPrice()
    {
        if (LimitedDraw.Of(Market.clienAactivityId) is { } limited) return limited.Price(true);
        if (TableDataManager.GetById<TableMarket>(Market.lastMarketId, false) is not { } row) return null;
        return (row.costId[0], MarketIds.EarnsFavouritePoints(row.id) ? row.costNumByTan[0] : row.costNum[0]);
    }

    /// <summary>True when a request went out. Heroes are drawn again for the tickets that the button names, also after a draw for diamonds.</summary>
    static bool DrawAgain()
    {
        if (LimitedDraw.Of(Market.clienAactivityId) is { } limited) return limited.Draw(ten: true);
        if (!MarketIds.EarnsFavouritePoints(Market.lastMarketId)) return Market.RequestMarketBuy(Market.lastMarketId, Market.lastMarketNum);
        return MarketTips.HasOrOfferBulk(MarketItemIds.DrawTicket, MarketIds.TenDraws, isTen: true)
            && Market.RequestMarketBuy(MarketIds.HeroDraw, MarketIds.TenDraws);
    }
}
