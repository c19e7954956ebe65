namespace Yunfan.Game;

public sealed class MonthCardPanelArea : ActivityArea
{
    public Node panels;

    public override void Show()
    {
        var cards = TableDataManager.GetAll<TableActivityMonthCard>();
        panels.ShowCopies<ActivityMonthCardPanel>(cards.Count, (panel, i) => panel.Init(cards[i].id));
    }
}

public class ActivityMonthCardPanelView : UIViewBase
{
    public Label panelName, otherItemNum, price, useDay;
    public Image bg, cardTag, otherItemIcon;
    public ButtonScaler btnBuy;
    public Node items, attributes, redPoint, firstReward;
}

/// <summary>A card of diamonds with its privileges. Its one button buys it, and then takes the day's gift.</summary>
public sealed class ActivityMonthCardPanel : PageWidget<ActivityMonthCardPanelView>
{
    public static ActivityId CardOf(TableActivityMonthCard row) => ActivityId.WeekCard + row.id - 1;

    public void Init(int id)
    {
        var row = TableDataManager.GetById<TableActivityMonthCard>(id);
        var card = ActivityModel.Instance.Find<MonthCardVo>(CardOf(row));
        string[] daily = row.OtherItem.Split('|');
        string[] privileges = Array.FindAll([row.Attribute1, row.Attribute2, row.Attribute3], text => !string.IsNullOrEmpty(text));
        view.bg.Sprite = SpriteManager.GetActivityMarketIcon($"MonthCard_Bg{row.id}");
        view.cardTag.Sprite = SpriteManager.GetActivityMarketIcon($"MonthCard_Bar{row.Cardtype}");
        view.panelName.Text = row.Name;
        view.useDay.Text = row.UseDay > 0 ? $"(持续{row.UseDay}天)" : "永久获得";
        view.attributes.ShowCopies<Label>(privileges.Length, (label, i) => label.Text = privileges[i]);
        (view.otherItemIcon.Sprite, view.otherItemNum.Text) = (SpriteManager.GetItem(daily[0]), daily[1]);
        var rewards = StrParser.ItemsOf(row.RewardItems);
        view.items.ShowCopies<HangUpRewardItem>(rewards.Count, (cell, i) => ShowReward(cell, rewards[i]));

        bool isOwned = card is { isBuy: true };
        view.price.Text = !isOwned ? $"￥{row.CostNum}" : card.isGetReward ? "已领取" : "领取";
        view.firstReward.Active = !isOwned;
        view.redPoint.Active = card is { HasRedPoint: true };
        view.btnBuy.onClick = () => BuyOrTake(card);
    }

    static void ShowReward(HangUpRewardItem cell, ItemInfo reward)
    {
        cell.SetData(reward);
        cell.selfBg.Sprite = SpriteManager.GetActivityItemBg(cell.config.initRank);
    }

    static void BuyOrTake(MonthCardVo card)
    {
        if (card is { isBuy: true, isGetReward: true }) TipsUIManager.Instance.Show("已领取");
        else if (card != null) ActivitySystem.Instance.SendReceive(card.Id, 0);
    }
}
