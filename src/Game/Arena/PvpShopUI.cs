namespace Yunfan.Game;

public class PvpShopUIView : UIViewBase
{
    public ButtonScaler BtnReturn;
    public TypedShop shop;
    public Label coins;
}

/// <summary>The arena's shop as a page of its own.</summary>
public class PvpShopUI : UIPageRelateView<PvpShopUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnReturn);
        view.shop.Open(MarketTypeEnum.Pvp, (cell, goods) => cell.View<PvpShopItem>().SetData(goods, view.shop.view.ScrollList.ScrollRectView));
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowCoins());
        ShowCoins();
    }

    void ShowCoins() => view.coins.Text = NumberUtil.Short(UserDataModel.Instance.PvpCoin);
}

/// <summary>Some goods are only for the holders of the first rooms.</summary>
public class PvpShopItem : MarketUI_ItemItem
{
    static bool IsCanBuy(MarketItemVo goods) => ArenaRules.IsAmongFirst(PvpArenaConfig.Instance.curFightPos, goods.areanLevel);

    public override void SetData(MarketItemVo goods, ScrollRect list)
    {
        base.SetData(goods, list);
        string period = goods.maxWeekCount >= 1 ? "每周限购：" : goods.maxForeverCount >= 1 ? "终身限购：" : "每日限购：";
        num.Text = $"x{goods.num}";
        count.Text = $"{period}{goods.maxBuyCount - goods.buyCount}";
        ShowLock(IsCanBuy(goods) ? null : $"进入前{goods.areanLevel}层可购买");
    }

    protected override void OnClickBuy(MarketItemVo goods)
    {
        if (!IsCanBuy(goods)) TipsUIManager.Instance.Show("竞技场层数不足，不能购买");
        else if (goods.IsSoldOut) TipsUIManager.Instance.Show("购买次数已达上限");
        else UIManager.Instance.OpenPage(nameof(MarketBatchBuyUI), goods);
    }
}
