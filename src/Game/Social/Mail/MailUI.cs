namespace Yunfan.Game;

public class MailUIView : UIViewBase
{
    public ButtonScaler btn_Close, btn_OneRemove, btn_OneGet;
    public ExpandTipsCircularScrollView scrollMail;
    public Node img_empty;
}

/// <summary>The list of mails.</summary>
public class MailUI : UIPageRelateView<MailUIView>
{
    List<MailDataVo> mails = [];

    static MailSystem Mails => MailSystem.Instance;

    /// <summary>A mail that was only opened still holds its items.</summary>
    static bool HasAnyToCollect => Mails.IsNewMail() || Mails.IsHadItemMail();

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close);
        view.btn_OneGet.onClick = () =>
        {
            if (HasAnyToCollect) Mails.MailGet(MailSystem.All);
            else TipsUIManager.Instance.Show("没有可以领取的邮件");
        };
        view.btn_OneRemove.onClick = () =>
        {
            if (mails.Count > 0) Mails.MailRemove(MailSystem.All);
            else TipsUIManager.Instance.Show("没有可以删除的邮件");
        };
        view.scrollMail.Init((cell, index) => cell.Get<MailItemUI>().Init(mails[index - 1]), (_, index) =>
            Mails.SendTaskGet(mails[index - 1].mailId));
        Listen(EventName.EVENT_MAIL_UPDATE, ShowMail);
        ShowMail();
    }

    void ShowMail()
    {
        mails = Mails.mailsAll;
        view.scrollMail.ShowList([.. mails.Select(static mail => mail.mailId)]);
        view.img_empty.Active = mails.Count == 0;
        (view.btn_OneGet.Available, view.btn_OneRemove.Available) = (HasAnyToCollect, mails.Count > 0);
    }
}

public class MailItemUIView : UIViewBase
{
    public Node newMail, oldMail, objItem;
    public Label Title, SendTime, OverTime;
}

/// <summary>The row of one mail.</summary>
public sealed class MailItemUI : PageWidget<MailItemUIView>
{
    MailDataVo mail;

    public void Init(MailDataVo data)
    {
        mail = data;
        (view.newMail.Active, view.oldMail.Active, view.objItem.Active) = (!mail.is_read, mail.is_read, mail.had_item);
        (view.Title.Text, view.SendTime.Text) = (mail.title, ChangeTime(mail.sendTime));
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (mail != null) view.OverTime.Text = DateDiff(mail.overTime.Seconds);
    }

    static string ChangeTime(long milliseconds) => Utils.NormalizeTimpstamp0(milliseconds / 1000, "yyyy-M-d");

    public static string DateDiff(long secondsLeft) => TimeSpan.FromSeconds(secondsLeft) switch
    {
        { Days: > 0 } left => $"{left.Days}天后过期",
        { Hours: > 0 } left => $"{left.Hours}小时后过期",
        { Minutes: > 0 } left => $"{left.Minutes}分钟后过期",
        _ => "即将过期",
    };
}
