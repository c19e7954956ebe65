namespace Yunfan.Game;

public class MarketDiscountUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public HalfPriceShelf shelf;
}

/// <summary>The half-price zone.</summary>
public class MarketDiscountUI : UIPageRelateView<MarketDiscountUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        var list = view.shelf.view.ScrollList;
        view.shelf.Open(MarketTypeEnum.Discount, (cell, goods) => cell.View<MarketDiscountItem>().SetData(goods, list.ScrollRectView));
        AddScrollRectPreventSlippery(list.ScrollRectView);
    }
}

/// <summary>A shelf that has to be opened before it has goods. It does not refresh by itself: it closes.</summary>
public sealed class HalfPriceShelf : TypedShop
{
    protected override void OnFrame() => view.timer.Text = Shop == null ? ""
        : MarketUI_Discount.IsOpen ? $"{MarketTips.TimeLeft(Shop)}后关门" : WordConfig.GetText(MarketTips.ZoneClosed);

    protected override void AskForGoods()
    {
        if (MarketUI_Discount.IsOpen) base.AskForGoods();
        else MarketSystem.Instance.RequestMarketTypeOpen(Type);
    }
}

public class MarketDiscountItem : MarketUI_ItemItem
{
    protected override void OnClickBuy(MarketItemVo goods)
    {
        if (goods.IsSoldOut) TipsUIManager.Instance.Show("购买已达上限");
        else if (!MarketUI_Discount.IsOpen) MarketTips.Say(MarketTips.ZoneClosed);
        else UIManager.Instance.OpenPage(nameof(MarketBuyUI), goods);
    }
}
