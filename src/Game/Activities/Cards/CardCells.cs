namespace Yunfan.Game;

public class CardCellView : UIViewBase
{
    public Label _Name, _Price;
    public ButtonScaler _BtnBuy, _BtnGet;
    public Node _img_ylq;
}

/// <summary>A card with a gift for every day. The same request buys it and takes the day's gift.</summary>
public abstract class CardCell<T> : PageWidget<T> where T : CardCellView, new()
{
    /// <summary>The record is null until the server has sent it.</summary>
    protected void ShowState(string name, string commodityCode, int yuan, MonthCardVo record)
    {
        bool isOwned = record?.IsOwned == true;
        (view._Name.Text, view._Price.Text) = (name, $"￥{yuan}");
        view._BtnBuy.Node.Active = !isOwned;
        view._BtnGet.Node.Active = isOwned && !record.isGetReward;
        view._img_ylq.Active = isOwned && record.isGetReward;
        view._BtnBuy.onClick = view._BtnGet.onClick = OnClickBuyOrGet;

        void OnClickBuyOrGet()
        {
            if (record == null)
            {
                TipsUIManager.Instance.Show($"未获取到{name}数据");
                return;
            }
            ActivitySystem.Instance.SendReceive(record.Id, 0);
            OfferAnalytics.CardBought(record.Id, name, commodityCode, yuan);
        }
    }
}

public class WeekCardView : CardCellView
{
    public Label _DiamondNum, _DayDiamondNum, _DiamondValueTotalNum, _FirstBuyOriPrice;
    public CountdownLabel _RemainTime;
    public Node _cheapTag;
}

/// <summary>A card of diamonds. The first of the two is cheaper when it is bought for the first time.</summary>
public sealed class WeekCardItem : CardCell<WeekCardView>
{
    public void SetData(TableActivityCardNew row, MonthCardVo record)
    {
        bool isFirstBuy = row.id == 1 && record is { buyCount: < 1 };
        ShowState(row.Name, row.CommodityCode, isFirstBuy ? row.FirstPrice : row.CostNum, record);
        (view._DiamondNum.Text, view._DayDiamondNum.Text) = ($"{row.DiamondNum}", $"{row.DayDiamondNum}");
        view._DiamondValueTotalNum.Text = $"{row.ValueDiamondNum}";
        view._cheapTag.Active = isFirstBuy;
        view._FirstBuyOriPrice.Text = isFirstBuy ? $"原价：￥{row.CostNum}" : "";
        if (record is { isBuy: true }) view._RemainTime.Follow(() => record.end_time.Seconds);
        else view._RemainTime.Say($"持续{TableDataManager.GetById<TableActivityMonthCard>(row.id).UseDay}天");
    }
}

public class SpecialCardView : CardCellView
{
    public ItemCellRow _itemsPopUp, _RewardItem;
    public Label _Attribute1, _Attribute2, _RemainDate;
}

/// <summary>The card that is everybody's.</summary>
public sealed class SpecialFreeCard : SpecialCommonCard;

/// <summary>A privilege card.</summary>
public class SpecialCommonCard : CardCell<SpecialCardView>
{
    const long Day = TimeSpan.SecondsPerDay, Hour = TimeSpan.SecondsPerHour;

    MonthCardVo _vo;

    public void SetData(TableActivityMonthCardNew row, MonthCardVo record)
    {
        _vo = record;
        ShowState(row.Name, row.CommodityCode, row.CostNum, record);
        view._itemsPopUp.Show(row.RewardItems);
        view._RewardItem.Node.Parent.Active = !string.IsNullOrEmpty(row.OtherItem);
        view._RewardItem.Show(row.OtherItem ?? "");
        (view._Attribute1.Text, view._Attribute2.Text) = (row.Attribute1, row.Attribute2);
        view._RemainDate.Text = row.UseDay > 0 ? $"有效期{row.UseDay}天" : "";
    }

    /// <summary>Whole days, and hours on the last one; what has begun counts.</summary>
    public static string TimeLeft(long seconds) => seconds >= Day ? $"{(seconds + Day - 1) / Day}天" : $"{(seconds + Hour - 1) / Hour}小时";

    protected override void OnFrame()
    {
        if (_vo is { isBuy: true }) view._RemainDate.Text = "剩余" + TimeLeft(_vo.end_time.Seconds);
    }
}
