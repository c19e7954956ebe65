namespace Yunfan.Tests.Bot;

/// <summary>
/// The bot. It does what the main task asks. When it cannot, it looks after everything else; when that is done too, it leaves until its
/// next sitting. It never pays, and spends diamonds only on rebirths and the life tree's slots.
/// </summary>
sealed class Captain(Seat seat)
{
    /// <summary>Seconds to read a task and its story, and to walk to another part of the game.</summary>
    const double Reading = 15, Walk = 8;

    /// <summary>The hours of the day at which it comes back.</summary>
    static readonly int[] sittings = [8, 13, 20];

    /// <summary>After so long the red points get the better of it, even while the main task has work.</summary>
    public TimeSpan BetweenRounds { get; init; } = TimeSpan.FromMinutes(15);

    public Fighter Fighter { get; } = new(seat);

    /// <summary>The tasks that are done, in order.</summary>
    public List<Milestone> Log { get; } = [];

    int sitting = 1;
    TimeSpan lastRound;

    Role[] Roles => field ??=
    [
        new Collector(seat), new Mayor(seat), new Builder(seat), new Recruiter(seat), new Coach(seat), new Gardener(seat), new Trainer(seat),
        new Outfitter(seat), new Stableman(seat), new Sailor(seat, Fighter), new Challenger(seat, Fighter), new BossHunter(seat, Fighter),
        new Duellist(seat, Fighter), new Gambler(seat, Fighter), new Diver(seat, Fighter), new Neighbour(seat), new Ally(seat),
        new Admiral(seat, Fighter), new Trader(seat), new Shopper(seat),
    ];

    /// <summary>Null after the last one.</summary>
    public TableTaskMain Task => Goals.MainRow(seat.Me);

    /// <summary>Plays until the line has ended, or one task has taken more than so many days, or it has seen enough.</summary>
    public void PlayMainLine(int patience, Func<bool> isEnough = null)
    {
        while (Task != null && isEnough?.Invoke() != true && seat.Day - (Log.LastOrDefault()?.Day ?? 1) <= patience)
        {
            var task = Goals.Of(Task);
            if (task.IsReached(seat.Me)) Claim(Task);
            else if (seat.Played - lastRound > BetweenRounds) TendAll(task);
            else if (!Roles.Any(role => Acts(() => role.Pursue(task))) && !TendAll(task)) Leave();
        }
    }

    void Claim(TableTaskMain task)
    {
        Log.Add(new(task, seat.Played, seat.Day, sitting, Fighter.Lost, Milestone.StandingOf(seat.Me)));
        seat.Do(new cm_task_get_reward { TaskId = { task.id } }, Reading);
    }

    bool Acts(Action step)
    {
        int before = seat.Deeds;
        step();
        if (seat.Deeds == before) return false;
        seat.Spend(Walk);
        return true;
    }

    /// <summary>False when there was nothing to do.</summary>
    bool TendAll(Goal task)
    {
        bool hasActed = false;
        foreach (var role in Roles.TakeWhile(_ => !task.IsReached(seat.Me))) hasActed |= Acts(() => role.Tend(task));
        lastRound = seat.Played;
        return hasActed;
    }

    void Leave()
    {
        var timeOfDay = TimeSpan.FromDays(1) - TimeSpan.FromMilliseconds(seat.Me.Realm.Clock.UntilMidnight);
        int hour = sittings.FirstOrDefault(hour => hour > timeOfDay.TotalHours + 1, sittings[0] + 24);
        seat.StayAway(TimeSpan.FromHours(hour) - timeOfDay);
        sitting++;
        TendAll(Goals.Of(Task));
    }
}
