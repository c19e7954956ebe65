using static Yunfan.Game.GuideDefines.E_EventTriggerGuideId;

namespace Yunfan.Game;

// What the player owns. Lists are built when somebody asks for them, and dropped when a stack in them changes: whoever holds one keeps
// what he got.
public partial class BagConfig
{
    public enum LockState { DontCare = 0, Lock = 1, UnLock = 2 }

    const int EverySubKind = 1_000_000;

    readonly Dictionary<long, ItemVo> _itemDic = [];
    readonly Dictionary<int, List<ItemVo>> _itemCache = [], _bagTabItemListCache = [];
    readonly Dictionary<long, List<ItemVo>> _tempIdItemCache = [];

    /// <summary>What the last use of an item brought.</summary>
    public readonly List<ItemInfo> _useItems = [];
    /// <summary>An item is being used that pays sea coins: its answer names no items.</summary>
    public bool isAddMeiYuan;

    public override void OnReset()
    {
        _itemDic.Clear();
        _itemCache.Clear();
        _bagTabItemListCache.Clear();
        _tempIdItemCache.Clear();
        _useItems.Clear();
        equipSelectIndex = 0;
        isAddMeiYuan = _hasCropSeedCache = false;
        _cropSeedDirty = true;
        foreach (var type in Enum.GetValues<BagItemSellSiftUI.E_BagSiftType>()) ClearSift(type);
    }

    // ---- Changes ----

    /// <summary>Takes a stack as the server has it now. True when one came or went, false when it only changed.</summary>
    public bool UpdateItem(storage_object data)
    {
        if (!_configDic.TryGetValue(data.ObjectTemid, out var config))
        {
            ZOLogger.LogError(E_ZOLogType.Bag, "道具表中未找到id为{0}的道具", data.ObjectTemid);
            return false;
        }
        _itemDic.TryGetValue(data.ObjectId, out var stack);
        var before = stack?.Config;
        if (data.ObjectNum < 1)
        {
            _itemDic.Remove(data.ObjectId);
            if (stack != null) stack.num = 0;      // whoever still shows it sees that it is gone
        }
        else
        {
            if (stack == null || GetItemType(config) != stack.GetType()) _itemDic[data.ObjectId] = stack = CreateItemVo(config);
            stack.FullData(data);
        }
        DropLists(config);
        if (before != null && before != config) DropLists(before);
        _cropSeedDirty = true;
        if (pBasicConfigVo.pClientMoneyTypeListVo.GetFakeMoneyVo(data.ObjectTemid) is { } money)
            EventManager.TriggerEvent(
                EventName.EVENT_MONEY_UPDATE, new MoneyInfoVo { moneyType = money.pMoneyType, Count = GetItemNum(data.ObjectTemid) });
        if (config.type == TableItemTypeEnum.Car) GuideManager.Instance.TriggerEventTriggerGuide((int)Person_EquipCar);
        if (config.type == TableItemTypeEnum.PersonNewEquip) GuideManager.Instance.TriggerEventTriggerGuide((int)Person_Equip);
        return before == null || data.ObjectNum < 1;
    }

    static Type GetItemType(ItemConfigVo config) => config.type switch
    {
        TableItemTypeEnum.equip or TableItemTypeEnum.heroEquip => typeof(EquipVo),
        TableItemTypeEnum.Official => typeof(OfficialVo),
        TableItemTypeEnum.Manual => typeof(ManualVo),
        _ => typeof(ItemVo),
    };

    static ItemVo CreateItemVo(ItemConfigVo config) => (ItemVo)Activator.CreateInstance(GetItemType(config));

    void DropLists(ItemConfigVo config)
    {
        foreach (int type in config.tableData.bagTabTypeList ?? []) _bagTabItemListCache.Remove(GetBagTypeIndex(type));
        for (int locked = 0; locked <= (int)LockState.UnLock; locked++)
        {
            _itemCache.Remove(GetTypeSubTypeId(locked, (int)config.type, EverySubKind));
            _itemCache.Remove(GetTypeSubTypeId(locked, (int)config.type, config.subType));
        }
        _tempIdItemCache.Remove(config.id);
    }

    // ---- Stacks and counts ----

    public ItemVo GetItem(long objectId, bool tryGet = false)
    {
        if (_itemDic.TryGetValue(objectId, out var item)) return item;
        if (!tryGet) ZOLogger.LogError(E_ZOLogType.Bag, "未找到道具唯一ID {0} ", objectId);
        return null;
    }

