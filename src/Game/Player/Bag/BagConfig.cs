namespace Yunfan.Game;

/// <summary>
/// Everything about items: the catalogue, what the player owns, how it is listed, and what waits to be used. Records and lists are
/// shared: callers read them and leave them as they are.
/// </summary>
public partial class BagConfig : Proxy<BagConfig>
{
    const int FirstMoney = 7000, LastMoney = 7032, StandIn = 1;

    /// <summary>Kinds whose sub-kinds are fixed, with the first and the last of them.</summary>
    static readonly Dictionary<TableItemTypeEnum, (int First, int Last)> subKinds = new()
    {
        [TableItemTypeEnum.equip] = (0, 5), [TableItemTypeEnum.consumable] = (3001, 3004), [TableItemTypeEnum.currency] = (FirstMoney, LastMoney),
        [TableItemTypeEnum.hero] = (13001, 13001), [TableItemTypeEnum.stone] = (14000, 14004), [TableItemTypeEnum.physique] = (15001, 15009),
    };

    static readonly string[] slotNames = ["帽子", "裤子", "首饰", "衣服", "鞋子", "配件"];

    readonly Dictionary<long, ItemConfigVo> _configDic = [];
    /// <summary>The item that stands for each currency, by sub-kind.</summary>
    readonly Dictionary<int, ItemConfigVo> _moneySubTypeItemConfigCacheDic = [];
    readonly Dictionary<int, int> _bagTypeIndexDic = [];
    readonly Dictionary<int, List<ItemConfigVo>> _itemConfigCache = [];

    /// <summary>How many stacks the bag is said to hold.</summary>
    public int BAGMAXCOUNT = ItemIds.BagPlaces;
    public BagBasicConfigVo pBasicConfigVo { get; } = new();
    public List<TableItemUse> itemUseList { get; private set; } = [];

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_BAG_BASIC_CONFIG, pBasicConfigVo);
        ReadCatalogue(TableDataManager.GetAll<TableItems>() ?? []);
        itemUseList = TableDataManager.GetAll<TableItemUse>() ?? [];
        foreach (var row in itemUseList)
        {
            if (!_configDic.TryGetValue(row.itemId, out var item)) continue;
            var use = new ItemUseVo();
            use.FullData(row);
            item.SetItemUseVo(use);
        }
    }

    void ReadCatalogue(List<TableItems> rows)
    {
        _configDic.Clear();
        _moneySubTypeItemConfigCacheDic.Clear();
        _bagTypeIndexDic.Clear();
        foreach (var row in rows)
        {
            var item = new ItemConfigVo();
            item.FullData(row);
            if (_configDic.ContainsKey(item.id)) ZOLogger.LogError(E_ZOLogType.Bag, "配置错误， ID {0} 重复", item.id);
            _configDic[item.id] = item;
            bool isRight = !subKinds.TryGetValue(item.type, out var range) || item.subType >= range.First && item.subType <= range.Last;
            if (!isRight) ZOLogger.LogError(E_ZOLogType.Bag, "道具ID {0} 配置错误，子类型不正确", item.id);
            if (item.type == TableItemTypeEnum.currency) AddMoney(item, isRight);
        }
        foreach (int type in rows.SelectMany(r => r.bagTabTypeList ?? []).Distinct().Order()) _bagTypeIndexDic.Add(type, _bagTypeIndexDic.Count);
    }

    void AddMoney(ItemConfigVo item, bool isRight)
    {
        if (!isRight)
            ZOLogger.LogError(E_ZOLogType.Bag, "道具【{0}】 配置是货币类型【{1}】但子类型【{2}】不正确，请检查配置 及 枚举", item.id, (int)item.type, item.subType);
        else if (!_moneySubTypeItemConfigCacheDic.TryAdd(item.subType, item))
            ZOLogger.LogError(E_ZOLogType.Bag, "道具【{0}】 配置子类型【{1}】已经存在，货币类型 子类型不能重复", item.id, item.subType);
    }

    // ---- The catalogue ----

    /// <summary>The shared record of a template, with a count of 1. An unknown template gives that of item 1.</summary>
    public ItemConfigVo GetConfig(long templateId)
    {
        if (!_configDic.TryGetValue(templateId, out var config))
        {
            ZOLogger.LogError(E_ZOLogType.Bag, "未找到道具配置，模板ID {0}", templateId);
            if (!_configDic.TryGetValue(StandIn, out config)) return null;
        }
        config.num = 1;
        return config;
    }

    public IReadOnlyDictionary<long, ItemConfigVo> GetItemConfigDic() => _configDic;

    public List<ItemConfigVo> GetItemConfigList(int kind) => ConfigList(kind, EverySubKind);
    public List<ItemConfigVo> GetItemConfigList(int kind, int subKind) => ConfigList(kind, subKind);

    List<ItemConfigVo> ConfigList(int kind, int subKind)
    {
        int key = GetTypeSubTypeId((int)LockState.DontCare, kind, subKind);
        if (!_itemConfigCache.TryGetValue(key, out var list))
            _itemConfigCache[key] = list = [.. _configDic.Values.Where(c => Matches(c, kind, subKind))];
        return list;
    }

    /// <summary>The item by which a currency is shown; null when it has none.</summary>
    public ItemConfigVo GetItemConfigByMoneyType(int moneyType)
    {
        int key = FirstMoney + moneyType;
        if (_moneySubTypeItemConfigCacheDic.TryGetValue(key, out var item)) return item;
        if (pBasicConfigVo.pClientMoneyTypeListVo.GetFakeMoneyVo((MONEY_TYPE)moneyType) is not { } fake) return null;
        return _moneySubTypeItemConfigCacheDic[key] = GetConfig(fake.pItemID);
    }

    /// <summary>Asks the server for one of every piece of gear, material and consumable. For testers.</summary>
    public void GMTestGetAllItems()
    {
        foreach (var item in _configDic.Values.Where(static i => i.type is >= TableItemTypeEnum.equip and <= TableItemTypeEnum.consumable))
            GMTools.SendGMString($"item add {item.id} 1");
    }

    public string GetPersonEquipNameByType(int slot) => (uint)slot < slotNames.Length ? slotNames[slot] : "";

    /// <summary>The place of a tab among the bag's tabs.</summary>
    public int GetBagTypeIndex(int tabType)
    {
        if (_bagTypeIndexDic.TryGetValue(tabType, out int index)) return index;
        ZOLogger.LogError(E_ZOLogType.Bag, "背包编号 错误！！！！");
        return 0;
    }
}
