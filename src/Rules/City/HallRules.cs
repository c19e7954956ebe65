namespace Yunfan.Rules;

/// <summary>The municipal hall's departments: who may serve there, and what the members add.</summary>
public static class HallRules
{
    /// <summary>The manager's seat and four for assistants.</summary>
    public const int Seats = 5;
    public const int LeastStar = 5;

    /// <summary>What a minute brings of an item before any bonus: the hall's own share, and what shops and steel works add to it.</summary>
    public static double Output(int item, long hallShare, double shops, double steelWorks) =>
        hallShare + item switch { MoneyItems.SeaCoins => shops, ItemIds.Steel => steelWorks, _ => 0 };

    /// <summary>By how many percent the looks of the hall that a player owns raise the sea's tax.</summary>
    public static int TaxPercent(IEnumerable<int> looks) =>
        looks.Sum(static id => TableDataManager.GetById<TableRoleCityHallAppearance>(id, false)?.ShuiShou ?? 0);

    /// <summary>The hall's level that opens a seat. The manager's is open from the beginning.</summary>
    public static int LevelOf(int department, int seat) => seat == 0 ? 0 : TableDataManager.GetAll<TableMunicipalHallLock>()
        .Find(row => row.municipaDepartmentId == department && row.openPosNum == seat)?.municipaLeveLimit ?? int.MaxValue;

    public static int OpenSeats(int department, int hallLevel) =>
        Enumerable.Range(0, Seats).Count(seat => LevelOf(department, seat) <= hallLevel);

    /// <summary>
    /// What the members add, in percent, by their stars: the department's own hero gives more in the first seat. An unknown hero has no
    /// star and adds nothing. Null when the table lacks a number of stars, which it names.
    /// </summary>
    public static int? MembersBonus(int ownHero, IReadOnlyList<int> heroes, Func<int, int> starOf, out int unknownStar)
    {
        int bonus = unknownStar = 0;
        for (int seat = 0; seat < heroes.Count; seat++)
        {
            int star = heroes[seat] == 0 ? 0 : starOf(heroes[seat]);
            if (star == 0) continue;
            if (TableDataManager.GetById<TableMunicipalHallStarBouns>(star, false) is not { } row)
            {
                unknownStar = star;
                return null;
            }
            bonus += seat == 0 && heroes[seat] == ownHero ? row.managerBouns : row.assistantBouns;
        }
        return bonus;
    }
}
