namespace Yunfan.Server;

/// <summary>Lists the activities that run, keeps their records up to date, and hands each request to the one that it names.</summary>
static class ActivityCommands
{
    static readonly Dictionary<ActivityId, Activity> all =
        Marked.With<ActivitiesAttribute, Func<IEnumerable<Activity>>>().SelectMany(kind => kind.Method()).ToDictionary(activity => activity.Id);

    public static Activity Find(int id) => all.GetValueOrDefault((ActivityId)id);
    public static Activity Find(ActivityId id) => all[id];

    public static Activity Running(Player player, int id) => Find(id) is { } activity && activity.Window(player) != null ? activity : null;

    static IEnumerable<Activity> Running(Player player) => all.Values.Where(activity => activity.Window(player) != null);

    /// <summary>The client counts an activity's last millisecond as open.</summary>
    static activity_simple_info Times(Player player, ActivityId id, ActivityRound round) =>
        new() { MainId = (int)id, StartTime = round.Start, EndTime = round.End - 1, OverTime = round.End - player.Realm.Clock.Now };

    [On(Moment.Enter)]
    static void PushList(Player player) => player.Push(GAME.G_SMActivityList,
        new sm_activity_list { Infos = { Running(player).Select(activity => Times(player, activity.Id, activity.Round(player))) } });

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        player.State.ChargedToday = 0;
        foreach (var activity in all.Values) activity.OnNewDay(player);
        PushAll(player);
    }

    /// <summary>An activity that ends before its time is sent once more, with its new end.</summary>
    [On(Moment.Return)]
    static void PushAll(Player player)
    {
        var list = new sm_activity_update_list();
        long midnight = TimeWindow.Day(player.Realm.Clock).Start;
        foreach (var activity in all.Values)
        {
            var round = activity.Round(player);
            bool runs = activity.Window(player) != null;
            if (!runs && round.End <= midnight) continue;
            if (!runs) round.End = midnight;
            var times = Times(player, activity.Id, round);
            list.FullList.Add(new activity_full_data
            {
                MainId = times.MainId, StartTime = times.StartTime, EndTime = times.EndTime, OverTime = times.OverTime,
                ActivityInfo = runs ? activity.Info(player) : null,
            });
        }
        player.Push(GAME.G_SMActivityUpdateList, list);
    }

    /// <summary>Last: what others report at this moment, such as the income of a city that has changed, counts too.</summary>
    [On(Moment.Progress, Phase.Last)]
    static void PushProgress(Player player)
    {
        foreach (var activity in all.Values.Where(activity => activity.Follows.Any(player.Reported.Contains))) activity.PushInfo(player);
    }

    public static void CountCharge(Player player, int yuan)
    {
        player.State.ChargedToday = int.CreateSaturating((long)player.State.ChargedToday + yuan);
        foreach (var activity in Running(player)) activity.OnCharge(player, yuan);
    }

    [Command(GAME.G_CMActivityInfo)]
    static sm_activity_info Info(Player player, cm_activity_info request) => Running(player, request.MainId)?.Info(player);

    [Command(GAME.G_CMActivityGetReward)]
    static void Claim(Player player, cm_activity_get_reward request)
    {
        var activity = Running(player, request.MainId) ?? throw player.Refuse("活动已经结束");
        try { activity.Claim(player, request.SubPos); }
        catch (Refusal) when (activity.AnswersRefusals) { activity.Announce(player, request.SubPos, []); }
    }

    /// <summary>No activity is opened this way: all are bought by a claim.</summary>
    [Command(GAME.G_CMActivityOpen)]
    static sm_activity_open Open(Player player, cm_activity_open request) => new() { MainId = request.MainId, SubPos = request.SubPos };

    /// <summary>"activity day 8": from now on the server is so many days old.</summary>
    [Gm("activity day", Needs = 1)]
    static void SetDay(Player player, GmText text)
    {
        var realm = player.Realm;
        realm.State.Opened = realm.Clock.Now - (Math.Clamp(text.Number(2), 1, 3650) - 1) * TimeSpan.MillisecondsPerDay;
        BeginDay(player);
    }

    /// <summary>The same by the server's opening time in milliseconds.</summary>
    [Gm("set starTime", Needs = 1)]
    static void SetOpening(Player player, GmText text)
    {
        if (text.Number(2) < 1 || text.Number(2) > player.Realm.Clock.Now) throw player.Refuse("开服时间必须在过去");
        player.Realm.State.Opened = text.Number(2);
        BeginDay(player);
    }
}
