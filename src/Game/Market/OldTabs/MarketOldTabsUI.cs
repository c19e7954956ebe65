namespace Yunfan.Game;

public class MarketOldTabsUIView : UIViewBase
{
    public ButtonScaler btnReturn;
    public TabSelection tabs;
    public Node cards;
    public MarketItems items;
}

/// <summary>
/// Two tabs that the market does not show, since the same is sold elsewhere: cards with diamonds, and a grid of goods. For testers.
/// </summary>
public class MarketOldTabsUI : UIPageRelateView<MarketOldTabsUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        view.tabs.clickDelegate = ShowTab;
        view.tabs.SetTabIndex(args.Arg<int>(0));
        ShowTab(args.Arg<int>(0));
    }

    void ShowTab(int tab)
    {
        view.cards.Active = tab == 0;
        if (tab == 0) view.items.OnHide();
        else view.items.OnShow();
    }
}

/// <summary>The mystery shop's goods, each with its full price beside the reduced one.</summary>
public sealed class MarketItems : TypedShop
{
    public void OnShow() =>
        Open(MarketTypeEnum.Mystica, (cell, goods) => cell.View<MarketMysticalUI_Item>().SetData(goods, view.ScrollList.ScrollRectView));
}

public class MarketMysticalUI_Item : MarketUI_ItemItem
{
    public Label originalPrice;

    public override void SetData(MarketItemVo goods, ScrollRect list)
    {
        base.SetData(goods, list);
        originalPrice.Node.Active = goods.IsDiscounted;
        originalPrice.Text = $"原价{(double)goods.price * MarketItemVo.FullPrice / goods.disCount:G15}";
    }

    protected override void OnClickBuy(MarketItemVo goods)
    {
        if (goods.IsSoldOut) TipsUIManager.Instance.Show("购买次数已达上限");
        else UIManager.Instance.OpenPage(nameof(MarketBuyUI), goods);
    }
}
