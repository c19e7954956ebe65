namespace Yunfan.Game;

public class KillsCityTipsUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public TextStretch desc;
}

/// <summary>The rules of a feature: the text of this number.</summary>
public class KillsCityTipsUI : UIPageRelateView<KillsCityTipsUIView>
{
    public override bool IsCanOpen(object[] args) => args.Arg<int>(0) > 0;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        CloseBy(view.btn_Close, view.bg_return);
        if (args.Arg<int>(0) is > 0 and var word) view.desc.SetText(WordConfig.GetText(word));
    }
}
