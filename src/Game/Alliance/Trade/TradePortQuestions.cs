namespace Yunfan.Game;

public class TradePortRefeshUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
}

/// <summary>Asks before the free voyages are exchanged for new ones. The answer of the server closes it.</summary>
public class TradePortRefeshUI : UIPageRelateView<TradePortRefeshUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = TradePortSystem.Instance.SendRefresh;
        Listen(EventName.EVENT_TRADEPORT_REFRESH, () => UIManager.Instance.ClosePage(ID));
    }
}

public class TradePortQuickUIView : TradePortRefeshUIView
{
    public Label priceNum;
}

/// <summary>
/// Asks before a voyage is ended at once for diamonds. It takes the voyage and the price. Only testers open it, behind <see cref="TradePortUI"/>.
/// </summary>
public class TradePortQuickUI : UIPageRelateView<TradePortQuickUIView>
{
    public override bool IsCanOpen(object[] args) => args is [TradePortVo, int];

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.priceNum.Text = $"{args.Arg<int>(1)}";
        view.btnOk.onClick = () => TradePortSystem.Instance.SendTradeQuick(args.Arg<TradePortVo>(0).taskId);
        Listen(EventName.EVENT_TRADEPORT_QUICKUPDATA, () => UIManager.Instance.ClosePage(ID));
    }
}
