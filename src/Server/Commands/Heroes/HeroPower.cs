namespace Yunfan.Server;

/// <summary>What a player's heroes are worth with all that they wear, and how they enter a battle.</summary>
public static class HeroPower
{
    /// <summary>With this argument <see cref="Fact.Power"/> is that of the best team alone.</summary>
    const int BestTeam = 1;

    /// <summary>The level that somebody lends a hero in place of his own; null for none.</summary>
    public static int? LentLevel(this Player player, HeroState hero) =>
        HeroHooks.Level.Select(ask => ask(player, hero)).FirstOrDefault(static level => level != null);

    public static int LevelOf(this Player player, HeroState hero) => player.LentLevel(hero) ?? hero.Level;

    /// <summary>With his own level, which is the one that was paid for.</summary>
    public static HeroGrowth Growth(this HeroState hero) => new(hero.Row(), hero.Level, hero.Star, hero.BookLevel, hero.BookExp);

    static HeroGrowth GrowthOf(this Player player, HeroState hero) => hero.Growth() with { Level = player.LevelOf(hero) };

    public static HeroProps PropsOf(this Player player, HeroState hero) => player.PropsOf(hero, player.AllBonuses().BaseData);

    static HeroProps PropsOf(this Player player, HeroState hero, save_fight_data forAll)
    {
        var props = HeroRules.Props(player.GrowthOf(hero), forAll);
        foreach (var add in HeroHooks.Bonus) add(player, hero, props);
        return props;
    }

    public static long PowerOf(this Player player, HeroState hero) => player.PropsOf(hero).Power;

    public static long PowerOf(this Player player, IEnumerable<HeroState> heroes) => player.PowerOf(heroes, player.AllBonuses().BaseData);

    static long PowerOf(this Player player, IEnumerable<HeroState> heroes, save_fight_data forAll) =>
        heroes.Sum(hero => (long)player.PropsOf(hero, forAll).Power);

    public static long TeamPower(this Player player, int team) => player.PowerOf(player.Team(team));

    /// <summary>That of all teams together: what the main screen shows.</summary>
    public static long Power(this Player player) => player.PowerOf(player.HeroesInTeams());

    /// <summary>The most that his best team has had, and for how many of its heroes his whole power would do.</summary>
    public static (long Power, int Heroes) BestTeamSoFar(this Player player)
    {
        long all = Facts.Count(player, Fact.Power), best = Facts.Count(player, Fact.Power, BestTeam);
        return best == 0 ? (all, HeroRules.TeamSize)
            : (best, (int)Math.Min(HeroRules.TeamSize * all / best, HeroRules.TeamSize * HeroRules.Teams));
    }

    /// <summary>Tells the client and the tasks. It goes before the reply of whatever may have changed a hero's attributes.</summary>
    public static void PushPower(this Player player)
    {
        var forAll = player.AllBonuses().BaseData;
        long[] teams = [.. Enumerable.Range(0, HeroRules.Teams).Select(team => player.PowerOf(player.Team(team), forAll))];
        long total = teams.Sum();
        player.Reach(Fact.Power, 0, total);
        player.Reach(Fact.Power, BestTeam, teams.Max());
        player.Push(GAME.G_SMPlayerFightPower, new sm_player_fight_power { FightPowers = { total, total, Facts.Count(player, Fact.Power) } });
        player.Push(GAME.G_SMWaiterTeamPower, new sm_waiter_team_power
        {
            TeamPower = { teams.Select(static (power, team) => new team_power_data { Pos = team, TeamPower = power }) },
        });
    }

    // ---- Into battle ----

    public static arena_waiter_data Fighter(this Player player, HeroState hero)
    {
        var fighter = HeroRules.Fighter(player.GrowthOf(hero), player.PropsOf(hero));
        fighter.ObjId = hero.Id;
        foreach (var add in HeroHooks.Fighter) add(player, hero, fighter);
        return fighter;
    }

    /// <summary>Heroes as <see cref="BattleTables"/> takes them.</summary>
    public static List<arena_waiter_data> Fighters(this Player player, IEnumerable<HeroState> heroes) => [.. heroes.Select(player.Fighter)];

    public static List<arena_waiter_data> Fighters(this Player player, int team = 0) => player.Fighters(player.Team(team));

    // ---- Questions ----

    // A page may still ask about a hero who has just left; that is no fault.
    [Command(GAME.G_CMWaiterOneAttri)]
    static sm_waiter_one_attri TellAttributes(Player player, cm_waiter_one_attri request)
    {
        if (player.Hero(request.WaiterObjId) is not { } hero) return null;
        var props = player.PropsOf(hero);
        return new() { WaiterObjId = hero.Id, FightData = props.ToMessage(), Power = props.Power };
    }

    [Command(GAME.G_CMWaiterSeacherPower)]
    static sm_waiter_seacher_power TellPowers(Player player, cm_waiter_seacher_power request)
    {
        var forAll = player.AllBonuses().BaseData;
        var heroes = player.State.Heroes.Where(hero => request.WaiterIds.Contains(hero.Id));
        return new() { Powers = { heroes.Select(hero => new waiter_power { WaiterId = hero.Id, Power = player.PropsOf(hero, forAll).Power }) } };
    }
}
