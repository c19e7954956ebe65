using System.Text.Json;
using Google.Protobuf;
using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

/// <summary>Random requests about all that heroes wear and ride, by a client that keeps no rules.</summary>
public sealed class WornServerTests : IAsyncLifetime
{
    const int Requests = 1500, Gear = 23, Keepsake = 1, Briefcase = 21, Manual = 22;

    /// <param name="UsesUp">The pieces that are gone if it is taken.</param>
    /// <param name="Makes">How many new pieces it brings then.</param>
    record Wish(GAME Command, IMessage Request, long[] UsesUp = null, int Makes = 0);

    readonly List<string> log = [];
    readonly LocalServer server;
    readonly Random random = new(7);
    WireClient client;

    public WornServerTests() => server = new(new() { Port = 0, Seed = 1, Debug = true, Log = log.Add });

    public async ValueTask InitializeAsync()
    {
        client = await WireClient.Enter(server, "anna");
        foreach (string command in new[] { "gear all 1", "mount all 4", "hero team 30" })
            await client.Send(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = command });
        await client.Ask<sm_storage_get_items>(GAME.G_CMStorageGetItemList, new cm_storage_get_items());
        OnServer(static player =>
        {
            player.State.City.Buildings.AddRange([new() { Id = Garage, Template = Garage }, new() { Id = Tree, Template = Tree }]);
            player.Give([(Diamonds, 20_000), (Hourglass, 80), (CanvasCase, 30), (GreenManual, 50), (BigStone, 2000), (Dust, 2000)]);
            foreach (var piece in Pieces(player).Where(static piece => Set(5).Contains(piece.Template)))
                (piece.Level, piece.Gear) = (GearRules.RecastLevel, new() { Current = { Skill = 1 } });
            player.Reach(Fact.Buildings, 0, 2);
            player.Settle();
            return true;
        });
    }

    public async ValueTask DisposeAsync()
    {
        await client.DisposeAsync();
        server.Dispose();
    }

    T OnServer<T>(Func<Player, T> ask) => server.Realm.Ask(realm => ask(realm.Players.Values.Single()));

    /// <summary>Every piece, wherever it is.</summary>
    static List<ItemState> Pieces(Player player)
    {
        var worn = player.State.Heroes.SelectMany(static hero => hero.Gear.Values.Append(hero.Keepsake).Append(hero.Briefcase)).OfType<ItemState>();
        var pieces = player.State.Items.Where(static item => ItemRows.IsSingle(item.Template)).Concat(worn).ToList();
        return [.. pieces, .. pieces.SelectMany(static piece => piece.Briefcase?.Manuals.Values.ToList() ?? [])];
    }

    /// <summary>Mounts have numbers of their own; here they count below 0.</summary>
    static List<long> Ids(Player player) => [.. Pieces(player).Select(static p => p.Id), .. player.State.Mounts.Select(static m => (long)-m.Id)];

    static string Holdings(Player player) => JsonSerializer.Serialize(
        new { player.State.Heroes, player.State.Money, player.State.Items, player.State.Mounts, player.State.LifeTree },
        new JsonSerializerOptions { IncludeFields = true });

    [Fact]
    public async Task Nothing_is_lost_or_owned_twice_and_a_refused_request_changes_nothing()
    {
        HashSet<(GAME Command, bool IsTaken)> seen = [];
        Wish wish = null;
        for (int i = 0; i < Requests; i++)
        {
            // Every fifth is a double tap.
            if (wish == null || random.Next(5) > 0) wish = OnServer(RandomWish);
            var (holdings, ids) = OnServer(static player => (Holdings(player), Ids(player)));
            bool isTaken = await client.IsTaken(wish.Command, wish.Request);
            seen.Add((wish.Command, isTaken));
            var after = OnServer(Ids);
            string what = $"{i}: {wish.Command} {wish.Request}";

            Assert.True(isTaken || holdings == OnServer(Holdings), what);
            Assert.True(after.Count == after.Distinct().Count(), what);
            Assert.True(ids.Except(after).Order().SequenceEqual(isTaken ? (wish.UsesUp ?? []).Order() : []), what);
            Assert.True(after.Except(ids).Count() == (isTaken ? wish.Makes : 0), what);
            var ridden = OnServer(static player => player.State.Heroes.Select(static hero => hero.Mount).Where(static id => id != 0).ToList());
            Assert.True(ridden.Count == ridden.Distinct().Count() && ridden.TrueForAll(id => after.Contains(-id)), what);
        }
        Assert.Empty(seen.Where(outcome => !seen.Contains((outcome.Command, !outcome.IsTaken))).ToList());
        Assert.DoesNotContain(log, static line => line.Contains("Exception"));
    }

    Wish RandomWish(Player player)
    {
        var pieces = Pieces(player);
        T Any<T>(IReadOnlyList<T> choices) => choices.Count == 0 ? default : choices[random.Next(choices.Count)];
        long Piece(int kind) => Any(random.Next(8) == 0 ? pieces : pieces.FindAll(p => ItemRows.Find(p.Template).itemType == kind))?.Id ?? 0;
        long[] Some(int kind, int count) => [.. Enumerable.Range(0, count).Select(_ => Piece(kind))];
        int Mount() => random.Next(player.State.LastMountId + 2);
        int[] Mounts(int template) => [.. player.State.Mounts.Where(m => m.Template == template).Take(random.Next(1, 4)).Select(static m => m.Id)];

        // Hero 3 is too young for gear, and there is no hero 9.
        int hero = Any([3, 4, 4, 5, 5, 9]), slot = random.Next(-1, 4), kind = random.Next(1, 3);
        bool isWorn = random.Next(3) > 0, flag = random.Next(2) == 0;
        int wearer = isWorn ? hero : 0;
        long gear = isWorn ? 0 : Piece(Gear), briefcase = isWorn ? 0 : Piece(Briefcase), manual = isWorn ? 0 : Piece(Manual);
        var (keepsakes, briefcases) = (Some(Keepsake, random.Next(3)), Some(Briefcase, random.Next(2)));
        var (manuals, mounts) = (Some(Manual, 3), Mounts(kind));
        long[] mountIds = Array.ConvertAll(mounts, static id => (long)-id);
        var stones = new simple_storage_item { Itemid = Any([BigStone, BigStone, BigStone, Coins]), Num = random.Next(-1, 12) };
        return Any<Wish>(
        [
            new(GAME.G_CMStorageEquipWaiterItem, new cm_storage_equip_waiter_item { WaiterObjId = hero, ItemObjId = { Some(Gear, kind) } }),
            new(GAME.G_CMStorageUnEquipWaiterItem, new cm_storage_unEquip_waiter_item { WaiterObjId = hero, Pos = random.Next(-1, 12) }),
            new(GAME.G_CMStorageLockWaiterEquip,
                new cm_storage_lock_waiter_equip { ItemObjId = gear, WaiterObjId = wearer, WaiterEquipPos = slot, IsLock = flag }),
            new(GAME.G_CMStorageUpgradeWaiterEquip,
                new cm_storage_upgrade_waiter_equip { ItemObjId = gear, WaiterObjId = wearer, WaiterEquipPos = slot, Items = { stones } }),
            new(GAME.G_CMStorageResetWaiterEquip,
                new cm_storage_reset_waiter_equip { ItemObjId = gear, WaiterObjId = wearer, WaiterEquipPos = slot }),
            new(GAME.G_CMStorageConfirmWaiterEquip, new cm_storage_confirm_waiter_equip
            {
                ItemObjId = flag ? pieces.Find(static p => p.Gear?.Offered != null)?.Id ?? 0 : gear, WaiterObjId = wearer, IsConfirm = isWorn,
            }),
            new(GAME.G_CMStorageLockResetSkillWaiterEquip, new cm_storage_set_reset_lock_skill_waiter_equip
            {
                ItemObjId = gear, WaiterObjId = wearer, WaiterEquipPos = slot, IsLockSkill = flag,
            }),
            new(GAME.G_CMWaiterEquipObject, new cm_waiter_equip_obj { WaiterObjId = hero, ObjectId = Piece(Keepsake) }),
            new(GAME.G_CMWaiterUnEquipObject, new cm_waiter_unequip_obj { WaiterObjId = hero }),
            new(GAME.G_CMWaiterPackEquipUpLevel, new cm_waiter_pack_equip_up_level
            {
                ObjectId = isWorn ? Piece(Keepsake) : keepsakes.FirstOrDefault(), ObjectIds = { keepsakes },
            }, keepsakes),
            new(GAME.G_CMWaiterEquipUpLevel, new cm_waiter_equip_up_level { WaiterObjId = hero, ObjectIds = { keepsakes } }, keepsakes),
            new(GAME.G_CMSkillFolderWaiterEquipFolder,
                new cm_skill_folder_waiter_equip_folder { FromObjId = isWorn ? Piece(Briefcase) : 0, ToWaiterId = hero }),
            new(GAME.G_CMSkillFolderUpLevel,
                new cm_skill_folder_up_level { ObjId = briefcase, WaiterObjId = wearer, CostObjectIds = { briefcases } }, briefcases),
            new(GAME.G_CMSkillFolderResetWaiter, new cm_skill_folder_reset_waiter
            {
                ObjId = briefcase, WaiterObjId = wearer, Opr = random.Next(3), WaiterId = player.Hero(hero)?.Template ?? 0,
            }),
            new(GAME.G_CMSkillFolderEquipSkill, new cm_skill_folder_equip_skill
            {
                ObjId = briefcase, WaiterObjId = wearer, Pos = random.Next(-1, 3), EquipObjId = random.Next(4) > 0 ? Piece(Manual) : 0,
            }),
            new(GAME.G_CMSkillFolderResetSkill, new cm_skill_folder_reset_skill { ObjId = manual, WaiterObjId = wearer }),
            new(GAME.G_CMSkillFolderAffirm, new cm_skill_folder_affirm { ObjId = manual, WaiterObjId = wearer, IsAffirm = flag }),
            new(GAME.G_CMSkillFolderCombinSkill, new cm_skill_folder_combin_skill { ObjectIds = { manuals } }, manuals, Makes: 1),
            new(GAME.G_CMWaiterEquipRide, new cm_waiter_equip_ride { ObjId = hero, RideId = Mount() }),
            new(GAME.G_CMWaiterUnEquipRide, new cm_waiter_unEquip_ride { ObjId = hero }),
            new(GAME.G_CMRideUpLevel, new cm_ride_up_level { Id = Mount() }),
            new(GAME.G_CMRideRefit, new cm_ride_refit { Id = Mount(), Pos = random.Next(6) }),
            new(GAME.G_CMRideReset, new cm_ride_reset { RideId = Mount() }),
            new(GAME.G_CMRideResolve, new cm_ride_resolve { Ids = { mounts } }, mountIds),
            new(GAME.G_CMRideCreate, new cm_ride_create { RideId = kind + 1, RideObjIds = { mounts } }, mountIds, Makes: 1),
            new(GAME.G_CMRideCreate, new cm_ride_create { RideId = kind }, Makes: 1),
            new(GAME.G_CMHofBindWaiter, new CMHofBindWaiter { Item = random.Next(LifeTreeRules.EndCooldown + 1), Index = slot, ObjId = hero }),
            new(GAME.G_CMHofSlotUnLock, new CMHofSlotUnLock { Item = random.Next(3) }),
        ]);
    }
}
