using Function = ProtocPacket.sm_gov_data.Types.Func.Types.Type;

namespace Yunfan.Server;

/// <summary>The departments of the municipal hall: their members, their functions, and what both add to the income.</summary>
static class HallCommands
{
    static List<TableMunicipalHallBase> Departments => TableDataManager.GetAll<TableMunicipalHallBase>();

    static int[] SeatsOf(this Player player, int department) =>
        player.State.Hall.Seats.GetValueOrDefault(department) ?? new int[HallRules.Seats];

    public static bool ServesInHall(this Player player, int hero) => player.State.Hall.Seats.Values.Any(seats => seats.Contains(hero));

    static IEnumerable<int> FunctionsOf(TableMunicipalHallBase department) => department.systemIds.Split('&').Select(int.Parse);

    static TableMunicipalHallPropLevel FunctionRow(int function, int level) =>
        TableDataManager.GetAll<TableMunicipalHallPropLevel>().Find(row => row.systemId == function && row.munIcipalHllLevel == level);

    /// <summary>What a department adds to its outputs, in hundredths of a percent.</summary>
    static long RateOf(this Player player, TableMunicipalHallBase department) =>
        100 * (HallRules.MembersBonus(department.exclusivePersonId, player.SeatsOf(department.Id), player.StarOf, out _) ?? 0)
        + FunctionsOf(department).Sum(f => FunctionRow(f, player.State.Hall.Functions.GetValueOrDefault(f))?.curBonus ?? 0);

    /// <summary>The rates of all departments that the hall's level has opened.</summary>
    public static Dictionary<int, long> HallRates(this Player player) =>
        Departments.Where(d => d.levelLimit <= player.HallLevel()).ToDictionary(static d => d.Id, player.RateOf);

    [On(Moment.Enter, Phase.Hall)]
    static void PushHall(Player player) => player.Push(GAME.G_SMGovData, new sm_gov_data
    {
        Lv = (uint)player.HallLevel(),
        DepeartmentList =
        {
            Departments.Select(d => new sm_gov_data.Types.Depeartment { Id = (uint)d.Id, WaiterIds = { player.SeatsOf(d.Id) } }),
        },
        FuncList =
        {
            player.State.Hall.Functions.Select(static f => new sm_gov_data.Types.Func { Type = (Function)f.Key, Lv = (uint)f.Value }),
        },
    });

    // ---- Members ----

    /// <summary>Seats heroes of the player in seats that are open. Whoever served elsewhere leaves that department.</summary>
    [Command(GAME.G_CMGovDepeartmentSetWaiter)]
    static sm_gov_depeartment_set_waiter Appoint(Player player, cm_gov_depeartment_set_waiter request)
    {
        if (Departments.Find(d => d.Id == request.DepeartmentId && d.levelLimit <= player.HallLevel()) is not { } department)
            throw player.Refuse("该部门尚未开放");
        var heroes = request.WaiterId.Where(static id => id != 0).ToList();
        if (request.WaiterId.Count > HallRules.Seats || heroes.Count == 0 || heroes.Distinct().Count() < heroes.Count
            || heroes.Exists(id => player.StarOf(id) < HallRules.LeastStar))
            throw player.Refuse("这些勇士无法任职");
        int[] seats = [.. request.WaiterId, .. new int[HallRules.Seats - request.WaiterId.Count]];
        for (int seat = 0; seat < seats.Length; seat++)
            if (seats[seat] != 0 && HallRules.LevelOf(department.Id, seat) > player.HallLevel()) throw player.Refuse("该席位尚未开放");

        var answer = new sm_gov_depeartment_set_waiter { DepeartmentId = request.DepeartmentId, WaiterId = { seats } };
        foreach (var (other, members) in player.State.Hall.Seats.Where(s => s.Key != department.Id))
        {
            var freed = Unseat(members, heroes);
            if (freed.Count == 0) continue;
            answer.UnSetList.Add(new sm_gov_depeartment_set_waiter.Types.UnSetData { DepeartmentId = (uint)other, ClearIndexList = { freed } });
        }
        player.State.Hall.Seats[department.Id] = seats;
        player.Reach(Fact.HeroesInHall, 0, player.State.Hall.Seats.Values.Sum(static s => s.Count(static id => id != 0)));
        // The client reads all rates out of the bonuses when the answer comes.
        player.PushBonuses();
        return answer;
    }

    /// <summary>Takes these heroes out of a department's seats, and returns the seats that became free.</summary>
    static List<uint> Unseat(int[] seats, List<int> heroes)
    {
        List<uint> freed = [];
        for (uint seat = 0; seat < seats.Length; seat++)
        {
            if (!heroes.Contains(seats[seat])) continue;
            seats[seat] = 0;
            freed.Add(seat);
        }
        return freed;
    }

    // ---- Functions ----

    [Command(GAME.G_CMGovDepeartmentUpgrade)]
    static sm_gov_depeartment_func_upgrade RaiseFunction(Player player, cm_gov_depeartment_func_upgrade request)
    {
        int function = (int)request.Type, level = player.State.Hall.Functions.GetValueOrDefault(function);
        bool isOpen = Departments.Exists(d => d.levelLimit <= player.HallLevel() && FunctionsOf(d).Contains(function));
        if (function < 1 || !isOpen) throw player.Refuse("该部门尚未开放");
        var row = FunctionRow(function, level);
        if (row == null || FunctionRow(function, level + 1) == null) throw player.Refuse("已达到最高等级");
        if (ValueOf(player, request.Type) < row.condition) throw player.Refuse("升级条件不足");
        player.State.Hall.Functions[function] = level + 1;
        player.PushBonuses();
        return new() { Type = request.Type, Lv = (uint)level + 1 };
    }

    /// <summary>How far the player has come with what a function counts.</summary>
    static long ValueOf(Player player, Function function) => function switch
    {
        Function.TowerChallenge => player.State.Challenges.Tower.Cleared,
        Function.TowerDungeonStar => player.CollegeStars(),
        Function.InstanceMultipleTotalStage => player.DefenceRounds(),
        Function.Wealth => player.Income(),
        Function.IslandRoad => CityPlan.Home.Offset + player.State.City.Grids,
        Function.LoginDays => player.State.LoginDays,
        Function.IronProduct => (long)player.SteelOutput(),
        Function.AtlasNum => player.State.Handbook.Values.Count(static entry => entry.ActiveStar > 0),
        _ => 0,
    };
}
