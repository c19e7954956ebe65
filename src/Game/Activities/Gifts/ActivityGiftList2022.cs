namespace Yunfan.Game;

public class ActivityGiftList2022View : UIViewBase
{
    public ButtonScaler btn_close, guidePop;
    public Label textTitle;
    public TabSelection TabSelectionBig, TabSelectionGift, TabSelectionShop;
    public Node GiftArea, ShopArea, GiftMoney, GiftRedPoint, WeekRedPoint, MonthRedPoint;
    public GiftPackTab PerDayArea, PerWeekArea, PerMonthArea, ResouceSupplyArea;
    public ActivityRechargePanel RechargePanel;

    public MarketItem ShenMiShop;
    public MarketRLM CommonShop;
    public MarketUIEquipShopCtrl EquipShop;
    public MarketUIPersonShopCtrl PersonShop;
    public Image shopBg;
    public Label shopName, shopWords;
    public TopMoneyShortCutBar CommonShopMoneyShortcutBar;
}

/// <summary>
/// Gift packs and diamonds on two tabs; or, opened on the shops, only those. Arguments: 0 gifts, 1 shops or 2 diamonds, and the tab within it.
/// </summary>
public class ActivityGiftList2022 : UIPageRelateView<ActivityGiftList2022View>
{
    const int Gifts = 0, Shops = 1, Recharge = 2, CardOfShops = (int)GuideDefines.E_EventTriggerGuideId.ActivityGIftList2022_Build;

    /// <summary>A shop's tab shows when its function is open; its picture is one of the atlas ShopBg.</summary>
    record ShopTab(MarketTypeEnum Type, TableOpenFuncEnum? Needs, int Picture, params MONEY_TYPE[] Moneys);

    static readonly ShopTab[] shops =
    [
        new(MarketTypeEnum.Mystica, null, 4, MONEY_TYPE.Gold, MONEY_TYPE.WaiterUpCoin, MONEY_TYPE.ActiveCoin),
        new(MarketTypeEnum.RLM, TableOpenFuncEnum.TrialShop, 1, MONEY_TYPE.Gold, MONEY_TYPE.SkillFolderCoin),
        new(MarketTypeEnum.Items, null, 5, MONEY_TYPE.Gold, MONEY_TYPE.WaiterUpCoin),
        new(MarketTypeEnum.Pvp, TableOpenFuncEnum.PvpShop, 2, MONEY_TYPE.Gold, MONEY_TYPE.Arenacoin),
        new(MarketTypeEnum.Union, TableOpenFuncEnum.CampShop, 3, MONEY_TYPE.Gold, MONEY_TYPE.CampMoney),
        new(MarketTypeEnum.EquipShop, TableOpenFuncEnum.EquipShop, 3, MONEY_TYPE.Gold, MONEY_TYPE.WaiterUpCoin, MONEY_TYPE.EquipScore),
        new(MarketTypeEnum.PersonShop, TableOpenFuncEnum.PersonShop, 3, MONEY_TYPE.Gold, MONEY_TYPE.WaiterSoul),
    ];

    /// <summary>What opens the shop on a tab; null for one that is open to everybody.</summary>
    public static TableOpenFuncEnum? FunctionOf(int shopTab) => shops[shopTab].Needs;

    int startBigTabIndex, curGiftTabIndex, curShopTabIndex;

    public override void OnShow(object[] args)
    {
        startBigTabIndex = Math.Clamp(args.Arg(0, startBigTabIndex), Gifts, Recharge);
        if (startBigTabIndex == Shops) curShopTabIndex = args.Arg(1, curShopTabIndex);
        if (startBigTabIndex == Gifts) curGiftTabIndex = args.Arg(1, curGiftTabIndex);
        CloseBy(view.btn_close);
        view.guidePop.Node.Active = false;
        view.guidePop.onClick = OnClickGuidePop;
        view.TabSelectionBig.clickDelegate = OnTabBigSelect;
        view.TabSelectionGift.clickDelegate = OnTabGift;
        view.TabSelectionShop.clickDelegate = OnTabShop;
        view.TabSelectionBig.Node.Active = view.GiftMoney.Active = startBigTabIndex != Shops;
        Listen(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => SetRedPoint());
        SetOpenFun();
        SetRedPoint();
        OnTabBigSelect(startBigTabIndex);
    }

