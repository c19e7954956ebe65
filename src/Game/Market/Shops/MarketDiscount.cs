namespace Yunfan.Game;

public class DiscountView : UIViewBase
{
    public MarketSuperJobTimeLimit decorations;
    public MarketUI_Mystical mystical;
    public Box shelfPanel;
}

/// <summary>The market's second tab: the way into the half-price zone, the draw of decorations while it runs, and the shop of items.</summary>
public sealed class MarketDiscount : PageWidget<DiscountView>
{
    const float Gap = 10;

    protected override void OnActivated()
    {
        var banner = view.decorations.Box;
        view.decorations.Node.Active = LimitedDraw.Decorations.Running != null;
        float top = banner.AnchoredPosition.Y - (view.decorations.Node.Active ? banner.Height + Gap : 0);
        view.shelfPanel.OffsetMax = view.shelfPanel.OffsetMax with { Y = top };
        view.mystical.Open(MarketTypeEnum.Items);
    }

    /// <summary>A button of the draw of decorations; null while that does not run.</summary>
    public Node GetRectOneTenDraw(bool ten) =>
        LimitedDraw.Decorations.Running == null ? null : (ten ? view.decorations.view.tenLuckDrawBtn : view.decorations.view.oneLuckDrawBtn).Node;
}

public sealed class MarketUI_Mystical : TypedShop;
