namespace Yunfan.Server;

/// <summary>Mounts: getting, levelling, refitting, merging and riding them. Who rides what is kept with the heroes alone.</summary>
static class MountCommands
{
    const int MountItem = 19, MostAtOnce = 1000, MostScoreOfRefit = 5;

    static TableRide Row(this MountState mount) => TableDataManager.GetById<TableRide>(mount.Template);

    static MountState NamedMount(this Player player, int id) => player.State.Mounts.Find(m => m.Id == id) ?? throw player.Refuse("没有这辆座驾");

    static HeroState RiderOf(this Player player, MountState mount) => player.State.Heroes.Find(hero => hero.Mount == mount.Id);

    static MountState MountOf(this Player player, HeroState hero) => player.State.Mounts.Find(mount => mount.Id == hero.Mount);

    /// <summary>Mounts to be given up: each named once, and none with a rider.</summary>
    static List<MountState> FreeMounts(this Player player, IReadOnlyCollection<int> ids)
    {
        List<MountState> mounts = [.. ids.Select(player.NamedMount)];
        if (mounts.Distinct().Count() < mounts.Count) throw player.Refuse("不能重复选择同一辆座驾");
        if (mounts.Exists(mount => player.RiderOf(mount) != null)) throw player.Refuse("座驾正在使用中");
        return mounts;
    }

    // ---- Telling the client ----

    static (int Attack, int Hp) Values(this MountState mount) => MountRules.Values(mount.Row(), mount.Level, mount.Scores);

    static rideRefitData Part(this MountState mount, int pos) =>
        new() { Pos = pos, Score = mount.Scores[pos - 1], Rank = MountRules.RankOf(mount.Scores[pos - 1]) };

    static rideData Record(this Player player, MountState mount)
    {
        var (attack, hp) = mount.Values();
        return new()
        {
            Id = mount.Id, CarId = mount.Template, Level = mount.Level, WaiterId = player.RiderOf(mount)?.Id ?? 0, Power = ItemPower.Of(attack, hp),
            RefitDatas = { Enumerable.Range(1, MountRules.Parts).Select(mount.Part) },
        };
    }

    static void PushMount(this Player player, MountState mount) =>
        player.Push(GAME.G_SMRideUpdate, new sm_ride_update { Rideinfo = player.Record(mount) });

    static void PushGrown(this Player player, MountState mount)
    {
        player.PushMount(mount);
        player.PushPower();
    }

    static IEnumerable<rideItem> Message(IEnumerable<(int Item, long Count)> items) =>
        items.Select(static item => new rideItem { ItemId = item.Item, Num = int.CreateSaturating(item.Count) });

    /// <summary>Before the heroes, whose power includes their mounts.</summary>
    [On(Moment.Enter, Phase.Vip)]
    static void PushMounts(Player player) =>
        player.Push(GAME.G_SMRideList, new sm_ride_list { RideDatas = { player.State.Mounts.Select(player.Record) } });

    // ---- Coming and going ----

    /// <summary>The item of a mount never lies in the bag: it is the mount.</summary>
    [Grant(MountItem)]
    static void GiveMounts(Player player, TableItems item, long count)
    {
        int template = TableDataManager.GetAll<TableRide>().Find(row => row.ItemId == item.id).id;
        for (int i = 0; i < Math.Min(count, MostAtOnce); i++)
        {
            var mount = new MountState { Id = ++player.State.LastMountId, Template = template };
            player.State.Mounts.Add(mount);
            player.PushMount(mount);
        }
        player.Reach(Fact.Mounts, 0, player.State.Mounts.Count);
    }

    [SetUp("mounts")]
    static void UnpackOlderItems(Player player)
    {
        foreach (var stack in player.State.Items.FindAll(static item => ItemRows.Find(item.Template)?.itemType == MountItem))
        {
            int count = stack.Count;
            player.Take(stack, count);
            player.Give(stack.Template, count);
        }
    }

