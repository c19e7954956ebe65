namespace Yunfan.Server;

/// <summary>Wearing and advancing keepsakes.</summary>
static class KeepsakeCommands
{
    public static int PowerOf(ItemState keepsake)
    {
        var (attack, hp) = KeepsakeRules.Values(keepsake.Row(), keepsake.Level);
        return ItemPower.Of(attack, hp);
    }

    static waiter_equip_info Record(ItemState keepsake) =>
        keepsake == null ? null : new() { ItemId = keepsake.Template, Level = keepsake.Level, Exp = keepsake.Exp, Power = PowerOf(keepsake) };

    [HeroRecord]
    static void Tell(Player player, HeroState hero, WaiterData record) => record.EquipInfo = Record(hero.Keepsake);

    [HeroUndress]
    static void GiveBack(Player player, HeroState hero) => hero.Keepsake = player.Swap(hero.Keepsake, null);

    [HeroBonus]
    static void AddToHero(Player player, HeroState hero, HeroProps props)
    {
        if (hero.Keepsake is not { } keepsake) return;
        var (attack, hp) = KeepsakeRules.Values(keepsake.Row(), keepsake.Level);
        props.Add(attack, hp);
        props.Add([KeepsakeRules.Effect(keepsake.Template, keepsake.Level, isExclusive: keepsake.Row().heroId == hero.Template)]);
    }

    [Command(GAME.G_CMWaiterEquipObject, Needs = TableOpenFuncEnum.PersonKeepsake)]
    static sm_waiter_equip_obj PutOn(Player player, cm_waiter_equip_obj request)
    {
        var hero = player.NamedHero(request.WaiterObjId);
        player.RequireLevel(hero, TableOpenFuncEnum.PersonKeepsake);
        hero.Keepsake = player.Swap(hero.Keepsake, player.NamedPiece(request.ObjectId, Pieces.Keepsake));
        player.Report(Fact.KeepsakesWorn);
        player.PushPower();
        return new() { WaiterObjId = hero.Id, EquipInfo = Record(hero.Keepsake) };
    }

    [Command(GAME.G_CMWaiterUnEquipObject)]
    static sm_waiter_unequip_obj TakeOff(Player player, cm_waiter_unequip_obj request)
    {
        var hero = HeroWithKeepsake(player, request.WaiterObjId);
        GiveBack(player, hero);
        player.PushPower();
        return new() { WaiterObjId = hero.Id };
    }

    [Command(GAME.G_CMWaiterPackEquipUpLevel, Needs = TableOpenFuncEnum.PersonKeepsake)]
    static sm_waiter_pack_equip_up_level AdvanceInBag(Player player, cm_waiter_pack_equip_up_level request)
    {
        var keepsake = player.NamedPiece(request.ObjectId, Pieces.Keepsake);
        Advance(player, keepsake, null, request.ObjectIds);
        return new() { ObjectId = keepsake.Id, Level = keepsake.Level, Exp = keepsake.Exp };
    }

    [Command(GAME.G_CMWaiterEquipUpLevel, Needs = TableOpenFuncEnum.PersonKeepsake)]
    static sm_waiter_equip_up_level AdvanceOnHero(Player player, cm_waiter_equip_up_level request)
    {
        var hero = HeroWithKeepsake(player, request.WaiterObjId);
        Advance(player, hero.Keepsake, hero, request.ObjectIds);
        return new() { WaiterObjId = hero.Id, EquipInfo = Record(hero.Keepsake) };
    }

    static void Advance(Player player, ItemState keepsake, HeroState wearer, IReadOnlyCollection<long> materials)
    {
        player.Advance(keepsake, player.NamedMaterials(materials, Pieces.Keepsake, keepsake), Advancement.OfKeepsakes);
        player.PushChanged(keepsake, wearer);
    }

    static HeroState HeroWithKeepsake(Player player, int id) =>
        player.NamedHero(id) is { Keepsake: not null } hero ? hero : throw player.Refuse("该勇士没有佩戴信物");
}
