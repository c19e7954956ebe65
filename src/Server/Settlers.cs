using System.Collections.Concurrent;

namespace Yunfan.Server;

/// <summary>Fill islands by themselves: those of invented players, and for testers their own.</summary>
static class Settlers
{
    /// <summary>Every fifth grid is a street: the largest buildings fit between them.</summary>
    const int Block = 5;
    const int TopShopLevel = 40;

    static readonly ConcurrentDictionary<int, CityState> cities = [];

    /// <summary>Lays the streets of so many blocks to each side of the hall's.</summary>
    public static void PaveStreets(this CityState city, int blocks)
    {
        int from = -Block * (blocks - 1) - 1, to = Block * blocks - 1;
        var built = city.Built();
        for (int id = 0; id < CityPlan.Home.Offset + city.Grids; id++)
            if (CityPlan.Home.GridAt(id) is var (x, y) && Math.Min(x, y) >= from && Math.Max(x, y) <= to && (IsStreet(x) || IsStreet(y))
                && !built.Contains(id)) city.Roads[id] = 1;
    }

    static bool IsStreet(int line) => ((line % Block) + Block) % Block == Block - 1;

    /// <summary>Builds one after another what a player of this level may own, as long as there is room.</summary>
    public static void Settle(this CityState city, int level, int kindsUpTo = 0) =>
        city.Settle(level, TableDataManager.GetAll<TableBuilding>(), kindsUpTo);

    static void Settle(this CityState city, int level, IEnumerable<TableBuilding> kinds, int kindsUpTo = 0)
    {
        int reach = Math.Max(level, kindsUpTo);
        foreach (var row in kinds)
            for (int owned = city.Buildings.Count(b => b.Template == row.id); owned < row.HaveMaxNum && Level(row, owned) <= reach; owned++)
            {
                int front = Enumerable.Range(0, CityPlan.Home.Offset + city.Grids).FirstOrDefault(id => city.IsFree(row, id), -1);
                if (front < 0) break;
                city.Buildings.Add(new() { Id = ++city.LastBuildingId, Template = row.id, Grid = front, Level = 1 + level / 4 });
            }

        static int Level(TableBuilding row, int copy) => copy < row.UnlockCityLevel?.Length ? row.UnlockCityLevel[copy] : 0;
    }

    /// <summary>The city of an invented player. All of one level share it, and nobody changes it.</summary>
    public static CityState CityOf(int level) => cities.GetOrAdd(level, static level =>
    {
        var city = new CityState { Grids = 24 + level / 2 * 4 };
        city.Buildings[0].Level = 1 + level / 4;
        city.PaveStreets(2);
        // Room is short: the latest shops come first, so that a greater city looks it and earns more.
        var kinds = TableDataManager.GetAll<TableBuilding>();
        city.Settle(level, kinds.OrderByDescending(row => row.buildingType == (int)BuildType.BuildBusiness ? row.UnlockCityLevel[0] : 0));
        // A person's shops keep up with his city's level, and theirs have to earn about as much.
        foreach (var shop in city.Buildings.Where(static building => building.Row().buildingType == (int)BuildType.BuildBusiness))
            shop.Level = Math.Min(level, TopShopLevel);
        return city;
    });
}