    /// <summary>What the levels of the consumed mounts have cost comes back; their refits are lost.</summary>
    [Command(GAME.G_CMRideCreate, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_ride_create Make(Player player, cm_ride_create request)
    {
        player.FinishedGarage();
        var row = TableDataManager.GetById<TableRide>(request.RideId, false) ?? throw player.Refuse("该座驾无法合成");
        var consumed = player.FreeMounts(request.RideObjIds);
        var offered = ItemList.Sum(consumed.Select(static mount => (mount.Template, 1L)));
        if (!offered.Order().SequenceEqual(ItemList.Parse(row.activeConsumeRide).Order())) throw player.Refuse("材料不足");
        player.Pay(ItemList.Sum([.. ItemList.Parse(row.activeConsume), .. ItemList.Parse(row.activeConsumeCurrency)]));

        player.State.Mounts.RemoveAll(consumed.Contains);
        if (consumed.Count > 0) player.Push(GAME.G_SMRideDelete, new sm_ride_delete { Ridelist = { request.RideObjIds } });
        var gains = ItemList.Sum([(row.ItemId, 1), .. consumed.SelectMany(SpentOnLevels)]);
        player.Give(gains);
        return new() { RideId = row.id, RideObjIds = { request.RideObjIds }, Items = { Message(gains) } };
    }

    [Command(GAME.G_CMRideResolve, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_ride_resolve Recycle(Player player, cm_ride_resolve request)
    {
        var mounts = player.FreeMounts(request.Ids);
        if (mounts.Count == 0) throw player.Refuse("请选择座驾");
        var gains = ItemList.Sum(mounts.SelectMany(static mount => ItemList.Parse(mount.Row().resolveItem).Concat(SpentOnLevels(mount))));
        player.State.Mounts.RemoveAll(mounts.Contains);
        player.Give(gains);
        return new() { Ids = { request.Ids }, Items = { Message(gains) } };
    }

    static List<(int Item, long Count)> SpentOnLevels(MountState mount) => MountRules.SpentOnLevels(mount.Template, mount.Level);

    // ---- Growing ----

    [Command(GAME.G_CMRideUpLevel, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_ride_up_level RaiseLevel(Player player, cm_ride_up_level request)
    {
        var mount = player.NamedMount(request.Id);
        if (MountRules.LevelRow(mount.Template, mount.Level + 1) == null) throw player.Refuse("已到最大等级");
        player.Pay(MountRules.Cost(MountRules.LevelRow(mount.Template, mount.Level)));
        mount.Level++;
        player.PushGrown(mount);
        return new() { Id = mount.Id, Level = mount.Level };
    }

    [Command(GAME.G_CMRideRefit, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_ride_refit Refit(Player player, cm_ride_refit request)
    {
        var mount = player.NamedMount(request.Id);
        if (request.Pos is < 1 or > MountRules.Parts) throw player.Refuse("该座驾无法改装");
        var part = mount.Part(request.Pos);
        var row = MountRules.PartRow(mount.Template, part.Pos, part.Rank) ?? throw player.Refuse("该座驾无法改装");
        if (part.Score >= MountRules.MaxPartScore) throw player.Refuse("已到最大改装分数");
        player.Pay(MountRules.Cost(row));
        mount.Scores[part.Pos - 1] = Math.Min(MountRules.MaxPartScore, part.Score + player.Realm.Random.Next(1, MostScoreOfRefit + 1));
        player.PushGrown(mount);
        return new() { Id = mount.Id, Pos = part.Pos, RideRefit = mount.Part(part.Pos) };
    }

    [Command(GAME.G_CMRideReset, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_ride_reset Rebirth(Player player, cm_ride_reset request)
    {
        var mount = player.NamedMount(request.RideId);
        if (mount.Level <= 1) throw player.Refuse("该车辆无法重生");
        player.Pay([MountRules.RebirthPrice]);
        var returns = SpentOnLevels(mount);
        player.Give(returns);
        mount.Level = 1;
        Array.Clear(mount.Scores);
        player.PushGrown(mount);
        return new() { RideId = mount.Id, Items = { Message(returns) } };
    }

    // ---- Riding ----

    [HeroRecord]
    static void Tell(Player player, HeroState hero, WaiterData record) => record.RideId = hero.Mount;

    [HeroBonus]
    static void AddToHero(Player player, HeroState hero, HeroProps props)
    {
        if (player.MountOf(hero)?.Values() is var (attack, hp)) props.Add(attack, hp);
    }

    [Strength(Stronger.PowerWaiterRideSum)]
    static long PowerInTeams(Player player) => player.PowerWorn(AddToHero);

    [HeroUndress]
    static void GetOff(Player player, HeroState hero) => hero.Mount = 0;

    /// <summary>A former rider gets off.</summary>
    [Command(GAME.G_CMWaiterEquipRide, Needs = TableOpenFuncEnum.Carbarn)]
    static sm_waiter_equip_ride Seat(Player player, cm_waiter_equip_ride request)
    {
        var hero = player.NamedHero(request.ObjId);
        var mount = player.NamedMount(request.RideId);
        player.RequireLevel(hero, TableOpenFuncEnum.Carbarn);
        if (player.RiderOf(mount) is { } former) GetOff(player, former);
        hero.Mount = mount.Id;
        player.PushPower();
        return new() { ObjId = hero.Id, RideId = mount.Id };
    }

    [Command(GAME.G_CMWaiterUnEquipRide)]
    static sm_waiter_unEquip_ride Unseat(Player player, cm_waiter_unEquip_ride request)
    {
        var hero = player.NamedHero(request.ObjId);
        if (hero.Mount == 0) throw player.Refuse("该勇士没有座驾");
        GetOff(player, hero);
        player.PushPower();
        return new() { ObjId = hero.Id };
    }

    /// <summary>"mount all [count]": so many of every mount, and plenty of what they cost.</summary>
    [Gm("mount all")]
    static void GiveAll(Player player, GmText text)
    {
        const int Spares = 102131, EngineCores = 102132;
        foreach (var row in TableDataManager.GetAll<TableRide>()) player.Give(row.ItemId, Math.Max(1, text.Number(2)));
        player.Give([(MoneyItems.SeaCoins, 5_000_000), (MoneyItems.Gold, 5_000_000), (Spares, 5000), (EngineCores, 100)]);
    }
}
