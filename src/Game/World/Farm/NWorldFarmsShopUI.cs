namespace Yunfan.Game;

public class NWorldFarmsShopUIView : UIViewBase
{
    public ButtonScaler bg_return, close;
    public TypedShop shop;
}

/// <summary>Seeds and fertiliser.</summary>
public class NWorldFarmsShopUI : UIPageRelateView<NWorldFarmsShopUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.close);
        view.shop.Open(MarketTypeEnum.SeaFarmShop, static (cell, goods) => cell.View<FarmShopItem>().SetData(goods));
    }
}

/// <summary>A row of the seed shop, with the number to buy.</summary>
public class FarmShopItem : UIViewBase
{
    public Label Name, desc1, desc2Value, buyNum, UnLockTip, buyPrice;
    public Image Icon, MoneyIcon;
    public Node desc2, BuyArea, NotBuyArea;
    public ButtonScaler btnMinus, btnAdd, btnBuy;

    MarketItemVo _data;
    TableNWCrops _tab;
    int _curBuyNum;

    int Currency => GlobalConst.MoneyTypeToItemId((MONEY_TYPE)_data.priceType);
    bool IsOpen => UserDataModel.Instance.Level >= _tab.canBuy;

    public void SetData(MarketItemVo goods)
    {
        (_data, _tab) = (goods, TableDataManager.GetById<TableNWCrops>(goods.itemid));
        Name.Text = _tab.name;
        Icon.Sprite = SpriteManager.GetItem(goods.itemid);
        MoneyIcon.Sprite = SpriteManager.GetItem(Currency);
        desc1.Text = _tab.MinusGrowthTime != 0 ? $"缩短{_tab.MinusGrowthTime}分钟成长周期" : "";
        desc2.Active = _tab.ProudceTime != 0;
        desc2Value.Text = $"{_tab.MatureTime * _tab.ProudceTime}";
        (BuyArea.Active, NotBuyArea.Active) = (IsOpen, !IsOpen);
        UnLockTip.Text = $"城市{_tab.canBuy}级可购买";
        btnBuy.Available = !goods.IsSoldOut;
        btnMinus.onClick = () => ShowCount(Math.Max(1, _curBuyNum - 1));
        btnAdd.onClick = Add;
        btnBuy.onClick = Buy;
        ShowCount(1);
    }

    void ShowCount(int count)
    {
        _curBuyNum = count;
        buyNum.Text = $"{count}";
        buyPrice.Text = NumberUtil.Short((long)_data.price * count);
    }

    void Add()
    {
        if (_curBuyNum >= _data.maxBuyCount - _data.buyCount) TipsUIManager.Instance.ShowWordsById(WordIds.BuyLimitReached);
        else if (OwnedPrice.CanPayOrShowSource((Currency, (long)_data.price * (_curBuyNum + 1)))) ShowCount(_curBuyNum + 1);
    }

    void Buy()
    {
        if (!IsOpen) TipsUIManager.Instance.Show($"城市等级达到{_tab.canBuy}级可购买");
        else if (_data.IsSoldOut) TipsUIManager.Instance.ShowWordsById(WordIds.BuyLimitReached);
        else if (OwnedPrice.CanPayOrShowSource((Currency, _data.price)))
            MarketSystem.Instance.cm_market_type_buy(_data.MarketType, _data.pMarketID, _curBuyNum);
    }
}
