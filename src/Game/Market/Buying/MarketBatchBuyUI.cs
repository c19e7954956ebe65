namespace Yunfan.Game;

public class MarketBatchBuyUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btn_Minus, btn_Add, btn_Max, btn_Cancel, btn_Sure;
    public Label ItemName, ItemNum, ItemDes, textCount, price, JianLliTip, marketItemNum;
    public PropItem NewBasePropItem;
    public Image priceIcon;
}

/// <summary>
/// Buys a count that the player chooses. Arguments: a shop's goods; or the record of a row that sells in bulk, and whether the player
/// needs ten of its item.
/// </summary>
public class MarketBatchBuyUI : UIPageRelateView<MarketBatchBuyUIView>
{
    const int CANBUYMAXNUM = 99;

    MarketItemVo _marketItemVo;
    MarketItemBuyInfoVo _marketBuyInfoVo;
    MONEY_TYPE _priceType;
    int _itemId, _price, _curNum, unitSize;

    long Purse => UserDataModel.Instance.GetMoneyCountByType(_priceType);

    bool SellsTickets => _itemId == MarketItemIds.DrawTicket && _marketBuyInfoVo != null;

    /// <summary>How many the player may still buy at half the price today.</summary>
    int HalfPriced => SellsTickets ? UserDataModel.Instance.serverHighData.DayHalfGoldResumeCount : 0;

    /// <summary>The card that grants them runs. Its holder also reads that none is left: the price has just doubled.</summary>
    static bool HasCard => ActivityModel.Instance.Find<MonthCardVo>(ActivityId.PersonDevelopCard) is { isBuy: true, end_time.IsOver: false };

    /// <summary>How many are left to be bought.</summary>
    int Stock => (_marketItemVo, _marketBuyInfoVo) switch
    {
        ({ maxBuyCount: > 0 } goods, _) => goods.maxBuyCount - goods.buyCount,
        (_, { TotalCount: > 0, SurplusCount: >= 0 } record) => record.SurplusCount,
        _ => int.MaxValue,
    };

    /// <summary>The most that purse and stock allow, but at least one.</summary>
    int Most => (int)Math.Clamp(Math.Min(MarketPrices.Affordable(Purse, _price, HalfPriced), Stock), 1, CANBUYMAXNUM);

    public override bool IsCanOpen(object[] args) => args is [MarketItemVo or MarketItemBuyInfoVo { tableData.batchItemId: > 0 }, ..];

    public override void OnShow(object[] args)
    {
        if (!IsCanOpen(args)) return;
        CloseBy(view.btn_close, view.bg_return, view.btn_Cancel);
        view.btn_Minus.onClick = () => Choose(Math.Max(_curNum - 1, 1));
        view.btn_Add.onClick = () => Choose(IsBuyCountValid(_curNum + 1, confirming: false) ? _curNum + 1 : _curNum);
        view.btn_Max.onClick = () => Choose(Most);
        view.btn_Sure.onClick = Confirm;
        Listen(EventName.EVENT_MARKET_BUY_BACK, OnAnyPurchase);
        Listen(EventName.EVENT_USERDATA_FIGHTDATA, () => Choose(_curNum));      // the day's half price ends at midnight
        ReadOffer(args[0]);
        long owned = BagConfig.Instance.GetItemNum(_itemId);
        ShowOffer(owned);
        bool isTen = args.Arg<bool>(1);
        Choose(isTen ? (int)Math.Clamp(MarketIds.TenDraws - owned, 1, Most) : 1);
    }

    void ReadOffer(object offer)
    {
        _marketItemVo = offer as MarketItemVo;
        _marketBuyInfoVo = offer as MarketItemBuyInfoVo;
        if (_marketItemVo is { } goods)
        {
            (_itemId, unitSize) = (goods.itemid, goods.num);
            (_priceType, _price) = ((MONEY_TYPE)goods.priceType, goods.price);
            return;
        }
        var row = _marketBuyInfoVo.tableData;
        (_itemId, unitSize) = (row.batchItemId, row.awardNumList[0]);
        (_priceType, _price) = (GlobalConst.ItemIdToMoneyType(row.costId[0]), row.costNum[0]);
    }

    void ShowOffer(long owned)
    {
        var config = BagConfig.Instance.GetConfig(_itemId);
        view.NewBasePropItem.SetData(_itemId, 1);
        view.ItemName.Text = config.name;
        view.ItemDes.Text = config.des;
        view.ItemNum.Text = $"拥有:{NumberUtil.Short(owned)}";
        view.priceIcon.Sprite = SpriteManager.GetCurrentTypeByPriceType((int)_priceType);
    }

    void Choose(int count)
    {
        _curNum = count;
        view.JianLliTip.Node.Active = HalfPriced > 0 || (SellsTickets && HasCard);
        view.JianLliTip.Text = $"今日半价剩余：{HalfPriced}";
        view.textCount.Text = $"{count}";
        view.price.Text = $"{MarketPrices.Cost(_price, count, HalfPriced)}";
        view.btn_Sure.AvailableAtPrice(count <= Stock, (MoneyItems.ItemOf(_priceType), MarketPrices.Cost(_price, count, HalfPriced)));
        view.marketItemNum.Text = $"x{(long)unitSize * count}";
    }

    /// <summary>Tells the player why it is not.</summary>
    bool IsBuyCountValid(int count, bool confirming)
    {
        if (count > Stock)
        {
            MarketTips.Say(WordIds.BuyLimitReached);
            return false;
        }
        if (MarketPrices.Cost(_price, count, HalfPriced) <= Purse) return true;
        int money = MoneyItems.ItemOf(_priceType);
        MarketTips.SayLacking(money);
        if (confirming && MarketTips.HasSources(money)) AccessUI.Open(money);
        return false;
    }

    void Confirm()
    {
        if (!IsBuyCountValid(_curNum, confirming: true)) return;
        if (_marketItemVo is { } goods) MarketSystem.Instance.cm_market_type_buy(goods.MarketType, goods.pMarketID, _curNum);
        else MarketSystem.Instance.SendMarketBuyClientItem(_marketBuyInfoVo.Id, _curNum);
        UIManager.Instance.ClosePage(ID);
    }

    void OnAnyPurchase(int marketId) => UIManager.Instance.ClosePage(ID);
}
