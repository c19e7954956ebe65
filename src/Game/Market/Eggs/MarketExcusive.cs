namespace Yunfan.Game;

public class EggMachineView : UIViewBase
{
    public ButtonScaler oneBtn, tenBtn;
    public Node oneBtnRect, tenBtnRect, targetItem;
    public Image oneIcon, tenIcon;
    public Label oneNum, tenNum;
    public EggDome dome;
}

/// <summary>The egg machine. A lever turns, the eggs tumble, one rolls out, and then the draw is asked for.</summary>
public sealed class MarketExcusive : PageWidget<EggMachineView>
{
    const float LeverDegrees = -90, LeverTime = .1f, TumbleTime = 2, EggShownTime = 1;
    const int RattleSound = 85, DropSound = SoundIds.Coin;

    Tween show;

    static TableMarket Row => TableDataManager.GetById<TableMarket>(MarketIds.EggDraw);

    protected override void OnCreated()
    {
        view.oneIcon.Sprite = view.tenIcon.Sprite = SpriteManager.GetItem(Row.costId[0]);
        view.oneNum.Text = $"x{Row.costNum[0]}";
        view.tenNum.Text = $"x{Row.costNumByTan[0]}";
        view.oneBtn.onClick = () => Pull(view.oneBtnRect, 1, Row.costNum[0]);
        view.tenBtn.onClick = () => Pull(view.tenBtnRect, MarketIds.TenDraws, Row.costNumByTan[0]);
        listeners.On(EventName.EVENT_CLOSEOROPEN_MARKETUI_CLICK, OnInputSwitched);
    }

    void Pull(Node lever, int count, int price)
    {
        if (!MarketTips.HasOrOfferBulk(Row.costId[0], price, isTen: count > 1)) return;
        MarketUI.AllowInput(false);
        AudioManager.Instance.PlaySound(RattleSound);
        view.dome.IsStirred = true;
        show = Tween.Sequence().Append(lever.TurnTo(LeverDegrees, LeverTime, Ease.Linear))
            .Wait(TumbleTime).Then(DropEgg)
            .Wait(EggShownTime).Then(() => Ask(count))
            .SetOwner(this);
    }

    void DropEgg()
    {
        view.dome.IsStirred = false;
        view.targetItem.Active = true;
        AudioManager.Instance.PlaySound(DropSound);
    }

    static void Ask(int count)
    {
        if (!MarketSystem.Instance.RequestMarketBuy(MarketIds.EggDraw, count)) MarketUI.AllowInput(true);
    }

    /// <summary>
    /// The input comes back with the answer, with a refusal, or when the page has waited too long: then the machine is ready again.
    /// </summary>
    void OnInputSwitched(bool on)
    {
        if (!on) return;
        show?.Kill();
        view.dome.IsStirred = view.targetItem.Active = false;
        view.oneBtnRect.TurnTo(0, LeverTime, Ease.Linear);
        view.tenBtnRect.TurnTo(0, LeverTime, Ease.Linear);
    }
}
