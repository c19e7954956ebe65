namespace Yunfan.Server;

/// <summary>
/// Keeps the sea busy: every few seconds an invented member sails to a trade war or a free mine, and now and then against a person's
/// mine. Their chance depends on the time alone, so that looking at the map does not change the realm's.
/// </summary>
static class Seafarers
{
    const long Interval = 5000, LongestCatchUp = 6 * TimeSpan.MillisecondsPerMinute;

    /// <summary>Of all mines; the rest is left for people.</summary>
    const double HeldShare = .3;

    /// <summary>For each sailing, once a person has gathered for a while.</summary>
    const double RaidChance = .004;
    const long Truce = 20 * TimeSpan.MillisecondsPerMinute;

    static Random ChanceAt(long time) => new(unchecked((int)(time / 1000 * 7919)));

    static List<Player> Sailors(Realm realm) =>
        [.. realm.AllAlliances().SelectMany(static alliance => alliance.Members.Keys).Where(Cast.Includes).Select(realm.Cast.Find)];

    /// <summary>What they would have done while nobody looked is not played through: they are simply at their mines.</summary>
    public static void SkipLongAbsence(Realm realm)
    {
        long begin = realm.Clock.Now - LongestCatchUp;
        if (realm.State.NextSailing >= begin) return;
        realm.State.NextSailing = begin;
        var (random, sailors) = (ChanceAt(begin), Sailors(realm));
        int staying = realm.State.Marches.Count(march => march.State == Line_State.LineWait && march.Until > realm.Clock.Now);
        for (int i = staying; i < MinesToHold * 3 / 4; i++)
        {
            var sailor = random.Pick(sailors);
            if (FreeMineFor(sailor, random) is not { } mine) continue;
            var march = Send(sailor, mine.id, begin);
            (march.State, march.Until) = (Line_State.LineWait, realm.Clock.Now + random.NextInt64(march.StayTime() - LongestCatchUp));
        }
    }

    static int MinesToHold => (int)(TableDataManager.GetAll<TableNWResPointInfo>().Count * HeldShare);

    public static void SendNext(Realm realm)
    {
        long now = realm.State.NextSailing;
        var (random, sailors) = (ChanceAt(now), Sailors(realm));
        realm.State.NextSailing += Interval / 2 + random.NextInt64(Interval);

        var ripe = realm.State.Marches.Find(march => IsPersonsStay(march) && march.Until - march.StayTime() + Truce < now);
        if (ripe != null && random.NextDouble() < RaidChance)
        {
            Raid(realm, ripe, now);
            return;
        }
        var sailor = random.Pick(sailors);
        bool gathers = realm.State.Marches.Count(static march => march.Type == Line_move_type.MoveRes) < MinesToHold && random.Next(4) == 0;
        Send(sailor, (gathers ? FreeMineFor(sailor, random)?.id : null) ?? TradeWarFor(sailor, random), now);
    }

    static bool IsPersonsStay(MarchState march) => march.State == Line_State.LineWait && !Cast.Includes(march.Owner);

    static MarchState Send(Player sailor, int target, long time) =>
        Marches.SetOut(sailor, 1, sailor.Team(0).Select(static hero => hero.Id), target, time);

    static List<TableNWResPointInfo> MinesOf(int alliance) =>
        TableDataManager.GetAll<TableNWResPointInfo>().FindAll(mine => mine.campId == 0 || mine.campId == alliance);

    /// <summary>Null when others were faster, or he has enough fleets at work.</summary>
    static TableNWResPointInfo FreeMineFor(Player sailor, Random random)
    {
        var mines = MinesOf(sailor.AllianceId());
        var wanted = random.Pick(mines);
        var gathering = sailor.Realm.State.Marches.FindAll(static march => march.Type == Line_move_type.MoveRes);
        if (gathering.Count(march => march.Owner == sailor.State.Id) >= WorldRules.MaxGatheringFleets) return null;
        return gathering.Exists(march => march.Target == wanted.id) ? null : wanted;
    }

    static int TradeWarFor(Player sailor, Random random)
    {
        int alliance = sailor.AllianceId();
        var wars = TableDataManager.GetAll<TableNWTradeWarInfo>().FindAll(war => war.campId == alliance);
        return random.Pick(wars).id;
    }

    /// <summary>By the member of another alliance who is nearest to the holder in power.</summary>
    static void Raid(Realm realm, MarchState stay, long now)
    {
        var holder = realm.Anybody(stay.Owner);
        long power = holder.FightersOf(stay).Sum(static hero => hero.TotalPower);
        var strangers = Sailors(realm).Where(sailor => sailor.AllianceId() != holder.AllianceId());
        Send(strangers.MinBy(sailor => Math.Abs(sailor.TeamPower(0) - power)), stay.Target, now);
    }

    // ---- Testers ----

    [Gm("world raid")]
    static void RaidNow(Player player, GmText text) =>
        Raid(player.Realm, player.MarchesOf().FirstOrDefault(IsPersonsStay) ?? throw player.Refuse("没有正在采集的船队"), player.Realm.Clock.Now);

    /// <summary>Invented members sit down at once, so that somebody gathers on every page of mines that the player may sail to.</summary>
    [Gm("world occupy")]
    static void OccupyAll(Player player, GmText text)
    {
        var (realm, alliance) = (player.Realm, player.RequireAlliance().Id);
        var sailors = Sailors(realm).FindAll(sailor => sailor.AllianceId() == alliance);
        foreach (var (index, page) in MinesOf(alliance).GroupBy(static mine => (mine.type, mine.quality)).Index())
        {
            if (page.FirstOrDefault(mine => !realm.State.Marches.Exists(march => march.Target == mine.id)) is not { } free) continue;
            var march = Send(sailors[index % sailors.Count], free.id, realm.Clock.Now);
            (march.State, march.Until) = (Line_State.LineWait, realm.Clock.Now + march.StayTime());
        }
    }

    /// <summary>Somebody sets out for every free mine.</summary>
    [Gm("world race")]
    static void RaceForAll(Player player, GmText text)
    {
        var (realm, alliance) = (player.Realm, player.RequireAlliance().Id);
        var sailors = Sailors(realm).FindAll(sailor => sailor.AllianceId() == alliance);
        var free = MinesOf(alliance).FindAll(mine => !realm.State.Marches.Exists(march => march.Target == mine.id));
        foreach (var (index, mine) in free.Index()) Send(sailors[index % sailors.Count], mine.id, realm.Clock.Now);
    }

    /// <summary>"world ships 200": so many more set out at once, in the player's own alliance.</summary>
    [Gm("world ships")]
    static void SendMany(Player player, GmText text)
    {
        int alliance = player.RequireAlliance().Id;
        var (random, sailors) = (player.Realm.Random, Sailors(player.Realm).FindAll(sailor => sailor.AllianceId() == alliance));
        for (int i = 0; i < Math.Min(text.Number(2), 1000); i++)
            Send(sailors[i % sailors.Count], TradeWarFor(player, random), player.Realm.Clock.Now);
    }
}
