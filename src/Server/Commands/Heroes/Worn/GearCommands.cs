namespace Yunfan.Server;

/// <summary>Wearing, locking, strengthening and recasting gear.</summary>
static class GearCommands
{
    /// <summary>The piece that a request names: by its id in the bag, or with id 0 by hero and slot. The wearer is null in the bag.</summary>
    static (ItemState Piece, HeroState Wearer) NamedGear(this Player player, long itemId, int heroId, int slot)
    {
        if (itemId != 0) return (player.NamedPiece(itemId, Pieces.Gear), null);
        var hero = player.NamedHero(heroId);
        return (hero.Gear.GetValueOrDefault(slot) ?? throw player.Refuse("这个部位没有装备"), hero);
    }

    // ---- Wearing ----

    [Command(GAME.G_CMStorageEquipWaiterItem, Needs = TableOpenFuncEnum.zhuangbeicao)]
    static sm_storage_equip_waiter_item PutOn(Player player, cm_storage_equip_waiter_item request)
    {
        var hero = player.NamedHero(request.WaiterObjId);
        player.RequireLevel(hero, TableConfig.PersonEquip2022UnLockLevel);
        var pieces = player.NamedMaterials(request.ItemObjId, Pieces.Gear);
        if (pieces.DistinctBy(static piece => ItemRows.Slot(piece.Template)).Count() < pieces.Count) throw player.Refuse("一个部位只能穿戴一件装备");
        foreach (var piece in pieces)
        {
            int slot = ItemRows.Slot(piece.Template);
            hero.Gear[slot] = player.Swap(hero.Gear.GetValueOrDefault(slot), piece);
        }
        player.PushPower();
        return new() { WaiterObjId = hero.Id, PosEquipData = { pieces.Select(WornGear.ToWornMessage) } };
    }

    /// <summary>A slot below 0 stands for all six.</summary>
    [Command(GAME.G_CMStorageUnEquipWaiterItem)]
    static sm_storage_unEquip_waiter_item TakeOff(Player player, cm_storage_unEquip_waiter_item request)
    {
        var hero = player.NamedHero(request.WaiterObjId);
        if (request.Pos < 0) WornGear.TakeOffAll(player, hero);
        else if (hero.Gear.Remove(request.Pos, out var piece)) player.PutBack(piece);
        else throw player.Refuse("这个部位没有装备");
        player.PushPower();
        return new() { WaiterObjId = hero.Id, Pos = request.Pos };
    }

    [Command(GAME.G_CMStorageLockWaiterEquip)]
    static sm_storage_lock_waiter_equip SetLock(Player player, cm_storage_lock_waiter_equip request)
    {
        player.NamedGear(request.ItemObjId, request.WaiterObjId, request.WaiterEquipPos).Piece.Locked = request.IsLock;
        return new()
        {
            ItemObjId = request.ItemObjId, WaiterObjId = request.WaiterObjId, WaiterEquipPos = request.WaiterEquipPos, IsLock = request.IsLock,
        };
    }

    // ---- Strengthening ----

    [Command(GAME.G_CMStorageUpgradeWaiterEquip, Needs = TableOpenFuncEnum.zhuangbeicao)]
    static sm_storage_upgrade_waiter_equip Strengthen(Player player, cm_storage_upgrade_waiter_equip request)
    {
        var (piece, wearer) = player.NamedGear(request.ItemObjId, request.WaiterObjId, request.WaiterEquipPos);
        var rule = new Strengthening(piece.Template, piece.Level, piece.Exp);
        List<(int Item, long Count)> stones = [.. request.Items.Select(static stone => (stone.Itemid, (long)stone.Num))];
        if (rule.IsAtTop) throw player.Refuse("已满级");
        if (stones.Count == 0 || !stones.TrueForAll(static stone => stone.Count > 0 && Strengthening.Stones.Contains(stone.Item)))
            throw player.Refuse("未选择强化石");
        var outcome = rule.With(stones.Sum(static stone => stone.Count * Strengthening.ExpOf(stone.Item)));
        player.Pay(ItemList.Sum([.. stones, (MoneyItems.Gold, outcome.Cost)]));

        if (outcome.Level > piece.Level) player.Report(Fact.GearLevelsGained, 0, outcome.Level - piece.Level);
        (piece.Level, piece.Exp) = (outcome.Level, outcome.Exp);
        WornGear.Complete(piece.GearState().Current, piece, player.Realm.Random);
        player.Give(Strengthening.Stones[0], outcome.StonesBack);
        player.PushChanged(piece, wearer);
        var answer = new sm_storage_upgrade_waiter_equip
        {
            ItemObjId = request.ItemObjId, WaiterObjId = request.WaiterObjId, WaiterEquipPos = request.WaiterEquipPos,
            PosEquipData = piece.ToWornMessage(),
        };
        if (outcome.StonesBack > 0) answer.Items.Add(new simple_storage_item { Itemid = Strengthening.Stones[0], Num = (int)outcome.StonesBack });
        return answer;
    }

