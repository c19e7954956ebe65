namespace Yunfan.Game;

/// <summary>The two welfare cards and the packs of diamonds.</summary>
public sealed class MarketCard : Component
{
    /// <summary>The cell that is copied for each pack.</summary>
    public MarketUI_GemItem temp;

    protected override void OnCreated()
    {
        var market = MarketProxy.Instance;
        var cards = Node.GetAllInChildren<MarketUI_CardItem>(inactive: true);
        foreach (var (entry, row) in cards.Zip(market.GetMarketItemByType(MarketCommodityType.welfareCard))) entry.SetData(row);
        foreach (var row in market.GetMarketItemByType(MarketCommodityType.gem))
        {
            var cell = temp.Node.Copy(temp.Node.Parent);
            cell.Active = true;
            cell.Get<MarketUI_GemItem>().SetData(row);
        }
    }
}

public class card_zView : UIViewBase
{
    public Label Title, Desc, Renew_timer, Renew_text, Buy_text;
    public ItemCellRow First, Daily;
    public Node Renew_transform, Rewared;
    public ButtonScaler Renew_btn, Buy, Reward;
}

/// <summary>A card that gives something when it is bought, and on every day that it runs.</summary>
public sealed class MarketUI_CardItem : PageWidget<card_zView>
{
    MarketItemBuyInfoVo record;

    public void SetData(TableMarket row)
    {
        record = MarketProxy.Instance.GetMarketItemBuyInfoVo(row.id);
        view.Title.Text = row.name;
        view.Desc.Text = StrParser.Unescape(row.desc);
        view.First.Show([.. row.firstAwardIdList.Zip(row.firstAwardNumList, (id, count) => new ItemInfo(id, count))]);
        view.Daily.Show(record.pAwardList);
        view.Buy_text.Text = $"￥{row.costNum[0]}";
        view.Renew_text.Text = view.Buy_text.Text + WordConfig.GetText(MarketTips.Renew);
        view.Buy.onClick = view.Renew_btn.onClick = () => MarketSystem.Instance.RequestMarketBuy(row.id, 1);
        view.Reward.onClick = () => MarketSystem.Instance.RequestMarketReward(row.id);
        listeners.On(EventName.EVENT_MARKET_LIST_UPDATE, ShowState).On(EventName.EVENT_MARKET_BUY_BACK, _ => ShowState());
        ShowState();
    }

    void ShowState()
    {
        bool runs = record.SurplusTime >= 1, isCollected = record.DayBuyCount >= 1;
        view.Buy.Node.Active = !runs;
        view.Renew_transform.Active = runs;
        view.Renew_timer.Text = TextUtil.timerFormatPastDue(record.SurplusTime);
        view.Reward.Node.Active = runs && !isCollected;
        view.Rewared.Active = runs && isCollected;
    }
}

public class GemItemView : UIViewBase
{
    public Label title, first_num, num, cost;
    public Node first_transform;
    public ButtonScaler btn;
}

/// <summary>A pack of diamonds, with the bonus of its first purchase.</summary>
public sealed class MarketUI_GemItem : PageWidget<GemItemView>
{
    public void SetData(TableMarket row)
    {
        view.title.Text = row.name;
        view.first_num.Text = $"{row.firstAwardNumList[0]}";
        view.num.Text = $"{row.awardNumList[0]}";
        view.cost.Text = $"￥{row.costNum[0]}";
        view.btn.onClick = () =>
        {
            MarketSystem.Instance._FlyDiamondOriPos = view.btn.Node.Middle;
            MarketSystem.Instance.RequestMarketBuy(row.id, 1);
        };
        listeners.On(EventName.EVENT_MARKET_BUY_BACK, _ => ShowBonus(row));
        ShowBonus(row);
    }

    void ShowBonus(TableMarket row) => view.first_transform.Active = MarketProxy.Instance.GetMarketItemBuyInfoVo(row.id).TotalCount < 1;
}
