namespace Yunfan.Game;

/// <summary>Asks the server to put keepsakes on, take them off and advance them, and takes its answers.</summary>
public class EquipSystem : Proxy<EquipSystem>
{
    /// <summary>The keepsake's level before the last advance: the answer's event tells whether it rose.</summary>
    public int oldEquipLevel;

    static PersonModel Heroes => PersonModel.Instance;

    public override void OnInit()
    {
        Handle<sm_waiter_equip_obj>(GAME.G_SMWaiterEquipObject, OnPutOn, "请求装备信物 ");
        Handle<sm_waiter_unequip_obj>(GAME.G_SMWaiterUnEquipObject, OnTakenOff, "请求卸载信物 ");
        Handle<sm_waiter_pack_equip_up_level>(GAME.G_SMWaiterPackEquipUpLevel, OnAdvancedInBag, "请求背包内的信物升级");
        Handle<sm_waiter_equip_up_level>(GAME.G_SMWaiterEquipUpLevel, OnAdvancedOnHero, "请求勇士的信物升级");
    }

    public override void OnReset() => oldEquipLevel = 0;

    // ---- Requests ----

    public void SendEquip(int heroObjId, long objectId) =>
        Send(GAME.G_CMWaiterEquipObject, new cm_waiter_equip_obj { WaiterObjId = heroObjId, ObjectId = objectId });

    public void SendUnEquip(int heroObjId) => Send(GAME.G_CMWaiterUnEquipObject, new cm_waiter_unequip_obj { WaiterObjId = heroObjId });

    public void SendBagEquipLevelUp(long objectId, IEnumerable<long> materials) =>
        Send(GAME.G_CMWaiterPackEquipUpLevel, new cm_waiter_pack_equip_up_level { ObjectId = objectId, ObjectIds = { materials } });

    public void SendPersonEquipLevelUp(int heroObjId, IEnumerable<long> materials) =>
        Send(GAME.G_CMWaiterEquipUpLevel, new cm_waiter_equip_up_level { WaiterObjId = heroObjId, ObjectIds = { materials } });

    // ---- Answers ----

    static void OnPutOn(sm_waiter_equip_obj data)
    {
        Wear(data.WaiterObjId, data.EquipInfo);
        EventManager.TriggerEvent(EventName.EVENT_EQUIP_CALLBACK);
    }

    static void OnTakenOff(sm_waiter_unequip_obj data)
    {
        Wear(data.WaiterObjId, null);
        EventManager.TriggerEvent(EventName.EVENT_UNEQUIP_CALLBACK);
    }

    /// <summary>The bag's push has refilled the keepsake already.</summary>
    void OnAdvancedInBag(sm_waiter_pack_equip_up_level data)
    {
        Heroes.ShowPowerChangeTips();
        EventManager.TriggerEvent(EventName.EVENT_BAGEQUIP_LEVELUP, data.ObjectId, oldEquipLevel < data.Level);
    }

    void OnAdvancedOnHero(sm_waiter_equip_up_level data)
    {
        Wear(data.WaiterObjId, data.EquipInfo);
        EventManager.TriggerEvent(EventName.EVENT_PERSONEQUIP_LEVELUP, (long)data.WaiterObjId, oldEquipLevel < data.EquipInfo?.Level);
    }

    static void Wear(int heroObjId, waiter_equip_info keepsake)
    {
        Heroes.GetPerson(heroObjId)?.SetEquip(keepsake);
        Heroes.ShowPowerChangeTips();
    }
}
