namespace Yunfan.Server;

/// <summary>
/// The garage makes mounts, one after another and of one kind at a time; like all goods of buildings they wait there to be fetched.
/// </summary>
static class GarageCommands
{
    const int Garage = 206;

    public static IEnumerable<build_product_item> Orders(this BuildingState building, long now) => building.MakingCount < 1 ? []
        : [new() { ItemId = building.Making, Num = building.MakingCount, OverTime = Math.Max(0, building.MakingDone - now) }];

    /// <summary>A request that needs the garage is refused without one.</summary>
    public static BuildingState FinishedGarage(this Player player) =>
        player.State.City.Buildings.Find(static b => b.Template == Garage && b.Done == 0) ?? throw player.Refuse("请先建造汽车城");

    [Command(GAME.G_CMBuildProductRide, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_build_product_ride Order(Player player, cm_build_product_ride request)
    {
        var garage = player.FinishedGarage();
        if (TableDataManager.GetById<TableRide>(request.RideId, false) is not { IsCanProduce: true } ride
            || ride.UnLockBuildingLevel > garage.Level)
            throw player.Refuse("该座驾还不能生产");
        if (garage.MakingCount > 0 && garage.Making != ride.id || garage.MakingCount >= ride.ProduceNumLimit)
            throw player.Refuse("生产队列已满");
        player.Pay(ItemList.Parse(ride.ProduceConsumeItem));
        garage.Making = ride.id;
        if (garage.MakingCount++ == 0) Begin(player, garage, ride, player.Realm.Clock.Now);
        return new() { RideId = ride.id, NextRewardTime = garage.MakingDone - player.Realm.Clock.Now };
    }

    /// <summary>One mount follows the other without a gap, also when the server was down when it should have begun.</summary>
    static void Begin(Player player, BuildingState garage, TableRide ride, long from)
    {
        garage.MakingDone = from + (long)TimeSpan.FromMinutes(ride.ProduceTime).TotalMilliseconds;
        player.After(TimeSpan.FromMilliseconds(garage.MakingDone - player.Realm.Clock.Now), Finish, garage.Id);
    }

    [Timer("garage.finish")]
    static void Finish(Player player, long id)
    {
        if (player.Building((int)id) is not { MakingCount: > 0 } garage
            || TableDataManager.GetById<TableRide>(garage.Making, false) is not { } ride) return;
        garage.Ready[ride.ItemId] = garage.Ready.GetValueOrDefault(ride.ItemId) + 1;
        if (--garage.MakingCount > 0) Begin(player, garage, ride, garage.MakingDone);
        PushReady(player, garage);
    }

    static void PushReady(Player player, BuildingState building)
    {
        var data = building.ToMessage(player);
        player.Push(GAME.G_SMBuildShowReward, new sm_build_show_reward
        {
            BuildShowDatas = { new show_reward_data { BuildObjId = data.BuildObjId, ProduceItems = { data.ProduceItems },
                PackItems = { data.PackItems }, HadReward = data.HadReward } },
        });
    }

    /// <summary>What is not finished is paid back.</summary>
    [Command(GAME.G_CMBuildCancleProduct)]
    static sm_build_cancle_product Cancel(Player player, cm_build_cancle_product request)
    {
        if (player.Building(request.BuildObjId) is not { MakingCount: > 0 } garage) throw player.Refuse("没有正在生产的座驾");
        if (TableDataManager.GetById<TableRide>(garage.Making, false) is { } ride)
            player.Give(ItemList.Parse(ride.ProduceConsumeItem).Select(price => (price.Item, price.Count * garage.MakingCount)));
        player.CancelTimer(Finish, garage.Id);
        garage.MakingCount = 0;
        return new() { BuildObjId = garage.Id };
    }

    [Command(GAME.G_CMBuildGetOneReward, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_build_get_one_reward Fetch(Player player, cm_build_get_one_reward request)
    {
        if (player.Building(request.BuildObjId) is not { Ready.Count: > 0 } building) throw player.Refuse("没有可领取的产品");
        var answer = new sm_build_get_one_reward { BuildObjId = building.Id };
        foreach (var (item, count) in building.Ready)
        {
            player.Give(item, count);
            answer.Items.Add(new build_item { ItemId = item, Num = count });
        }
        building.Ready.Clear();
        return answer;
    }
}
