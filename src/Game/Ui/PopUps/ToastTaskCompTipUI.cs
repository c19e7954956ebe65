namespace Yunfan.Game;

public class ToastTaskCompTipUIView : UIViewBase
{
    public Label Title, textDesc;
    public Node bg;
    public Animator animator;
}

/// <summary>Announces a finished task. The clip leads it in and out.</summary>
public class ToastTaskCompTipUI : UIPageRelateView<ToastTaskCompTipUIView>
{
    public override void OnShow(object[] args)
    {
        view.Title.Text = args.Arg(0, "");
        view.textDesc.Text = args.Arg(1, "");
        if (!view.animator) return;
        view.animator.Speed = 1;
        view.animator.Play("ToastTaskCompTipUIAnimation");
    }
}
