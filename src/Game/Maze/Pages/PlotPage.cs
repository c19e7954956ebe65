namespace Yunfan.Game;

public class PlotView : UIViewBase
{
    public ButtonScaler btnClose, bg_return;
    [Optional] public ButtonScaler btnGiveUp;

    /// <summary>The buttons that act on the plot, and what stands in their place while it is only looked at.</summary>
    [Optional] public Node actions, farAhead;
}

/// <summary>The page of a plot. It is opened with the plot, and with whether the party can go there now.</summary>
public abstract class PlotPage<TView> : UIPageRelateView<TView> where TView : PlotView, new()
{
    protected DungeonPlotVo _plotVo { get; private set; }
    protected bool _canOpr { get; private set; }

    public override bool IsCanOpen(object[] args) => args is [DungeonPlotVo, ..];

    public override void OnShow(object[] args)
    {
        (_plotVo, _canOpr) = (args.Arg<DungeonPlotVo>(0), args.Arg<bool>(1));
        CloseBy(view.btnClose, view.bg_return);
        if (view.actions) (view.actions.Active, view.farAhead.Active) = (_canOpr, !_canOpr);
        if (view.btnGiveUp) view.btnGiveUp.onClick = GiveUp;
        // The run has been replaced, and this plot with it.
        Listen(EventName.EVENT_RLM_UPDATE_ALLDATA, _ => Leave());
    }

    protected void Leave() => UIManager.Instance.ClosePage(ID);

    protected void GiveUp()
    {
        RLM_System.Instance.GiveUp(_plotVo);
        Leave();
    }

    protected void Operate(int value = 0, IEnumerable<PartyMember> heroes = null)
    {
        RLM_System.Instance.Operate(_plotVo, value, heroes);
        Leave();
    }
}