    // ---- Recasting ----

    [Command(GAME.G_CMStorageResetWaiterEquip, Needs = TableOpenFuncEnum.zhuangbeicao)]
    static sm_storage_reset_waiter_equip Recast(Player player, cm_storage_reset_waiter_equip request)
    {
        var (piece, _) = player.NamedGear(request.ItemObjId, request.WaiterObjId, request.WaiterEquipPos);
        if (GearRules.Row(piece.Template).OpenRecastLevel < 0) throw player.Refuse("该装备无法重铸");
        if (piece.Level < GearRules.RecastLevel) throw player.Refuse("装备达到9级开启重铸");
        player.Pay(GearRules.RecastCost(piece.Template, piece.Gear is { KeepsSkill: true }));

        var gear = piece.GearState();
        gear.Offered = new() { Skill = gear.KeepsSkill ? gear.Current.Skill : 0 };
        WornGear.Complete(gear.Offered, piece, player.Realm.Random);
        return new()
        {
            ItemObjId = request.ItemObjId, WaiterObjId = request.WaiterObjId, WaiterEquipPos = request.WaiterEquipPos,
            PosEquipData = piece.ToWornMessage(),
        };
    }

    /// <summary>Keeps the waiting result or drops it. Without one there is nothing to keep: saving would empty the piece.</summary>
    [Command(GAME.G_CMStorageConfirmWaiterEquip, Needs = TableOpenFuncEnum.zhuangbeicao)]
    static sm_storage_confirm_waiter_equip SettleRecast(Player player, cm_storage_confirm_waiter_equip request)
    {
        var (piece, wearer) = player.NamedGear(request.ItemObjId, request.WaiterObjId, request.WaiterEquipPos);
        if (piece.Gear is not { Offered: not null } gear) throw player.Refuse("没有可以保存的重铸结果");
        if (request.IsConfirm) gear.Current = gear.Offered;
        gear.Offered = null;
        player.PushChanged(piece, wearer);
        return new()
        {
            ItemObjId = request.ItemObjId, WaiterObjId = request.WaiterObjId, WaiterEquipPos = request.WaiterEquipPos,
            PosEquipData = piece.ToWornMessage(),
        };
    }

    [Command(GAME.G_CMStorageLockResetSkillWaiterEquip, Needs = TableOpenFuncEnum.zhuangbeicao)]
    static sm_storage_set_reset_lock_skill_waiter_equip SetSkillLock(Player player, cm_storage_set_reset_lock_skill_waiter_equip request)
    {
        var (piece, _) = player.NamedGear(request.ItemObjId, request.WaiterObjId, request.WaiterEquipPos);
        if (piece.Gear is not { Current.Skill: > 0 } gear) throw player.Refuse("该装备还没有技能");
        gear.KeepsSkill = request.IsLockSkill;
        return new()
        {
            ItemObjId = request.ItemObjId, WaiterObjId = request.WaiterObjId, WaiterEquipPos = request.WaiterEquipPos, IsLockSkill = gear.KeepsSkill,
        };
    }
}
