namespace Yunfan.Tests;

/// <summary>The local server's part of the city. It believes no client: everything is checked and paid there.</summary>
public sealed class CityServerTests : PlayTest
{
    const int Hall = 201, House = 101, Bank = 107, Garage = 206, Coins = 101;

    static int At(int x, int y) => CityPlan.Home.IdOf((x, y));

    T Of<T>(WireClient client, Func<Player, T> ask) => game.Server.Realm.Ask(realm => ask(realm.Players[client.Me.CharId]));

    [Fact]
    public async Task Only_what_fits_and_is_allowed_and_paid_is_built()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        (string Why, int Building, int Grid, bool Taken)[] cases =
        [
            ("on the hall", House, At(1, 1), false),
            ("on a street", House, At(-1, 0), false),
            ("half on the hall", House, At(3, 4), false),
            ("off the island", House, At(40, 40), false),
            ("nowhere", House, -1, false),
            ("no such thing", 4711, At(0, -3), false),
            ("a second hall", Hall, At(0, -3), false),
            ("needs a higher level", Bank, At(0, -3), false),
            ("free ground", House, At(0, -3), true),
            ("the same ground", House, At(1, -3), false),
            ("a second one comes at level 2", House, At(2, -3), false),
        ];
        long coins = Of(client, p => p.Count(Coins));
        foreach (var (why, building, grid, taken) in cases)
            Assert.True(taken == await client.IsTaken(GAME.G_CMBuildCreate, new cm_build_create { BuildId = building, GridIndex = grid }), why);
        Assert.Equal(coins - 100, Of(client, p => p.Count(Coins)));

        Of(client, p => { p.State.Level = 10; return p.TryTake(Coins, p.Count(Coins)); });
        Assert.False(await client.IsTaken(GAME.G_CMBuildCreate, new cm_build_create { BuildId = House, GridIndex = At(2, -3) }), "without money");

        // A site can neither be moved nor raised; what it becomes is pushed.
        int id = Of(client, p => p.State.City.Buildings[1].Id);
        Assert.False(await client.IsTaken(GAME.G_CMBuildMove, new cm_build_move { BuildObjId = id, GridIndex = At(2, -3) }));
        game.Skip(TimeSpan.FromSeconds(3));
        await client.Until(GAME.G_SMBuildUpdateList);
        Assert.Equal(0, client.Last<sm_build_update_data_list>(GAME.G_SMBuildUpdateList).BuildInfo[0].CreatEndTime);

        // Refused, it answers with the place where the house still stands.
        var moved = await client.Ask<sm_build_move>(GAME.G_CMBuildMove, new cm_build_move { BuildObjId = id, GridIndex = At(1, 1) });
        Assert.Equal(At(0, -3), moved.GridIndex);
        moved = await client.Ask<sm_build_move>(GAME.G_CMBuildMove, new cm_build_move { BuildObjId = id, GridIndex = At(1, -3) });
        Assert.Equal(At(1, -3), moved.GridIndex);
    }

    [Fact]
    public async Task Levels_need_their_price_and_the_hall()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        Of(client, p => { p.Give(Coins, 1_000_000); p.State.City.Buildings.Add(new() { Id = 7, Template = House, Grid = At(0, -3) }); return 0; });
        async Task<int> Raise(int id)
        {
            await client.IsTaken(GAME.G_CMBuildUpLevel, new cm_build_up_level { BuildObjId = id });
            return Of(client, p => p.Building(id)?.Level ?? 0);
        }
        // Two levels of a house to one of the hall, which is paid in steel.
        Assert.Equal((2, 2, 1, 0), (await Raise(7), await Raise(7), await Raise(1), await Raise(99)));
        Of(client, p => { p.Give(101035, 30); return 0; });
        Assert.Equal((2, 3), (await Raise(1), await Raise(7)));
        Assert.Equal([2, 3], Of(client, p => new[] { Facts.Count(p, Fact.BuildingLevel, Hall), Facts.Count(p, Fact.BuildingLevel, House) }));
    }

    [Fact]
    public async Task A_great_city_is_paid_whole_for_all_its_hours()
    {
        const long aMinute = 20_000_000;
        await using var client = await WireClient.Enter(game.Server, "anna");
        long before = Of(client, p =>
        {
            p.PushBonuses();
            p.State.IncomeRates[Coins] = aMinute;
            return p.Count(Coins);
        });
        game.Skip(TimeSpan.FromHours(8));
        var answer = await client.Ask<sm_tower_box_reward>(GAME.G_CMTowerBoxReward, new cm_tower_box_reward());
        Assert.Equal(aMinute * 480, Of(client, p => p.Count(Coins)) - before, 1d);
        Assert.Equal(aMinute * 480, SeaModel.Merge(answer.Items.ToItemInfos()).Find(static item => item.id == Coins).num, 1d);
    }

    [Fact]
    public async Task The_garage_works_on_while_everybody_is_away()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        Of(client, p =>
        {
            p.Give(102131, 35);
            p.State.City.Buildings.Add(new() { Id = 7, Template = Garage, Grid = At(-6, -6) });
            return 0;
        });
        var order = new cm_build_product_ride { RideId = 1 };
        Assert.InRange((await client.Ask<sm_build_product_ride>(GAME.G_CMBuildProductRide, order)).NextRewardTime, 590_000, 600_000);
        Assert.True(await client.IsTaken(GAME.G_CMBuildProductRide, order));
        Assert.False(await client.IsTaken(GAME.G_CMBuildProductRide, new cm_build_product_ride { RideId = 2 }), "another kind");
        game.Skip(TimeSpan.FromMinutes(11));
        var building = Of(client, p => p.Building(7).ToMessage(p));
        Assert.Equal((true, 1, 1, 1), (building.HadReward, building.PackItems[0].Num, building.ProduceItems[0].Num, building.ProduceItems.Count));

        // Cancelled, the second one is paid back.
        await client.Ask<sm_build_cancle_product>(GAME.G_CMBuildCancleProduct, new cm_build_cancle_product { BuildObjId = 7 });
        Assert.Equal(25, Of(client, p => p.Count(102131)));
        var reward = await client.Ask<sm_build_get_one_reward>(GAME.G_CMBuildGetOneReward, new cm_build_get_one_reward { BuildObjId = 7 });
        Assert.Equal((190001, 1), (reward.Items.Single().ItemId, Of(client, p => p.State.Mounts.Count)));
        Assert.Equal(0, Of(client, p => Facts.Count(p, Fact.IncomeCollected)));      // a mount is no idle income
        Assert.False(await client.IsTaken(GAME.G_CMBuildGetOneReward, new cm_build_get_one_reward { BuildObjId = 7 }), "twice");

        // One follows the other, however late the server comes to it.
        for (int i = 0; i < 2; i++) await client.Ask<sm_build_product_ride>(GAME.G_CMBuildProductRide, order);
        game.Skip(TimeSpan.FromMinutes(21));
        building = Of(client, p => p.Building(7).ToMessage(p));
        Assert.Equal((2, 0), (building.PackItems[0].Num, building.ProduceItems.Count));
    }
}
