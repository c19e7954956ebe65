using System.Numerics;

namespace Yunfan.Game;

public class TaskTitleTipUIView : UIViewBase
{
    public Label Value;
    public CanvasGroup offset;
}

/// <summary>Floats up with the title experience just gained, which it takes as its argument.</summary>
public class TaskTitleTipUI : UIPageRelateView<TaskTitleTipUIView>
{
    const float BEGIN_TIME = .4f, STAY_TIME = 1, END_TIME = .3f;
    static readonly Vector2 start = new(-9.5f, -120);

    Tween _seqPop;

    public override void OnShow(object[] args)
    {
        view.Value.Text = $"{args.Arg<int>(0)}";
        var sign = view.offset;
        (sign.Box.AnchoredPosition, sign.Alpha, sign.Node.LocalScale) = (start, 1, new(.7f));
        _seqPop?.Kill();
        _seqPop = Tween.Sequence()
            .Append(sign.Box.SlideTo(start with { Y = 0 }, BEGIN_TIME))
            .Join(sign.Node.ScaleTo(1, BEGIN_TIME))
            .Wait(STAY_TIME)
            .Append(sign.FadeTo(0, END_TIME))
            .Then(() => UIManager.Instance.ClosePage(ID))
            .SetUnscaled();
    }

    public override void OnClose() => _seqPop?.Kill();
}
