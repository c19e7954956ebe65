namespace Yunfan.Game;

// Requests and answers about gear. Worn gear is named by hero and slot with item id 0, gear in the bag by its item id alone.
public partial class PersonSystem
{
    void HandleGear()
    {
        Handle<sm_storage_equip_waiter_item>(GAME.G_SMStorageEquipWaiterItem, OnGearPutOn, "勇士装备装备");
        Handle<sm_storage_unEquip_waiter_item>(GAME.G_SMStorageUnEquipWaiterItem, OnGearTakenOff, "勇士卸载装备");
        Handle<sm_storage_lock_waiter_equip>(GAME.G_SMStorageLockWaiterEquip, OnGearLocked, "勇士锁定装备");
        Handle<sm_storage_upgrade_waiter_equip>(GAME.G_SMStorageUpgradeWaiterEquip, OnGearStrengthened, "勇士装备升级");
        Handle<sm_storage_set_reset_lock_skill_waiter_equip>(GAME.G_SMStorageLockResetSkillWaiterEquip, OnGearSkillLocked, "锁定勇士装备的重铸技能");
        Handle<sm_storage_reset_waiter_equip>(GAME.G_SMStorageResetWaiterEquip, OnGearRecast, "勇士装备重铸");
        Handle<sm_storage_confirm_waiter_equip>(GAME.G_SMStorageConfirmWaiterEquip, OnRecastSaved, "勇士装备确认重铸");
    }

    // ---- Requests. Those that can change the power note it first, for the tip that follows the answer. ----

    public void SendAddEquip2022(int heroObjId, long itemObjId) => SendAddEquip2022(heroObjId, [itemObjId]);

    public void SendAddEquip2022(int heroObjId, IEnumerable<long> itemObjIds)
    {
        NotePower();
        Send(GAME.G_CMStorageEquipWaiterItem, new cm_storage_equip_waiter_item { WaiterObjId = heroObjId, ItemObjId = { itemObjIds } });
        GuideManager.Instance.SaveEventTriggerGuide(GuideGear);
    }

    /// <summary>Slot -1 takes off all six.</summary>
    public void SendRemoveEquip2022(int heroObjId, int pos)
    {
        NotePower();
        Send(GAME.G_CMStorageUnEquipWaiterItem, new cm_storage_unEquip_waiter_item { WaiterObjId = heroObjId, Pos = pos });
    }

    public void SendLockEquip2022(int heroObjId, int slot, bool isLock, long itemObjId) => Send(GAME.G_CMStorageLockWaiterEquip,
        new cm_storage_lock_waiter_equip { WaiterObjId = heroObjId, WaiterEquipPos = slot, ItemObjId = itemObjId, IsLock = isLock });

    public void SendEquipUpLevel2022(int heroObjId, int slot, long itemObjId, IEnumerable<ItemInfo> stones)
    {
        NotePower();
        var request = new cm_storage_upgrade_waiter_equip { WaiterObjId = heroObjId, WaiterEquipPos = slot, ItemObjId = itemObjId };
        request.Items.AddRange(stones.Select(static stone => new simple_storage_item { Itemid = stone.id, Num = (int)stone.num }));
        Send(GAME.G_CMStorageUpgradeWaiterEquip, request);
    }

    public void SendLockEquipSkill2022(int heroObjId, int slot, bool isLock, long itemObjId) => Send(GAME.G_CMStorageLockResetSkillWaiterEquip,
        new cm_storage_set_reset_lock_skill_waiter_equip
        {
            WaiterObjId = heroObjId, WaiterEquipPos = slot, ItemObjId = itemObjId, IsLockSkill = isLock,
        });

    public void SendEquipRecast2022(int heroObjId, int slot, long itemObjId) => Send(GAME.G_CMStorageResetWaiterEquip,
        new cm_storage_reset_waiter_equip { WaiterObjId = heroObjId, WaiterEquipPos = slot, ItemObjId = itemObjId });

    public void SendConfirmEquipRecast2022(int heroObjId, int slot, bool isConfirm, long itemObjId)
    {
        NotePower();
        Send(GAME.G_CMStorageConfirmWaiterEquip,
            new cm_storage_confirm_waiter_equip { WaiterObjId = heroObjId, WaiterEquipPos = slot, ItemObjId = itemObjId, IsConfirm = isConfirm });
    }

