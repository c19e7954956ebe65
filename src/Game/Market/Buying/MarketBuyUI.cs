namespace Yunfan.Game;

public class MarketBuyUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn, btnOk;
    public Image imgConsume;
    public Label textConsumeNum, textRemainCount, haveNum, itemName, itemDes;
    public PropItem buyItemInfo;
    public ItemCellRow CostItemList;
}

/// <summary>Asks before one purchase. Its argument is a shop's goods, or the record of a row whose price rises through the day.</summary>
public class MarketBuyUI : UIPageRelateView<MarketBuyUIView>
{
    MarketItemVo _marketItemVo;
    MarketItemBuyInfoVo _marketItemBuyInfoVo;

    public override bool IsCanOpen(object[] args) => args is [MarketItemVo or MarketItemBuyInfoVo { pAwardList.Count: > 0 }, ..];

    public override void OnShow(object[] args)
    {
        if (!IsCanOpen(args)) return;
        _marketItemVo = args.Arg<MarketItemVo>(0);
        _marketItemBuyInfoVo = args.Arg<MarketItemBuyInfoVo>(0);
        CloseBy(view.bg_return, view.btnReturn);
        Listen(EventName.EVENT_MARKET_BUY_BACK, OnRowBought);
        Listen(EventName.EVENT_MARKETTYPE_BUY_BACK, OnGoodsBought);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowOffer());
        Listen(EventName.EVENT_MARKET_LIST_UPDATE, ShowOffer);      // at midnight a rising price begins anew
        view.textRemainCount.Node.Active = _marketItemVo == null;
        ShowOffer();
    }

    void ShowOffer()
    {
        if (_marketItemVo != null) ShowGoods(_marketItemVo);
        else ShowRow(_marketItemBuyInfoVo);
    }

    void ShowGoods(MarketItemVo goods)
    {
        ShowItem(new(goods.itemid, goods.num));
        if (goods.isCostItem) view.imgConsume.Node.Active = view.textConsumeNum.Node.Active = false;
        else ShowPrice((MONEY_TYPE)goods.priceType, goods.price);
        view.CostItemList.Show(goods.costItems);
        view.btnOk.AvailableAtPrice(goods.Cost);
        view.btnOk.onClick = Unless(() => WhyGone(goods), () => BuyGoods(goods));
    }

    /// <summary>A new delivery may take goods off their shelf, and the half-price zone closes with its goods still on it.</summary>
    static string WhyGone(MarketItemVo goods) =>
        goods.MarketType == MarketTypeEnum.Discount && !MarketUI_Discount.IsOpen ? WordConfig.GetText(MarketTips.ZoneClosed)
        : MarketProxy.Instance.GetTypeShopMarketItemVo(goods.MarketType, goods.pMarketID) == null ? "商品已经下架" : null;

    void ShowRow(MarketItemBuyInfoVo record)
    {
        ShowItem(record.pAwardList[0]);
        ShowPrice(MONEY_TYPE.Gold, record.GetDailyGoldConsume());
        view.CostItemList.Show(null);
        view.btnOk.AvailableAtPrice((MoneyItems.Diamonds, record.GetDailyGoldConsume()));
        view.textRemainCount.Text = $"剩余购买次数：<color=#02ff4e>{record.SurplusCount}次</color>";
        view.btnOk.onClick = () => MarketSystem.Instance.SendMarketBuyByDailyGold(record);
    }

    void ShowItem(ItemInfo item)
    {
        var config = BagConfig.Instance.GetConfig(item.id);
        view.buyItemInfo.SetData(item.id, 1);
        view.itemName.Text = $"{config.name}x{item.num}";
        view.itemDes.Text = config.des;
        view.haveNum.Text = $"拥有：{NumberUtil.Short(ShownItem.Of(item.id).Have)}";
    }

    void ShowPrice(MONEY_TYPE money, long price)
    {
        view.imgConsume.Node.Active = view.textConsumeNum.Node.Active = true;
        view.imgConsume.Sprite = SpriteManager.GetCurrentTypeByPriceType((int)money);
        view.textConsumeNum.Text = TextUtil.numberToString(price, "f2");
        view.textConsumeNum.Color = OwnedPrice.CanPay((MoneyItems.ItemOf(money), price)) ? UIColors.Text : UIColors.Loss;
    }

    static void BuyGoods(MarketItemVo goods)
    {
        var money = (MONEY_TYPE)goods.priceType;
        long purse = UserDataModel.Instance.GetMoneyCountByType(money);
        var lacking = goods.costItems?.Find(cost => BagConfig.Instance.GetItemNum(cost.id) < cost.num);
        if (goods.maxBuyCount > 0 && goods.IsSoldOut) MarketTips.Say(WordIds.BuyLimitReached);
        else if (!goods.isCostItem && purse < goods.price) MarketTips.SayLacking(MoneyItems.ItemOf(money));
        else if (!ArenaRules.IsAmongFirst(PvpArenaConfig.Instance.curFightPos, goods.areanLevel))
            TipsUIManager.Instance.Show($"排名未达到{goods.areanLevel}层，无法购买");
        else if (lacking != null) RefuseFor(lacking.id);
        else MarketSystem.Instance.cm_market_type_buy(goods.MarketType, goods.pMarketID, 1);
    }

    static void RefuseFor(int item)
    {
        MarketTips.SayLacking(item);
        if (item is not (MarketItemIds.GoldHeroShards or MarketItemIds.RedHeroShards)) AccessUI.Open(item);
    }

    void OnRowBought(int marketId)
    {
        if (marketId != _marketItemBuyInfoVo?.Id) return;
        TipsUIManager.Instance.Show("购买成功");
        UIManager.Instance.ClosePage(ID);
    }

    void OnGoodsBought(MarketTypeEnum type)
    {
        if (type == _marketItemVo?.MarketType) UIManager.Instance.ClosePage(ID);
    }
}
