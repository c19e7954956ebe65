using System.Globalization;

namespace Yunfan.Game;

public class CombatPowerTipUIView : UIViewBase
{
    public Node bgTrans;
    public Label textCombatPower, textUp, textDown;
}

/// <summary>The heroes' fighting power has changed: it rolls to its new value beside the size of the change.</summary>
public class CombatPowerTipUI : UIPageRelateView<CombatPowerTipUIView>
{
    const float PAGE_IN_TIME = .2f, ANIM_TIME = .5f, DELAY_TIME = 1;

    long _leftPower, _rightPower;
    bool _bUp;
    Tween _seqPanel;

    public override void OnShow(object[] args)
    {
        long last = args.Arg<long>(0), now = args.Arg<long>(1);
        _seqPanel?.Kill();
        (_leftPower, _rightPower, _bUp) = (last, 0, now >= last);
        view.textUp.Node.Active = _bUp;
        view.textDown.Node.Active = !_bUp;
        view.bgTrans.LocalScale = default;
        _seqPanel = Tween.Sequence()
            .Append(view.bgTrans.ScaleTo(1, PAGE_IN_TIME, Ease.OutBack))
            .Join(Tween.To(() => _leftPower, v => _leftPower = v, now, ANIM_TIME))
            .Join(Tween.To(() => _rightPower, v => _rightPower = v, Math.Abs(now - last), ANIM_TIME))
            .Wait(DELAY_TIME).Append(view.bgTrans.ScaleTo(0, PAGE_IN_TIME)).SetUnscaled()
            .OnComplete(() => UIManager.Instance.ClosePage(ID));
        Write();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        Write();
    }

    protected virtual string TextOf(long amount) => amount.ToString(CultureInfo.InvariantCulture);

    void Write()
    {
        view.textCombatPower.Text = TextOf(_leftPower);
        (_bUp ? view.textUp : view.textDown).Text = TextUtil.numberToString(_rightPower, "f2");
    }

    public override void OnClose() => _seqPanel?.Kill();
}
