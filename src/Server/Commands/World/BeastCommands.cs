using static ProtocPacket.camp_move_line_result;

namespace Yunfan.Server;

/// <summary>
/// The beast that all alliances chase. Each day has one; every member may strike it once, and at midnight those who did get gifts by
/// their own damage and their alliance's. Invented members strike at hours of their own.
/// </summary>
static class BeastCommands
{
    const E_Fight_Type FightType = E_Fight_Type.FightFightCampBoss;
    const int Battle = 1016, Turns = 10, ListedRanks = 100;
    const long EndlessHp = 1_000_000_000;

    /// <summary>What a team does in <see cref="Turns"/> turns for each point of its power, about.</summary>
    const double DamageForPower = 4;

    /// <summary>Of each money among the gifts for taking part; of anything else there is one.</summary>
    const int MoneyGift = 20;

    static TableNWorldBossInfo BeastOf(int day)
    {
        var rows = TableDataManager.GetAll<TableNWorldBossInfo>();
        return rows[day % rows.Count];
    }

    static long DamageOf(Player member, int day)
    {
        if (!member.IsInvented)
        {
            var share = member.State.World;
            return day == share.BossDay ? share.BossDamage : day == share.FormerBossDay ? share.FormerBossDamage : 0;
        }
        var random = new Random(day * Cast.Size + (int)member.State.Id);
        long strike = ServerClock.StartOf(day) + (long)(Math.Pow(random.NextDouble(), 2) * TimeSpan.MillisecondsPerDay);
        return strike > member.Realm.Clock.Now ? 0 : (long)(member.TeamPower(0) * DamageForPower * (.7 + .6 * random.NextDouble()));
    }

    /// <summary>All who have struck, the hardest first.</summary>
    static List<(Player Member, long Damage)> Ranking(Realm realm, int day) =>
    [
        .. realm.AllAlliances().SelectMany(realm.MembersOf).Select(member => (Member: member, Damage: DamageOf(member, day)))
            .Where(static row => row.Damage > 0).OrderByDescending(static row => row.Damage),
    ];

    static List<camp_dmg_list> AllianceRanking(List<(Player Member, long Damage)> ranking) =>
    [
        .. ranking.GroupBy(static row => row.Member.AllianceId())
            .Select(static rows => new camp_dmg_list { CampId = rows.Key, TotalDmg = rows.Sum(static row => row.Damage) })
            .OrderByDescending(static alliance => alliance.TotalDmg),
    ];

    [Command(GAME.G_CMCampBossData)]
    static sm_camp_boss_data Describe(Player player, cm_camp_boss_data request)
    {
        var clock = player.Realm.Clock;
        if (player.Alliance() == null || IsGone(player.Realm)) return new();
        return new()
        {
            BossSearchId = BeastOf(clock.Today).id, EndTime = clock.UntilMidnight, DmgDatas = { AllianceRanking(Ranking(player.Realm, clock.Today)) },
        };
    }

    [Command(GAME.G_CMCampBossRankList)]
    static sm_camp_boss_person_rank_list Rank(Player player, cm_camp_boss_person_rank_list request)
    {
        int today = player.Realm.Clock.Today;
        var ranking = Ranking(player.Realm, today);
        var rows = ranking.Take(ListedRanks).Select(static row => new user_rank_data
        {
            CharId = row.Member.State.Id, Name = row.Member.State.Name, Dmg = row.Damage, CampId = row.Member.AllianceId(),
            HeadId = row.Member.Head(), HeadBoxId = row.Member.HeadFrame(),
        });
        return new() { Datas = { rows }, MeRank = ranking.FindIndex(row => row.Member == player) + 1, MeDmg = DamageOf(player, today) };
    }

