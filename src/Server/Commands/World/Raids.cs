namespace Yunfan.Server;

/// <summary>A raid on a farm, by one player or by a mass attack: its battle, what it takes, what it earns, and its report.</summary>
static class Raids
{
    const int KeptRaids = 100, KeptReports = 10, LootPercent = 30, PrizeForEachGrade = 500, DangerOfARaid = 10;
    const long ShieldTime = 2 * TimeSpan.MillisecondsPerHour;

    /// <summary>The first won raid brings a plot, and then each so many-th; the others bring a bonus.</summary>
    const int WinsForAPlot = 3;

    /// <summary>His first team. While that is empty, his strongest heroes: nobody can keep raiders away by having no guards.</summary>
    public static List<HeroState> GuardsOf(Player owner) => owner.Team(0) is { Count: > 0 } team ? team
        : [.. owner.State.Heroes.OrderByDescending(hero => owner.PowerOf(hero)).DistinctBy(static hero => hero.Template).Take(HeroRules.TeamSize)];

    public static long GuardPower(Player owner) => owner.PowerOf(GuardsOf(owner));

    /// <summary>The members of the other alliances, by how near their guards come to this power.</summary>
    public static IEnumerable<Player> RivalsOf(Player player, double power)
    {
        var own = player.Alliance();
        return player.Realm.AllAlliances().Where(alliance => alliance != own).SelectMany(player.Realm.MembersOf)
            .Where(static rival => rival.State.Heroes.Count > 0)
            .OrderBy(rival => Math.Abs(Math.Log(GuardPower(rival) / Math.Max(power, 1))));
    }

    /// <summary>From 1, easy, to 4.</summary>
    public static int GradeOf(Player raider, Player owner) => (GuardPower(owner) / Math.Max(raider.TeamPower(0), 1.0)) switch
    {
        < .8 => 1,
        < 1 => 2,
        < 1.25 => 3,
        _ => 4,
    };

    /// <summary>What a won raid takes from the farm.</summary>
    public static long LootOf(Player owner) => owner.ShieldLeft() > 0 ? 0 : ShareOf(owner);

    /// <summary>The same for a farm whose shield will have ended by then.</summary>
    public static long ShareOf(Player owner) => owner.Farm().Stored * LootPercent / 100;

    /// <summary>What it earns besides.</summary>
    public static long PrizeOf(Player raider, Player owner) => PrizeForEachGrade * GradeOf(raider, owner);

    /// <summary>These heroes, stronger by the rate, against another player's guards.</summary>
    public static Fight Battle(E_Fight_Type type, List<arena_waiter_data> heroes, int boostRate, Player foe)
    {
        foreach (var hero in heroes)
        {
            hero.FightData.Attack += hero.FightData.Attack * boostRate / FarmRules.WholeRate;
            hero.FightData.MaxHp += hero.FightData.MaxHp * boostRate / FarmRules.WholeRate;
        }
        return new(type, Fight.PlainDungeon) { About = foe, Heroes = heroes, Rival = new(foe.State.Id, foe.Fighters(GuardsOf(foe))) };
    }

    [FightOver(E_Fight_Type.FightFightCampFincaFight), FightOver(E_Fight_Type.FightFightCampMass)]
    static void End(Player raider, FightEnd end)
    {
        var owner = end.About<Player>();
        long loot = 0, coins = 0;
        if (end.IsWon)
        {
            // Who came with allies still finds his share when one of them has won before him.
            bool isLate = owner.ShieldLeft() > 0 && end.Fight.Type != E_Fight_Type.FightFightCampMass;
            if (isLate) raider.Notify($"有人抢先一步，{owner.State.Name}的收益已经被带走了");
            loot = Plunder(owner, isLate ? 0 : ShareOf(owner));
            if (loot == 0 && !isLate) raider.Notify($"{owner.State.Name}的农场里已经没有收益了");      // he has collected it meanwhile
            coins = loot + PrizeOf(raider, owner);
            Reward(raider, end, coins);
        }
        File(raider, new() { Attacker = raider.State.Id, Defender = owner.State.Id, AttackerWon = end.IsWon, Loot = coins }, end);
        if (!owner.IsInvented)
            File(owner, new() { Attacker = raider.State.Id, Defender = owner.State.Id, AttackerWon = end.IsWon, Loot = loot }, null);
    }

