namespace Yunfan.Game;

public class itemView : UIViewBase
{
    public ButtonScaler tips, buy;
    public Label title, cost_text, free_timer;
    public Image cost_icon;
    public Node free_timer_bg, point;
}

/// <summary>The entry of a single draw. One of them is free once a day, one has a daily limit.</summary>
public sealed class MarketUI_JobsItem : PageWidget<itemView>
{
    const float CardWait = 3;

    TableMarket m_tableMarket;

    MarketItemBuyInfoVo Record => MarketProxy.Instance.GetMarketItemBuyInfoVo(m_tableMarket.id);
    bool IsFree => m_tableMarket.id == MarketIds.HeroDraw && Record.SurplusTime < 1;

    public void SetData(TableMarket row)
    {
        m_tableMarket = row;
        view.title.Text = row.name;
        view.cost_icon.Sprite = SpriteManager.GetItem(row.costId[0]);
        view.tips.onClick = () => UIManager.Instance.OpenPage(nameof(CommonItemListUI), row.name, Record.pAwardList);
        view.buy.onClick = OnClickBuy;
        Show();
    }

    // Time, purse and stock all change what it shows.
    protected override void OnFrame() => Show();

    void Show()
    {
        if (m_tableMarket is not { } row) return;
        view.cost_icon.Node.Active = !IsFree;
        view.cost_text.Text = IsFree ? WordConfig.GetText(MarketTips.Free) : $"{row.costNum[0]}";
        string note = Note();
        view.free_timer_bg.Active = note != null;
        view.free_timer.Text = note ?? "";
        view.point.Active = CallsForAttention();
    }

    string Note()
    {
        if (m_tableMarket.id == MarketIds.HeroDraw) return IsFree ? null : TextUtil.timerFormatEn(Record.SurplusTime / 1000);
        // The top bar has no room for hearts.
        if (m_tableMarket.costId[0] == MarketItemIds.Hearts) return $"拥有：{NumberUtil.Short(BagConfig.Instance.GetItemNum(MarketItemIds.Hearts))}";
        if (m_tableMarket.id != MarketIds.LimitedCountDraw) return null;
        int left = Record.SurplusCount;
        return $"剩余次数：<color={(left < 1 ? "#FF4040" : "#58bd3f")}>{left}</color>";
    }

    bool CallsForAttention()
    {
        var row = m_tableMarket;
        long owned = BagConfig.Instance.GetItemNum(row.costId[0]);
        if (row.id == MarketIds.HeroDraw) return IsFree || (owned >= 1 && row.costId.Length > 1);
        if (row.id == MarketIds.LimitedCountDraw && Record.SurplusCount < 1) return false;
        return row.costId[0] switch
        {
            MoneyItems.Diamonds => owned > row.costNum[0],
            MoneyItems.Gold or MarketItemIds.Hearts => false,
            _ => owned >= row.costNum[0],
        };
    }

    void OnClickBuy()
    {
        MarketSystem.Instance.RequestMarketBuy(m_tableMarket.id, 1, IsFree);
        MarketSystem.Instance.CreateWaitingBuyCardTimer(CardWait);
    }
}
