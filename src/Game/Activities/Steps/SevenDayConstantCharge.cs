namespace Yunfan.Game;

public class SevenDayChargeView : UIViewBase
{
    public CountdownLabel RemainTime;
    public ProgressBar ProgressBar;
    public Node days;
    public Label ValueDiamondNum, ChargeTip, dayName;
    public ItemCellRow itemsPopUp;
    public ClaimBox claim;
}

/// <summary>A present for each day with a payment: the days side by side, and below them what the chosen one holds.</summary>
public sealed class SevenDayConstantCharge : ActivityArea<SevenDayChargeView>
{
    int curSelelctDay = 1;

    static SevenDayCostantChargeVo Record => Model._SevenDayConstantChargeVo;

    public override bool IsOffered => Model.isOpenActivity(ActivityId.SevenDayConstantCharge);
    public override string Refusal => Unless(Record, "七日充值活动未开启", "未找到七日充值活动数据");
    public override bool HasRedPoint => Model.IsHaveSevenDayConstantChargeRedPoint();

    public override void Open() => Select(Record.curDayNum);

    void Select(int day)
    {
        curSelelctDay = day;
        Show();
    }

    public override void Show()
    {
        var days = Record.Steps;
        view.RemainTime.Follow(Record.Id);
        view.ProgressBar.SetPercentage((float)Record.Progress / days.Count);
        view.days.ShowCopies<SevenDayTotalItem>(days.Count, (cell, i) => cell.SetData(days[i], Record, days[i].Position == curSelelctDay, Select));

        var day = days[curSelelctDay - 1];
        var row = TableDataManager.GetById<TableActivitySevenDayConstantCharge>(day.Position);
        view.dayName.Text = $"第{day.Position}天的礼物";
        view.itemsPopUp.Show(day.Rewards);
        view.ValueDiamondNum.Text = $"{row.DiamondNum}";
        view.ChargeTip.Text = day.Position == Record.curDayNum ? $"已充值：{Record.cur_value}/{row.NeedMoney}元" : "";
        view.claim.Show(Record.IsReached(day), Record.IsTaken(day), () => ActivitySystem.Instance.SendReceive(Record.Id, day.Position),
            day.Position <= Record.curDayNum ? Charge : null);
    }

    static void Charge()
    {
        ActivityWays.ToCharge();
        new Event_7DayPay_Icon_ToPay((int)ActivityId.SevenDayConstantCharge).Track();
    }
}

public sealed class SevenDayTotalItem : Component
{
    public Image bg, item;
    public Label itemnum, dayName;
    public Node mask, CanGetTag;

    public void SetData(RewardStep day, StepRecord record, bool isSelected, Action<int> select)
    {
        var special = StrParser.ItemsOf(day.Rewards)[0];
        bg.Sprite = SpriteManager.GetActivity2022FuliIcon(isSelected ? "Reward_2" : "Reward_1");
        item.Sprite = SpriteManager.GetItem(special.id);
        (itemnum.Text, dayName.Text) = ($"{special.num}", $"第{day.Position}天");
        (mask.Active, CanGetTag.Active) = (record.IsTaken(day), record.Waits(day));
        Get<ButtonScaler>().onClick = () => select(day.Position);
    }
}