    static void NotePower() => PersonModel.Instance.tempPower = PersonModel.Instance.GetTeamPower;

    /// <summary>Only the server knows what the gear gives.</summary>
    static void OnPowerOfGearChanged(PersonVo hero)
    {
        if (PersonModel.Instance.GetTeamPower != PersonModel.Instance.tempPower) PersonModel.Instance.ShowPowerChangeTips();
        Instance.SendRequestPersonAttribute(hero.id);
    }

    // ---- Answers ----

    static void OnGearPutOn(sm_storage_equip_waiter_item data)
    {
        if (PersonModel.Instance.GetPerson(data.WaiterObjId) is not { } hero || data.PosEquipData.Count == 0) return;
        foreach (var piece in data.PosEquipData) hero.AddEquip2022(piece);
        OnPowerOfGearChanged(hero);
        EventManager.TriggerEvent(EventName.EVENT_PERSON_ADDEQUIP2022, hero.id);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.PersonUI);
    }

    static void OnGearTakenOff(sm_storage_unEquip_waiter_item data)
    {
        if (PersonModel.Instance.GetPerson(data.WaiterObjId) is not { } hero) return;
        hero.RemoveEquip2022(data);
        OnPowerOfGearChanged(hero);
        EventManager.TriggerEvent(EventName.EVENT_PERSON_REMOVEEQUIP2022, hero.id);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.PersonUI);
    }

    static void OnGearLocked(sm_storage_lock_waiter_equip data)
    {
        if (OwnedGear.Find(data.WaiterObjId, data.WaiterEquipPos, data.ItemObjId) is not { } gear) return;
        gear.Data.isLock = data.IsLock;
        gear.Announce(EventName.EVENT_PERSON_LOCKEQUIP2022, EventName.EVENT_ITEM_LOCKEQUIP2022);
        TipsUIManager.Instance.Show(data.IsLock ? "该装备已锁定" : "该装备已解锁");
    }

    static void OnGearStrengthened(sm_storage_upgrade_waiter_equip data)
    {
        if (OwnedGear.Find(data.WaiterObjId, data.WaiterEquipPos, data.ItemObjId) is not { } gear) return;
        gear.Item.FullData(data.PosEquipData);
        if (gear.IsWorn)
        {
            var stonesBack = data.Items.ToItemInfos();
            TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(stonesBack);
            OnPowerOfGearChanged(gear.Wearer);
        }
        gear.Announce(EventName.EVENT_PERSON_UPLEVEL_EQUIP2022, EventName.EVENT_ITEM_EQUIP_UPLEVEL2022);
    }

    static void OnGearRecast(sm_storage_reset_waiter_equip data)
    {
        if (OwnedGear.Find(data.WaiterObjId, data.WaiterEquipPos, data.ItemObjId) is not { } gear) return;
        gear.Item.FullData(data.PosEquipData);
        AnnounceRecast(gear);
    }

    static void OnRecastSaved(sm_storage_confirm_waiter_equip data)
    {
        if (OwnedGear.Find(data.WaiterObjId, data.WaiterEquipPos, data.ItemObjId) is not { } gear) return;
        gear.Item.FullData(data.PosEquipData);
        if (gear.IsWorn) OnPowerOfGearChanged(gear.Wearer);
        AnnounceRecast(gear);
    }

    static void OnGearSkillLocked(sm_storage_set_reset_lock_skill_waiter_equip data)
    {
        if (OwnedGear.Find(data.WaiterObjId, data.WaiterEquipPos, data.ItemObjId) is not { } gear) return;
        gear.Data.isLockSkill = data.IsLockSkill;
        AnnounceRecast(gear);
        TipsUIManager.Instance.Show(data.IsLockSkill ? "锁定技能，技能不会被重铸" : "解锁技能，技能将会被重铸");
    }

    static void AnnounceRecast(OwnedGear gear) => gear.Announce(EventName.EVENT_PERSON_UPDATE_RECAST2022, EventName.EVENT_ITEM_UPDATE_RECAST2022);
}
