namespace Yunfan.Tests;

/// <summary>Starting states for the tests of gear, keepsakes, briefcases, mounts and the life tree.</summary>
static class Outfit
{
    public const int Stargazer = 1009, Coins = 103, SeaCoins = 101, Diamonds = 102;
    public const int SmallStone = 102101, BigStone = 102103, Dust = 102122, Spares = 102131, Fruit = 102141, Dew = 102142, LifeWater = 141;
    public const int DragonHat = 230005, Hourglass = 120003, Teacup = 120006, DragonCase = 121005, CanvasCase = 121003, GreenManual = 122012;
    public const int DuckItem = 190001, Garage = 206, Tree = 204;

    /// <summary>The six pieces of the set of this rank.</summary>
    public static IEnumerable<int> Set(int rank) => Enumerable.Range(0, 6).Select(slot => 230000 + slot * 10 + rank);

    public static void Give(this GameRun game, params (int Item, long Count)[] items)
    {
        game.OnServer(player => player.Give(items));
        game.Pass(.1f);
    }

    public static PersonVo NewHero(this GameRun game, int template = Stargazer, int level = 30)
    {
        int id = game.OnServer(player => player.GiveHero(template, level: level).Id);
        game.Pass(.1f);
        return PersonModel.Instance.GetPerson(id);
    }

    public static void Build(this GameRun game, int building, int level = 1)
    {
        game.OnServer(player =>
        {
            player.State.City.Buildings.Add(new() { Id = building, Template = building, Level = level, Grid = Rules.CityPlan.Home.IdOf((-3, -3)) });
            player.Reach(Fact.BuildingLevel, building, level);
            player.PushCity();
        });
        game.Pass(.1f);
    }

    /// <summary>Has it built on the first free place. A house is a site for some seconds.</summary>
    public static void BeginBuilding(this GameRun game, int building)
    {
        var plan = LCCityBuildingVo.Get();
        plan.FullData(building);
        LCPlayerSystem.Instance.SendBuildCreate(building, plan.pGridID, 0);
    }

    /// <summary>Sends requests as a page would, and waits for their answers.</summary>
    public static void Ask(this GameRun game, Action requests)
    {
        requests();
        game.Pass(.1f);
    }

    public static T InBag<T>(int template, int index = 0) where T : ItemVo => (T)BagConfig.Instance.GetItemList(template)[index];
}
