namespace Yunfan.Server;

/// <summary>
/// What alliances do by themselves: invented members donate and ask for help, days end, offices are given anew each Monday.
/// Nothing ticks here. An alliance catches up whenever somebody looks at it, by a chance of its own that depends on the time alone.
/// </summary>
static class AllianceLife
{
    /// <summary>Leaves homes free for people, and some invented players without an alliance.</summary>
    const int InventedMembers = 17;
    const int FirstLevel = 2, OpenRequests = 5;
    const long DeedInterval = 40 * TimeSpan.MillisecondsPerMinute, LongestCatchUp = 30 * TimeSpan.MillisecondsPerDay;

    static readonly string[] firstNotes =
    [
        "早起的船儿有风吹！每天记得捐献，宝箱人人有份。缺什么尽管开口。",
        "欢迎新伙伴！不急不躁，细水长流。看到盟友求助，顺手帮一把。",
        "灯塔永远为你亮着。首领出现时请一起出海，礼物记得按时领取。",
    ];

    public static void KeepUp(Realm realm)
    {
        if (realm.State.Alliances.Count == 0) realm.State.Alliances = [.. TableDataManager.GetAll<TableCamp>().Select(row => Found(realm, row.id))];
        long now = realm.Clock.Now;
        foreach (var alliance in realm.State.Alliances)
        {
            alliance.NextDeed = Math.Max(alliance.NextDeed, now - LongestCatchUp);
            while (alliance.NextDeed <= now) DoDeed(realm, alliance);
            ReachDay(alliance, ServerClock.DayOf(now));
        }
    }

    /// <summary>It begins a day ago, so that its log has something to tell.</summary>
    static AllianceState Found(Realm realm, int id)
    {
        long begin = realm.Clock.Now - TimeSpan.MillisecondsPerDay;
        var alliance = new AllianceState
        {
            Id = id, Level = FirstLevel, Note = firstNotes[(id - 1) % firstNotes.Length], Day = ServerClock.DayOf(begin), NextDeed = begin,
        };
        var random = new Random(id);
        int alliances = TableDataManager.GetAll<TableCamp>().Count;
        for (int i = 0; i < InventedMembers; i++)
        {
            var member = alliance.Admit(Cast.FirstId + i * alliances + id - 1);
            member.Contribution = 100 * (3 * (InventedMembers - i) + random.Next(12));
            member.WeekContribution = 100 * random.Next(1, 8);
        }
        GiveOffices(alliance);
        return alliance;
    }

    static void DoDeed(Realm realm, AllianceState alliance)
    {
        long time = alliance.NextDeed;
        ReachDay(alliance, ServerClock.DayOf(time));
        var random = new Random(unchecked((int)(time / 1000 * 7919) + alliance.Id));
        long[] invented = [.. alliance.Members.Keys.Where(Cast.Includes)];
        random.Shuffle(invented);

        // Dear donations are rare.
        var donation = random.PickWeighted(TableDataManager.GetAll<TableCampDonate>(), static row => Math.Pow(row.unionFund, -1.5));
        alliance.Members[invented[0]].Credit(donation.devoteValue);
        alliance.Receive(donation, realm.Cast.Find(invented[0]).State.Name, time);

        if (alliance.Requests.Count(static request => Cast.Includes(request.Asker)) < OpenRequests)
        {
            long asker = invented.First(id => !alliance.Requests.Exists(request => request.Asker == id));
            var wishes = TableDataManager.GetAll<TableCampSupport>();
            realm.OpenRequest(alliance, asker, random.Pick(wishes));
        }
        alliance.NextDeed += DeedInterval / 2 + random.NextInt64(DeedInterval);
    }

    static void ReachDay(AllianceState alliance, int day)
    {
        if (day <= alliance.Day) return;
        bool isNewWeek = ServerClock.WeekOf(day) > ServerClock.WeekOf(alliance.Day);
        (alliance.Day, alliance.DayFund) = (day, 0);
        if (!isNewWeek) return;
        GiveOffices(alliance);
        foreach (var member in alliance.Members.Values) member.WeekContribution = 0;
    }

    /// <summary>By the contribution of all time. Half the seats of the lower grades stay free, for the leader to give.</summary>
    static void GiveOffices(AllianceState alliance)
    {
        var seats = new Queue<int>();
        for (int grade = AllianceRules.LeaderGrade; grade > AllianceRules.PlainGrade; grade--)
        {
            var all = AllianceRules.Seats(grade);
            foreach (var seat in all.Take(grade >= AllianceRules.ViceGrade ? all.Count : all.Count / 2)) seats.Enqueue(seat.id);
        }
        foreach (var member in alliance.Members.Values.OrderByDescending(static member => member.Contribution))
            member.Office = seats.TryDequeue(out int seat) ? seat : 0;
    }
}
