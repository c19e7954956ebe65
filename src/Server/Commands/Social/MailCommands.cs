namespace Yunfan.Server;

/// <summary>The mailbox. A mail with items that are not claimed yet neither expires nor can be deleted.</summary>
public static class MailCommands
{
    const int All = -1, BagIsFull = 1;
    static readonly long life = (long)TimeSpan.FromDays(30).TotalMilliseconds;

    /// <summary>Invented players get no mail. Letters of a day that say the same are one, until it is read.</summary>
    public static void SendMail(this Player player, string from, string title, string text, params IEnumerable<(int Item, long Count)> items)
    {
        if (player.IsInvented) return;
        long today = TimeWindow.Day(player.Realm.Clock).Start;
        var same = player.State.Mails.Find(mail => !mail.IsRead && mail.Sent >= today && (mail.From, mail.Title, mail.Text) == (from, title, text));
        var mail = same ?? new() { From = from, Title = title, Text = text };
        foreach (var (item, count) in items.Where(entry => entry.Count > 0)) mail.Items[item] = mail.Items.GetValueOrDefault(item) + count;
        if (same == null) Deliver(player, mail);
    }

    static void Deliver(Player player, MailState mail)
    {
        (mail.Id, mail.Sent) = (++player.State.LastMailId, player.Realm.Clock.Now);
        player.State.Mails.Add(mail);
        player.After(TimeSpan.FromMilliseconds(mail.Life ?? life), EndMails);
        if (player.Session != null) player.Push(GAME.G_SMMailCreat, new sm_mail_creat { Mails = { Header(player, mail) } });
    }

    [SetUp("welcome mail")]
    static void Welcome(Player player) => player.SendMail("洛船长", "欢迎来到云帆岛",
        "新来的岛主，欢迎你！\n\u3000\u3000小岛虽小，海却很大。先把城里的店铺开起来，再带上勇士们出海看看吧。\n\u3000\u3000随信附上一点心意，愿你一路顺风。",
        (MoneyItems.Diamonds, 100), (MoneyItems.Gold, 2000));

    /// <summary>
    /// "mail add from title text seconds [item count]": a mail that expires in so many seconds, with 0 at the usual time. Without any
    /// arguments, a parcel from the port.
    /// </summary>
    [Gm("mail add", Texts = 3)]
    static void Add(Player player, GmText text)
    {
        if (text.Words.Length == 2) text = text with { Words = "mail add 港务局 港口的包裹 有一件寄给您的包裹，请查收。 0 101016 1".Split(' ') };
        if (text.Words.Length < 6) throw player.Refuse("GM指令参数有误：mail add 发件人 标题 正文 秒数 [道具 数量]");
        var mail = new MailState { From = text.Words[2], Title = text.Words[3], Text = text.Words[4] };
        if (text.Number(5) > 0) mail.Life = Math.Min(text.Number(5), life / 1000) * 1000;
        if (text.Number(6) != 0) mail.Items[player.NamedItem(text.Number(6))] = player.Amount(text, 7);
        Deliver(player, mail);
    }

    static long EndOf(MailState mail) => mail.Sent + (mail.Life ?? life);

    static bool HasItems(MailState mail) => mail.Items.Count > 0 && !mail.IsClaimed;

    static simple_mail_data Header(Player player, MailState mail) => new()
    {
        MailId = mail.Id, Title = mail.Title, SendTime = mail.Sent, IsRead = mail.IsRead, HadItem = HasItems(mail),
        OverTime = Math.Max(0, EndOf(mail) - player.Realm.Clock.Now),
    };

    static List<MailState> Named(Player player, int id) => player.State.Mails.FindAll(mail => id == All || mail.Id == id);

    /// <summary>Headers hold the time that is left, so each day brings new ones.</summary>
    [On(Moment.Enter), On(Moment.Return), On(Moment.NewDay)]
    static void PushMails(Player player)
    {
        player.State.Mails.RemoveAll(mail => !HasItems(mail) && EndOf(mail) <= player.Realm.Clock.Now);
        player.Push(GAME.G_SMMailList, new sm_mail_list { Mails = { player.State.Mails.Select(mail => Header(player, mail)) } });
    }

    [Timer("mail end")]
    static void EndMails(Player player, long _)
    {
        if (player.Session != null) PushMails(player);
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

    /// <summary>Claiming all also marks the mails without items as read. With a full bag, those that hold more than money stay as they are.</summary>
    [Command(GAME.G_CMMailGetReward, Needs = TableOpenFuncEnum.Mail)]
    static sm_mail_get_reward Claim(Player player, cm_mail_get_reward request)
    {
        var mails = Named(player, request.Mailid).FindAll(mail => HasItems(mail) || !mail.IsRead);
        if (mails.Count == 0) throw player.Refuse("没有可以领取的邮件");
        bool isFull = player.State.Items.Count >= ItemIds.BagPlaces;
        int left = isFull ? mails.RemoveAll(static mail => HasItems(mail) && mail.Items.Keys.Any(static item => MoneyItems.KindOf(item) == null)) : 0;
        var sums = ItemList.Sum(mails.Where(HasItems).SelectMany(mail => mail.Items).Select(entry => (entry.Key, entry.Value)));
        foreach (var mail in mails) mail.IsRead = mail.IsClaimed = true;
        player.Give(sums);
        return new()
        {
            Ret = left > 0 ? BagIsFull : 0,
            MailData = { mails.Select(mail => Header(player, mail)) },
            Items = { sums.Select(sum => new mail_item { ItemId = sum.Item, Num = int.CreateSaturating(sum.Count) }) },
        };
    }

    [Command(GAME.G_CMMailDelete, Needs = TableOpenFuncEnum.Mail)]
    static sm_mail_delete Delete(Player player, cm_mail_delete request)
    {
        var mails = Named(player, request.Mailid).FindAll(mail => mail.IsRead && !HasItems(mail));
        if (mails.Count == 0) throw player.Refuse("读过并领完奖励的邮件才能删除");
        player.State.Mails.RemoveAll(mails.Contains);
        return new() { Mailid = { mails.Select(mail => mail.Id) } };
    }
}
