namespace Yunfan.Game;

/// <summary>A piece of gear and where it is: on a hero, or with a null wearer in the bag.</summary>
public record OwnedGear(ItemVo Item, PersonVo Wearer)
{
    public EquipVo2022 Data => Item.personEquipVo2022;
    public int Template => (int)Item.Config.id;
    public TablePersonEquip Row => Item.Config.GetEquipTab();
    public bool IsWorn => Wearer != null;

    // How requests name it. A mixed address would change another piece.
    public int HeroId => Wearer?.id ?? 0;
    public int Slot => IsWorn ? (int)Data.objectPos : 0;
    public long ItemId => IsWorn ? 0 : Item.id;

    /// <summary>From the arguments of a gear page: the item and, for worn gear, its wearer. Null when they name no gear.</summary>
    public static OwnedGear Of(object[] args) =>
        args.Arg<ItemVo>(0) is { personEquipVo2022: not null } item ? new(item, args.Arg<PersonVo>(1)) : null;

    /// <summary>The piece that an answer names; null when the client doesn't hold it.</summary>
    public static OwnedGear Find(int heroId, int slot, long itemId)
    {
        var wearer = itemId == 0 ? PersonModel.Instance.GetPerson(heroId) : null;
        var item = itemId == 0 ? wearer?.GetEquip2022ByEquipItemType((EquipItemType)slot) : BagConfig.Instance.GetItem(itemId);
        return item?.personEquipVo2022 == null ? null : new(item, wearer);
    }

    /// <summary>Every change of gear has two events: one with the wearer's id, one with the id of the item in the bag.</summary>
    public void Announce(EventId<int> whenWorn, EventId<long> whenInBag)
    {
        if (IsWorn) EventManager.TriggerEvent(whenWorn, HeroId);
        else EventManager.TriggerEvent(whenInBag, ItemId);
    }
}
