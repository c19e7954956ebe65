namespace Yunfan.Server;

/// <summary>Scanning for farms, raiding one, and the lists that tell of raids.</summary>
static class RaidCommands
{
    const int Found = 5, Candidates = 12, RankingLength = 20;
    const long ScanRest = TimeSpan.MillisecondsPerMinute, ScanLife = 30 * TimeSpan.MillisecondsPerMinute;

    static void RequireRaidLeft(Player player)
    {
        player.RequireAlliance();
        if (!HasRaidLeft(player)) throw player.Refuse("今日掠夺次数已用完");
    }

    static bool HasRaidLeft(Player player) => player.State.World.Today.Raids < TableNWorldBase.RobDayMaxCount;

    static List<long> TargetsOf(Player player)
    {
        var scan = player.State.World.Scan;
        return player.Realm.Clock.Now < scan.Time + ScanLife ? scan.Targets : [];
    }

    /// <summary>It never refuses, since the page scans until it is answered: a scan that is not due brings the last one's farms.</summary>
    [Command(GAME.G_CMCampShowFightSystemList)]
    static sm_camp_show_fight_system_list Scan(Player player, cm_camp_show_fight_system_list request)
    {
        var (world, now) = (player.State.World, player.Realm.Clock.Now);
        bool mayScan = player.IsOpen(TableOpenFuncEnum.SeaRob) && player.Alliance() != null && HasRaidLeft(player);
        bool isNew = request.IsRefresh && mayScan && now >= world.Scan.Time + ScanRest;
        if (isNew)
        {
            var near = Raids.RivalsOf(player, player.TeamPower(0)).Take(Candidates).ToArray();
            player.Realm.Random.Shuffle(near);
            world.Scan = new() { Time = now, Targets = [.. near.Take(Found).Select(static rival => rival.State.Id)] };
        }
        return new()
        {
            IsRefresh = isNew, SearchBuyCount = world.Today.Boosts, DayFincaRobNum = world.Today.Raids,
            FincaSearchTime = Math.Max(0, world.Scan.Time + ScanRest - now), LockResultTime = Math.Max(0, world.Scan.Time + ScanLife - now),
            FightUsers = { EasiestFirst(TargetsOf(player).Select(player.Realm.Anybody)).Select(owner => TargetRecord(player, owner)) },
        };
    }

    /// <summary>A lesson tells the player to choose a weak one, and points at the first.</summary>
    static IEnumerable<Player> EasiestFirst(IEnumerable<Player> owners) =>
        owners.OrderBy(static owner => owner.ShieldLeft() > 0).ThenBy(Raids.GuardPower);

    static int RaidsBy(Player player, long attacker, long defender) =>
        player.State.World.Raids.Count(report => report.Attacker == attacker && report.Defender == defender);

    static show_fight_user TargetRecord(Player player, Player owner)
    {
        static camp_item Coins(long count) => new() { ItemId = WorldRules.FarmIncomeItem, Num = int.CreateSaturating(count) };

        var card = owner.MemberRecord();
        return new()
        {
            CharId = card.CharId, Name = card.Name, HeadId = card.HeadId, HeadBoxId = card.HeadBoxId, OffcialId = card.OffcialId, Vip = card.Vip,
            CampId = card.CampId, Power = Raids.GuardPower(owner), DangerValue = owner.Farm().Danger, HardLevel = Raids.GradeOf(player, owner),
            MeCount = RaidsBy(player, player.State.Id, card.CharId), EnemyCount = RaidsBy(player, card.CharId, player.State.Id),
            ProductTime = owner.ShieldLeft(), Items = { Coins(Raids.ShareOf(owner)) }, SysItems = { Coins(Raids.PrizeOf(player, owner)) },
        };
    }

    [Command(GAME.G_CMCampCheckDefenseInfo)]
    static sm_camp_check_defense_info ShowGuards(Player player, cm_camp_check_defense_info request)
    {
        var owner = player.Realm.Anybody(request.CharId) ?? throw player.Refuse("没有这位岛主");
        var (card, guards) = (owner.MemberRecord(), Raids.GuardsOf(owner));
        long power = owner.PowerOf(guards);
        return new()
        {
            DefenseData = new()
            {
                CharId = card.CharId, Name = card.Name, HeadId = card.HeadId, OffcialId = card.OffcialId, Vip = card.Vip, Level = card.Level,
                CampId = card.CampId, TotalPower = power,
                TemaDatas = { new arena_waiter_tema_data { TotalPower = power, AttWaiters = { owner.Fighters(guards) } } },
            },
        };
    }

    [Command(GAME.G_CMCampBuyFincaFight, Needs = TableOpenFuncEnum.SeaRob)]
    static sm_camp_buy_finca_fight BuyBoost(Player player, cm_camp_buy_finca_fight request)
    {
        RequireRaidLeft(player);
        var today = player.State.World.Today;
        var boost = FarmRules.NextBoost(today.Boosts) ?? throw player.Refuse("购买次数已达上限");
        if (!player.TryTake(MONEY_TYPE.Gold, boost.cost)) throw player.Refuse("钻石不足");
        return new() { BuyFincaFightCount = ++today.Boosts };
    }

