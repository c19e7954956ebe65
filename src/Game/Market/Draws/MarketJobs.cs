namespace Yunfan.Game;

public class JobsView : UIViewBase
{
    public MarketUI_JobsItem item1, item2, item3;
    public MarketUI_JobsItemX itemX;
    public MarketUI_JobsItemXY itemXY;
    public MarketSuperJobTimeLimit SuperJobTimeLimit;
    public ScrollRect scroll;
}

/// <summary>The tab of the hero draws. It takes the draws of the market table by their place.</summary>
public sealed class MarketJobs : PageWidget<JobsView>
{
    bool isGuide;

    protected override void OnCreated()
    {
        var draws = MarketProxy.Instance.GetMarketItemByType(MarketCommodityType.box);
        view.item1.SetData(draws[0]);
        view.item2.SetData(draws[1]);
        view.item3.SetData(draws[2]);
        view.itemX.SetData(draws[2], draws[3]);
        view.itemXY.SetData(draws[4]);
    }

    protected override void OnActivated() => view.SuperJobTimeLimit.Node.Active = LimitedDraw.Heroes.Running != null;

    /// <summary>Brings the draws into sight for the tutorial, once.</summary>
    public void SetContent()
    {
        if (isGuide) return;
        isGuide = true;
        view.scroll.VerticalNormalizedPosition = 0;
    }
}

/// <summary>The marks on the tab: the free draw is ready, or else the tickets suffice for ten draws.</summary>
public sealed class MarketUIBoxPoint : PageWidget
{
    public Node redPoint, freePoint;

    // In every frame, since the free draw comes by the clock.
    protected override void OnFrame()
    {
        freePoint.Active = MarketProxy.Instance.GetFreePointShow();
        redPoint.Active = !freePoint.Active && MarketProxy.Instance.GetPointShow();
    }
}

/// <summary>Swings its node once whenever it comes into sight.</summary>
public sealed class MarketUIJobItemAnim : Component
{
    const float Degrees = 8, StepTime = .4f;

    Tween _seqAnim;

    protected override void OnActivated() => _seqAnim = Tween.Sequence()
        .Append(Node.TurnTo(Degrees, StepTime)).Append(Node.TurnTo(-Degrees, StepTime)).Append(Node.TurnTo(0, StepTime)).SetUnscaled();

    protected override void OnDeactivated() => _seqAnim?.Kill();
}
