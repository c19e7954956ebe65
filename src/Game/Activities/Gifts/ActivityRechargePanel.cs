namespace Yunfan.Game;

public class RechargePanelView : UIViewBase
{
    public ExpandTipsCircularScrollView rechargeScrollList;
    public Label vipNum, vipProgressTips, nextVip;
    public ProgressBar vipProgress;
}

/// <summary>The packs of diamonds, below the way to the next VIP level. Where these do not show VIP points, entries lead to other offers.</summary>
public sealed class ActivityRechargePanel : PageWidget<RechargePanelView>
{
    public bool showsVipExp;

    protected override void OnActivated()
    {
        var offers = TableDataManager.GetAll<TableActivityVIPChargeDiamond>();
        if (showsVipExp) offers = offers.FindAll(static offer => offer.itemType != ActivityRechargelItem.GiftEntry);
        var list = view.rechargeScrollList;
        list.Init((cell, number) => PackOf(cell).SetData(offers[number - 1], list.ScrollRectView));
        list.ShowList(offers.Count);
        listeners.On(EventName.EVENT_NEW_UPDATE_VIPINFO, ShowVip)
            .On(EventName.EVENT_MARKET_BUY_BACK, _ => list.UpdateList()).On(EventName.EVENT_MARKET_LIST_UPDATE, list.UpdateList);
        ShowVip();
    }

    protected override void OnDeactivated() => listeners.Clear();

    ActivityRechargelItem PackOf(Node cell) => showsVipExp ? cell.View<ChargeDiamondItem>() : cell.View<ActivityRechargelItem>();

    void ShowVip()
    {
        var vip = VipSystem.Instance;
        var levels = TableDataManager.GetAll<TableActivityVIPLevel>();
        var next = levels[Math.Min(vip.vipLevel, levels.Count - 1)];
        view.vipNum.Text = $"VIP {vip.vipLevel}";
        view.nextVip.Text = vip.vipLevel >= levels.Count
            ? "已经是最高的VIP等级"
            : $"再充值<color=goldLight>{next.NeedExp - vip.vipExp}</color>钻石升到VIP {next.id}";
        view.vipProgress.SetPercentage((float)vip.vipExp / next.NeedExp);
        view.vipProgressTips.Text = $"{Math.Min(vip.vipExp, next.NeedExp)}/{next.NeedExp}";
    }
}

/// <summary>A pack of diamonds, or a gift entry that leads to another offer.</summary>
public class ActivityRechargelItem : UIViewBase
{
    public const int GiftEntry = 1;
    const int DiscountTag = 1, SuperValueTag = 2, CardsEntry = 201, PacksEntry = 202;

    public Label titleName, itemPrice, BaseDiamondNum, OtherAddDiamondNum, discountTetx;
    public Image itemIcon, itemBg;
    public ButtonScaler itemBtn;
    public Node firstRecharge, hot, superValueObj, discountObj;

    public virtual void SetData(TableActivityVIPChargeDiamond offer, ScrollRect list)
    {
        bool isGift = offer.itemType == GiftEntry;
        itemBg.Sprite = SpriteManager.GetChargeBg(offer.bgId);
        itemIcon.Sprite = isGift ? SpriteManager.GetChargeGiftIcon(offer.iconId) : SpriteManager.GetChargeDiamondIconNew(offer.iconId);
        titleName.Text = offer.titleName;
        itemPrice.Text = offer.CostNum;
        BaseDiamondNum.Node.Active = !isGift;
        BaseDiamondNum.Text = $"{offer.BaseDiamondNum}";
        firstRecharge.Active = !isGift && MarketProxy.Instance.GetMarketItemBuyInfoVo(offer.id).TotalCount < 1;
        OtherAddDiamondNum.Text = $"送{offer.AddDiamondNum}";
        hot.Active = isGift;
        superValueObj.Active = isGift && offer.disOrSuperValue == SuperValueTag;
        discountObj.Active = isGift && offer.disOrSuperValue == DiscountTag;
        discountTetx.Text = $"{offer.discount}%";
        itemBtn.baseScrollRect = list;
        itemBtn.onClick = isGift ? () => FollowEntry(offer.id) : () => Buy(offer);
    }

    void Buy(TableActivityVIPChargeDiamond offer)
    {
        MarketSystem.Instance._FlyDiamondOriPos = itemIcon.Node.Middle;
        MarketSystem.Instance.RequestMarketBuyDiamond(offer.id, 1);
        OfferAnalytics.DiamondsBought(offer);
    }

    static void FollowEntry(int id)
    {
        if (id == PacksEntry) UIManager.Instance.OpenPage(nameof(ActivityGiftList2022), 0, 0);
        if (id == CardsEntry) UIManager.Instance.OpenPage(nameof(ActivityListNew), 0, 1);
    }
}

/// <summary>A pack of diamonds on the VIP page, where it says how far it brings the player.</summary>
public class ChargeDiamondItem : ActivityRechargelItem
{
    public override void SetData(TableActivityVIPChargeDiamond offer, ScrollRect list)
    {
        base.SetData(offer, list);
        (titleName.Text, OtherAddDiamondNum.Text) = ($"VIP经验+{offer.AddExp}", $"+{offer.AddDiamondNum}");
    }
}
