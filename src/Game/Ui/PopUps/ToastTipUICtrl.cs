using System.Numerics;

namespace Yunfan.Game;

/// <summary>One notice: it opens out as it rises, stays, and fades.</summary>
public sealed class ToastTipUICtrl : Component
{
    const float BEGIN_TIME = .3f, STAY_TIME = 1.5f, END_TIME = .3f, Below = -100, Margin = 90;

    /// <summary>Carries the place in the stack; inside it <see cref="content"/> carries the way in.</summary>
    public Node offset, content;
    public Label textDesc;

    Tween _seqPop;

    public void SetData(string data, ToastTipUI toastTipUI)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.ToastTipVerbose)) ZOLogger.Log(E_ZOLogType.textTips, "Verbose: {0}", data);
        _seqPop?.Kill();
        textDesc.Text = data;
        content.Box.Width = textDesc.PreferredWidth + Margin;
        content.Box.AnchoredPosition = new(0, Below);
        content.LocalScale = new(0, 1, 1);
        offset.Box.AnchoredPosition = default;
        var group = Node.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        _seqPop = Tween.Sequence()
            .Append(content.Box.SlideTo(Vector2.Zero, BEGIN_TIME)).Join(content.ScaleTo(1, BEGIN_TIME)).Join(group.FadeTo(1, BEGIN_TIME))
            .Wait(STAY_TIME).Append(group.FadeTo(0, END_TIME)).SetUnscaled().OnComplete(() =>
            {
                _seqPop = null;
                toastTipUI.SaveObj(this);
            });
    }

    protected override void OnDisposed() => _seqPop?.Kill();
}
