namespace Yunfan.Game;

public class CommonTextUIView : UIViewBase
{
    const float Margins = 110, Lowest = 220, Highest = 900;

    public ButtonScaler bg_return, btnReturn;
    public Label textTitle;
    public TextStretch textContent;
    public Node Window;

    /// <summary>The window is as high as the text needs; a very long one scrolls.</summary>
    public void Show(string title, string text)
    {
        textTitle.Text = title;
        textContent.SetText(text);
        Window.Box.Height = Math.Clamp(textContent.Box.Height + Margins, Lowest, Highest);
    }
}

/// <summary>Rules and explanations: a title and a text.</summary>
public class CommonTextUI : UIPageRelateView<CommonTextUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        if (args.Length < 2) return;
        view.Show(args.Arg(0, ""), args.Arg(1, ""));
    }
}