    /// <summary>The raid of an invented player. The owner gets the board: only who has had it can watch a battle again.</summary>
    public static void Defend(Player owner, Player raider)
    {
        if (owner.DecideFight(Battle(E_Fight_Type.FightFightCampFincaFight, owner.Fighters(GuardsOf(owner)), 0, raider)) is not { } end) return;
        long loot = end.IsWon ? 0 : Plunder(owner, LootOf(owner));
        File(owner, new() { Attacker = raider.State.Id, Defender = owner.State.Id, AttackerWon = !end.IsWon, Loot = loot }, end);
    }

    /// <param name="battle">Null for one that he cannot watch.</param>
    static void File(Player person, RaidReport report, FightEnd battle)
    {
        (report.Time, report.IsUnread) = (person.Realm.Clock.Now, true);
        report.Replay = ReplayCommands.Pack(battle?.Replay ?? new());
        person.State.World.Raids.AddFirst(report, keep: KeptRaids);
        foreach (var old in ReportsOf(person).Skip(KeptReports)) Delete(old);
        person.PushFarm();
        person.Push(GAME.G_SMCampFindUpdataFightLog, new sm_camp_finca_update_fight_log());
        if (report.Defender == person.State.Id) person.Push(GAME.G_SMCampFindUpdataEnemyLog, new sm_camp_finca_update_enemy_log());
    }

    /// <summary>Those that he can still read. His enemies are known for longer.</summary>
    public static List<RaidReport> ReportsOf(Player person) => person.State.World.Raids.FindAll(static report => !report.IsDeleted);

    public static void Delete(RaidReport report) => (report.IsDeleted, report.IsUnread, report.Replay) = (true, false, []);

    static long Plunder(Player owner, long loot)
    {
        var farm = owner.Farm();
        farm.Stored -= loot;
        farm.Danger = Math.Max(0, farm.Danger - DangerOfARaid);
        owner.Realm.State.FarmShields[owner.State.Id] = owner.Realm.Clock.Now + ShieldTime;
        return loot;
    }

    static void Reward(Player raider, FightEnd end, long coins)
    {
        var farm = raider.Farm();
        end.Reward([(WorldRules.FarmIncomeItem, coins)]);
        farm.Plundered += coins;
        farm.Danger = Math.Min(Farms.MaxDanger, farm.Danger + DangerOfARaid);
        bool earnsPlot = raider.State.World.RaidsWon++ % WinsForAPlot == 0;
        if (earnsPlot && farm.TryAddPlot()) end.Show([(FarmRules.PlotItem, 1)]);
        else farm.AddBonus(raider.Realm.Clock.Now);
        Raiders.Attract(raider);
    }

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        var world = player.State.World;
        world.Today = new();
        world.Farm.Danger = Math.Max(0, world.Farm.Danger - DangerOfARaid);
    }
}

/// <summary>Invented players come for the farm of a person who sows or raids: the greater its danger, the sooner.</summary>
static class Raiders
{
    const int Candidates = 6;
    const double HoursWithoutDanger = 6, HoursInFullDanger = 1;

    public static void Attract(Player person)
    {
        var farm = person.Farm();
        if (farm.IsWatched) return;
        farm.IsWatched = true;
        person.After(TimeSpan.FromHours(double.Lerp(HoursWithoutDanger, HoursInFullDanger, farm.Danger / (double)Farms.MaxDanger)), Arrive);
    }

    [Timer("farm raider")]
    static void Arrive(Player person, long _)
    {
        person.Farm().IsWatched = false;
        if (Raids.LootOf(person) > 0) Strike(person);
    }

    static void Strike(Player person)
    {
        var rivals = Raids.RivalsOf(person, Raids.GuardPower(person)).Where(static rival => rival.IsInvented).Take(Candidates).ToList();
        Raids.Defend(person, person.Realm.Random.Pick(rivals));
    }

    [Gm("farm raid")]
    static void StrikeAtOnce(Player player, GmText text) => Strike(player);
}
