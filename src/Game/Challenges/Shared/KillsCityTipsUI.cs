namespace Yunfan.Game;

public class KillsCityTipsUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public TextStretch desc;
    public Node Window;
}

/// <summary>The rules of a feature: the text of this number.</summary>
public class KillsCityTipsUI : UIPageRelateView<KillsCityTipsUIView>
{
    const float Margins = 130;

    public override bool IsCanOpen(object[] args) => args.Arg<int>(0) > 0;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        view.desc.SetText(WordConfig.GetText(args.Arg<int>(0)));
        view.Window.Box.Height = view.desc.Box.Height + Margins;
    }
}
