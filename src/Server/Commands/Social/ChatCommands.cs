using System.Text;

namespace Yunfan.Server;

/// <summary>The chat. What a player types reaches others as plain text: only the server writes marks and tags.</summary>
public static class ChatCommands
{
    const int LongestLine = 60;

    /// <summary>As many as a client shows: after a cut connection it has only these.</summary>
    const int KeptLines = 100;

    /// <summary>What clients read as trade cards, calls for help and coloured names.</summary>
    static readonly string[] marks = ["#PUZZLE", "#NAME", "COLOR{"];

    static string TalkOf(CHANNEL channel, int alliance = 0) => channel == CHANNEL.Country ? $"{channel} {alliance}" : $"{channel}";
    static string TalkOf(long one, long other) => $"{Math.Min(one, other)} {Math.Max(one, other)}";

    /// <summary>
    /// News of a player for everybody: a line of the system channel, which also runs across the screens of those who are present. There
    /// his name, {0} in the text, stands out.
    /// </summary>
    public static void Announce(this Realm realm, string text, Player person)
    {
        string name = person.State.Name;
        var line = new LineState { Channel = CHANNEL.System, Speaker = person.State.Id, Text = string.Format(text, name) };
        Spread(realm, TalkOf(CHANNEL.System), line, realm.Present());
        var marked = string.Format(text, $"#NAME{{{name}}}COLOR{{FFE631}}#");
        var ticker = new sm_chat_info { ChannelType = CHANNEL.Roll, Text = marked, SpeakTime = line.Time };
        foreach (var hearer in realm.Present()) hearer.Push(GAME.G_SMChatInfo, ticker);
    }

    /// <summary>A line to the world or to the speaker's alliance. The text is trusted.</summary>
    public static void Say(this Player speaker, CHANNEL channel, string text)
    {
        var realm = speaker.Realm;
        var hearers = channel == CHANNEL.Country ? realm.PresentMembersOf(speaker.RequireAlliance()) : realm.Present();
        Spread(realm, TalkOf(channel, speaker.AllianceId()), new() { Channel = channel, Speaker = speaker.State.Id, Text = text }, hearers);
    }

    /// <summary>As far back as the channel remembers.</summary>
    public static bool HasToldTheWorld(this Player speaker, string text) =>
        speaker.Realm.State.Talks.TryGetValue(TalkOf(CHANNEL.World), out var lines)
            && lines.Exists(line => line.Speaker == speaker.State.Id && line.Text == text);

    /// <summary>A private line. The text is trusted.</summary>
    public static void Tell(this Player speaker, Player receiver, string text)
    {
        var line = new LineState { Channel = CHANNEL.Priva, Speaker = speaker.State.Id, Receiver = receiver.State.Id, Text = text };
        if (!receiver.IsInvented) receiver.TiesOf().Unread.Add(line.Speaker);
        Spread(speaker.Realm, TalkOf(line.Speaker, line.Receiver), line, [speaker, receiver]);
    }

    static void Spread(Realm realm, string talk, LineState line, IEnumerable<Player> hearers)
    {
        line.Time = realm.Clock.Now;
        if (!realm.State.Talks.TryGetValue(talk, out var lines)) realm.State.Talks[talk] = lines = [];
        lines.AddLast(line, keep: KeptLines);
        var message = Message(realm, line);
        foreach (var hearer in hearers) hearer.Push(GAME.G_SMChatInfo, message);
    }

    static sm_chat_info Message(Realm realm, LineState line)
    {
        var message = new sm_chat_info
        {
            ChannelType = line.Channel, CharId = line.Speaker, SendTo = line.Receiver, Text = line.Text,
            SpeakTime = line.Time
        };
        if (realm.Anybody(line.Speaker) is not { } speaker) return message;
        (message.Name, message.Vip) = (speaker.State.Name, speaker.State.VipLevel);
        (message.HeadId, message.HeadBoxId) = (speaker.Head(), speaker.HeadFrame());
        (message.CampId, message.OffcialId) = (speaker.AllianceId(), speaker.Office());
        return message;
    }

    static IEnumerable<sm_chat_info> History(Realm realm, string talk) =>
        (realm.State.Talks.GetValueOrDefault(talk) ?? []).Select(line => Message(realm, line));

    [On(Moment.Enter), On(Moment.Return)]
    public static void PushHistory(this Player player)
    {
        string[] talks = [TalkOf(CHANNEL.World), TalkOf(CHANNEL.System), TalkOf(CHANNEL.Country, player.AllianceId())];
        player.Push(GAME.G_SMChatReadHistoryChannl, new sm_chat_read_history_channel
        {
            ChatInfo = { talks.SelectMany(talk => History(player.Realm, talk)) },
            NoReadInfos =
            {
                from id in player.TiesOf().Unread
                let writer = player.Realm.Anybody(id)
                select new had_no_read_chat { CharId = id, Name = writer.State.Name, HeadId = writer.Head() },
            },
        });
    }

    /// <summary>The client also asks whenever the player has read new lines of a conversation that it knows.</summary>
    [Command(GAME.G_CMChatReadHistoryPrivate)]
    static sm_chat_read_history_private ReadPrivate(Player player, cm_chat_read_history_private request)
    {
        player.TiesOf().Unread.Remove(request.CharId);
        return new() { CharId = request.CharId, ChatInfo = { History(player.Realm, TalkOf(player.State.Id, request.CharId)) } };
    }

    [Command(GAME.G_CMChatInfo, Needs = TableOpenFuncEnum.Friend)]
    static void Write(Player player, cm_chat_info request)
    {
        string text = Plain(player, request.Text);
        if (request.ChannelType is CHANNEL.World or CHANNEL.Country) player.Say(request.ChannelType, text);
        else if (request.ChannelType != CHANNEL.Priva) throw player.Refuse("该频道不能发言");
        else
        {
            var receiver = player.Other(request.CharId);
            player.Tell(receiver, text);
            Neighbours.Answer(player, receiver);
        }
        player.Report(Fact.LinesSaid);
    }

    /// <summary>
    /// Marks are refused, since cutting one out could form another. Signs that begin a tag or a link become their wide twins; so do
    /// braces, which clients turn into brackets in the alliance's channel.
    /// </summary>
    static string Plain(Player player, string typed)
    {
        if (string.IsNullOrWhiteSpace(typed)) throw player.Refuse("请输入内容");
        if (typed.Length > LongestLine) throw player.Refuse("内容太长了");
        if (marks.Any(typed.Contains) || typed.EnumerateRunes().Any(rune => Rune.IsControl(rune) || rune == Rune.ReplacementChar))
            throw player.Refuse("内容含有不能发送的字符");
        return typed.Replace('<', '＜').Replace('$', '＄').Replace('\\', '＼').Replace('{', '｛').Replace('}', '｝').Replace("[-", "［-");
    }
}
