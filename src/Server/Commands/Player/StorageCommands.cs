namespace Yunfan.Server;

/// <summary>The bag: what it holds, and using, selling and taking apart of it.</summary>
static class StorageCommands
{
    const int Bag = 0;

    [Command(GAME.G_CMStorageGetItemList)]
    static sm_storage_get_items List(Player player, cm_storage_get_items request) =>
        request.Type == Bag ? new() { Type = Bag, Items = { player.State.Items.Select(i => i.ToMessage()) } } : null;

    static ItemState Find(Player player, long id) => player.State.Items.Find(i => i.Id == id);

    // ---- Using ----

    [Command(GAME.G_CMStorageUseObject)]
    static sm_storage_use_object Use(Player player, cm_storage_use_object request)
    {
        var use = TableDataManager.GetById<TableItemUse>(request.UseConfigId, false);
        if (use is not { useUpNum: > 0 } || Find(player, request.ObjId) is not { } stack || stack.Template != use.itemId || request.Count < 1)
            throw player.Refuse("无法使用该道具");
        int minutes = IncomeCards.MinutesOf(request.UseConfigId);
        if (minutes > 0) return UseIncomeCard(player, stack, request.Count, minutes);
        if (stack.Template == ItemIds.LevelGift) return new() { Items = { Message(LevelGift.Open(player, stack)) } };
        var gains = Gains(use, request.Value).Select(g => (g.Item, Count: g.Count * request.Count)).ToList();
        if (gains.Count == 0) throw player.Refuse("无法使用该道具");
        if (!player.TryTake(use.itemId, (long)use.useUpNum * request.Count)) throw player.Refuse("道具数量不足");
        player.Give(gains);
        player.Report(Fact.ItemsUsed, use.itemId, request.Count);
        return new() { Items = { Message(gains) } };
    }

    /// <summary>Its answer names no items: the client tells the gain from its purse.</summary>
    static sm_storage_use_object UseIncomeCard(Player player, ItemState stack, int count, int minutes)
    {
        if (!player.TryTake(stack.Template, count)) throw player.Refuse("道具数量不足");
        player.Give(MONEY_TYPE.Coin, player.Income() * minutes * count);
        player.Report(Fact.ItemsUsed, stack.Template, count);
        return new();
    }

    /// <summary>What one use gives: the chosen one of a choice, or all that the row lists. Nothing for a choice that does not exist.</summary>
    static IEnumerable<(int Item, long Count)> Gains(TableItemUse use, int choice)
    {
        if (use.SelectSecIDs is not { Length: > 0 } choices) return ItemList.Parse(use.willGetItem);
        return (uint)choice < choices.Length && choice < use.ItemNumLis?.Length ? [(choices[choice], use.ItemNumLis[choice])] : [];
    }

    /// <summary>Shows what a box holds.</summary>
    [Command(GAME.G_CMStoragePreShowData)]
    static sm_storage_pre_show Preview(Player player, cm_storage_pre_show request)
    {
        if (Find(player, request.ObjectId) is not { } stack) return null;
        if (TableDataManager.GetAll<TableItemUse>().Find(u => u.itemId == stack.Template) is not { } use) return null;
        var gains = use.SelectSecIDs is { Length: > 0 } choices ? choices.SelectMany((_, i) => Gains(use, i)) : Gains(use, 0);
        return new() { ObjectId = request.ObjectId, Items = { Message(gains) } };
    }

    // ---- Selling and taking apart ----

    [Command(GAME.G_CMStorageSaleItem)]
    static sm_storage_sale_object Sell(Player player, cm_storage_sale_object request)
    {
        bool isSale = request.Type == cm_storage_sale_object.Types.SaleType.Sale;
        var parts = request.Object.Select(o => (Stack: Find(player, o.ObjId), o.Num)).ToList();
        bool isEachNamedOnce = parts.DistinctBy(p => p.Stack).Count() == parts.Count;
        bool isValid = parts.Count > 0 && isEachNamedOnce && parts.TrueForAll(p => MayGo(p.Stack, p.Num, isSale));
        if (request.Type == cm_storage_sale_object.Types.SaleType.None || !isValid) throw player.Refuse(isSale ? "无法出售所选道具" : "无法分解所选道具");
        var gains = parts.SelectMany(p => Returns(p.Stack.Template, isSale).Select(r => (r.Item, r.Count * p.Num))).ToList();
        foreach (var (stack, num) in parts) player.Take(stack, num);
        return new() { Type = request.Type, Rewards = { Give(player, gains) } };
    }

    static bool MayGo(ItemState stack, int count, bool isSale) =>
        stack is { Locked: false } && count >= 1 && count <= stack.Count && !ItemRows.IsGear(stack.Template) && Returns(stack.Template, isSale).Any();

    static IEnumerable<(int Item, long Count)> Returns(int template, bool isSale) =>
        ItemRows.Find(template) is { } row ? ItemList.Parse(isSale ? row.sellGetItem : row.resolveGetItem) : [];

    /// <summary>Gear goes piece by piece. The coins that strengthened it come back, and some of its whetstones.</summary>
    [Command(GAME.G_CMStorageResolveWaiterEquip)]
    static sm_storage_resolve_waiter_equip ResolveGear(Player player, cm_storage_resolve_waiter_equip request)
    {
        var pieces = request.ItemObjIds.Distinct().Select(id => Find(player, id)).ToList();
        if (pieces.Count == 0 || pieces.Exists(p => p is not { Locked: false } || !ItemRows.IsGear(p.Template)))
            throw player.Refuse("无法分解所选装备");
        foreach (var piece in pieces) player.Take(piece, piece.Count);
        var gains = pieces.SelectMany(p => Returns(p.Template, isSale: false).Concat(GearReturn.Of(p.Template, p.Level, p.Exp)));
        return new() { ItemObjId = { request.ItemObjIds }, Items = { Give(player, gains) } };
    }

    /// <summary>Hands over what has come together, and lists it by kind.</summary>
    static IEnumerable<simple_storage_item> Give(Player player, IEnumerable<(int Item, long Count)> gains)
    {
        var sums = ItemList.Sum(gains);
        player.Give(sums);
        return Message(sums);
    }

    static IEnumerable<simple_storage_item> Message(IEnumerable<(int Item, long Count)> items) =>
        items.Select(i => new simple_storage_item { Itemid = i.Item, Num = int.CreateSaturating(i.Count) });
}
