namespace Yunfan.Game;

public class CampShopUIView : UIViewBase
{
    public ButtonScaler BtnReturn;
    public TypedShop list;
}

/// <summary>The alliance's shop as a page of its own.</summary>
public class CampShopUI : UIPageRelateView<CampShopUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnReturn);
        view.list.Open(MarketTypeEnum.Union, static (cell, goods) => cell.View<CampShopItem>().SetData(goods));
    }
}

public class CampShopItem : UIViewBase
{
    const int WeeklyWord = 30700006, OnceWord = 30700007, DailyWord = 30700008;

    public Label name, price, count, num, dayWeek;
    public Image current, Icon, bg;
    public ButtonScaler btnBuy, btnItem;

    public void SetData(MarketItemVo goods)
    {
        var item = TableDataManager.GetById<TableItems>(goods.itemid);
        name.Text = item.itemName;
        Icon.Sprite = SpriteManager.GetItem(goods.itemid);
        bg.Sprite = SpriteManager.GetItemRank(item.rank);
        num.Text = $"x{goods.num}";
        dayWeek.Text = goods switch
        {
            { maxWeekCount: > 0 } => WordConfig.GetText(WeeklyWord),
            { maxForeverCount: > 0 } => WordConfig.GetText(OnceWord),
            { maxMorthCount: > 0 } => "每月限购",
            _ => WordConfig.GetText(DailyWord),
        };
        count.Text = goods.IsSoldOut ? $"<color=#ff0000>0/{goods.maxBuyCount}</color>" : $"{goods.maxBuyCount - goods.buyCount}/{goods.maxBuyCount}";
        current.Sprite = SpriteManager.GetCurrentTypeByPriceType(goods.priceType);
        price.Text = NumberUtil.Short(goods.price);
        btnItem.onClick = () => ItemTipsUIManager.Instance.Show(goods.itemid);
        btnBuy.Available = !goods.IsSoldOut;
        btnBuy.onClick = () =>
        {
            if (goods.IsSoldOut) TipsUIManager.Instance.ShowWordsById(WordIds.SoldOut);
            else UIManager.Instance.OpenPage(nameof(MarketBatchBuyUI), goods);
        };
    }
}
