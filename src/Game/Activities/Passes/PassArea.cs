namespace Yunfan.Game;

/// <summary>The steps of a pass, below the button that buys its paid track.</summary>
public sealed class PassArea : ActivityArea<ListAreaView>
{
    public BuyLingType type;

    /// <summary>The progress in the list. It falls when a new round replaces the old one at midnight.</summary>
    long listed;

    Pass Pass => Pass.Of(type);
    StepRecord Free => Model.Find<StepRecord>(Pass.Free);
    StepRecord Paid => Model.Find<StepRecord>(Pass.Paid);

    public override bool IsOffered => Model.isOpenActivity(Pass.Free) && Model.isOpenActivity(Pass.Paid);
    public override bool HasRedPoint => Model.HasRedPoint(Pass.Free, Pass.Paid);

    public override string Refusal
    {
        get
        {
            string name = type == BuyLingType.IslandLing ? "战令" : "招募令";
            if (!Model.isOpenActivity(Pass.Free)) return $"免费{name}活动未开启";
            if (!Model.isOpenActivity(Pass.Paid)) return $"精英{name}活动未开启";
            return Free == null ? $"未找到免费{name}活动信息" : Paid == null ? $"未找到精英{name}活动信息" : null;
        }
    }

    public override void Open()
    {
        listed = long.MaxValue;
        Show();
    }

    public override void Show()
    {
        var (free, paid) = (Free, Paid);
        view.list.ShowRows<PassStepRow, int>([.. Enumerable.Range(0, free.Steps.Count)], (row, index) => row.SetData(Pass, free, paid, index));
        view.btnBuy.Node.Active = !paid.isBuy;
        view.btnBuy.onClick = () => ActivityBuyHaveFun.Offer(Pass);
        view.Price.Text = $"￥{RewardSteps.Price(Pass.Paid)}";
        view.Progress.Text = type switch
        {
            BuyLingType.IslandLing => $"已占领海域:{free.Progress}",
            BuyLingType.Ling3 => $"活跃度:{free.Progress}",
            _ => $"第{free.Progress}天",
        };
        view.RemainTime.Follow(Pass.Free);
        if (free.Progress < listed) JumpToWaiting();
        listed = free.Progress;
    }

    /// <summary>Thirty steps are many screens: it begins at the first one that has something to take, or else at the latest.</summary>
    void JumpToWaiting()
    {
        int waiting = Free.Steps.FindIndex(step => Free.Waits(step) || Paid.Waits(step));
        view.list.JumpToIndex(Math.Max(0, waiting >= 0 ? waiting : Free.Steps.FindLastIndex(Free.IsReached)));
    }
}
