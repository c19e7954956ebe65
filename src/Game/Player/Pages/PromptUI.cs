namespace Yunfan.Game;

public class PromptUIView : UIViewBase
{
    public ButtonScaler btnClose, bg_return, btnCancel, btnConfirm;
    public Label txtTitle, connect1, connect2;
    public Node moneyCostWin, oilWin;
}

/// <summary>
/// Asks before stamina is bought or an attack costs fuel. Arguments: which stamina (or the attack), the title, an unused one, and what happens then.
/// </summary>
public class PromptUI : UIPageRelateView<PromptUIView>
{
    MONEY_TYPE? stamina;
    Action confirmed;

    /// <summary>The row of the market table that sells the stamina, and what its next purchase costs and gives.</summary>
    (int MarketId, int Price, int Amount) offer;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnClose, view.bg_return, view.btnCancel);
        stamina = args.Arg<object>(0) is MONEY_TYPE kind ? kind : null;
        confirmed = args.Arg<Action>(3);
        view.txtTitle.Text = args.Arg(1, "");
        (view.moneyCostWin.Active, view.oilWin.Active) = (stamina != null, stamina == null);
        view.btnConfirm.onClick = stamina == null ? Finish : Buy;
        Listen(EventName.EVENT_MARKET_LIST_UPDATE, ShowOffer);      // a new day begins with the first price
        Listen(EventName.EVENT_MARKET_BUY_BACK, OnBought);
        ShowOffer();
    }

    void ShowOffer()
    {
        offer = stamina == MONEY_TYPE.CampPower ? EnergyOffer() : StaminaOffer();
        view.connect1.Text = $"是否消耗{offer.Price}";
        view.connect2.Text = $"购买{offer.Amount}点体力";
    }

    static (int, int, int) EnergyOffer()
    {
        var row = MarketProxy.Instance.GetMarketItemByType(MarketCommodityType.campPower)[0];
        var next = MarketPrices.EnergyOffer(MarketProxy.Instance.GetMarketItemBuyInfoVo(row.id).SurplusCount);
        return (row.id, next.costGold, next.getEnergy);
    }

    static (int, int, int) StaminaOffer()
    {
        var row = MarketProxy.Instance.GetMarketItemByType(MarketCommodityType.physicalPower)[0];
        return (row.id, row.costNum[0], row.awardNumList[0]);
    }

    void Buy()
    {
        if (!OwnedPrice.CanPayOrShowSource((MoneyItems.Diamonds, offer.Price))) return;
        bool isFull = UserDataModel.Instance.WorldBattlePower >= TableDataManager.GetById<TableWorldMapCommon>(1).energyMax;
        if (stamina == MONEY_TYPE.WorldBattlePower && isFull) TipsUIManager.Instance.Show("当前体力值已达上限");
        else MarketSystem.Instance.RequestMarketBuy(offer.MarketId, 1);
    }

    void OnBought(int marketId)
    {
        if (stamina == null || marketId != offer.MarketId) return;
        TipsUIManager.Instance.Show($"获得{offer.Amount}点体力");
        Finish();
    }

    void Finish()
    {
        confirmed?.Invoke();
        UIManager.Instance.ClosePage(ID);
    }
}
