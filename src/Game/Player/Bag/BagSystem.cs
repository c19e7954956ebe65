namespace Yunfan.Game;

/// <summary>Keeps the bag as the server has it, and asks for items to be used, sold and taken apart.</summary>
public class BagSystem : Proxy<BagSystem>
{
    static readonly HashSet<int> _tempItemIDSet = [];

    static BagConfig Bag => BagConfig.Instance;
    static UserDataModel User => UserDataModel.Instance;

    public override void OnInit()
    {
        Handle<sm_storage_get_items>(GAME.G_SMStorageGetItemList, OnList, "请求背包返回");
        Handle<sm_storage_update_object>(GAME.G_SMStorageUpdateItem, OnStack, "同步道具数据");
        Handle<sm_storage_updata_object_list>(GAME.G_SMStorageUpdateItemList, OnStacks, "批量同步道具数据");
        Handle<sm_storage_use_object>(GAME.G_SMStorageUseObject, OnUsed, "玩家使用道具返回");
        Handle<sm_storage_pre_show>(GAME.G_SMStoragePreShowData, OnPreview, "预览道具数据");
        Handle<sm_storage_sale_object>(GAME.G_SMStorageSaleItem, msg => OnReturns(msg.Rewards, EventName.EVENT_ITEM_SELLANDRESOLVE), "出售分解道具");
        Handle<sm_storage_resolve_waiter_equip>(
            GAME.G_SMStorageResolveWaiterEquip, msg => OnReturns(msg.Items, EventName.EVENT_ITEM_ITEMRESOLVE), "分解勇士装备");
        listeners.On(EventName.EVENT_PLAYER_ONLINE_FINISH, RequestMainBag);
    }

    // Prices all over the game ask the bag, long before the player opens it.
    void RequestMainBag() => RequestBag((int)STORAGE.TypeMain);

    // ---- Requests. A count below 1 is never sent. ----

    public void RequestBag(int type) => Send(GAME.G_CMStorageGetItemList, new cm_storage_get_items { Type = type });

    /// <summary>Uses an item so many times, in the way that a row of the table of uses describes; value is the chosen option.</summary>
    public void SendMerge(int configId, long objId, int count, int value)
    {
        if (count < 1) return;
        if (IncomeCards.MinutesOf(configId) > 0) (Bag.isAddMeiYuan, User.OldMeiYuan) = (true, User.Coin);
        Send(GAME.G_CMStorageUseObject, new cm_storage_use_object { UseConfigId = configId, ObjId = objId, Count = count, Value = value });
    }

    /// <summary>Asks what a box holds.</summary>
    public void SendBoxChange(long objId) => Send(GAME.G_CMStoragePreShowData, new cm_storage_pre_show { ObjectId = objId });

    public void SendSellResolve(cm_storage_sale_object.Types.SaleType saleType, IEnumerable<ChosenStack> stacks)
    {
        var message = new cm_storage_sale_object { Type = saleType };
        message.Object.AddRange(stacks.Where(s => s.Num > 0).Select(s => new cm_storage_sale_object.Types.Object { ObjId = s.Id, Num = s.Num }));
        if (message.Object.Count > 0) Send(GAME.G_CMStorageSaleItem, message);
    }

    /// <summary>Takes hero gear apart, piece by piece.</summary>
    public void SendEquipResolve(IEnumerable<ChosenStack> stacks)
    {
        var message = new cm_storage_resolve_waiter_equip();
        message.ItemObjIds.AddRange(stacks.Where(s => s.Num > 0).Select(s => s.Id));
        if (message.ItemObjIds.Count > 0) Send(GAME.G_CMStorageResolveWaiterEquip, message);
    }

    // ---- The bag changes ----

    static void OnList(sm_storage_get_items msg)
    {
        if (msg.Type == (int)STORAGE.TypeMain) EventManager.TriggerEvent(EventName.EVENT_CHARACTER_BAG, Take(msg.Items));
        UpdateRides();
    }

    static void OnStack(sm_storage_update_object msg)
    {
        if (msg.Type == (int)STORAGE.TypeMain)
        {
            EventManager.TriggerEvent(EventName.EVENT_CHARACTER_BAG, Take([msg.Item]));
            EventManager.TriggerEvent(EventName.EVENT_BAG_ITEM_UPDATE, _tempItemIDSet);
        }
        UpdateRides();
    }

    static void OnStacks(sm_storage_updata_object_list msg)
    {
        bool changed = Take(msg.Items);
        EventManager.TriggerEvent(EventName.EVENT_BAG_ITEM_UPDATE, _tempItemIDSet);
        EventManager.TriggerEvent(EventName.EVENT_CHARACTER_BAG, changed);
        UpdateRides();
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.MarketUI);
    }

    /// <summary>True when a stack came or went.</summary>
    static bool Take(IEnumerable<storage_object> stacks)
    {
        bool changed = false;
        _tempItemIDSet.Clear();
        foreach (var stack in stacks)
        {
            _tempItemIDSet.Add(stack.ObjectTemid);
            changed |= Bag.UpdateItem(stack);
        }
        if (_tempItemIDSet.Overlaps([IncomeCards.MinuteCard, IncomeCards.HourCard])) EventManager.TriggerEvent(EventName.EVENT_USE_MINUTEORHOUR_CARD);
        if (_tempItemIDSet.Contains(ItemIds.Steel)) LCCityVo.UpdateBuildingFunctionData();
        return changed;
    }

    static void UpdateRides()
    {
        RideConfig.Instance.ClearRedPointCache();
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.RideUI);
    }

    // ---- Results ----

    static void OnUsed(sm_storage_use_object msg)
    {
        var items = msg.Items.ToItemInfos();
        if (msg.TemplateId > 0) TipsUIManager.Instance.ShowAwardPageUI(items);
        else
        {
            Bag._useItems.Clear();
            Bag._useItems.AddRange(items);
            if (items.Count > 0) TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(items);
            else TipsUIManager.Instance.Show(Bag.isAddMeiYuan ? $"海洋币+{User.Coin - User.OldMeiYuan}" : "使用成功");
        }
        Bag.isAddMeiYuan = false;
        EventManager.TriggerEvent(EventName.EVENT_ITEM_USE, true);
        UpdateRides();
    }

    static void OnPreview(sm_storage_pre_show msg) => EventManager.TriggerEvent(EventName.EVENT_ITEM_BOXPREVIEW, msg.Items.ToItemInfos());

    static void OnReturns(IEnumerable<simple_storage_item> returns, EventId done)
    {
        TipsUIManager.Instance.ShowAwardPageUI(returns.ToItemInfos());
        EventManager.TriggerEvent(done);
    }
}

/// <summary>So many of a stack, to be sold or taken apart.</summary>
public readonly record struct ChosenStack(long Id, int Num);
