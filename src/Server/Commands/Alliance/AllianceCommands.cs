namespace Yunfan.Server;

/// <summary>Marks a method (Player, sm_camp_user_info) that adds a feature's share to the state that <c>PushAlliance</c> sends.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class AllianceRecordAttribute : Attribute;

/// <summary>Joining an alliance, and what it tells of itself: state, notice and log.</summary>
static class AllianceCommands
{
    const int NoteLength = 100;

    static readonly (AllianceRecordAttribute Mark, Action<Player, sm_camp_user_info> Fill)[] shares =
        Marked.With<AllianceRecordAttribute, Action<Player, sm_camp_user_info>>();

    // ---- The player's whole state ----

    /// <summary>Also without an alliance, and with every zero: it overwrites what the client knows.</summary>
    [On(Moment.Enter), On(Moment.Return)]
    public static void PushAlliance(this Player player)
    {
        var (member, today) = (player.Membership() ?? new(), player.State.Alliance.Today);
        var record = new sm_camp_user_info
        {
            BaseUserInfo = new()
            {
                CampId = player.AllianceId(), OffcialId = member.Office, TotalContri = member.Contribution, PowerRank = member.Place,
                DayGiftNum = today.GiftsTaken, DayHelpCount = today.HelpsGiven, DayBeHelpCount = today.HelpsAsked,
                DayAddMoney = today.FundGiven, DayGetFlag = today.Boxes,
            },
        };
        foreach (var share in shares) share.Fill(player, record);
        player.Push(GAME.G_SMCampUserInfo, record);
        AwaitDonation(player);
    }

    /// <summary>Invented members donate when somebody looks. While a member plays, somebody looks at every donation: it may fill a box.</summary>
    static void AwaitDonation(Player member)
    {
        member.CancelTimer(TellOfDonation);
        if (member.Alliance() is { } alliance) member.After(TimeSpan.FromMilliseconds(alliance.NextDeed - member.Realm.Clock.Now), TellOfDonation);
    }

    [Timer("alliance donation")]
    static void TellOfDonation(Player member, long _)
    {
        if (member.Session == null) return;
        member.PushAllianceNews();
        AwaitDonation(member);
    }

    /// <summary>Last, so that all who have a share in the state have begun their day.</summary>
    [On(Moment.NewDay, Phase.Last)]
    static void BeginDay(Player player)
    {
        player.State.Alliance.Today = new();
        if (player.Session != null) player.PushAlliance();
    }

    // ---- Joining ----

    static long PowerOf(Realm realm, AllianceState alliance) => realm.MembersOf(alliance).Sum(static member => member.Power());

    [Command(GAME.G_CMCampSimpleList)]
    static sm_camp_simple_list List(Player player, cm_camp_simple_list request)
    {
        var realm = player.Realm;
        var all = realm.AllAlliances().Select(alliance => new camp_simp_data { CampId = alliance.Id, Power = PowerOf(realm, alliance) }).ToList();
        player.State.Alliance.Recommended = all.MinBy(static alliance => alliance.Power).CampId;
        return new() { SimpData = { all } };
    }

    [Command(GAME.G_CMCampChoose, Needs = TableOpenFuncEnum.Union)]
    static void Choose(Player player, cm_camp_choose request) => Join(player, request.CampId);

    /// <summary>The reply empties what the client knows, so the whole state follows it.</summary>
    public static void Join(this Player player, int allianceId)
    {
        if (player.Alliance() != null) throw player.Refuse("您已经加入了联盟");
        var alliance = player.Realm.Alliance(allianceId) ?? throw player.Refuse("没有这个联盟");
        alliance.Admit(player.State.Id);
        alliance.AddToLog(camp_log_type.OprEnter, player.State.Name, player.Realm.Clock.Now);
        if (allianceId == player.State.Alliance.Recommended) player.Give([AllianceRules.JoiningGift]);
        player.Reach(Fact.InAlliance, 0, 1);
        player.PushHistory();
        player.Push(GAME.G_SMCampChoose, new sm_camp_choose { CampId = allianceId });
        player.PushAlliance();
        foreach (var member in player.Realm.PresentMembersOf(alliance).Where(member => member != player)) member.PushAllianceNews();
        AllianceGiftCommands.Welcome(player);
    }

    // ---- The alliance ----

    /// <summary>Silent without an alliance: the client asks all the same, and an answer would close its page of choosing.</summary>
    [Command(GAME.G_CMCampInfo)]
    static sm_camp_info Tell(Player player, cm_camp_info request) => player.Alliance() is { } alliance ? Record(player.Realm, alliance) : null;

    public static void PushAllianceInfo(this Player member) => member.Push(GAME.G_SMCampInfo, Record(member.Realm, member.Alliance()));

    static sm_camp_info Record(Realm realm, AllianceState alliance)
    {
        var leader = realm.MembersOf(alliance).FirstOrDefault(static member => member.Office() == AllianceRules.Leader)?.State;
        return new()
        {
            CampData = new()
            {
                CampId = alliance.Id, Level = alliance.Level, Exp = alliance.Exp, DayGuildExp = alliance.DayFund, Note = alliance.Note,
                Power = PowerOf(realm, alliance), MasterId = leader?.Id ?? 0, MasterName = leader?.Name ?? "",
                NextChooceMasterTime = TimeWindow.Week(realm.Clock).End - realm.Clock.Now,
            },
        };
    }

    [Command(GAME.G_CMCampSetNote)]
    static void SetNote(Player player, cm_camp_set_note request)
    {
        var alliance = player.RequireAlliance();
        if (player.Office() != AllianceRules.Leader) throw player.Refuse("只有盟主可以修改公告");
        // Labels read "<" as the beginning of markup.
        string note = string.Concat(request.Note.Trim().Replace('<', '＜').ReplaceLineEndings(" ").EnumerateRunes().Take(NoteLength));
        if (note.Length == 0) throw player.Refuse("公告还是空的");
        alliance.Note = note;
        foreach (var member in player.Realm.PresentMembersOf(alliance)) member.Push(GAME.G_SMCampSetNote, new sm_camp_set_note { Note = note });
    }

    [Command(GAME.G_CMCampLogList)]
    static void ShowLog(Player player, cm_camp_log_list request) => player.PushAllianceNews();

    /// <summary>Only the present members hear of donations and calls for help.</summary>
    [On(Moment.Return)]
    static void PushMissedNews(Player player)
    {
        if (player.Alliance() == null) return;
        player.PushAllianceNews();
        player.PushCallsForHelp();
    }

    /// <summary>The pages that show the log also show the alliance's state, and do not ask for it.</summary>
    public static void PushAllianceNews(this Player member)
    {
        var lines = member.RequireAlliance().Log.Select(static l => new camp_log_info { LogType = l.Type, Info = l.Info, CreateTime = l.Time });
        member.Push(GAME.G_SMCampLogList, new sm_camp_log_list { Infos = { lines } });
        member.PushAllianceInfo();
    }

    /// <summary>"alliance join [id]"</summary>
    [Gm("alliance join"), Gm("camp choose", Needs = 1)]
    static void JoinAtOnce(Player player, GmText text) => player.Join((int)Math.Max(1, text.Number(2)));

    [Gm("alliance merit", Needs = 1)]
    static void AddMerit(Player player, GmText text)
    {
        player.RequireAlliance();
        player.Contribute(int.CreateSaturating(player.Amount(text, 2)));
        player.PushAlliance();
    }
}
