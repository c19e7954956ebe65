namespace Yunfan.Game;

public class LoginNoticeUIView : UIViewBase
{
    public ButtonScaler btn_close, bg_return;
    public Label NoticeText;
    public Box Content;
}

/// <summary>The notice of the day.</summary>
public class LoginNoticeUI : UIPageRelateView<LoginNoticeUIView>
{
    public override void OnShow(object[] args)
    {
        view.btn_close.onClick = view.bg_return.onClick = () => UIManager.Instance.ClosePage(ID);
        view.NoticeText.Text = StrParser.Unescape(LoginSystem.noticeData);
        view.Content.Height = view.NoticeText.PreferredHeight;
    }
}

public class PolicyUIView : UIViewBase
{
    public ButtonScaler btn_close, btn_Sure;
    public Label NoticeText;
    public Box Content;
}

/// <summary>A long text that stands in the page's layout.</summary>
public abstract class PolicyUI : UIPageRelateView<PolicyUIView>
{
    public override void OnShow(object[] args)
    {
        view.btn_close.onClick = view.btn_Sure.onClick = () => UIManager.Instance.ClosePage(ID);
        view.Content.Height = view.NoticeText.PreferredHeight;
    }
}

public class UserPolicyUI : PolicyUI;
public class PrivacyPolicyUI : PolicyUI;
