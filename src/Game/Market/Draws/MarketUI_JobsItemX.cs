namespace Yunfan.Game;

public class itemXView : UIViewBase
{
    public ButtonScaler btn;
    public Label title, desc, cost_num;
    public Image cost_icon;
    public Node RedPoint;
}

/// <summary>The entry of ten draws: for tickets, or for a VIP who lacks them, a few times a day, for diamonds.</summary>
public sealed class MarketUI_JobsItemX : PageWidget<itemXView>
{
    TableMarket single, ten;

    int Ticket => ten.costId[0];

    bool TakesDiamonds => BagConfig.Instance.GetItemNum(Ticket) < MarketIds.TenDraws && UserDataModel.Instance.isOpenMarketWaiterTen
        && MarketProxy.Instance.GetMarketItemBuyInfoVo(ten.id).SurplusCount >= 1;

    public void SetData(TableMarket singleDraw, TableMarket tenDraw)
    {
        (single, ten) = (singleDraw, tenDraw);
        view.title.Text = ten.name;
        view.desc.Text = ten.desc;
        view.btn.onClick = OnClickBuy;
        listeners.Clear();
        listeners.On(EventName.EVENT_MARKET_BUY_BACK, _ => Show()).On(EventName.EVENT_MARKET_LIST_UPDATE, Show)
            .On(EventName.EVENT_CHARACTER_BAG, _ => Show()).On(EventName.EVENT_USERDATA_FIGHTDATA, Show);
        Show();
    }

    /// <summary>The button names what a tap would take.</summary>
    void Show()
    {
        view.cost_icon.Sprite = SpriteManager.GetItem(TakesDiamonds ? MoneyItems.Diamonds : Ticket);
        view.cost_num.Text = $"{(TakesDiamonds ? MarketPrices.TenDrawDiamonds(ten) : ten.costNum[0])}";
        view.RedPoint.Active = MarketProxy.Instance.GetPointShow();
    }

    void OnClickBuy()
    {
        if (TakesDiamonds)
        {
            if (OwnedPrice.CanPayOrShowSource((MoneyItems.Diamonds, MarketPrices.TenDrawDiamonds(ten))))
                MarketSystem.Instance.RequestMarketBuy(ten.id, 1, free: true);
        }
        else if (MarketTips.HasOrOfferBulk(Ticket, MarketIds.TenDraws, isTen: true, sayLacking: true))
            MarketSystem.Instance.RequestMarketBuy(single.id, MarketIds.TenDraws);
    }
}
