namespace Yunfan.Game;

/// <summary>The cell of one offer on a shelf.</summary>
public class MarketUI_ItemItem : UIViewBase
{
    public ButtonScaler frameBg, btn;
    public Label name, price, num, count, discount, lockText;
    public Image icon, priceIcon;
    public Node Mask, discountIcon, NotUnLock;
    public ItemCellRow consumeList;

    public virtual void SetData(MarketItemVo goods, ScrollRect list)
    {
        var config = BagConfig.Instance.GetConfig(goods.itemid);
        frameBg.Get<Image>().Sprite = SpriteManager.GetItemRank(config.initRank);
        icon.Sprite = config.GetSprite();
        name.Text = config.name;
        num.Text = $"×{goods.num}";
        count.Text = goods.IsSoldOut ? $"<color=loss>{goods.LimitText}</color>" : goods.LimitText;
        Mask.Active = goods.IsSoldOut;
        ShowLock(goods.LockText);
        ShowPrice(goods, list);
        frameBg.baseScrollRect = btn.baseScrollRect = list;
        frameBg.onClick = () => ItemTipsUIManager.Instance.Show(config, false);
        btn.onClick = () => OnClickBuy(goods);
    }

    /// <summary>What keeps the goods closed stands where their limit does; null opens them.</summary>
    protected void ShowLock(string reason)
    {
        btn.Available = reason == null;
        NotUnLock.Active = !btn.Available;
        count.Node.Active = btn.Available;
        lockText.Text = reason ?? "";
    }

    void ShowPrice(MarketItemVo goods, ScrollRect list)
    {
        discountIcon.Active = goods.IsDiscounted && !goods.isCostItem;
        discount.Text = DiscountText(goods);
        consumeList.Show(goods.costItems, list);
        priceIcon.Node.Active = price.Node.Active = !goods.isCostItem;
        if (goods.isCostItem) return;
        priceIcon.Sprite = SpriteManager.GetCurrentTypeByPriceType(goods.priceType);
        price.Text = TextUtil.numberToString(goods.price, "f2");
    }

    static string DiscountText(MarketItemVo goods) => goods.MarketType is MarketTypeEnum.Ride or MarketTypeEnum.Discount
        ? $"{goods.disCount / 1000}{WordConfig.GetText(MarketTips.Tenths)}" : $"{goods.disCount / 100}%";

    protected virtual void OnClickBuy(MarketItemVo goods)
    {
        if (goods.LockText is { } why) TipsUIManager.Instance.Show(why);
        else if (goods.IsSoldOut) MarketTips.Say(WordIds.BuyLimitReached);
        else UIManager.Instance.OpenPage(nameof(MarketBuyUI), goods);
    }
}
