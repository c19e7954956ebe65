namespace Yunfan.Game;

public class LimitedDrawView : UIViewBase
{
    public Image bg, itemIconOne, itemIconTen;
    public Label timer, one, ten;
    public ButtonScaler oneLuckDrawBtn, tenLuckDrawBtn;
    [Optional] public ButtonScaler cardPoolDetailsBtn;
}

/// <summary>The banner of a limited draw, with its prices and the time that is left.</summary>
public sealed class MarketSuperJobTimeLimit : PageWidget<LimitedDrawView>
{
    public E_Market_BusinessType e_Market_BusinessType = E_Market_BusinessType.LimitPerson;

    ActivityId? shown;

    LimitedDraw Draw => LimitedDraw.Of(e_Market_BusinessType);

    protected override void OnCreated()
    {
        ShowPrice(view.itemIconOne, view.one, Draw.Price(false));
        ShowPrice(view.itemIconTen, view.ten, Draw.Price(true));
        view.oneLuckDrawBtn.onClick = () => Draw.Draw(ten: false);
        view.tenLuckDrawBtn.onClick = () => Draw.Draw(ten: true);
        if (view.cardPoolDetailsBtn) view.cardPoolDetailsBtn.onClick = static () => UIManager.Instance.OpenPage(nameof(MarketCardPoolDetailsUI));
    }

    static void ShowPrice(Image icon, Label count, (int Item, int Count) price)
    {
        icon.Sprite = SpriteManager.GetItem(price.Item);
        count.Text = $"{price.Count}";
    }

    protected override void OnActivated() => OnFrame();

    protected override void OnFrame()
    {
        var running = Draw.Running;
        view.timer.Text = TextUtil.timerFormat(running is { } id ? ActivityModel.Instance.SecondsLeft(id) : 0, "#FFFFFF");
        if (running == shown || running is not { } round) return;
        shown = round;
        view.bg.Sprite = Draw.Picture(Array.IndexOf(Draw.Rounds, round) + 1);
    }
}