    [Command(GAME.G_CMCampFincaFight, Needs = TableOpenFuncEnum.SeaRob)]
    static void Raid(Player player, cm_camp_finca_fight request)
    {
        const E_Fight_Type type = E_Fight_Type.FightFightCampFincaFight;
        if (player.IsFighting()) return;
        // A raid that was offered and not begun is counted already: a double tap must not count twice.
        bool isCounted = player.OfferedFight?.Type == type;
        if (!isCounted) RequireRaidLeft(player);
        if (!TargetsOf(player).Contains(request.CharId)) throw player.Refuse("目标已经离开，请重新搜索");
        var owner = player.Realm.Anybody(request.CharId);
        if (owner.ShieldLeft() > 0 || owner.State.Heroes.Count == 0) throw player.Refuse("对方的农场还在保护中");
        if (player.Team(0).Count == 0) throw player.Refuse("出阵勇士不能为空");

        var today = player.State.World.Today;
        if (!isCounted) today.Raids++;
        player.Push(GAME.G_SMCampFincaFight,
            new sm_camp_finca_fight { CharId = request.CharId, DayFincaRobNum = today.Raids, BuyFincaFightCount = today.Boosts });
        player.OfferFight(Raids.Battle(type, player.Fighters(), FarmRules.BoostRate(today.Boosts), owner));
    }

    // ---- Lists ----

    /// <summary>A report is unread in one answer only.</summary>
    [Command(GAME.G_CMCampFincaFightLog)]
    static sm_camp_finca_fight_log ListReports(Player player, cm_camp_finca_fight_log request)
    {
        var reports = Raids.ReportsOf(player);
        var answer = new sm_camp_finca_fight_log { FightLog = { reports.Select(report => ReportRecord(player.Realm, report)) } };
        foreach (var report in reports) report.IsUnread = false;
        return answer;
    }

    static finca_fight_log ReportRecord(Realm realm, RaidReport report)
    {
        var (attacker, defender) = (realm.Anybody(report.Attacker).MemberRecord(), realm.Anybody(report.Defender).MemberRecord());
        return new()
        {
            FightTime = report.Time, Result = report.AttackerWon, NoRead = report.IsUnread, FightRecord = ReplayCommands.Unpack(report.Replay),
            AttCharId = attacker.CharId, AttName = attacker.Name, AttHeadId = attacker.HeadId, AttHeadBoxId = attacker.HeadBoxId,
            BeAttCharId = defender.CharId, BeAttName = defender.Name, BeAttHeadId = defender.HeadId, BeAttHeadBoxId = defender.HeadBoxId,
            ItemInfo = { WorldRules.FarmIncomeItem, int.CreateSaturating(report.Loot) },
        };
    }

    /// <summary>No message of the login tells of unread reports and new enemies.</summary>
    [On(Moment.Enter, Phase.Last)]
    static void AnnounceUnread(Player player)
    {
        if (player.State.World.Raids.Exists(static report => report.IsUnread))
            player.Push(GAME.G_SMCampFindUpdataFightLog, new sm_camp_finca_update_fight_log());
        if (RaidsOn(player).Any(raid => IsNew(player, raid)))
            player.Push(GAME.G_SMCampFindUpdataEnemyLog, new sm_camp_finca_update_enemy_log());
    }

    static IEnumerable<RaidReport> RaidsOn(Player player) => player.State.World.Raids.Where(report => report.Defender == player.State.Id);
    static bool IsNew(Player player, RaidReport raid) => raid.Time > player.State.World.EnemiesSeen;

    [Command(GAME.G_CMCampShowFightEnemyList)]
    static sm_camp_show_fight_enemy_list ListEnemies(Player player, cm_camp_show_fight_enemy_list request)
    {
        var lastRaids = RaidsOn(player).DistinctBy(static report => report.Attacker);
        var answer = new sm_camp_show_fight_enemy_list { FightUsers = { lastRaids.Select(report => EnemyRecord(player, report)) } };
        player.State.World.EnemiesSeen = player.Realm.Clock.Now;
        return answer;
    }

    static show_last_fight_user EnemyRecord(Player player, RaidReport last)
    {
        var enemy = TargetRecord(player, player.Realm.Anybody(last.Attacker));
        return new()
        {
            CharId = enemy.CharId, Name = enemy.Name, HeadId = enemy.HeadId, OffcialId = enemy.OffcialId, Vip = enemy.Vip, CampId = enemy.CampId,
            Power = enemy.Power, DangerValue = enemy.DangerValue, MeCount = enemy.MeCount, EnemyCount = enemy.EnemyCount,
            LastTime = last.Time, NoRead = IsNew(player, last),
        };
    }

    [Ranking(SORT_TYPE.Campdanger)]
    static long Danger(Player player) => player.AllianceId() > 0 ? player.Farm().Danger : 0;

    [Command(GAME.G_CMCampShowFightSortList)]
    static sm_camp_show_fight_sort_list RankByDanger(Player player, cm_camp_show_fight_sort_list request)
    {
        var members = player.Realm.AllAlliances().SelectMany(player.Realm.MembersOf).OrderByDescending(static member => member.Farm().Danger);
        return new() { FightUsers = { members.Take(RankingLength).Select(member => TargetRecord(player, member)) } };
    }
}
