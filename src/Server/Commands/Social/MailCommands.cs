namespace Yunfan.Server;

/// <summary>The mailbox. A mail with items that are not claimed yet neither expires nor can be deleted.</summary>
public static class MailCommands
{
    const int All = -1, Diamonds = 102, Gold = 103, HourOfIncome = 101016;
    static readonly long life = (long)TimeSpan.FromDays(30).TotalMilliseconds;

    /// <summary>Invented players get no mail.</summary>
    public static void SendMail(this Player player, string from, string title, string text, params IEnumerable<(int Item, long Count)> items)
    {
        if (player.IsInvented) return;
        var mail = new MailState { Id = ++player.State.LastMailId, From = from, Title = title, Text = text, Sent = player.Realm.Clock.Now };
        foreach (var (item, count) in items.Where(entry => entry.Count > 0)) mail.Items[item] = mail.Items.GetValueOrDefault(item) + count;
        player.State.Mails.Add(mail);
        if (player.Session != null) player.Push(GAME.G_SMMailCreat, new sm_mail_creat { Mails = { Header(player, mail) } });
    }

    [SetUp("welcome mail")]
    static void Welcome(Player player) => player.SendMail("洛船长", "欢迎来到云帆岛",
        "新来的岛主，欢迎你！\n小岛虽小，海却很大。先把城里的店铺开起来，再带上勇士们出海看看吧。\n随信附上一点心意，愿你一路顺风。", (Diamonds, 100), (Gold, 2000));

    /// <summary>"mail add [item] [count]"</summary>
    [Gm("mail add")]
    static void Add(Player player, GmText text) =>
        player.SendMail("港务局", "港口的包裹", "有一件寄给你的包裹，请查收。",
            (text.Number(2) is > 0 and var item ? (int)item : HourOfIncome, Math.Max(1, text.Number(3))));

    static bool HasItems(MailState mail) => mail.Items.Count > 0 && !mail.IsClaimed;

    static simple_mail_data Header(Player player, MailState mail) => new()
    {
        MailId = mail.Id, Title = mail.Title, SendTime = mail.Sent, IsRead = mail.IsRead, HadItem = HasItems(mail),
        OverTime = Math.Max(0, mail.Sent + life - player.Realm.Clock.Now),
    };

    static List<MailState> Named(Player player, int id) => player.State.Mails.FindAll(mail => id == All || mail.Id == id);

    [On(Moment.Enter), On(Moment.Return)]
    static void PushMails(Player player)
    {
        player.State.Mails.RemoveAll(mail => !HasItems(mail) && mail.Sent + life <= player.Realm.Clock.Now);
        player.Push(GAME.G_SMMailList, new sm_mail_list { Mails = { player.State.Mails.Select(mail => Header(player, mail)) } });
    }

    [Command(GAME.G_CMMailRead, Needs = TableOpenFuncEnum.Mail)]
    static sm_mail_read Read(Player player, cm_mail_read request)
    {
        var mail = player.State.Mails.Find(mail => mail.Id == request.MailId) ?? throw player.Refuse("邮件不存在");
        mail.IsRead = true;
        return new()
        {
            MailData = new()
            {
                BaseData = Header(player, mail), FromName = mail.From, Text = mail.Text, IsGetReward = mail.IsClaimed,
                Objects = { mail.Items.Select(entry =>
                    new storage_object { ObjectTemid = entry.Key, ObjectNum = int.CreateSaturating(entry.Value) }) },
            },
        };
    }

    /// <summary>Claiming all also marks the mails without items as read.</summary>
    [Command(GAME.G_CMMailGetReward, Needs = TableOpenFuncEnum.Mail)]
    static sm_mail_get_reward Claim(Player player, cm_mail_get_reward request)
    {
        var mails = Named(player, request.Mailid).FindAll(mail => HasItems(mail) || !mail.IsRead);
        if (mails.Count == 0) throw player.Refuse("没有可以领取的邮件");
        var sums = mails.Where(HasItems).SelectMany(mail => mail.Items).AggregateBy(entry => entry.Key, 0L, (sum, entry) =>
            sum + entry.Value).ToList();
        foreach (var mail in mails) mail.IsRead = mail.IsClaimed = true;
        player.Give(sums.Select(sum => (sum.Key, sum.Value)));
        return new()
        {
            MailData = { mails.Select(mail => Header(player, mail)) },
            Items = { sums.Select(sum => new mail_item { ItemId = sum.Key, Num = int.CreateSaturating(sum.Value) }) },
        };
    }

    [Command(GAME.G_CMMailDelete, Needs = TableOpenFuncEnum.Mail)]
    static sm_mail_delete Delete(Player player, cm_mail_delete request)
    {
        var mails = Named(player, request.Mailid).FindAll(mail => mail.IsRead && !HasItems(mail));
        if (mails.Count == 0) throw player.Refuse("没有可以删除的邮件");
        player.State.Mails.RemoveAll(mails.Contains);
        return new() { Mailid = { mails.Select(mail => mail.Id) } };
    }
}
