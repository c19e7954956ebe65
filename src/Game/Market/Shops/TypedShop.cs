namespace Yunfan.Game;

public class TypedShopView : UIViewBase
{
    public ExpandTipsCircularScrollView ScrollList;

    // A layout shows those that its shop has.
    [Optional] public ButtonScaler refash;
    [Optional] public Label shopTitle, timer, FreeText, priceNum, refreshCount;
    /// <summary>What a paid refresh costs.</summary>
    [Optional] public Node priced;
}

/// <summary>
/// The shelf of any shop whose goods the server deals out: it asks for them, redraws after every list and purchase, counts down to the
/// next delivery and runs the refresh button. Layouts place it as <c>ShopShelf</c>; a page calls <see cref="Open"/>.
/// </summary>
public class TypedShop : PageWidget<TypedShopView>
{
    const float FlipTime = .1f;

    Action<Node, MarketItemVo> fill;
    Tween flip;

    public MarketTypeEnum Type { get; private set; }

    /// <summary>Null until the server has sent the first list.</summary>
    public MarketTypeShopVo Shop => MarketProxy.Instance.GetTypeShopVo(Type);

    TableMarketTypeShop Row => TableDataManager.GetById<TableMarketTypeShop>((int)Type);

    /// <summary>Shows a shop. A page with cells of its own says how they are filled; others get the layout's <c>GoodsCell</c>.</summary>
    public void Open(MarketTypeEnum type, Action<Node, MarketItemVo> fillCell = null)
    {
        Type = type;
        fill = fillCell ?? FillGoodsCell;
        Node.Active = true;
        listeners.Clear();
        listeners.On(EventName.EVENT_MARKETTYPE_LIST_UPDATE, UpdateMarketTypeList).On(EventName.EVENT_MARKETTYPE_BUY_BACK, UpdateMarketTypeList);
        if (view.refash) view.refash.onClick = OnReFashClick;
        if (view.shopTitle) view.shopTitle.Text = StrParser.Unescape(Row.shopTitleText ?? "");
        view.ScrollList.Init(FillCell);
        ShowGoods();
        view.ScrollList.JumpToTop();
        AskForGoods();
    }

    public void OnHide()
    {
        listeners.Clear();
        Node.Active = false;
    }

    protected virtual void AskForGoods() => MarketSystem.Instance.RequestMarketTypeList(Type);

    void UpdateMarketTypeList(MarketTypeEnum type)
    {
        if (type == Type) ShowGoods();
    }

    void ShowGoods()
    {
        view.ScrollList.ShowList(Shop?.pShopItemList.Count ?? 0);
        ShowRefreshPrice();
    }

    void FillCell(Node cell, int number)
    {
        if (Shop?.pShopItemList.ElementAtOrDefault(number - 1) is { } goods) fill(cell, goods);
    }

    void FillGoodsCell(Node cell, MarketItemVo goods) => cell.View<MarketUI_ItemItem>().SetData(goods, view.ScrollList.ScrollRectView);

    /// <summary>The button of the first goods that the player can buy; of the very first when there are none.</summary>
    public Node ButtonInReach()
    {
        int index = Shop?.pShopItemList.FindIndex(static goods => !goods.IsSoldOut && goods.LockText == null && OwnedPrice.CanPay(goods.Cost)) ?? 0;
        return view.ScrollList.GetCell(Math.Max(0, index))?.View<MarketUI_ItemItem>().btn.Node;
    }

    protected override void OnFrame()
    {
        if (view.timer && Shop is { } shop) view.timer.Text = MarketTips.TimeLeft(shop);
    }

    // ---- Refreshing ----

    int? RefreshPrice => MarketPrices.RefreshPrice(Row, Shop?.pRefreshCount ?? 0);

    void ShowRefreshPrice()
    {
        string freeLeft = $"{Math.Max(0, Row.freeRefreshCount - (Shop?.pRefreshCount ?? 0))}/{Row.freeRefreshCount}";
        if (view.refreshCount) view.refreshCount.Text = freeLeft;
        if (!view.FreeText) return;
        int? price = RefreshPrice;
        view.priced.Active = price > 0;
        view.priceNum.Text = $"{price}";
        view.FreeText.Node.Active = price is null or 0;
        view.FreeText.Text = price == null ? "已达上限" : $"刷新({freeLeft})";
    }

    void OnReFashClick()
    {
        if (RefreshPrice is not { } price)
        {
            MarketTips.Say(MarketTips.NoRefreshLeft);
            return;
        }
        if (!OwnedPrice.CanPayOrShowSource((MoneyItems.Diamonds, price)))
        {
            MarketTips.Say(WordIds.TooFewDiamonds);
            return;
        }
        MarketSystem.Instance.RequestMarketTypeRefresh(Type);
        var list = view.ScrollList.Node;
        flip?.Kill();
        flip = Tween.Sequence().Append(list.ScaleTo(new System.Numerics.Vector3(0, 1, 1), FlipTime)).Wait(FlipTime).Append(list.ScaleTo(1, FlipTime));
    }
}

/// <summary>The mystery shop.</summary>
public sealed class MarketItem : TypedShop
{
    public void OnShow() => Open(MarketTypeEnum.Mystica);
}

/// <summary>The shops that have no refresh button: maze, items, arena and alliance.</summary>
public sealed class MarketRLM : TypedShop;

public sealed class MarketSeaRover : TypedShop;

public sealed class MarketUIEquipShopCtrl : TypedShop
{
    public void Init() => Open(MarketTypeEnum.EquipShop);
}

public sealed class MarketUIPersonShopCtrl : TypedShop
{
    public void Init() => Open(MarketTypeEnum.PersonShop);
}
