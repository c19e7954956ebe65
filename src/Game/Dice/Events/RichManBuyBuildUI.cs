namespace Yunfan.Game;

public class RichManBuyBuildUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Node panel, end;
}

/// <summary>
/// Deals the items of a building as cards and gathers them again. The board shows buildings by a jump; only testers open this page, with
/// an event or with numbers: "open RichManBuyBuildUI 101 30 102 5".
/// </summary>
public class RichManBuyBuildUI : DiceEventPage<RichManBuyBuildUIView>
{
    const float Width = 880, DealGap = .2f, FlightTime = .6f, TurnTime = .4f, LookTime = 1.2f;

    public override bool IsCanOpen(object[] args) => true;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var items = (dataVo ?? new() { datas = [.. args.OfType<int>()] }).Items;
        var show = Play();
        float dealt = items.Count * DealGap + FlightTime + TurnTime, step = Math.Min(200, Width / Math.Max(1, items.Count));
        view.panel.ShowCopies<RichManBoxUI_Card>(items.Count, (card, index) =>
        {
            card.SetData(items[index], isFaceUp: false);
            card.Node.LocalScale = default;
            show.Insert(index * DealGap, card.Node.MoveToX((index - (items.Count - 1) / 2f) * step, FlightTime))
                .Join(card.Node.ScaleTo(1, FlightTime))
                .Insert(index * DealGap + FlightTime, card.TurnUp(TurnTime))
                .Insert(dealt + LookTime, card.Node.MoveToWorld(view.end.Middle, FlightTime))
                .Join(card.Node.ScaleTo(0, FlightTime));
        });
        show.Insert(dealt, Tween.Call(0, () => CloseBy(view.bg_return))).Then(Leave);
    }
}
