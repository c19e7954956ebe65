namespace Yunfan.Game;

public class StepRowView : UIViewBase
{
    public Label Name;
    public ItemCellRow Items;
    public ClaimBox claim;

    [Optional] public Label Tip;
    [Optional] public ProgressBar Bar;
    [Optional] public Image bg;
}

/// <summary>One step of a ladder of rewards. The kinds differ in their words, and in where they send a player who has not come so far.</summary>
public abstract class StepRow : PageWidget<StepRowView>
{
    /// <summary>Null shows a padlock.</summary>
    protected virtual Action Go => null;

    protected virtual string NameOf(RewardStep step) => step.Name;
    protected virtual string ProgressText(RewardStep step, StepRecord record) => $"{record.Progress}/{step.Need}";
    protected virtual void Claim(RewardStep step, StepRecord record) => ActivitySystem.Instance.SendReceive(record.Id, step.Position);

    public virtual void SetData(RewardStep step, StepRecord record)
    {
        view.Name.Text = NameOf(step);
        view.Items.Show(step.Rewards);
        view.claim.Show(record.IsReached(step), record.IsTaken(step), () => Claim(step, record), Go);
        if (view.Tip) view.Tip.Text = step.Need == 0 ? "" : ProgressText(step, record);
        if (view.Bar)
        {
            view.Bar.Node.Active = step.Need > 0;
            if (step.Need > 0) view.Bar.SetPercentage((float)record.Progress / step.Need);
        }
        if (view.bg) view.bg.Sprite = SpriteManager.GetActivity2022FuliIcon($"BG_cell{step.Icon}");
    }

    /// <summary>Red while there is too little, green from then on.</summary>
    public static string Coloured(long value, long target, bool isDone) => $"（<color={(isDone ? "gain" : "loss")}>{value}/</color>{target}）";
}

/// <summary>A level of the growth fund. Whoever has not bought the fund is offered it.</summary>
public class GrowthFundItemNew : StepRow
{
    protected override string NameOf(RewardStep step) => $"{step.Need}级";

    public override void SetData(RewardStep step, StepRecord record)
    {
        base.SetData(step, record);
        view.claim.btnGet.Node.GetInChildren<Label>(inactive: true).Text = record.IsLocked ? "购买后领取" : "领取";
    }

    protected override void Claim(RewardStep step, StepRecord record)
    {
        if (record.IsLocked) UIManager.Instance.OpenPage(nameof(ActivityBuyUI));
        else base.Claim(step, record);
    }
}

/// <summary>The same in the activity market.</summary>
public sealed class ActivityGrowthFundItem : GrowthFundItemNew;

/// <summary>Its button is always there, and slate until the gift is bought and the power reached.</summary>
public sealed class OneYuanItem : StepRow
{
    public override void SetData(RewardStep step, StepRecord record)
    {
        base.SetData(step, record);
        var button = view.claim.btnGet;
        view.claim.Show(isReached: true, record.IsTaken(step), () => Claim(step, record));
        button.Available = button.Enabled = record.Waits(step);
        button.Node.GetInChildren<Label>(inactive: true).Text = record.IsReached(step) ? "领 取" : "未完成";
    }
}

public class DayTotalChargeItem : StepRow
{
    protected override Action Go => static () =>
    {
        ActivityWays.ToCharge();
        new Event_DailyPay_Icon_Tab((int)ActivityId.DayTotalCharge).Track();
    };

    protected override string NameOf(RewardStep step) => step.Need == 0 ? "免费" : $"{step.Need}元";

    protected override string ProgressText(RewardStep step, StepRecord record) =>
        $"<color={(record.IsReached(step) ? "gain" : "soft")}>({record.Progress}/{step.Need})</color>";
}

// A step of the charge total: in the hub, in the panel of eleven, and in the activity market.

public sealed class TotalChargeItem2022 : DayTotalChargeItem
{
    protected override Action Go => static () =>
    {
        ActivityWays.ToCharge();
        new Event_AccumCons_Icon_Tab(ActivityModel.Instance.TotalCharge.main_id).Track();
    };
}

public sealed class TotalChargeNewItem : StepRow
{
    protected override Action Go => ActivityWays.ToCharge;
}

public class TotalChargeItem : StepRow
{
    protected override Action Go => OnClickCharge;
    protected override string ProgressText(RewardStep step, StepRecord record) => Coloured(record.Progress, step.Need, record.IsReached(step));

    static void OnClickCharge()
    {
        UIManager.Instance.ClosePage(nameof(ActivityMarket));
        ActivityWays.ToCharge();
    }
}

/// <summary>A step of the days in a row with a payment, in the activity market.</summary>
public sealed class ConstantChargeItem : TotalChargeItem
{
    protected override string ProgressText(RewardStep step, StepRecord record) => $"{Math.Min(record.Progress, step.Need)}/{step.Need}天";
}
