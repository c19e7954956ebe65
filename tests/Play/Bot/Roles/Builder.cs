/*
 * Builds and raises what earns income, for a main task or, when tending, for as long as the money
 * lasts. Both Build and RaiseCheapest check the price first and return whether they sent a
 * request, so callers can chain them. CanBuild joins the server's rule, the price and a free plot,
 * and Build asks it again before it acts.
 */
namespace Yunfan.Tests.Bot;

/// <summary>Puts buildings on the first free plot, and raises the cheapest ones.</summary>
sealed class Builder(Seat seat) : Role(seat)
{
    const int SteelWorks = 106;

    CityState City => State.City;

    public override void Pursue(Goal task)
    {
        if (task.Fact == Fact.Buildings && Build(task.Argument > 0 ? Row<TableBuilding>(task.Argument) : NewShop()))
            Seat.Spend(City.Buildings[^1].Row().buildTime);
        // A new shop comes first for an income task, and the bot waits out its building time; the
        // new building is the last in the list. Only when none can be built is an old one raised.
        if (task.Fact == Fact.Income && Build(NewShop())) Seat.Spend(City.Buildings[^1].Row().buildTime);
        else if (task.Fact is Fact.Income or Fact.BuildingLevelsGained) RaiseCheapest();
    }

    public override void Tend(Goal task)
    {
        // While the task names a building that cannot be paid yet, nothing else is bought, or the
        // money for it would never add up.
        bool savesForTask = task is { Fact: Fact.Buildings, Argument: > 0 } && !CanPay(Price(task.Argument, 1));
        if (savesForTask) return;
        while (Build(NewShop()) || RaiseCheapest()) { }
    }

    static (int Item, long Count)[] Price(int building, int level) =>
        CityCommands.LevelRow(building, level) is var row ? [(row.buildItemId, row.buildItemNum)] : [];

    static bool IsShop(TableBuilding row) => row.buildingType == (int)BuildType.BuildBusiness;

    /// <summary>The dearest that may be built now; null for none.</summary>
    TableBuilding NewShop() => Rows<TableBuilding>().FindLast(row => IsShop(row) && CanBuild(row));

    bool CanBuild(TableBuilding row) => CityCommands.MayBuild(Me, row) && CanPay(Price(row.id, 1)) && Plot(row) >= 0;

    int Plot(TableBuilding row)
    {
        var taken = City.Built();
        var ground = Enumerable.Range(0, CityPlan.Home.Offset + City.Grids);
        // The search gives the lowest grid that is free for this building, or -1 for none, which
        // CanBuild turns into a refusal.
        return ground.FirstOrDefault(grid => !taken.Contains(grid) && City.IsFree(row, grid), -1);
    }

    bool Build(TableBuilding row)
    {
        if (row == null || !CanBuild(row)) return false;
        Do(new cm_build_create { BuildId = row.id, GridIndex = Plot(row) }, 3 * Seat.Tap);
        return true;
    }

    bool RaiseCheapest()
    {
        var earning = City.Buildings.Where(building => building.Done == 0 && (IsShop(building.Row()) || building.Template == SteelWorks));
        // A building without a next level gives null here, and a comparison with null is false, so
        // it drops out and the lines below can rely on a next level.
        var raisable = earning.Where(building => NextLevel(building)?.NeedCityHallLevel <= Me.HallLevel());
        var cheapest = raisable.MinBy(building => NextLevel(building).buildItemNum);
        if (cheapest == null || !CanPay(Price(cheapest.Template, cheapest.Level + 1))) return false;
        Do(new cm_build_up_level { BuildObjId = cheapest.Id }, Seat.Tap / 2);
        return true;
    }

    static TableBuildingLevel NextLevel(BuildingState building) => CityCommands.LevelRow(building.Template, building.Level + 1);
}
