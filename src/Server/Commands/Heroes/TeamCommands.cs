namespace Yunfan.Server;

/// <summary>Where heroes stand: in the places of the teams, and in buildings.</summary>
public static class TeamCommands
{
    /// <summary>The heroes of a team in the order of their places; none for a team that does not exist.</summary>
    public static List<HeroState> Team(this Player player, int team) =>
        (uint)team < HeroRules.Teams ? [.. player.State.Teams[team].Where(static id => id != 0).Select(player.Hero)] : [];

    /// <summary>The heroes of all teams: they make up the player's power.</summary>
    public static IEnumerable<HeroState> HeroesInTeams(this Player player) => Enumerable.Range(0, HeroRules.Teams).SelectMany(player.Team);

    /// <summary>-1 for a hero who is in no team.</summary>
    public static int TeamOf(this Player player, HeroState hero) => Array.FindIndex(player.State.Teams, places => places.Contains(hero.Id));

    public static bool IsTeamOpen(this Player player, int team) => team switch
    {
        0 => true,
        1 => player.IsOpen(TableOpenFuncEnum.PersonTeamTwo),
        2 => player.IsOpen(TableOpenFuncEnum.TeamThree),
        3 => player.AllBonuses().HighData.OtherCampTeam != 0,
        _ => false,
    };

    internal static IEnumerable<Waiter_pre_fight_list> TeamRecords(this Player player) =>
        player.State.Teams.Select(static (places, team) => new Waiter_pre_fight_list { Pos = team, ObjIds = { places } });

    [SaveCheck]
    static bool TeamsHoldOwnHeroes(PlayerState state) => state.Teams.Length == HeroRules.Teams && Array.TrueForAll(state.Teams,
        places => places?.Length == HeroRules.TeamSize && places.All(id => id == 0 || state.Heroes.Exists(hero => hero?.Id == id)));

    /// <summary>Puts a hero into a place, or empties it when the request names none.</summary>
    [Command(GAME.G_CMWaiterSetOneFight)]
    static sm_waiter_one_fight SetPlace(Player player, cm_waiter_one_fight request)
    {
        if (!player.IsTeamOpen(request.TeamId)) throw player.Refuse("该队伍尚未解锁");
        if (request.WaiterPos is < 0 or >= HeroRules.TeamSize) throw player.Refuse("没有这个上阵位置");
        if (request.ObjId != 0)
        {
            var hero = player.NamedHero(request.ObjId);
            if (player.TeamOf(hero) >= 0) throw player.Refuse("该勇士已经上阵");
            int replaced = player.State.Teams[request.TeamId][request.WaiterPos];
            if (player.Team(request.TeamId).Exists(h => h.Id != replaced && h.Template == hero.Template)) throw player.Refuse("该队伍已有相同勇士");
        }
        return player.Seat(request.TeamId, request.WaiterPos, request.ObjId);
    }

    internal static sm_waiter_one_fight Seat(this Player player, int team, int place, int hero)
    {
        int replaced = player.State.Teams[team][place];
        player.State.Teams[team][place] = hero;
        player.CountHeroes();
        player.PushPower();
        return new() { TeamId = team, ObjId = hero, WaiterPos = place, UnLoadObjId = replaced };
    }

    /// <summary>All places are open from the start, so nothing is paid.</summary>
    [Command(GAME.G_CMWaiterOpenPos)]
    static sm_waiter_open_fight_pos OpenPlace(Player player, cm_waiter_open_fight_pos request) => new() { FightList = { player.TeamRecords() } };

    // ---- Buildings ----

    [Command(GAME.G_CMWaiterEnterBuild)]
    static sm_waiter_enter_build Station(Player player, cm_waiter_enter_build request)
    {
        var hero = player.NamedHero(request.WaiterObjId);
        var building = player.Building(request.BuildObjId) ?? throw player.Refuse("没有这座建筑");
        if (player.State.Heroes.Find(h => h.Building == building.Id) is { } earlier) earlier.Building = 0;
        hero.Building = building.Id;
        return new() { BuildObjId = building.Id, WaiterObjId = hero.Id };
    }

    [Command(GAME.G_CMWaiterExitBuild)]
    static sm_waiter_exit_build Recall(Player player, cm_waiter_exit_build request)
    {
        var hero = player.State.Heroes.Find(h => h.Building > 0 && h.Building == request.BuildObjId) ?? throw player.Refuse("该建筑没有勇士入驻");
        hero.Building = 0;
        return new() { BuildObjId = request.BuildObjId, WaiterObjId = hero.Id };
    }
}
