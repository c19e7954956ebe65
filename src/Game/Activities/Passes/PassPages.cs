namespace Yunfan.Game;

public class ActivityBuyHaveFunView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, BtnBuy;
    public Label price, textTitle;
    public ItemCellRow ItemsPopUp1, ItemsPopUp2;
    public Node nothingYet;
}

/// <summary>Sells the paid track of a pass: all that it gives, and what it would give at once. Argument: which pass.</summary>
public class ActivityBuyHaveFun : UIPageRelateView<ActivityBuyHaveFunView>
{
    public static void Offer(Pass pass)
    {
        var track = ActivityModel.Instance.Find<StepRecord>(pass.Paid);
        if (track is { isBuy: false }) UIManager.Instance.OpenPage(nameof(ActivityBuyHaveFun), pass.Type);
        else TipsUIManager.Instance.Show(track == null ? "未找到购买信息" : "已购买");
    }

    public override void OnShow(object[] args)
    {
        var pass = Pass.Of(args.Arg(0, BuyLingType.PersonLing));
        var steps = RewardSteps.Of(pass.Paid);
        bool IsReached(RewardStep step) => ActivityModel.Instance.Find<StepRecord>(pass.Paid)?.IsReached(step) == true;
        var reached = steps.FindAll(IsReached);
        CloseBy(view.BtnClose, view.bg_return);
        view.textTitle.Text = $"解锁{pass.Name}";
        view.price.Text = $"￥{RewardSteps.Price(pass.Paid)}";
        view.ItemsPopUp1.Show(SumOf(steps));
        view.ItemsPopUp2.Show(SumOf(reached));
        view.nothingYet.Active = reached.Count == 0;
        // A new round begins at its first step: what the page promises at once would not be there.
        view.BtnBuy.onClick = Unless(() => reached.TrueForAll(IsReached) ? null : "新的一期已经开始", () =>
        {
            ActivitySystem.Instance.SendReceive(pass.Paid, 0);
            if (pass.Paid != ActivityId.HaveFunGift2) new Event_CharNote_Buy_Icon((int)pass.Paid).Track();
            UIManager.Instance.ClosePage(ID);
        });
    }

    static List<ItemInfo> SumOf(List<RewardStep> steps) =>
        Rules.ItemList.Sum(steps.SelectMany(step => Rules.ItemList.Parse(step.Rewards))).ConvertAll(sum => new ItemInfo(sum.Item, sum.Count));
}

public class ActivityGetLingReturnView : UIViewBase
{
    public ButtonScaler bg_return, BtnBuy, BtnSure;
    public ItemCellRow freeItems, paidItems;
}

/// <summary>What a step's free track has given, and what the paid one would add. Arguments: which pass, and the step.</summary>
public class ActivityGetLingReturn : UIPageRelateView<ActivityGetLingReturnView>
{
    public override void OnShow(object[] args)
    {
        var pass = Pass.Of(args.Arg(0, BuyLingType.PersonLing));
        string RewardOn(ActivityId track) => RewardSteps.Of(track).Find(step => step.Position == args.Arg(1, 0))?.Rewards ?? "";
        CloseBy(view.bg_return, view.BtnSure);
        view.freeItems.Show(RewardOn(pass.Free));
        view.paidItems.Show(RewardOn(pass.Paid));
        view.BtnBuy.onClick = () =>
        {
            ActivityBuyHaveFun.Offer(pass);
            UIManager.Instance.ClosePage(ID);
        };
    }
}
