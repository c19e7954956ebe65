namespace Yunfan.Game;

/// <summary>Sheets that are as long as what stands on them.</summary>
static class Paper
{
    const float Shortest = 320;

    /// <summary>Fits a pop-up's sheet to its text. Beyond the longest sheet the text is scrolled.</summary>
    public static void Fit(Box sheet, Box content, Label text, float longest = 960)
    {
        float margins = sheet.Height - content.Node.Parent.Box.Height;
        content.Height = text.PreferredHeight;
        sheet.Height = Math.Clamp(content.Height + margins, Shortest, longest);
    }
}

public class LoginNoticeUIView : UIViewBase
{
    public ButtonScaler btn_close, bg_return;
    public TabSelection Btns;
    public Node NoticeContent, GiftContent;
    public Label NoticeText, GiftTip;
    public NoticeGiftItem item1, item2;
    public Box Content;
}

/// <summary>The notice of the day, and what the first days at sea bring.</summary>
public class LoginNoticeUI : UIPageRelateView<LoginNoticeUIView>
{
    const int GiftRow = 1;

    public override void OnShow(object[] args)
    {
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.getGameAnnouncement);
        CloseBy(view.btn_close, view.bg_return);
        view.NoticeText.Text = StrParser.Unescape(LoginSystem.noticeData);
        view.Content.Height = view.NoticeText.PreferredHeight;
        view.Btns.clickDelegate = ShowTab;
        view.Btns.SetTabIndex(0);
        ShowTab(0);
        if (TableDataManager.GetById<TableLogin>(GiftRow) is not { } gifts) return;
        view.GiftTip.Text = gifts.Tip;
        view.item1.SetData(gifts.Gift1);
        view.item2.SetData(gifts.Gift2);
    }

    void ShowTab(int tab) => (view.NoticeContent.Active, view.GiftContent.Active) = (tab == 0, tab != 0);
}

public class UpdateNoticeUIView : UIViewBase
{
    public ButtonScaler btn_close, bg_return, btn_Sure;
    public Label NoticeText;
    public Box Window, Content;
}

/// <summary>
/// The notice of the day by itself. Closing it leads on to the choice of a server. Only testers open it: the game has
/// <see cref="LoginNoticeUI"/>.
/// </summary>
public class UpdateNoticeUI : UIPageRelateView<UpdateNoticeUIView>
{
    public override void OnShow(object[] args)
    {
        view.btn_close.onClick = view.bg_return.onClick = view.btn_Sure.onClick = GoOn;
        view.NoticeText.Text = StrParser.Unescape(LoginSystem.noticeData);
        Paper.Fit(view.Window, view.Content, view.NoticeText);
    }

    void GoOn()
    {
        UIManager.Instance.ClosePage(ID);
        if (GameStageManager.CheckStage(EGameState.Login)) GameStageManager.ChangeStage(EGameState.SelectServer);
    }
}

public class PolicyUIView : UIViewBase
{
    public ButtonScaler btn_close, btn_Sure;
    public Label NoticeText;
    public Box Window, Content;
}

/// <summary>A long text that stands in the page's layout.</summary>
public abstract class PolicyUI : UIPageRelateView<PolicyUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close, view.btn_Sure);
        Paper.Fit(view.Window, view.Content, view.NoticeText);
    }
}

public class UserPolicyUI : PolicyUI;

/// <summary>It names the folder that is to be deleted: most systems hide it, and the player may have chosen another.</summary>
public class PrivacyPolicyUI : PolicyUI
{
    public override void OnShow(object[] args)
    {
        view.NoticeText.Text = view.NoticeText.Text.Replace("{0}", App.DataPath);
        base.OnShow(args);
    }
}