    public int GetBagItemCount() => _itemDic.Count;

    /// <summary>How many of a template the player has; for the item of a currency that does not lie in the bag, how much of it.</summary>
    public long GetItemNum(long templateId)
    {
        long num = GetNumInBag(templateId);
        bool isMoney = num == 0 && templateId != MarketItemIds.Hearts && _configDic.GetValueOrDefault(templateId)?.type == TableItemTypeEnum.currency;
        return isMoney ? UserDataModel.Instance.GetMoneyCountByType((MONEY_TYPE)(_configDic[templateId].subType - FirstMoney)) : num;
    }

    /// <summary>Counts stacks only. Currencies that lie in the bag are counted by it, so it must not ask for currencies in turn.</summary>
    internal long GetNumInBag(long templateId)
    {
        if (templateId == MarketItemIds.Hearts) return FriendModel.Instance.Heart;
        long sum = 0;
        foreach (var item in GetItemList(templateId)) sum += item.num;
        return sum;
    }

    public long GetItemNumByType(int kind) => GetItemList(kind, LockState.DontCare).Sum(i => i.num);
    public long GetItemNumByType(int kind, int subKind) => GetItemList(kind, subKind, LockState.DontCare).Sum(i => i.num);

    // ---- Lists ----

    /// <summary>One number for a kind, one or every sub-kind of it, and what is locked. It wraps round for the highest kinds.</summary>
    public int GetTypeSubTypeId(int lockState, int kind, int subKind) => unchecked(kind * 100_000_000 + subKind * 10 + lockState);

    static bool Matches(ItemConfigVo config, int kind, int subKind) =>
        config != null && (int)config.type == kind && (subKind == EverySubKind || config.subType == subKind);

    public List<ItemVo> GetItemList() => [.. _itemDic.Values];
    public List<ItemVo> GetItemList(int kind, LockState lockState) => GetItemList(kind, EverySubKind, lockState);

    public List<ItemVo> GetItemList(int kind, int subKind, LockState lockState)
    {
        int key = GetTypeSubTypeId((int)lockState, kind, subKind);
        if (!_itemCache.TryGetValue(key, out var list))
            _itemCache[key] = list = [.. _itemDic.Values.Where(i =>
                Matches(i.Config, kind, subKind) && (lockState == LockState.DontCare || i.bLock == (lockState == LockState.Lock)))];
        return list;
    }

    public List<ItemVo> GetItemList(long templateId)
    {
        if (!_tempIdItemCache.TryGetValue(templateId, out var list))
            _tempIdItemCache[templateId] = list = [.. _itemDic.Values.Where(i => i.config?.id == templateId)];
        return list;
    }

    /// <summary>The stacks on a tab of the bag, in the bag's order.</summary>
    public List<ItemVo> GetBagItemListByIndex(int tabIndex)
    {
        if (!_bagTabItemListCache.TryGetValue(tabIndex, out var list))
            _bagTabItemListCache[tabIndex] = list = [.. _itemDic.Values.Where(i => IsOnTab(i.Config, tabIndex)).OrderBy(BagOrder)];
        return list;
    }

    bool IsOnTab(ItemConfigVo config, int tabIndex)
    {
        foreach (int type in config?.tableData.bagTabTypeList ?? [])
            if (_bagTypeIndexDic[type] == tabIndex) return true;
        return false;
    }

    /// <summary>Keepsakes lead, by level and then by power; then what is of a higher kind, of a better rank, and more of it.</summary>
    static (int, int, int, int, int, int, long, long, long) BagOrder(ItemVo item)
    {
        var config = item.Config;
        int group = config.type switch { TableItemTypeEnum.heroEquip => 0, TableItemTypeEnum.equip => 1, _ => 2 };
        int level = (item as EquipVo)?.level ?? 0;
        return (group, -level, -item.CombatPower(), -(int)config.type, -item.rank, -config.subType, -item.num, config.id, item.id);
    }

    /// <summary>Every single piece of a kind by itself.</summary>
    public List<PersonStarItemVo> GetItemListNumByType(int kind, int subKind) =>
    [
        .. from item in GetItemList(kind, subKind, LockState.DontCare)
           let row = item.Config.tableData
           from i in Enumerable.Range(0, (int)item.num)
           select new PersonStarItemVo { index = i, itemId = row.id, star = row.starNum, rank = row.rank },
    ];
}
