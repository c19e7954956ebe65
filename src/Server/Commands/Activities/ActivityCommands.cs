namespace Yunfan.Server;

/// <summary>Lists the activities that run, and hands each request to the one that it names.</summary>
static class ActivityCommands
{
    static readonly Dictionary<ActivityId, Activity> all =
        Marked.With<ActivitiesAttribute, Func<IEnumerable<Activity>>>().SelectMany(kind => kind.Method()).ToDictionary(activity => activity.Id);

    public static Activity Find(int id) => all.GetValueOrDefault((ActivityId)id);

    static Activity Running(Player player, int id) => Find(id) is { } activity && activity.Window(player) != null ? activity : null;

    /// <summary>The client counts an activity's last millisecond as open.</summary>
    static IEnumerable<activity_simple_info> Times(Player player) =>
        from activity in all.Values
        let window = activity.Window(player)
        where window != null
        let end = window.Value.End
        select new activity_simple_info
        {
            MainId = (int)activity.Id,
            StartTime = window.Value.Start,
            EndTime = end - 1,
            OverTime = end - player.Realm.Clock.Now,
        };

    [On(Moment.Enter)]
    static void PushList(Player player) => player.Push(GAME.G_SMActivityList, new sm_activity_list { Infos = { Times(player) } });

    [On(Moment.NewDay), On(Moment.Return)]
    static void PushAll(Player player) => player.Push(GAME.G_SMActivityUpdateList, new sm_activity_update_list
    {
        FullList =
        {
            from times in Times(player)
            select new activity_full_data
            {
                MainId = times.MainId,
                StartTime = times.StartTime,
                EndTime = times.EndTime,
                OverTime = times.OverTime,
                ActivityInfo = Find(times.MainId).Info(player),
            },
        },
    });

    [Command(GAME.G_CMActivityInfo)]
    static sm_activity_info Info(Player player, cm_activity_info request) => Running(player, request.MainId)?.Info(player);

    [Command(GAME.G_CMActivityGetReward)]
    static void Claim(Player player, cm_activity_get_reward request)
    {
        var activity = Running(player, request.MainId) ?? throw player.Refuse("活动已经结束");
        try { activity.Claim(player, request.SubPos); }
        catch (Refusal) when (activity.AnswersRefusals) { activity.Announce(player, request.SubPos, []); }
    }
}