    void SetOpenFun()
    {
        foreach (var (index, shop) in shops.Index())
            view.TabSelectionShop.GetTabHelper(index).Node.Active = shop.Needs is not { } function || OpenFuncSystem.Instance.GetFuncOpen(function);
    }

    void SetRedPoint()
    {
        view.WeekRedPoint.Active = ActivityModel.Instance.isHave2022WeekGiftRedPoint();
        view.MonthRedPoint.Active = ActivityModel.Instance.isHave2022MonthGiftRedPoint();
        view.GiftRedPoint.Active = view.WeekRedPoint.Active || view.MonthRedPoint.Active;
    }

    void OnTabBigSelect(int tab)
    {
        view.TabSelectionBig.SetTabIndex(tab);
        view.textTitle.Text = tab switch { Gifts => "特惠礼包", Shops => "商店", _ => "充值" };
        view.GiftArea.Active = tab == Gifts;
        view.ShopArea.Active = tab == Shops;
        view.RechargePanel.Node.Active = tab == Recharge;
        if (tab == Gifts) OnTabGift(curGiftTabIndex);
        if (tab == Shops) OnTabShop(curShopTabIndex);
    }

    void OnTabGift(int tab)
    {
        curGiftTabIndex = tab;
        view.TabSelectionGift.SetTabIndex(tab);
        GiftPackTab[] areas = [view.PerDayArea, view.PerWeekArea, view.PerMonthArea, view.ResouceSupplyArea];
        foreach (var (index, area) in areas.Index()) area.Node.Active = index == tab;
    }

    void OnTabShop(int tab)
    {
        curShopTabIndex = Math.Clamp(tab, 0, shops.Length - 1);
        view.TabSelectionShop.SetTabIndex(curShopTabIndex);
        var shop = shops[curShopTabIndex];
        view.shopBg.Sprite = SpriteManager.GetShopTopBg(shop.Picture);
        var row = TableDataManager.GetById<TableMarketTypeShop>((int)shop.Type);
        (view.shopName.Text, view.shopWords.Text) = (row.name, StrParser.Unescape(row.shopTitleText));
        view.CommonShopMoneyShortcutBar.SetData(shop.Moneys);
        foreach (var shelf in (TypedShop[])[view.ShenMiShop, view.CommonShop, view.EquipShop, view.PersonShop]) shelf.OnHide();
        ShelfOf(shop.Type).Open(shop.Type);
    }

    TypedShop ShelfOf(MarketTypeEnum type) => type switch
    {
        MarketTypeEnum.Mystica => view.ShenMiShop,
        MarketTypeEnum.EquipShop => view.EquipShop,
        MarketTypeEnum.PersonShop => view.PersonShop,
        _ => view.CommonShop,
    };

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        if (guideEnum == E_GuideEnum.ActivityGiftList2022_Goods) return new(ShelfOf(shops[curShopTabIndex].Type).ButtonInReach());
        // A lesson asks again and again: whoever has put the card away does not get it back.
        if (guideEnum != E_GuideEnum.ActivityGiftList2022_GuidePop || GuideManager.IsEventTriggerGuideSaved(CardOfShops))
            return base.GetGuideTargetByGuideName(guideEnum);
        view.guidePop.Node.Active = true;
        return new(view.guidePop.Node);
    }

    void OnClickGuidePop()
    {
        view.guidePop.Node.Active = false;
        GuideManager.Instance.SaveEventTriggerGuide(CardOfShops);
    }
}
