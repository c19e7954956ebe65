namespace Yunfan.Server;

/// <summary>The ladder's seasons of four weeks: everybody's points, the ranking, and the awards at the end.</summary>
public static class LadderSeason
{
    const int Days = 28;

    /// <summary>The ladder closes so many milliseconds before a season ends, so that no match runs into the next one.</summary>
    const long ClosingTime = 60 * 60_000;

    /// <summary>What the best invented player has at the end of a season, and how much of that on its first day.</summary>
    const double TopPoints = 4400, FirstDayShare = .3;

    static readonly string[] regions = ["东湾", "西港", "南屿", "北岬"];

    static int DaysOpen(Realm realm) => realm.Clock.Today - ServerClock.DayOf(realm.State.Opened);

    public static TimeWindow SeasonTime(this Realm realm)
    {
        int first = realm.Clock.Today - DaysOpen(realm) % Days;
        return new(ServerClock.StartOf(first), ServerClock.StartOf(first + Days));
    }

    public static long LadderClosesAt(this Realm realm) => realm.SeasonTime().End - ClosingTime;
    public static bool IsLadderOpen(this Realm realm) => realm.Clock.Now < realm.LadderClosesAt();

    /// <summary>The running season. The first to ask after its end has it settled for everybody.</summary>
    public static LadderSeasonState Season(this Realm realm)
    {
        var (season, number) = (realm.State.Ladder, DaysOpen(realm) / Days + 1);
        if (season.Season >= number) return season;
        foreach (var (index, player) in Order(realm, season, Days - 1).Index())
            if (!player.IsInvented) Award(player, season.Season, index + 1);
        // Booked later, an abandoned match would enter its player in a season that he has not played in.
        foreach (var player in realm.Players.Values) player.State.Ladder.Running = null;
        return realm.State.Ladder = new() { Season = number };
    }

    /// <summary>The rewards of the grades that he has reached in a closed season and not taken.</summary>
    static void MailGrades(Player player)
    {
        var (ladder, best) = (player.State.Ladder, LadderStanding.At(player.State.Ladder.SeasonBest));
        var due = TableDataManager.GetAll<TablePvpRankRankAward>().Where((reward, index) =>
            (ladder.TakenRewards & 1L << index) == 0 && best.Reaches(LadderStanding.Parse(reward.rankCondition))).ToList();
        if (due.Count == 0) return;
        player.SendMail("天梯赛", "天梯段位奖励", "您在上赛季达到的段位还有奖励没有领取，现随信寄上。", due.SelectMany(static reward => ItemList.Parse(reward.awardList)));
    }

    static void Award(Player player, int season, int place)
    {
        MailGrades(player);
        (player.State.Ladder.SeasonBest, player.State.Ladder.TakenRewards) = (0, 0);
        if (TableDataManager.GetAll<TablePvpRankSeasonEndAward>().Find(row => place <= ListText.Ints(row.numRange)[^1]) is not { } award) return;
        player.SendMail("天梯赛", award.title, $"第{season}赛季结束了，您的最终排名是第{place}名。新赛季已经开始，祝您一帆风顺！", ItemList.Parse(award.awardList));
    }

    // ---- Points ----

    public static int LadderPoints(this Player player) => PointsOf(player, player.Realm.Season(), DaysOpen(player.Realm) % Days);

    static int PointsOf(Player player, LadderSeasonState season, int day)
    {
        int played = season.Points.GetValueOrDefault(player.State.Id);
        if (!player.IsInvented) return played;
        double strength = Math.Pow(1 - (player.State.Id - Cast.FirstId) / (double)Cast.Size, 1.5);
        double form = .85 + .15 * new Random((int)player.State.Id * 1000 + season.Season).NextDouble();
        return Math.Max(0, played + (int)(TopPoints * strength * form * double.Lerp(FirstDayShare, 1, day / (Days - 1.0))));
    }

    /// <summary>Nobody falls below the foot of the ladder or climbs above its top.</summary>
    public static void AddLadderPoints(this Player player, int gain)
    {
        int before = player.LadderPoints(), after = LadderStanding.At(before + gain).Points;
        var (points, ladder) = (player.Realm.Season().Points, player.State.Ladder);
        points[player.State.Id] = points.GetValueOrDefault(player.State.Id) + after - before;
        (ladder.Best, ladder.SeasonBest) = (Math.Max(ladder.Best, after), Math.Max(ladder.SeasonBest, after));
    }

    // ---- The ranking ----

    public static string Region(this Player player) => regions[player.State.Id % regions.Length];

    /// <summary>The best first. A person is listed from his first match of the season on.</summary>
    public static List<Player> LadderRanking(this Realm realm) => Order(realm, realm.Season(), DaysOpen(realm) % Days);

    public static List<Player> RegionRanking(this Player player) => player.Realm.LadderRanking().FindAll(other => other.Region() == player.Region());

    static List<Player> Order(Realm realm, LadderSeasonState season, int day) =>
    [
        .. realm.Everybody.Where(player => player.IsInvented || season.Points.ContainsKey(player.State.Id))
            .OrderByDescending(player => PointsOf(player, season, day)).ThenBy(static player => player.State.Id),
    ];
}
