namespace Yunfan.Game;

/// <summary>A ladder of rewards below its banner. The layout's cell says which <see cref="StepRow"/> draws the steps.</summary>
public class StepArea : ActivityArea<ListAreaView>
{
    public ActivityId activity;

    protected virtual StepRecord Record => Model.Find<StepRecord>(activity);
    protected virtual List<RewardStep> Steps => Record.Steps;
    protected virtual string ProgressText => $"已充值{Record.Progress}元";

    public override bool IsOffered => Model.isOpenActivity(activity);
    public override string Refusal => Unless(Record);
    public override bool HasRedPoint => IsOffered && Record is { HasRedPoint: true };

    public override void Show()
    {
        var record = Record;
        view.list.ShowRows<StepRow, RewardStep>(Steps, (row, step) => row.SetData(step, record));
        if (view.RemainTime) view.RemainTime.Follow(record.Id);
        if (view.Dates) view.Dates.Text = Model.Dates(record.Id, "MM月dd日");
        if (view.Progress) view.Progress.Text = ProgressText;
        if (!view.btnBuy) return;
        view.btnBuy.Node.Active = record.IsLocked;
        view.btnBuy.onClick = Buy;
        view.Price.Text = $"￥{RewardSteps.Price(record.Id)}";
    }

    void Buy()
    {
        ActivitySystem.Instance.SendReceive(Record.Id, 0);
        if (activity == ActivityId.GrowthFund) new Event_GrowthFund_Buy_Icon((int)activity).Track();
    }
}

public sealed class DayTotalChargeArea : StepArea
{
    public override string Refusal => Unless(Record, "每日首充活动未开启", "未找到每日首充活动数据");
}

public sealed class TotalChargeArea : StepArea
{
    protected override StepRecord Record => Model.TotalCharge;

    /// <summary>In the opening week what can be taken comes first, and what was taken last.</summary>
    protected override List<RewardStep> Steps => Record.Id == ActivityId.KaifuTotalCharge ? [.. Record.Steps.OrderBy(Record.IsTaken)] : Record.Steps;

    public override bool IsOffered => Model.IsAnyOpen(ActivityId.KaifuTotalCharge, ActivityId.CycleTotalCharge);
}

public sealed class GrowthFundArea : StepArea
{
    protected override string ProgressText => $"共返{ActivityBuyUI.Diamonds(Record.Steps)}钻石";
}

public sealed class OneYuanArea : StepArea
{
    protected override string ProgressText => $"当前实力:{Record.Progress}";
}

public class ActivityBuyUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    public Label priceNum, price;
}

/// <summary>Offers the growth fund, and says what it would pay at once.</summary>
public class ActivityBuyUI : UIPageRelateView<ActivityBuyUIView>
{
    const ActivityId Fund = ActivityId.GrowthFund;

    public static long Diamonds(IEnumerable<RewardStep> steps) => steps.Sum(step => StrParser.ParseItemNum(step.Rewards).Num);

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.BtnClose, view.btnCancel);
        view.btnOk.onClick = OnBuyClick;
        view.priceNum.Text = $"{Diamonds(RewardSteps.Of(Fund).Where(step => step.Need <= UserDataModel.Instance.Level))}";
        view.price.Text = $"￥{RewardSteps.Price(Fund)}";
    }

    void OnBuyClick()
    {
        var record = ActivityModel.Instance._GrowthFundVo;
        if (!ActivityModel.Instance.isOpenActivity(Fund)) TipsUIManager.Instance.Show(ActivityArea.NotOpen);
        else if (record is { isBuy: true }) TipsUIManager.Instance.Show("已购买该礼包");
        else if (record != null) ActivitySystem.Instance.SendReceive(Fund, 0);
        UIManager.Instance.ClosePage(ID);
    }
}
