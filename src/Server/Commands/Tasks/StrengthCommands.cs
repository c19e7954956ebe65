namespace Yunfan.Server;

/// <summary>Marks a method (Player) that says, as a long, how far a player is in one row of the strength guide.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class StrengthAttribute(Stronger row) : Attribute
{
    public readonly Stronger Row = row;
}

/// <summary>The strength guide: sets the player beside the first of all, or beside the one just ahead of him.</summary>
static class StrengthCommands
{
    static readonly (StrengthAttribute Mark, Func<Player, long> Value)[] rows =
        [.. Marked.With<StrengthAttribute, Func<Player, long>>().OrderBy(row => row.Mark.Row)];

    [Command(GAME.G_CMToBeStronger)]
    static sm_to_be_stronger Compare(Player player, cm_to_be_stronger request)
    {
        bool isWealth = request.DataType == StrongerDataType.Wealth;
        var ranking = player.Realm.Everybody.OrderByDescending(p => isWealth ? p.Income() : p.Power()).ToList();
        int own = ranking.IndexOf(player), place = request.OrderType == StrongerOrderType.First ? 0 : own - 1;
        if (own == 0) place = Math.Min(1, ranking.Count - 1);      // nobody is ahead of him: the one behind, then
        var other = ranking[place];
        return new()
        {
            MyRank = own + 1,
            CompareInfo = new()
            {
                CharId = other.State.Id, Name = other.State.Name, Rank = place + 1, Power = other.Power(), Wealth = other.Income(),
                HeadId = other.Head(), HeadBoxId = other.HeadFrame(), VipLevel = other.State.VipLevel,
            },
            Data =
            {
                from row in rows
                where row.Mark.Row >= Stronger.BusinessBuildLevelSum == isWealth
                select new stronger_item { Id = row.Mark.Row, Me = row.Value(player), To = row.Value(other) },
            },
        };
    }

    /// <summary>What something that heroes wear is worth to those of all teams.</summary>
    public static long PowerWorn(this Player player, Action<Player, HeroState, HeroProps> add) => player.HeroesInTeams().Sum(hero =>
    {
        var props = new HeroProps();
        add(player, hero, props);
        return (long)props.Power;
    });

    // ---- The rows of heroes and city ----

    static IEnumerable<BuildingState> Buildings(Player player, params BuildType[] types) =>
        player.State.City.Buildings.Where(building => building.Row() is { } row && types.Contains((BuildType)row.buildingType));

    [Strength(Stronger.PowerWaiterLevelSum)]
    static long HeroLevels(Player player) => player.HeroesInTeams().Sum(player.LevelOf);

    [Strength(Stronger.PowerWaiterStarSum)]
    static long HeroStars(Player player) => player.HeroesInTeams().Sum(hero => hero.Star);

    [Strength(Stronger.PowerWaiterStudySum)]
    static long Reading(Player player) => player.HeroesInTeams().Sum(hero => hero.BookLevel);

    [Strength(Stronger.PowerBusinessWaiterSum)]
    static long Heroes(Player player) => player.State.Heroes.Count;

    [Strength(Stronger.PowerCityViewSum)]
    static long Scenery(Player player) => Buildings(player, BuildType.BuildDec, BuildType.BuildScen).Count();

    [Strength(Stronger.BusinessBuildLevelSum)]
    static long ShopLevels(Player player) => Buildings(player, BuildType.BuildBusiness).Sum(shop => shop.Level);

    [Strength(Stronger.BusinessBuildEmpNumSum)]
    static long Shops(Player player) => Buildings(player, BuildType.BuildBusiness).Count();

    [Strength(Stronger.BusinessBuildManagerSum)]
    static long HeroesInHall(Player player) => player.State.Hall.Seats.Values.Sum(seats => seats.Count(hero => hero != 0));

    [Strength(Stronger.BusinessBigBuildSum)]
    static long Hall(Player player) => player.HallLevel();

    [Strength(Stronger.BusinessMarkBuildSum)]
    static long Landmarks(Player player) => Buildings(player, BuildType.BuildSymb).Count();
}
