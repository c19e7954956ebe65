namespace Yunfan.Game;

public class MoneyPowerTipUIView : UIViewBase
{
    public Node bgTrans;
    public Label textUp, textDown, textCombatPower;
}

/// <summary>Counts the player's wealth from an old amount to a new one, shows the difference, and goes by itself.</summary>
public class MoneyPowerTipUI : UIPageRelateView<MoneyPowerTipUIView>
{
    const float PAGE_IN_TIME = .2f, ANIM_TIME = .5f, DELAY_TIME = 1;

    long last, now;
    float passed;
    Tween _seqPanel;

    public override void OnShow(object[] args)
    {
        (last, now, passed) = (args.Arg<long>(0), args.Arg<long>(1), 0);
        (view.textUp.Node.Active, view.textDown.Node.Active) = (now >= last, now < last);
        _seqPanel?.Kill();
        view.bgTrans.LocalScale = new(0);
        _seqPanel = Tween.Sequence().Append(view.bgTrans.ScaleTo(1, PAGE_IN_TIME, Ease.OutBack)).Wait(ANIM_TIME - PAGE_IN_TIME + DELAY_TIME)
            .Append(view.bgTrans.ScaleTo(0, PAGE_IN_TIME)).SetUnscaled().OnComplete(() => UIManager.Instance.ClosePage(ID));
        OnFrame();
    }

    public override void OnFrame()
    {
        double part = Math.Min(1, passed / ANIM_TIME);
        passed += Clock.RealDelta;
        view.textCombatPower.Text = TextUtil.numberToString(last + (long)((now - last) * part), "f2");
        view.textUp.Text = view.textDown.Text = TextUtil.numberToString((long)(Math.Abs(now - last) * part), "f2");
    }

    public override void OnClose() => _seqPanel?.Kill();
}
