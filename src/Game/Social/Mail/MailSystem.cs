namespace Yunfan.Game;

/// <summary>A mail's header.</summary>
public sealed class MailDataVo(simple_mail_data data)
{
    public readonly int mailId = data.MailId;
    public readonly string title = data.Title;
    public readonly long sendTime = data.SendTime;
    public readonly Countdown overTime = new() { Milliseconds = data.OverTime };
    public readonly bool is_read = data.IsRead, had_item = data.HadItem;
}

/// <summary>The mailbox. It holds the mails' headers; a mail's text and items come when it is opened.</summary>
public class MailSystem : Proxy<MailSystem>
{
    /// <summary>In place of a mail's id: every mail.</summary>
    public const int All = -1;
    const int Collected = 0, BagFull = 1;

    readonly Dictionary<int, MailDataVo> mailDataDic = [];
    Action __getAction, __removeAction;

    /// <summary>The unread ones first, and among equals the newer one.</summary>
    public List<MailDataVo> mailsAll => [.. mailDataDic.Values.OrderBy(mail => mail.is_read).ThenByDescending(mail => mail.mailId)];

    public int GetMailCount => mailDataDic.Count;
    public int GetNotReadMailCount => mailDataDic.Values.Count(mail => !mail.is_read);
    public bool RedPoint => GetNotReadMailCount > 0;
    public bool IsNewMail() => RedPoint;
    public bool IsHadItemMail() => mailDataDic.Values.Any(mail => mail.had_item);

    public override void OnInit()
    {
        Handle<sm_mail_list>(GAME.G_SMMailList, OnList, "邮件列表");
        Handle<sm_mail_creat>(GAME.G_SMMailCreat, msg => Update(msg.Mails), "新增邮件");
        Handle<sm_mail_update>(GAME.G_SMMailUpdate, msg => Update(msg.Mails), "更新邮件");
        Handle<sm_mail_read>(GAME.G_SMMailRead, OnRead, "读邮件返回");
        Handle<sm_mail_get_reward>(GAME.G_SMMailGetReward, OnCollected, "领取邮件返回");
        Handle<sm_mail_delete>(GAME.G_SMMailDelete, OnDeleted, "删除邮件返回");
    }

    public override void OnReset()
    {
        mailDataDic.Clear();
        __getAction = __removeAction = null;
    }

    /// <summary>Asks for a mail; its page opens with the answer.</summary>
    public void SendTaskGet(int id) => Send(GAME.G_CMMailRead, new cm_mail_read { MailId = id });

    public void MailGet(int id, Action then = null)
    {
        __getAction = then;
        Send(GAME.G_CMMailGetReward, new cm_mail_get_reward { Mailid = id });
    }

    public void MailRemove(int id, Action then = null)
    {
        __removeAction = then;
        Send(GAME.G_CMMailDelete, new cm_mail_delete { Mailid = id });
    }

    void Update(IEnumerable<simple_mail_data> mails)
    {
        foreach (var mail in mails) mailDataDic[mail.MailId] = new(mail);
        EventManager.TriggerEvent(EventName.EVENT_MAIL_UPDATE);
    }

    void OnList(sm_mail_list msg)
    {
        mailDataDic.Clear();
        Update(msg.Mails);
    }

    void OnRead(sm_mail_read msg)
    {
        if (msg.MailData?.BaseData is not { } header || !mailDataDic.ContainsKey(header.MailId)) return;
        UIManager.Instance.OpenPage(nameof(MailInfoUI), msg.MailData);
        Update([header]);
    }

    void OnCollected(sm_mail_get_reward msg)
    {
        (var then, __getAction) = (__getAction, null);
        then?.Invoke();
        msg.Items.ToItemInfos().ShowAsAward();
        if (msg.Ret == BagFull) TipsUIManager.Instance.Show("背包已满，请先整理背包");
        else if (msg.Ret == Collected) TipsUIManager.Instance.Show("领取成功");
        Update(msg.MailData.Where(mail => mailDataDic.ContainsKey(mail.MailId)));
    }

    void OnDeleted(sm_mail_delete msg)
    {
        foreach (int id in msg.Mailid) mailDataDic.Remove(id);
        TipsUIManager.Instance.Show("删除成功");
        (var then, __removeAction) = (__removeAction, null);
        then?.Invoke();
        Update([]);
    }
}
