namespace Yunfan.Game;

public class NoticeUIView : UIViewBase
{
    public NoticeMessageCtrl worldMessage;
}

/// <summary>News for everybody run across the top of the screen.</summary>
public class NoticeUI : UIPageRelateView<NoticeUIView>
{
    public override void OnShow(object[] args)
    {
        if (args.Arg(0, "") is { Length: > 0 } text) view.worldMessage.AddMessage(text);
    }
}
