using System.Globalization;

namespace Yunfan.Game;

public class CombatMakeMoneyTipUIView : UIViewBase
{
    public CanvasGroup bg;
    public Label CurValue, UpValue, DownValue;
    [Optional] public UIOrder Icon1, Icon2, saoguang04_1, saoguang04_2;
    [Optional] public UIEffectCtrl ParticleHigh, ParticleHigh2, ParticleHigh3, ParticleHigh4, ParticleLow;
}

/// <summary>The city earns faster, or slower: the speed rolls to its new value with light around it.</summary>
public class CombatMakeMoneyTipUI : UIPageRelateView<CombatMakeMoneyTipUIView>
{
    const float PAGE_IN_TIME = .2f, ANIM_TIME = 1.5f, DELAY_TIME = 2.5f;
    const int LowOrder = 2, IconOrder = 3, HighOrder = 5, PlainNumbers = 9999;

    long oriValue, curValue2;
    bool isUp;
    Tween _valueAnim, _seqPanel;

    public override void OnShow(object[] args)
    {
        SortEffects();
        long from = args.Arg<long>(0), to = args.Arg<long>(1);
        (oriValue, curValue2, isUp) = (from, 0, to > from);
        view.UpValue.Node.Active = isUp;
        view.DownValue.Node.Active = to < from;
        Stop();
        // Nothing has changed. The page cannot close before it has opened.
        if (from == to) UIManager.Instance.ClosePage(ID, 0f);
        view.bg.Alpha = 1;
        _valueAnim = Tween.Sequence().Append(Tween.To(() => oriValue, v => oriValue = v, to, ANIM_TIME))
            .Join(Tween.To(() => curValue2, v => curValue2 = v, Math.Abs(to - from), ANIM_TIME)).SetUnscaled();
        _seqPanel = Tween.Sequence().Wait(DELAY_TIME).Append(view.bg.FadeTo(0, PAGE_IN_TIME)).OnComplete(() => UIManager.Instance.ClosePage(ID));
        Write();
    }

    void SortEffects()
    {
        foreach (var icon in new[] { view.Icon1, view.Icon2 })
            if (icon) icon.sortingOrder = depth + IconOrder;
        foreach (var sweep in new[] { view.saoguang04_1, view.saoguang04_2 })
            if (sweep) sweep.sortingOrder = depth + HighOrder;
        foreach (var effect in new[] { view.ParticleHigh, view.ParticleHigh2, view.ParticleHigh3, view.ParticleHigh4 })
            if (effect) Begin(effect, HighOrder);
        if (view.ParticleLow) Begin(view.ParticleLow, LowOrder);
    }

    /// <summary>The page may still be open from the last change.</summary>
    void Begin(UIEffectCtrl effect, int order)
    {
        effect.SetSortingOrder(depth + order);
        effect.Reset();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        Write();
    }

    void Write()
    {
        view.CurValue.Text = oriValue <= PlainNumbers ? oriValue.ToString(CultureInfo.InvariantCulture)
            : (oriValue / 10000f).ToString(CultureInfo.InvariantCulture) + "万";
        if (isUp) view.UpValue.Text = "+" + curValue2;
        else view.DownValue.Text = "-" + curValue2;
    }

    void Stop()
    {
        _valueAnim?.Kill();
        _seqPanel?.Kill();
    }

    public override void OnClose() => Stop();
}
