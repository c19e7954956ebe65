using SaleType = ProtocPacket.cm_storage_sale_object.Types.SaleType;

namespace Yunfan.Tests;

/// <summary>The server's rules for bag and looks, asked by somebody who speaks its language but not fairly.</summary>
public sealed class BagRulesTests : PlayTest
{
    const int Wood = 101018, Crate = 101059, MinuteCard = 101015, Choice = 101072, Helmet = 230002, Steel = 101035;

    T Ask<T>(WireClient client, Func<Player, T> question) => game.Server.Realm.Ask(realm => question(realm.Players[client.Me.CharId]));

    long Stack(WireClient client, int item) => Ask(client, player => player.State.Items.First(i => i.Template == item).Id);

    string Bag(WireClient client) => Ask(client, player =>
        string.Join(' ', player.State.Items.Select(i => $"{i.Template}x{i.Count}")) + " coins" + player.Money(MONEY_TYPE.Coin));

    static string Describe(IEnumerable<simple_storage_item> rewards) => string.Join(' ', rewards.Select(i => $"{i.Itemid}x{i.Num}"));

    /// <summary>Uses some of a stack; says what came of it.</summary>
    async Task<string> Use(WireClient client, int use, int item, int count, int choice = -1)
    {
        var request = new cm_storage_use_object { UseConfigId = use, ObjId = Stack(client, item), Count = count, Value = choice };
        return Describe((await client.Ask<sm_storage_use_object>(GAME.G_CMStorageUseObject, request)).Items);
    }

    async Task<WireClient> Enter(params (int Item, int Count)[] items)
    {
        var client = await WireClient.Enter(game.Server, "anna");
        Ask(client, player =>
        {
            player.State.Items.Clear();
            player.State.Money.Clear();
            foreach (var (item, count) in items) player.Give(item, count);
            return true;
        });
        return client;
    }

    [Fact]
    public async Task Nothing_is_used_sold_or_taken_apart_that_is_not_there()
    {
        await using var client = await Enter((Wood, 10), (Crate, 5), (Choice, 1), (Helmet, 1));
        var before = Bag(client);
        (long wood, long crate, long choice, long helmet) = (Stack(client, Wood), Stack(client, Crate), Stack(client, Choice), Stack(client, Helmet));
        foreach (var (use, id, count, value) in new (int, long, int, int)[]
        {
            (3, crate, 0, -1), (3, crate, -1, -1), (3, crate, 6, -1), (3, crate, int.MinValue, 0),
            (4, crate, 1, -1), (3, wood, 1, -1), (3, 999, 1, -1), (0, crate, 1, -1),
            (21, choice, 1, -1), (21, choice, 1, 5), (21, choice, int.MaxValue, 0),
        }) await client.Send(GAME.G_CMStorageUseObject, new cm_storage_use_object { UseConfigId = use, ObjId = id, Count = count, Value = value });
        (long, int)[][] sales =
            [[], [(wood, 0)], [(wood, -3)], [(wood, 11)], [(wood, 1), (wood, 1)], [(wood, 1), (999, 1)], [(helmet, 1)], [(crate, 1)]];
        foreach (var type in new[] { SaleType.None, SaleType.Sale, SaleType.Resolve })
            foreach (var parts in sales)
                await client.Send(GAME.G_CMStorageSaleItem, new cm_storage_sale_object
                {
                    Type = type, Object = { parts.Select(p => new cm_storage_sale_object.Types.Object { ObjId = p.Item1, Num = p.Item2 }) },
                });
        foreach (var ids in new long[][] { [], [wood], [helmet, 999] })
            await client.Send(GAME.G_CMStorageResolveWaiterEquip, new cm_storage_resolve_waiter_equip { ItemObjIds = { ids } });
        await client.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
        Assert.Equal(before, Bag(client));
        Assert.DoesNotContain(client.Received, m =>
            (GAME)m.Cmd is GAME.G_SMStorageUseObject or GAME.G_SMStorageSaleItem or GAME.G_SMStorageResolveWaiterEquip);
    }

    [Fact]
    public async Task Things_turn_into_what_their_rows_promise()
    {
        await using var client = await Enter((Wood, 10), (Crate, 5), (Choice, 2), (MinuteCard, 3), (Helmet, 1));
        Assert.Equal("101018x100 101019x100", await Use(client, 3, Crate, 2));
        Assert.Equal("101035x2000", await Use(client, 21, Choice, 2, choice: 0));
        // An income card names nothing: its coins are on their way before the answer.
        client.Received.Clear();
        Assert.Equal("", await Use(client, 64, MinuteCard, 3));
        GAME[] inOrder = [GAME.G_SMPlayerUpdataMoney, GAME.G_SMStorageUpdateItemList, GAME.G_SMStorageUseObject];
        Assert.Equal(inOrder, client.Received.Select(m => (GAME)m.Cmd));
        var steel = new cm_storage_sale_object.Types.Object { ObjId = Stack(client, Steel), Num = 3 };
        var sold = await client.Ask<sm_storage_sale_object>(GAME.G_CMStorageSaleItem,
            new cm_storage_sale_object { Type = SaleType.Sale, Object = { steel } });
        Assert.Equal("101x600", Describe(sold.Rewards));
        Ask(client, player => player.State.Items.Find(i => i.Template == Helmet).Exp = 250);
        var apart = await client.Ask<sm_storage_resolve_waiter_equip>(GAME.G_CMStorageResolveWaiterEquip,
            new cm_storage_resolve_waiter_equip { ItemObjIds = { Stack(client, Helmet) } });
        Assert.Equal("102101x5 139x10 103x2500", Describe(apart.Items));
        Assert.Equal("101018x110 101059x3 101019x100 101035x1997 102101x5 coins780", Bag(client));
    }

    [Fact]
    public async Task Looks_are_paid_for_once_and_worn_by_their_owners()
    {
        const int Stone = 101025, Flower = 2;
        await using var client = await Enter((Stone, 7));
        async Task<bool> IsAnswered(GAME command, Google.Protobuf.IMessage request)
        {
            client.Received.Clear();
            await client.Send(command, request);
            await client.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
            return client.Received.Exists(m => m.Cmd == (int)command + 1);
        }
        var wear = new cm_fashion_select { FashionType = E_FASHION.TypeCity, FashionId = Flower };
        var buy = new cm_fashion_active { FashionType = E_FASHION.TypeCity, FashionId = Flower };
        Assert.False(await IsAnswered(GAME.G_CMFashionSelect, wear));
        Assert.True(await IsAnswered(GAME.G_CMFashionActive, buy));
        Assert.False(await IsAnswered(GAME.G_CMFashionActive, buy));
        Assert.False(await IsAnswered(GAME.G_CMFashionActive, new cm_fashion_active { FashionType = (E_FASHION)77, FashionId = Flower }));
        Assert.Equal(Flower, (await client.Ask<sm_fashion_select>(GAME.G_CMFashionSelect, wear)).FashionId);
        Assert.Equal("101025x2 coins0", Bag(client));
    }
}
