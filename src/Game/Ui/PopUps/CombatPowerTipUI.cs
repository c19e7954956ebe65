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

    long _leftPower, _rightPower, _lastPower, _nowPower;
    bool _bUp;
    Tween _seqPanel;

    public override void OnShow(object[] args)
    {
        long last = args.Arg<long>(0), now = args.Arg<long>(1);
        // One press may raise it several times in a row, and each time may be told twice: it counts as one change.
        bool goesOn = _seqPanel is { Running: true } && (last == _nowPower || now == _nowPower);
        _seqPanel?.Kill();
        if (!goesOn) (_lastPower, _leftPower, _rightPower, view.bgTrans.LocalScale) = (last, last, 0, default);
        (_nowPower, _bUp) = (now, now >= _lastPower);
        view.textUp.Node.Active = _bUp;
        view.textDown.Node.Active = !_bUp;
        _seqPanel = Tween.Sequence()
            .Append(view.bgTrans.ScaleTo(1, PAGE_IN_TIME, Ease.OutBack))
            .Join(Tween.To(() => _leftPower, v => _leftPower = v, now, ANIM_TIME))
            .Join(Tween.To(() => _rightPower, v => _rightPower = v, Math.Abs(now - _lastPower), ANIM_TIME))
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
