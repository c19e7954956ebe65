namespace Yunfan.Game;

public class CommonTextUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn;
    public Label textTitle;
    public TextStretch textContent;
}

/// <summary>Rules and explanations: a title and a long text.</summary>
public class CommonTextUI : UIPageRelateView<CommonTextUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        if (args.Length < 2) return;
        view.textTitle.Text = args.Arg(0, "");
        view.textContent.SetText(args.Arg(1, ""));
    }
}