    /// <summary>Needs no fleet: the member is taken into the battle at once. It is his only one today, also when he leaves it.</summary>
    public static camp_move_line_result Strike(Player player, cm_camp_start_move_line request)
    {
        var (clock, share) = (player.Realm.Clock, player.State.World);
        var beast = BeastOf(clock.Today);
        if (request.ResId != beast.id || IsGone(player.Realm)) return OprBossDie;
        if (share.BossDay == clock.Today) return OprBossHadAtt;

        player.BeginFight(new(FightType, Battle)
        {
            About = clock.Today, Heroes = player.Fighters(request.WaiterIds.Select(player.Hero)), Monsters = $"1|{beast.monsterId}",
            BossHp = (EndlessHp, EndlessHp), TurnLimit = Turns, WinsAtTurnLimit = true,
        });
        (share.FormerBossDay, share.FormerBossDamage) = (share.BossDay, share.BossDamage);
        (share.BossDay, share.BossDamage) = (clock.Today, 1);
        player.After(TimeSpan.FromMilliseconds(clock.UntilMidnight), GiveGifts, clock.Today);
        player.Alliance().AddToLog(camp_log_type.OprBoss, player.State.Name, clock.Now);
        player.Report(Fact.Marches, (int)Line_move_type.MoveBoss);
        return OprSucc;
    }

    [FightOver(FightType)]
    static void Struck(Player player, FightEnd end)
    {
        if (end.Fight.About is not int day || player.State.World.BossDay != day) return;
        player.State.World.BossDamage = Math.Max(1, end.Result.Damage);
        PushBeast(player);
        if (day == player.Realm.Clock.Today) return;
        player.Notify("新的一天已经开始，这次的伤害计入昨天");
        player.CancelTimer(GiveGifts, day);
        GiveGifts(player, day);
    }

    /// <summary>Also at midnight: a client only counts the old beast's time down.</summary>
    [On(Moment.NewDay)]
    static void PushBeast(Player player)
    {
        if (player.Alliance() == null) return;
        player.Push(GAME.G_SMCampBossRankList, Rank(player, new()));
        player.Push(GAME.G_SMCampBossData, Describe(player, new()));
    }

    /// <summary>
    /// At midnight, by the ranking of the day that is over: the invented members have grown since. Who is still fighting gets them after
    /// the fight, or at the next start if the program ends first.
    /// </summary>
    [Timer("beast gifts")]
    static void GiveGifts(Player player, long day)
    {
        if (player.Battle?.Fight.Type == FightType)
        {
            player.After(TimeSpan.FromMinutes(1), GiveGifts, day);
            return;
        }
        var (realm, beast) = (player.Realm, BeastOf((int)day));
        var ranking = realm.Cast.AsOf((int)day, () => Ranking(realm, (int)day));
        int rank = ranking.FindIndex(row => row.Member == player) + 1;
        int place = AllianceRanking(ranking).FindIndex(alliance => alliance.CampId == player.AllianceId()) + 1;
        player.GiveAllianceGift(Camp_Gift_Type.GiftCampBossKill,
            beast.gifts.Select(static item => (item, MoneyItems.KindOf(item) == null ? 1L : MoneyGift)));
        if (beast.campGifts.ElementAtOrDefault(place - 1) is { } gift)
            player.GiveAllianceGift(Camp_Gift_Type.GiftCampBossDmgRank, ItemList.Parse(gift), place);
        if (WorldRules.RankGifts(beast, rank) is { Count: > 0 } gifts) player.GiveAllianceGift(Camp_Gift_Type.GiftUserDamRank, gifts, rank);
    }

    // ---- For testers ----

    static bool IsGone(Realm realm) => realm.State.BeastGoneOn == realm.Clock.Today;

    /// <summary>Today's beast is there, and the tester may strike it again.</summary>
    [Gm("camp camp_boss_start"), Gm("worldbattle resetboss")]
    static void BringBack(Player player, GmText text)
    {
        player.RequireAlliance();
        player.CancelTimer(GiveGifts, player.Realm.Clock.Today);
        (player.Realm.State.BeastGoneOn, player.State.World.BossDay) = (0, 0);
        player.Push(GAME.G_SMCampBossRankList, Rank(player, new()));
        player.Push(GAME.G_SMCampBossData, Describe(player, new()));
    }

    /// <summary>Today's beast leaves, and the tester gets now what midnight would bring.</summary>
    [Gm("camp camp_boss_end")]
    static void SendAway(Player player, GmText text)
    {
        player.RequireAlliance();
        int today = player.Realm.Clock.Today;
        player.CancelTimer(GiveGifts, today);
        if (player.State.World.BossDay == today && !IsGone(player.Realm)) GiveGifts(player, today);
        player.Realm.State.BeastGoneOn = today;
        player.Push(GAME.G_SMCampBossData, Describe(player, new()));
    }
}
