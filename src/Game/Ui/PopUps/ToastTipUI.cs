namespace Yunfan.Game;

public class ToastTipUIView : UIViewBase
{
    public Node window;
}

/// <summary>Shows the notices, the newest at the foot and the older ones above it.</summary>
public class ToastTipUI : UIPageRelateView<ToastTipUIView>
{
    public enum E_Style { defaultStyle = 0, mtStyle = 1 }
}
