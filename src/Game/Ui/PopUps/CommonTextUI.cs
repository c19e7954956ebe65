namespace Yunfan.Game;

public class CommonTextUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn;
    public Label textTitle;
    public TextStretch textContent;
    public Node Window;
}

/// <summary>Rules and explanations: a title and a text. The window is as high as the text needs; a very long one scrolls.</summary>
public class CommonTextUI : UIPageRelateView<CommonTextUIView>
{
    const float Margins = 110, Lowest = 260, Highest = 900;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        if (args.Length < 2) return;
        view.textTitle.Text = args.Arg(0, "");
        view.textContent.SetText(args.Arg(1, ""));
        view.Window.Box.Height = Math.Clamp(view.textContent.Box.Height + Margins, Lowest, Highest);
    }
}
